import type {NameFor} from '@/Data/useForm'
import type {Field} from '@/Kit/Fields'
import {type PickOptions, pickField} from '@/Kit/fieldKinds'
import {entry, type Live} from '@/Kit/rowField'
import {pickRegion, type RegionOptions} from './pickRegion'

type Options<Values> = PickOptions<Values> &
  Pick<RegionOptions, 'step'> & {
    /** The entry that takes the six-digit code. */
    codeTo?: NameFor<Values, string>
    /** Between the names; a blank unless given. */
    between?: string
  }

/** Province, city and district. The entry holds their names. */
export function regionField<Values>(
  name: NameFor<NoInfer<Values>, string>,
  label: Live<NoInfer<Values>, string>,
  {step, codeTo, between = ' ', ...options}: Options<NoInfer<Values>> = {},
): Field<Values> {
  return pickField<Values>(label, {
    text: values => values[name] as string | undefined,
    ...options,
    async pick() {
      const region = await pickRegion({step})
      if (!region) return undefined
      const names = region.path.map(level => level.name).join(between)
      return {...entry<Values>(name, names), ...(codeTo && entry<Values>(codeTo, region.code))}
    },
  })
}
