import {queryText} from '@/Service/endpoint'
import {Config} from '@/State/Config'

/** A page of the platform's H5 site: `h5Address('markerNews', {id})`. The query is encoded here. */
export function h5Address(
  route: string,
  query?: object,
  site: 'h5Url' | 'h5HttpsUrl' | 'sjh5Url' | 'productionH5Url' = 'h5Url',
) {
  return `${Config[site]}#/${route}${queryText(query)}`
}
