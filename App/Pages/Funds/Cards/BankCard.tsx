import Trash from 'lucide-react-native/icons/trash'
import {BankBackdrop} from '@/Components/Bank/BankPage'
import {accepted} from '@/Data/run'
import {useLoad} from '@/Data/useLoad'
import {IconButton} from '@/Kit/Button'
import {DetailScreen} from '@/Kit/DetailScreen'
import {confirm} from '@/Kit/dialogs'
import {Text} from '@/Kit/Text'
import {TitleComp} from '@/Kit/TitleComp'
import {Api} from '@/Service/Api'
import {failed} from '@/Service/answer'
import type {BankBind} from '@/Service/records/bankAccount'
import {navigator} from '@/State/navigator'
import {useCan} from '@/State/signedIn'
import {lastFour} from '../cardNumber'
import {mayBindCard, mayUnbindCard} from '../rights'
import {CardFace} from './CardFace'

async function loadCards() {
  const answer = await Api.Pay.bankBindList({})
  return failed(answer) ? answer : Array.from(answer)
}

/** The cards bound at 稠州银行, of which the last cannot be deleted. Only links lead here. */
export function BankCard() {
  const can = useCan()
  const loaded = useLoad({load: loadCards})

  async function remove({id}: BankBind) {
    if (!(await confirm({title: '提示', message: '您确定要删除已绑定的银行卡吗', cautious: true, modal: false}))) return
    if (await accepted(() => Api.Pay.bankBindDelete({id}), {done: '删除成功'})) await loaded.reload()
  }

  return (
    <DetailScreen
      title="银行卡信息"
      backdrop={<BankBackdrop />}
      of={loaded}
      actions={() => [{text: '添加银行卡', when: mayBindCard(can), run: () => navigator.navigate('AddBankCard')}]}>
      {cards => (
        <>
          <TitleComp text="我的银行卡" />
          {cards.map(card => (
            <CardFace
              key={card.id}
              logo={card.bankIconPath}
              right={
                <>
                  <Text color="gray9">****</Text>
                  <Text size="title" color="word" bold>
                    {lastFour(card.primaryAccount)}
                  </Text>
                  {cards.length > 1 && mayUnbindCard(can) && (
                    <IconButton icon={Trash} size={18} color="gray9" label="删除" onPress={() => remove(card)} />
                  )}
                </>
              }
            />
          ))}
        </>
      )}
    </DetailScreen>
  )
}
