import FileImage from 'lucide-react-native/icons/file-image'
import FileText from 'lucide-react-native/icons/file-text'
import {openDocument} from '@/Components/Web/openDocument'
import {useLoad} from '@/Data/useLoad'
import {Button} from '@/Kit/Button'
import {DetailScreen} from '@/Kit/DetailScreen'
import {Column, Row} from '@/Kit/Layout'
import {NoticeBar} from '@/Kit/NoticeBar'
import {Section} from '@/Kit/Rows'
import {Text} from '@/Kit/Text'
import {Api} from '@/Service/Api'
import {withDecision} from '@/Service/records/breach'
import type {Side} from '@/Service/records/common'
import {navigator, useParams} from '@/State/navigator'
import {useCan, useUser} from '@/State/signedIn'
import {Colors} from '@/Theme/Colors'
import {is} from '@/Utils/codes'
import {isPdf} from '@/Utils/webAddress'
import {CurrentState, DecisionConfirmation, Related} from './blocks'
import {
  awaitsConfirmation,
  breachStateOf,
  caseRows,
  decisionNotes,
  decisionRows,
  mayTopUp,
  topUpPage,
  vouchersOf,
} from './breachRules'

export const BuyBreachDetail = () => <BreachDetail side="buy" />
export const SaleBreachDetail = () => <BreachDetail side="sale" />

function BreachDetail({side}: {side: Side}) {
  const {id} = useParams<'BuyBreachDetail'>()
  const [user, can] = [useUser(), useCan()]
  const loaded = useLoad({load: () => Api.Breach.getBreachDetail(id), quiet: true, enabled: Boolean(id)})
  const reload = () => loaded.reload({quiet: false})
  return (
    <DetailScreen
      title="违约管理"
      of={loaded}
      footer={breach =>
        awaitsConfirmation(breach) && (
          <DecisionConfirmation side={side} renegeNo={breach.renegeNo} left={breach.autoOperateDate} reload={reload} />
        )
      }
      actions={breach => [
        {when: mayTopUp(side, breach, can), text: '缴纳保证金', run: () => navigator.open(topUpPage(side, breach))},
      ]}>
      {breach => (
        <>
          <CurrentState states={[breachStateOf(side, breach)]} />
          <Section title="违约详情" rows={caseRows(breach)}>
            {vouchersOf(side, breach).map((voucher, index) => (
              <Voucher key={index} {...voucher} />
            ))}
          </Section>
          <Related side={side} breach={breach} />
          {is(breach.status, ...withDecision) && (
            <Section title="处理结果" rows={decisionRows(side, breach, user?.entId)}>
              {decisionNotes(side, breach).map(note => (
                <NoticeBar key={note} text={note} />
              ))}
            </Section>
          )}
        </>
      )}
    </DetailScreen>
  )
}

function Voucher({certificateUrl: url, fileName}: {certificateUrl?: string; fileName?: string}) {
  const Icon = isPdf(url) ? FileText : FileImage
  return (
    <Column gap={2}>
      <Text color="gray9">您的处理凭证</Text>
      <Row>
        <Icon size={22} color={Colors.mainTone} />
        <Text color="word" fill lines={1}>
          {fileName}
        </Text>
        <Button small look="hollow" text="预览" disabled={!url} onPress={() => openDocument(url, {allUrl: true})} />
      </Row>
    </Column>
  )
}
