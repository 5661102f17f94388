import {useState} from 'react'
import {BankPage} from '@/Components/Bank/BankPage'
import {confirmByBankSms, requestBankSms} from '@/Components/Bank/bankSms'
import {refreshUser} from '@/Data/refreshMember'
import {accepted, run} from '@/Data/run'
import {useLoad} from '@/Data/useLoad'
import {type Action, Actions, TextButton} from '@/Kit/Button'
import {confirm} from '@/Kit/dialogs'
import {Row} from '@/Kit/Layout'
import {Pills} from '@/Kit/Pills'
import {Placeholder} from '@/Kit/Placeholder'
import {Rows} from '@/Kit/Rows'
import {Tag} from '@/Kit/Tag'
import {Text} from '@/Kit/Text'
import {Api} from '@/Service/Api'
import {type Answer, failed} from '@/Service/answer'
import {type BankBind, CardFormType} from '@/Service/records/bankAccount'
import {Bank, type BankType, bankNames} from '@/Service/records/funds'
import {BankSms} from '@/Service/records/pay'
import {hasChouzhouAccount, hasFundAccount, hasPingAnAccount} from '@/Service/records/standing'
import {showToast} from '@/State/feedback'
import {navigator, topScreen} from '@/State/navigator'
import {getUserInfo, setUser, useCan, useUser} from '@/State/signedIn'
import {is, isYes} from '@/Utils/codes'
import {lastFour} from '../cardNumber'
import {mayBindCard, mayChangeAccount, mayUnbindCard} from '../rights'
import {CardFace} from './CardFace'
import {changePage} from './changePage'

type AnyCard = Partial<BankBind>

const openBankPage = (Bankurl = '') => navigator.navigate('BankCertification', {Bankurl})
const openForm = (type: number) => navigator.navigate('BankCardManagementInfo', {type})

async function leavePingAn() {
  if (!(await accepted(() => Api.MemberInfo.checkRemoveBankSign()))) return
  const urls = await run(() => Api.MemberInfo.getUserBankUrl())
  if (!failed(urls)) openBankPage(urls.userAPPRemoveSignUrl)
}

async function leaveChouzhou() {
  const screen = topScreen()
  if (!(await accepted(() => Api.CZBank.checkUserRemoveBankSign({bankType: Bank.chouzhou})))) return
  const ended = await confirmByBankSms({
    send: mobile => requestBankSms({kvrBizType: BankSms.termination, mobile}),
    verify: verifyCode => Api.CZBank.accTermination({verifyCode}),
  })
  if (!ended) return
  showToast('解约成功')
  // Should the refresh fail, the bank must not be offered any longer.
  const user = getUserInfo()
  if (user) setUser({...user, czcbAcc: 0})
  await refreshUser()
  if (!hasFundAccount(getUserInfo())) screen.leave()
}

/** The member's cards at each partner bank, and the end of the signing with it. */
export function BankCardManagement() {
  const [user, can] = [useUser(), useCan()]
  const banks: BankType[] = hasPingAnAccount(user) ? [Bank.pingAn] : []
  if (hasChouzhouAccount(user) || banks.length === 0) banks.push(Bank.chouzhou)
  // The signing ends on the bank's own page too, from which the member comes back.
  useLoad({load: refreshUser, enabled: user !== null, quiet: true})
  const [chosen, setChosen] = useState(0)
  const tab = Math.min(chosen, banks.length - 1)
  const atChouzhou = is(banks[tab], Bank.chouzhou)
  const cards = useLoad({
    key: atChouzhou,
    load: (): Promise<Answer<AnyCard[]>> => (atChouzhou ? Api.CZBank.czcbbankList() : Api.Pay.pabBankCardList()),
  })

  async function unbind({id = ''}: AnyCard) {
    if (!(await confirm({title: '提示', message: '您确定要解绑该银行卡吗？', cautious: true, okFirst: false}))) return
    if (await accepted(() => Api.CZBank.czcbbankDelete({id}))) await cards.reload()
  }

  const actionsOf = (card: AnyCard): Action[] =>
    atChouzhou
      ? [
          {
            text: '修改',
            when: isYes(card.defaultFlag) && mayChangeAccount(can),
            run: () => openForm(CardFormType.edit),
          },
          {text: '解绑', when: !isYes(card.defaultFlag) && mayUnbindCard(can), run: () => unbind(card)},
        ]
      : [
          {text: '更换银行卡', run: () => openBankPage(changePage('changeCard', user))},
          {text: '更换手机号', run: () => openBankPage(changePage('changeMobile', user))},
        ]

  return (
    <BankPage
      title="银行卡管理"
      scroll
      header={
        <Row spread style={{paddingHorizontal: 12, marginBottom: -8}}>
          <Pills titles={banks.map(bank => bankNames[bank])} chosen={tab} onChoose={setChosen} />
          <TextButton text="解约" onPress={atChouzhou ? leaveChouzhou : leavePingAn} />
        </Row>
      }
      actions={[{text: '添加银行卡', when: atChouzhou && mayBindCard(can), run: () => openForm(CardFormType.add)}]}>
      {cards.failure || !cards.data ? (
        <Placeholder of={cards} />
      ) : (
        cards.data.map((card, index) => (
          <CardFace
            key={index}
            logo={card.bankImgStr}
            right={
              <>
                {isYes(card.defaultFlag) && <Tag text="默认卡" />}
                <Text size="large" color="word" bold>{`尾号 ${lastFour(card.primaryAccount) || '****'}`}</Text>
              </>
            }>
            <Rows
              rows={[
                {label: '开户行', value: card.bankName},
                {label: '手机号', value: card.mobile, when: atChouzhou},
              ]}
            />
            <Actions small actions={actionsOf(card)} />
          </CardFace>
        ))
      )}
    </BankPage>
  )
}
