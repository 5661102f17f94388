import type {Params, RouteName} from '@/routes'

/** How a route is seen with data: by which seeded member (without one, as a guest), and with what. */
export type Visit<Name extends RouteName = RouteName> = {
  as?: string
  /** Runs on a freshly seeded platform, so it may look records up, or make them. */
  params?: () => Params<Name>
  /** It reads "暂无数据" for something that no load fills, such as a choice still to be made. */
  startsEmpty?: true
}

export type Visits = {[Name in RouteName]?: Visit<Name>}
