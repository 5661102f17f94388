import {View} from 'react-native'
import {BankBackdrop} from '@/Components/Bank/BankPage'
import {confirmByBankSms, sendingCode} from '@/Components/Bank/bankSms'
import {withdrawalStatus} from '@/Components/Funds/flowRules'
import {AutomaticReview} from '@/Components/Member/AutomaticReview'
import {maySetAutomaticReview} from '@/Components/Member/rights'
import {run} from '@/Data/run'
import {useLoad} from '@/Data/useLoad'
import {usePagedList} from '@/Data/usePagedList'
import {Actions} from '@/Kit/Button'
import {Card, Column, Divider, Row} from '@/Kit/Layout'
import {ListScreen} from '@/Kit/ListScreen'
import {Rows} from '@/Kit/Rows'
import {Tap} from '@/Kit/Tap'
import {Text} from '@/Kit/Text'
import {Api} from '@/Service/Api'
import {failed} from '@/Service/answer'
import {newestFirst, numbered} from '@/Service/records/common'
import {Bank} from '@/Service/records/funds'
import {AutoReview} from '@/Service/records/ownPosting'
import {BankSms} from '@/Service/records/pay'
import type {OutAmount} from '@/Service/records/withdrawal'
import {navigator, useParams} from '@/State/navigator'
import {getUserInfo, useCan, useUser} from '@/State/signedIn'
import {Metrics} from '@/Theme/Metrics'
import {is} from '@/Utils/codes'
import {shown} from '@/Utils/words'
import {mayConfirmBySms} from '../rights'
import {bankNamed} from './application'

/** The withdrawal applications of one account at one bank. */
export function CashList() {
  const {whichBank, bankId} = useParams<'CashList'>()
  const [user, can] = [useUser(), useCan()]
  const bankType = bankNamed(whichBank)
  const list = usePagedList({
    load: at =>
      Api.Pay.findPayOutAccountInfoQuery({...numbered(at), bankType, comCode: bankId || undefined}, newestFirst(at)),
    quiet: true,
  })
  const maySet = maySetAutomaticReview(user, can, true)
  const traders = useLoad({load: () => Api.Pay.listFor({bankType}), enabled: maySet, quiet: true}).data

  async function confirm(record: OutAmount) {
    const verify = (verifyCode: string) => Api.CZBank.czcbOutAmount({id: record.id, verifyCode})
    const send = (mobile?: string) => run(() => sendCode(record, mobile), sendingCode)
    if (await confirmByBankSms({send, verify})) await list.reload()
  }

  return (
    <ListScreen
      title="出金列表"
      backdrop={<BankBackdrop />}
      list={list}
      card={record => (
        <Card>
          <Summary record={record} />
          <Actions
            small
            actions={[
              {
                text: '短信确认',
                when: is(whichBank, Bank.chouzhou) && mayConfirmBySms(record.currentStatus, can),
                run: () => confirm(record),
              },
            ]}
          />
        </Card>
      )}>
      <View style={{marginHorizontal: Metrics.gap, borderRadius: Metrics.radius, overflow: 'hidden'}}>
        <AutomaticReview kind={AutoReview.withdrawal} hasTraders={traders?.length !== 0} />
      </View>
    </ListScreen>
  )
}

async function sendCode({tranAmount}: OutAmount, mobile?: string) {
  const {entId, ProjectName} = getUserInfo() ?? {}
  const account = await Api.CZBank.applyAccDetail({entId, ProjectName})
  if (failed(account)) return account
  const {idNo = '', primaryAccount: cardNo = '', accountName: cardName = '', accountNo} = account
  const holder = {idNo, cardNo, cardName, accountNo}
  return Api.Pay.sendChouZhouVerifySign({kvrBizType: BankSms.withdrawal, mobile, ...holder, amount: tranAmount})
}

function Summary({record}: {record: OutAmount}) {
  const status = withdrawalStatus(record)
  return (
    <Tap hitSlop={Metrics.padding} onPress={() => navigator.navigate('CashDetail', {id: record.id})}>
      <Column gap={10}>
        <Row spread>
          <Text color="word" bold>{`编号:${shown(record.id)}`}</Text>
          <Text color={status?.color} bold>
            {status?.text}
          </Text>
        </Row>
        <Divider />
        <Rows
          blank
          rows={[
            {label: '申请账号: ', value: record.applicantAcctUsername},
            {
              label: '金额: ',
              value: (
                <Text size="large" color="word" bold>
                  {record.tranAmount}
                </Text>
              ),
            },
            {label: '时间: ', value: record.gmtCreate},
            {label: '申请人: ', value: record.applicantAcctTraderRealname},
          ]}
        />
      </Column>
    </Tap>
  )
}
