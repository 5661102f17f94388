import type {Answer} from './answer'
import {sendOnce} from './doubts'
import type {AnyEndpoint, Endpoint} from './endpoint'
import {groups} from './groups'
import {request} from './request'

type Call<Line> =
  Line extends Endpoint<infer Data, infer Args extends unknown[]> ? (...args: Args) => Promise<Answer<Data>> : never

type Calls = {
  [Group in keyof typeof groups]: {[Name in keyof (typeof groups)[Group]]: Call<(typeof groups)[Group][Name]>}
}

function mapValues<From, To>(record: Record<string, From>, map: (value: From) => To) {
  return Object.fromEntries(Object.entries(record).map(([key, value]) => [key, map(value)]))
}

function caller(endpoint: AnyEndpoint) {
  const {deed, path, recordKey, of, list} = endpoint
  return (...args: unknown[]) => {
    const send = () => request(endpoint, args)
    const isStored = recordKey && (args[0] as Record<string, unknown>)[recordKey]
    return deed && !isStored ? sendOnce(deed, send, {of: of?.(...args), path, list: list?.(...args)}) : send()
  }
}

/** Every line of the endpoint tables as a function: `Api.Order.getTrdOrderList(filter, query)`. */
export const Api = mapValues<Record<string, AnyEndpoint>, unknown>(groups, group => mapValues(group, caller)) as Calls
