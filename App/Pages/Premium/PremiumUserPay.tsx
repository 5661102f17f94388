import MessageCircle from 'lucide-react-native/icons/message-circle'
import Wallet from 'lucide-react-native/icons/wallet'
import {useEffect} from 'react'
import {StyleSheet, View} from 'react-native'
import {h5Address} from '@/Components/Web/h5Address'
import {openDocument} from '@/Components/Web/openDocument'
import {checked, type Form, useForm, useValue} from '@/Data/useForm'
import {useLoad} from '@/Data/useLoad'
import {TextButton} from '@/Kit/Button'
import {CheckBox, Tick} from '@/Kit/CheckBox'
import {DetailScreen} from '@/Kit/DetailScreen'
import {Fields, type Table} from '@/Kit/Fields'
import {textField} from '@/Kit/fieldKinds'
import {Card, Column, Row} from '@/Kit/Layout'
import {Money} from '@/Kit/Money'
import {NoticeBar} from '@/Kit/NoticeBar'
import {Tag} from '@/Kit/Tag'
import {Tap} from '@/Kit/Tap'
import {Text} from '@/Kit/Text'
import {TitleComp} from '@/Kit/TitleComp'
import {Api} from '@/Service/Api'
import {failed} from '@/Service/answer'
import type {PremiumPlan} from '@/Service/records/premium'
import {isMainAccount, isPremium} from '@/Service/records/standing'
import {PremiumEntry} from '@/Service/records/user'
import {showToast} from '@/State/feedback'
import {navigator, topScreen, useParams} from '@/State/navigator'
import {getToken, getUserInfo, useUser} from '@/State/signedIn'
import {Colors} from '@/Theme/Colors'
import {Helpers} from '@/Theme/Helpers'
import {noData} from '@/Utils/absent'
import {is, isYes} from '@/Utils/codes'
import {yuan} from '@/Utils/format'
import {joined, phrase} from '@/Utils/words'
import {buy} from './buy'
import {Benefits, gold} from './parts'
import {durationOf, ordered, type Purchase, purchaseChecks} from './purchaseRules'

const fields: Table<Purchase> = [textField('invitationCode', '邀请码', {inputMode: 'numeric'})]

/** A premium main account whose renewal is not open yet leaves at once. */
async function loadPlan() {
  const none = noData as PremiumPlan
  const user = getUserInfo()
  const screen = topScreen()
  if (isPremium(user) && isMainAccount(user)) {
    const record = await Api.PremiumUser.queryMemberRecord({})
    if (failed(record)) return record
    if (!isYes(record.renewStatus)) {
      screen.leave()
      return none
    }
  }
  const plans = await Api.PremiumUser.queryMemberInfoList({})
  if (failed(plans)) return plans
  return plans[0]?.memberPayPrice ? plans[0] : none
}

export function PremiumUserPay() {
  const {type} = useParams<'PremiumUserPay'>()
  const forSigning = is(type, PremiumEntry.signing)
  const form = useForm<Purchase>({method: 'alipay', agreed: true, invitationCode: ''})
  const plan = useLoad({load: loadPlan, on: 'mount', enabled: useUser() !== null})

  useEffect(() => {
    if (getToken()) return
    showToast('请先登录')
    navigator.navigate('LoginPage')
  }, [])

  async function pay(plan: PremiumPlan) {
    const purchase = checked(form, purchaseChecks)
    if (purchase) await buy(ordered(plan, type), purchase)
  }

  return (
    <DetailScreen
      title="支付"
      of={plan}
      footer={() => <Agreement form={form} />}
      actions={plan => [{text: '立即支付', run: () => pay(plan)}]}>
      {plan => (
        <>
          {forSigning && <NoticeBar tone="gold" text="成为高级会员立即使用电子签章" />}
          <Plan plan={plan} />
          {forSigning && <Benefits />}
          <Methods form={form} />
          <Fields form={form} fields={fields} />
        </>
      )}
    </DetailScreen>
  )
}

function Plan({plan}: {plan: PremiumPlan}) {
  const offer = joined(' ', phrase('限时', plan.memberDiscount, '折'), plan.memberPriceStr)
  return (
    <Card gap={20}>
      <Column align="center" gap={0}>
        <Money amount={plan.memberPayPrice} size="hero" />
        <Text size="note" color="gray9">
          实付金额
        </Text>
      </Column>
      <Column gap={4} style={styles.plan}>
        <View style={styles.offer}>{offer ? <Tag text={offer} tone="red" /> : null}</View>
        <Row spread>
          <Text size="regular" color="gold" bold>
            {durationOf(plan)}
          </Text>
          <Money amount={plan.memberPayPrice} size="regular" color="gold" />
        </Row>
        <Row spread wrap>
          <Text size="small" color="gray6">
            {phrase('预计到期日期 ', plan.endDate)}
          </Text>
          <Text size="small" color="gray6" style={styles.struck}>
            {plan.memberOriginalPrice ? `原价${yuan(plan.memberOriginalPrice)}` : ''}
          </Text>
        </Row>
      </Column>
    </Card>
  )
}

const methods = [
  {method: 'alipay', name: '支付宝', Icon: Wallet, color: '#1677FF'},
  {method: 'weChat', name: '微信支付', Icon: MessageCircle, color: '#07A855'},
] as const

function Methods({form}: {form: Form<Purchase>}) {
  const chosen = useValue(form, ({method}) => method)
  return (
    <Card gap={0} style={styles.methods}>
      <TitleComp text="选择支付方式" />
      {methods.map(({method, name, Icon, color}) => (
        <Tap
          key={method}
          role="radio"
          aria-checked={method === chosen}
          onPress={() => form.set({method})}
          style={styles.method}>
          <View style={[Helpers.center, styles.logo, {backgroundColor: color}]}>
            <Icon size={16} color={Colors.white} />
          </View>
          <Text size="large" color="word" fill>
            {name}
          </Text>
          <Tick checked={method === chosen} />
        </Tap>
      ))}
    </Card>
  )
}

function Agreement({form}: {form: Form<Purchase>}) {
  const agreed = useValue(form, ({agreed}) => agreed)
  return (
    <Row gap={0} style={styles.agreement}>
      <CheckBox title="我已经阅读并同意" checked={agreed} onChange={agreed => form.set({agreed})} />
      <TextButton text="《服务协议》" onPress={() => openDocument(h5Address('policy/premiumUser'), {allUrl: true})} />
    </Row>
  )
}

const styles = StyleSheet.create({
  plan: {
    padding: 14,
    paddingTop: 16,
    borderRadius: 10,
    borderWidth: 1,
    borderColor: gold.to,
    backgroundColor: '#FFFAF0',
  },
  offer: {position: 'absolute', top: -10, left: 12},
  struck: {textDecorationLine: 'line-through'},
  methods: {paddingBottom: 4},
  method: {height: 50, gap: 10, flexDirection: 'row', alignItems: 'center'},
  logo: {width: 28, height: 28, borderRadius: 8},
  agreement: {marginVertical: -8},
})
