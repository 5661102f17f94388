import type {RouteName} from '@/Utils/routeNames'

type Route<RouteParams> = {load: () => Promise<object>; params?: RouteParams}

/** A screen whose code is fetched when it is first opened. Its module exports it under the route's name. */
const screen = <RouteParams = Record<string, never>>(load: () => Promise<object>): Route<RouteParams> => ({load})

/** Every screen above the tab frame, with the type of its parameters. */
export const routes = {
  // Viewers
  CertificateImages: screen<{imgurl: string}>(() => import('@/Pages/Viewers/CertificateImages')),
  Logistics: screen<{billNo: string}>(() => import('@/Pages/Viewers/Logistics')),
  // Login, registration and passwords
  // Home and discovery
  // Personal centre and settings
  // Auctions
  // Signing up for auctions
  // Payments
  // Addresses and contacts
  // Spot market and purchase-request hall
  // Orders
  // Negotiations
  // Contracts
  // Delivery
  // Bills of lading
} satisfies {[Name in RouteName]?: Route<unknown>}

/** A route that is not registered takes any parameters, and opens nothing. */
export type Params<Name extends RouteName> = Name extends 'Footer'
  ? {index: number}
  : Name extends keyof typeof routes
    ? NonNullable<(typeof routes)[Name]['params']>
    : Record<string, unknown>
