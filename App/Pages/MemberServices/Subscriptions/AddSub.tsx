/*
 * Searches goods by name as the member types and subscribes to the suggestion that is tapped. Each
 * change of the field goes through `search`, which stores the text and then asks for suggestions.
 * A tap on a chip sends that suggestion, and the screen leaves once the request is accepted.
 */
import {accepted} from '@/Data/run'
import {useForm, useValues} from '@/Data/useForm'
import {useLoad} from '@/Data/useLoad'
import {Page} from '@/Kit/Page'
import {SearchBar} from '@/Kit/SearchBar'
import {Api} from '@/Service/Api'
import {type GoodsSuggestion, SubscribedTo} from '@/Service/records/lot'
import {topScreen} from '@/State/navigator'
import {shown} from '@/Utils/words'
import {WordChip, WordChips} from './WordChips'

async function subscribeTo({goodsId, realGoodsName: goodsName}: GoodsSuggestion) {
  // Taken before the request, so that the screen left is the one that was tapped, even if another
  // lies on top by the time the answer comes.
  const screen = topScreen()
  const send = () =>
    Api.PremiumUser.subThis({goodsId, goodsName, relType: SubscribedTo.goods, stockAddrId: '', stockAddrName: ''})
  if (await accepted(send, {done: '订阅成功', refused: '已订阅', quiet: true})) screen.leave()
}

export function AddSub() {
  const form = useForm({typed: ''})
  const {typed} = useValues(form)
  // Without a key, so that the last suggestions stay through a failure and an emptied field.
  const suggestions = useLoad({
    // Reads the form when called. `typed` belongs to the last render and would lag one keystroke
    // behind, as `search` reloads right after setting the text.
    load: () => Api.PremiumUser.getSubGoodsList(form.get().typed),
    enabled: false,
    quiet: true,
  })

  function search(text: string) {
    form.set({typed: text})
    if (text) suggestions.reload()
  }

  const field = (
    <SearchBar
      autoFocus
      placeholder="品名"
      value={typed}
      onChangeText={search}
      onSearch={search}
      onClear={() => search('')}
    />
  )
  return (
    <Page title={field} white scroll>
      <WordChips>
        {suggestions.data?.map((goods, place) => (
          <WordChip key={place} text={`${shown(goods.goodsName)} +`} onPress={() => subscribeTo(goods)} />
        ))}
      </WordChips>
    </Page>
  )
}
