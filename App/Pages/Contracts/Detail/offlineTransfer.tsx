import Copy from 'lucide-react-native/icons/copy'
import X from 'lucide-react-native/icons/x'
import {useState} from 'react'
import {ScrollView, StyleSheet} from 'react-native'
import {run} from '@/Data/run'
import {IconButton} from '@/Kit/Button'
import {CheckBox} from '@/Kit/CheckBox'
import {copyText} from '@/Kit/copyText'
import {LayerTitle} from '@/Kit/LayerTitle'
import {Card, Row} from '@/Kit/Layout'
import {sheet} from '@/Kit/popups'
import {Tap} from '@/Kit/Tap'
import {Text} from '@/Kit/Text'
import {Api} from '@/Service/Api'
import {failed} from '@/Service/answer'
import type {Contract} from '@/Service/records/contract'
import type {ReceivingAccount} from '@/Service/records/contractDetail'
import {isPaidByTransfer} from '@/Service/records/pay'
import {Config} from '@/State/Config'
import {Storage} from '@/State/Storage'
import {Colors} from '@/Theme/Colors'
import {Metrics} from '@/Theme/Metrics'
import {isYes} from '@/Utils/codes'
import {shown} from '@/Utils/words'
import {explainsTransfer} from './planRules'

const storedKey = 'explainRule'

/** The instructions for paying by bank transfer: `remind` only to who pays so and has not declined. */
export function useOfflineTransfer() {
  // A tick holds for the visit, stored or not.
  const [ticked, setTicked] = useState<boolean>()
  const isDeclined = async () => ticked ?? isYes(await Storage.get<number>(storedKey))

  async function open(contract: Contract) {
    if (!explainsTransfer(contract)) return
    const declined = await isDeclined()
    const account = await run(() =>
      Api.Pay.applyAccDetail({entId: contract.partyAId, projectName: contract.projectName}),
    )
    if (failed(account)) return
    const forGood = await sheet<boolean>(close => (
      <Explain account={account} declined={declined} onTick={setTicked} close={close} />
    ))
    if (forGood) Storage.set(storedKey, 1)
  }

  async function remind(contract: Contract) {
    if (isPaidByTransfer(contract) && !(await isDeclined())) await open(contract)
  }

  return {open, remind}
}

type Props = {
  account: ReceivingAccount
  declined: boolean
  onTick: (declined: boolean) => void
  close: (declined: boolean) => void
}

function Explain({account, declined, onTick, close}: Props) {
  const [ticked, setTicked] = useState(declined)
  const accountLines = [
    `收款账户名称：${shown(account.subAccountName)}`,
    `银行账号：${shown(account.subAccountNo)}`,
    '开户行名称：稠州银行',
  ]

  function tick(checked: boolean) {
    setTicked(checked)
    onTick(checked)
  }

  return (
    <>
      <Row gap={0} style={styles.head}>
        <LayerTitle text="线下打款说明" fill />
        <IconButton icon={X} label="关闭" size={20} color="gray9" onPress={() => close(ticked)} />
      </Row>
      <ScrollView contentContainerStyle={styles.steps}>
        <Text color="gray6">1、线下打款前请联系客服开通配置相关信息，客服电话：{Config.phone}；</Text>
        <Text color="gray6">2、请选择“实时转账”（货款未到账前将无法验货通过）</Text>
        <Text color="gray6">3、打款时务必做好备注，备注信息在提单上可以查看并复制；</Text>
        <Text color="gray6">4、卖方线下打款账户信息为：</Text>
        <Card gap={6} style={styles.account}>
          {accountLines.map(line => (
            <Text key={line} color="word" bold>
              {line}
            </Text>
          ))}
        </Card>
        <Text color="gray6">5、打款后，保留转账凭证，在验货时上传。</Text>
        <Row spread>
          <CheckBox title="不再提示" checked={ticked} onChange={tick} />
          <Tap onPress={() => copyText(accountLines.map(line => `\n    ${line}`).join(''))} style={styles.copy}>
            <Copy size={14} color={Colors.mainTone} />
            <Text color="mainTone">复制</Text>
          </Tap>
        </Row>
      </ScrollView>
    </>
  )
}

const styles = StyleSheet.create({
  head: {height: 52, paddingLeft: Metrics.touch + 4, paddingRight: 4},
  steps: {gap: 10, paddingHorizontal: 16, paddingBottom: 8},
  account: {backgroundColor: Colors.paleBlue},
  copy: {minHeight: Metrics.touch, flexDirection: 'row', alignItems: 'center', gap: 4},
})
