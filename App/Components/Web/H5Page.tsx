import type {ComponentProps} from 'react'
import {Page} from '@/Kit/Page'
import {WebViews, type WebViewsProps} from './WebViews'

type Props = Omit<WebViewsProps, 'only'> &
  Pick<ComponentProps<typeof Page>, 'title' | 'right' | 'onBack' | 'footer' | 'actions'>

/** A screen that is one web page. */
export function H5Page({h5url, rnH5, h5RN, ...page}: Props) {
  return (
    <Page white {...page}>
      <WebViews h5url={h5url} rnH5={rnH5} h5RN={h5RN} />
    </Page>
  )
}
