// Against the local platform, a page of its site plays a payment app that this build cannot reach.

import {WebViews} from '@/Components/Web/WebViews'
import type {AlipayResult, PayApps} from '@/Device/payApps'
import {Page} from '@/Kit/Page'
import {sheet} from '@/Kit/popups'
import {queryText} from '@/Service/endpoint'
import {readJson} from '@/Utils/absent'

/** The page posts what the app would answer, as JSON text. */
async function play<Outcome>(site: string, title: string, query: object, cancelled: Outcome) {
  const posted = await sheet<string>(
    close => (
      <Page title={title} onBack={() => close()}>
        <WebViews h5url={site + queryText(query)} only={site} h5RN={text => close(text)} />
      </Page>
    ),
    {place: 'full'},
  )
  return (posted ? (readJson(posted) as Outcome | undefined) : undefined) ?? cancelled
}

export const standInPayApps = (site: string): PayApps => ({
  alipay: order => play<AlipayResult>(site, '支付宝', {order}, {resultStatus: '6001', memo: '用户取消'}),
  weChat: async ({prepayId}) => (await play(site, '微信支付', {prepayId}, {errCode: -2})).errCode,
})
