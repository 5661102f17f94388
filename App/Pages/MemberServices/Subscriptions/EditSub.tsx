/*
 * Lists the member's subscriptions in two sections, goods keywords and regions, and lets each be
 * removed with a tap or a new one added. Both sections are cut from one loaded list, which is
 * loaded again after a removal or a picked region. Regions are picked and sent from here, while
 * keywords are added on the screen "AddSub".
 */
import {type PickedRegion, pickRegion} from '@/Components/Region/pickRegion'
import {regionChoice} from '@/Components/Region/regionChoice'
import {accepted} from '@/Data/run'
import {useLoad} from '@/Data/useLoad'
import {DetailScreen} from '@/Kit/DetailScreen'
import {Page} from '@/Kit/Page'
import {Section} from '@/Kit/Rows'
import {Api} from '@/Service/Api'
import {failed} from '@/Service/answer'
import {type GoodsSubscription, SubscribedTo} from '@/Service/records/lot'
import {showToast} from '@/State/feedback'
import {navigator} from '@/State/navigator'
import {is} from '@/Utils/codes'
import {shown} from '@/Utils/words'
import {WordChip, WordChips} from './WordChips'

/**
 * The result says that the request went through, not that the subscription is new: a region
 * already held shows "已订阅" and still gives true.
 */
async function subscribeTo(region: PickedRegion) {
  const {name, code} = regionChoice(region)
  // A subscription fills only the pair of fields of its own kind; the goods pair is sent as empty
  // strings.
  const place = {relType: SubscribedTo.region, stockAddrId: code, stockAddrName: name}
  const answer = await Api.PremiumUser.subThis({goodsId: '', goodsName: '', ...place})
  if (!failed(answer)) showToast(answer.result ? '订阅成功' : '已订阅')
  return !failed(answer)
}

export function EditSub() {
  const loaded = useLoad({load: () => Api.PremiumUser.getUserSubList()})
  const subscriptions = loaded.data
  // Hooks must stay above this return, or their number would change once the list has come.
  if (!subscriptions) return <DetailScreen title="编辑订阅" of={loaded} />

  // A record may lack the id of the other kind, so a missing id is sent as an empty string, just
  // as `subscribeTo` sends it.
  async function remove({goodsId = '', relType, stockAddrId = ''}: GoodsSubscription) {
    const send = () => Api.PremiumUser.delSub({goodsId, relType, stockAddrId})
    if (await accepted(send, {done: '删除成功', quiet: true})) await loaded.reload()
  }

  async function addRegion() {
    if (await pickRegion({partial: true, accepts: subscribeTo})) await loaded.reload()
  }

  // `as const` keeps `named` a literal field name, so that `subscription[named]` is typed as that
  // field.
  const sections = [
    {relType: SubscribedTo.goods, noun: '关键词', named: 'goodsName', add: () => navigator.navigate('AddSub')},
    {relType: SubscribedTo.region, noun: '地区', named: 'stockAddrName', add: addRegion},
  ] as const

  return (
    <Page title="编辑订阅" scroll>
      {sections.map(({relType, noun, named, add}) => {
        // The title counts these alone: two keywords and one region give "已订阅2个关键词" and "已订阅1个地区".
        const held = subscriptions.filter(subscription => is(subscription.relType, relType))
        return (
          <Section key={noun} title={`已订阅${held.length}个${noun}`}>
            <WordChips>
              {held.map(subscription => (
                <WordChip
                  key={`${subscription.goodsId} ${subscription.stockAddrId}`}
                  text={`${shown(subscription[named])} ×`}
                  onPress={() => remove(subscription)}
                />
              ))}
              <WordChip grey text="添加订阅 +" onPress={add} />
            </WordChips>
          </Section>
        )
      })}
    </Page>
  )
}
