/*
 * Chooses which summary cards stand above the payment form and draws them. The route, the source
 * and the payment terms decide: a fresh order gets its confirmation and cost details, while a
 * payment on instalment terms gets whole, paid and remaining sums. The first card reads the
 * platform's `info` directly, the second the derived `terms`, so the second follows whatever
 * `termsOf` makes of earlier instalments.
 */
import ChevronDown from 'lucide-react-native/icons/chevron-down'
import ChevronUp from 'lucide-react-native/icons/chevron-up'
import Copy from 'lucide-react-native/icons/copy'
import {useState} from 'react'
import {StyleSheet} from 'react-native'
import {ResultPicture} from '@/Components/Result/ResultPicture'
import {copyText} from '@/Kit/copyText'
import {Card, Column, Divider, Row} from '@/Kit/Layout'
import {Rows} from '@/Kit/Rows'
import {Tap} from '@/Kit/Tap'
import {Text} from '@/Kit/Text'
import {useIsNarrow} from '@/Kit/useColumnWidth'
import {Channel} from '@/Service/records/lot'
import {allowsInstalments} from '@/Service/records/pay'
import {Colors} from '@/Theme/Colors'
import {Metrics} from '@/Theme/Metrics'
import {is} from '@/Utils/codes'
import {yuan} from '@/Utils/format'
import type {Item, Terms} from './terms'

/** The blocks above the form of the page with tabs. */
export function Summaries({item: {route, kind, params, info}, terms}: {item: Item; terms: Terms}) {
  if (route !== 'AllPay') return null
  // A fresh order shows only the first card, even on instalment terms. A purchase fee opened
  // another way can show both, if its payment type allows instalments.
  const justOrdered = params.source === 'goods'
  return (
    <>
      {(justOrdered || kind === 'purchaseFee') && <OrderInfo info={info} justOrdered={justOrdered} />}
      {!justOrdered && kind !== 'signUp' && allowsInstalments(info.paymentType) && <AgainInfo terms={terms} />}
    </>
  )
}

function OrderInfo({info, justOrdered}: {info: Item['info']; justOrdered: boolean}) {
  const [open, setOpen] = useState(false)
  // Name and sum are picked as a pair, so the label always matches its amount. The name also tells
  // a fresh order what is due. A missing detail passes undefined to `yuan` instead of throwing.
  const [name, detail] = allowsInstalments(info.paymentType)
    ? ['预付金额', info.advancePayDetail]
    : ['保证金', info.bondDetail]
  const Arrow = open ? ChevronUp : ChevronDown
  return (
    <Card gap={12}>
      {justOrdered && <Submitted due={name} orderCode={info.bizCode ?? ''} />}
      <Row gap={0}>
        <Text color="gray6">应付金额：</Text>
        <Text size="regular" color="red" bold fill>
          {yuan(info.paymentAmount)}
        </Text>
        <Tap aria-expanded={open} onPress={() => setOpen(!open)} style={styles.link}>
          <Text size="note" color="mainTone">
            支付明细
          </Text>
          <Arrow size={16} color={Colors.mainTone} />
        </Tap>
      </Row>
      {open && (
        <Rows
          rows={[
            {label: `${name}：`, value: yuan(detail?.detailAmount)},
            {
              label: '服务费：',
              value: yuan(info.serviceFeeDetail?.detailAmount),
              when: !is(info.marketOrderStatus, Channel.directPurchase),
            },
          ]}
        />
      )}
    </Card>
  )
}

/**
 * The heading repeats the `due` name chosen by the caller, so it agrees with the detail rows below
 * it. Tapping the number copies the bare code without its label.
 */
function Submitted({due, orderCode}: {due: string; orderCode: string}) {
  const narrow = useIsNarrow()
  return (
    <>
      <Row>
        <ResultPicture of="document" width={narrow ? 48 : 84} />
        <Column gap={3} fill>
          <Text size="large" color="word" bold>
            订单提交成功!请缴纳{due}
          </Text>
          <Text size="small" color="gray9">
            您可以在 我的-订单管理 中查看该订单
          </Text>
          <Tap onPress={() => copyText(orderCode)} style={styles.link}>
            <Text size="small" color="gray6" lines={1}>
              订单编号：{orderCode}
            </Text>
            <Copy size={13} color={Colors.mainTone} />
          </Tap>
        </Column>
      </Row>
      <Divider />
    </>
  )
}

/**
 * These sums come from `terms`, as does the limit for a typed amount, so the remaining sum shown
 * here is also the most that can be entered.
 */
function AgainInfo({terms}: {terms: Terms}) {
  return (
    <Card>
      <Rows
        rows={[
          {label: '应付金额：', value: yuan(terms.whole)},
          {label: '已支付：', value: yuan(terms.alreadyPaid)},
          {
            label: '还需支付：',
            value: (
              <Text color="red" bold>
                {yuan(terms.due)}
              </Text>
            ),
          },
        ]}
      />
    </Card>
  )
}

/**
 * The negative margins take 26 units off the height the link claims in the layout, so it keeps its
 * full touch height without pushing the text lines apart.
 */
const styles = StyleSheet.create({
  link: {minHeight: Metrics.touch, marginVertical: -13, flexDirection: 'row', alignItems: 'center', gap: 4},
})
