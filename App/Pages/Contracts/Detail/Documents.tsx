import FileText from 'lucide-react-native/icons/file-text'
import {use} from 'react'
import {openDocument} from '@/Components/Web/openDocument'
import {accepted, run} from '@/Data/run'
import {useLoad} from '@/Data/useLoad'
import {Actions} from '@/Kit/Button'
import {Card, Divider, Row} from '@/Kit/Layout'
import {Placeholder} from '@/Kit/Placeholder'
import {Text} from '@/Kit/Text'
import {Api} from '@/Service/Api'
import {failed} from '@/Service/answer'
import type {Side} from '@/Service/records/common'
import type {Contract} from '@/Service/records/contract'
import type {ContractText} from '@/Service/records/contractDetail'
import {PremiumEntry} from '@/Service/records/user'
import {Config} from '@/State/Config'
import {showToast} from '@/State/feedback'
import {navigator} from '@/State/navigator'
import {getUserInfo, useCan} from '@/State/signedIn'
import {Colors} from '@/Theme/Colors'
import {Go} from './Go'
import {signingOf, signingStep} from './signRules'

export function Documents({side, contract}: {side: Side; contract: Contract}) {
  const documents = useLoad({load: () => Api.Contract.getConTextList(contract.conId)})
  if (!documents.data?.length) return <Placeholder of={documents} empty="暂无内容" />
  return documents.data.map(document => <SignItem key={document.conGenCode} side={side} document={document} />)
}

function SignItem({side, document}: {side: Side; document: ContractText}) {
  const {color, deadline, offered} = signingOf(document, side, useCan())
  const go = use(Go)
  return (
    <Card>
      <Row>
        <Text size="note" color="gray9" fill lines={1}>
          编号：{document.conGenCode}
        </Text>
        {color ? (
          <Text size="note" color={color} bold>
            {document.conGenSignStatusStr}
          </Text>
        ) : null}
      </Row>
      <Divider />
      <Row gap={6} wrap>
        <FileText size={18} color={Colors.mainTone} />
        <Text size="large" color="word" bold>
          {document.conGenTypeStr}
        </Text>
        <Text size="small" color="amber">
          {deadline}
        </Text>
      </Row>
      <Actions
        small
        actions={[
          {text: '预览', look: 'hollow', run: () => openDocument(document.fileUrl, {title: '合同预览'})},
          {when: offered && go, text: '签约', look: 'solid', run: () => startSigning(side, document)},
        ]}
      />
    </Card>
  )
}

function startSigning(side: Side, {conGenCode, conId}: ContractText) {
  async function sign() {
    const ask = side === 'buy' ? Api.Contract.buyerDealESign : Api.Contract.sellerDealESign
    const page = await run(() => ask({conGenCode, conId, clientType: 'H5'}))
    if (!failed(page)) openDocument(page.url, {title: '合同签约', allUrl: true})
  }

  async function checkPremium() {
    const refused = `成为高级会员可使用电子签章，详情请咨询客服${Config.phone}`
    if (await accepted(() => Api.PremiumUser.checkPremiumMember(), {refused})) await sign()
  }

  const steps = {
    sign,
    checkPremium,
    askAdministrator: () => showToast('电子签功能未开通，请联系账号管理员'),
    openSeal: () => navigator.navigate('Seal'),
    buyPremium: () => navigator.navigate('PremiumUserPay', {type: PremiumEntry.signing}),
  }
  const user = getUserInfo()
  const step = user && signingStep(user)
  return step && steps[step]()
}
