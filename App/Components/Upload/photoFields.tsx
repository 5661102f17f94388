import {StyleSheet} from 'react-native'
import type {NameFor} from '@/Data/useForm'
import {markUploading} from '@/Data/useForm'
import type {Field} from '@/Kit/Fields'
import {FormRow} from '@/Kit/Form'
import {Row} from '@/Kit/Layout'
import {Picture} from '@/Kit/Picture'
import {entry, type Live, type RowOptions, rowField} from '@/Kit/rowField'
import type {Uploaded} from '@/Service/records/files'
import {PhotoField} from './PhotoField'
import type {Road} from './roads'
import {PhotoSlot} from './tiles'

type Options<Values, Stored extends Uploaded> = RowOptions<Values> & {
  road: Road<Stored>
  /** In the empty slot. */
  prompt?: string
}

/** One picture, beside its label. */
export function photoField<Values, Stored extends Uploaded = Uploaded>(
  name: NameFor<NoInfer<Values>, Uploaded | undefined>,
  label: Live<NoInfer<Values>, string>,
  options: Options<NoInfer<Values>, Stored> & {
    /** Gives the entries that the upload's answer fills, or nothing to refuse the picture. */
    recognise?: (answer: Stored, values: NoInfer<Values>) => Partial<NoInfer<Values>> | undefined
  },
): Field<Values> {
  const {road, prompt = '点击上传', recognise} = options
  const urlOf = (values: Values) => (values[name] as Uploaded | undefined)?.fileUrl
  return rowField(label, options, {
    watch: values => ({url: urlOf(values)}),
    print: values => (urlOf(values) ? <Picture url={urlOf(values)} size={56} style={styles.wide} /> : undefined),
    draw: ({url}, {head, locked, form, change}) => {
      function take(stored: Stored) {
        const read = recognise ? recognise(stored, form.get()) : {}
        if (read) change({...read, ...entry<Values>(name, fileOf(stored))})
      }
      // What was recognised stays with its picture: that can be replaced by another, but not removed.
      const remove = locked || recognise ? undefined : () => change(entry(name, undefined))
      const slot = {label: head.label, prompt, url, width: 112, height: 68, onRemove: remove}
      return (
        <FormRow {...head}>
          <Row style={{paddingVertical: 12}}>
            {locked ? (
              url && <PhotoSlot {...slot} />
            ) : (
              <PhotoField {...slot} onBusy={busy => markUploading(form, name, busy)} road={road} onStored={take} />
            )}
          </Row>
        </FormRow>
      )
    },
  })
}

const fileOf = ({fileUrl, filePath, fileName}: Uploaded): Uploaded => ({fileUrl, filePath, fileName})

/** The shape of a card or a licence, as its slot in the form has it. */
const styles = StyleSheet.create({wide: {width: 92}})
