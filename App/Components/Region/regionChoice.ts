import type {PickedRegion} from './pickRegion'

/** What a `partial` pick stands for: the whole province, the whole city or one district, with its six digits. */
export const regionChoice = ({path, code}: PickedRegion) => ({
  name: path.at(-1)?.name ?? '',
  code,
  isProvince: path.length === 1,
})
