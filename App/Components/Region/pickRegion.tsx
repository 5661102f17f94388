import {onDemand} from '@/Kit/onDemand'
import {sheet} from '@/Kit/popups'

const SelectAddressComp = onDemand(() => import('./SelectAddressComp'), 'SelectAddressComp')

export type RegionOptions = {
  /** 2 asks for a province and a city only. */
  step?: 2 | 3
  /** For filters: "确定" takes a whole province or city. */
  partial?: boolean
  /** The sheet stays open on a region for which this is false. */
  accepts?: (region: PickedRegion) => boolean | Promise<boolean>
}

export type PickedRegion = {
  /** From the province down; codes have two, four and six digits. */
  path: {code: string; name: string}[]
  /** "安徽省 安庆市 大观区" */
  text: string
  /** Of the last level, in six digits: "340803", or "340800" for a city. */
  code: string
}

/** Province, city and district, from a bottom sheet; nothing when the user backs out. */
export function pickRegion({accepts = () => true, ...options}: RegionOptions = {}) {
  return sheet<PickedRegion>(
    close => (
      <SelectAddressComp {...options} close={async region => (!region || (await accepts(region))) && close(region)} />
    ),
    {
      title: options.partial ? undefined : '请选择所在地区',
    },
  )
}
