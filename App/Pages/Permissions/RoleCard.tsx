/*
 * Draws the card of a role for its buying side and the fuller one for its selling side. What a
 * card says and offers comes from the rules in roleRules, asked with the role and the member's
 * rights, so the components here hold no status logic beyond choosing a layout. Both cards share
 * one head, which shows the state and the reason of a rejection. The selling card adds the deposit
 * terms, a notice about added varieties and a table of fees. Applying to buy and dismissing a
 * notice are handed to the caller, while the selling side's buttons navigate by themselves.
 */
import ShoppingCart from 'lucide-react-native/icons/shopping-cart'
import Store from 'lucide-react-native/icons/store'
import X from 'lucide-react-native/icons/x'
import type {ReactNode} from 'react'
import {StyleSheet, View} from 'react-native'
import {onceCertified} from '@/Components/Qualification/asMember'
import {Button, IconButton, TextButton} from '@/Kit/Button'
import {notice} from '@/Kit/dialogs'
import {Gradient} from '@/Kit/Gradient'
import {Card, Column, Divider, Row} from '@/Kit/Layout'
import {Tag} from '@/Kit/Tag'
import {Tap} from '@/Kit/Tap'
import {Text} from '@/Kit/Text'
import type {Side} from '@/Service/records/common'
import type {ApplyRole, EntApplyRoleCat, SellerTerms} from '@/Service/records/permissions'
import {navigator} from '@/State/navigator'
import {useCan} from '@/State/signedIn'
import {Colors, tones} from '@/Theme/Colors'
import {Helpers} from '@/Theme/Helpers'
import {isPresent} from '@/Utils/absent'
import {formatNum} from '@/Utils/format'
import {shown, withUnit} from '@/Utils/words'
import {asksDeposit, waivesDeposit} from './application'
import {isRejected, isUnapplied, justApproved, offersBuying, sellerButton, stateLabel, varietyNotice} from './roleRules'

export const roleIcons = {buy: ShoppingCart, sale: Store}

export function BuyerCard({role, onApply}: {role: ApplyRole; onApply: () => unknown}) {
  // The button needs the right to apply as well as a role that is unapplied or rejected, so a role
  // in review or already granted shows the head alone.
  const offered = offersBuying(role, useCan())
  return (
    <Card>
      <Head role={role} side="buy">
        {offered && <Button small text="申请" onPress={onApply} />}
      </Head>
    </Card>
  )
}

export function SellerCard({role, onDismiss}: {role: ApplyRole; onDismiss: () => unknown}) {
  const can = useCan()
  // Undefined when the member lacks the rights or the status leaves nothing to do; the card then
  // has no button.
  const next = sellerButton(role, can)
  const news = varietyNotice(role, can)
  const link = news?.link
  // Built once because it has two places: in the head while the role is unapplied, and at the foot
  // of the full card otherwise. The destination opens only through onceCertified, unlike the link
  // of the notice below, which navigates directly.
  const button = next && <Button small text={next.text} onPress={() => onceCertified(() => navigator.open(next.to))} />
  // A held application counts as unapplied here, so its terms and varieties stay hidden until it
  // is submitted. The hook above must stay before this return, since React needs the same hooks on
  // each render.
  if (isUnapplied(role)) {
    return (
      <Card>
        <Head role={role} side="sale">
          {button}
        </Head>
      </Card>
    )
  }
  return (
    <Card gap={12}>
      <Head role={role} side="sale" />
      <Terms terms={role.entApplyRole?.entApplyRoleSaleDTO} />
      {news && (
        <Row style={[styles.notice, {backgroundColor: tones[news.tone].backgroundColor}]}>
          <Text fill size="note" style={{color: tones[news.tone].color}}>
            {news.text}
          </Text>
          {link ? (
            <TextButton text={link.text} onPress={() => navigator.open(link.to)} />
          ) : (
            <IconButton icon={X} size={16} color="gray6" label="关闭" onPress={onDismiss} />
          )}
        </Row>
      )}
      <VarietyTable role={role} />
      <Divider />
      <Row style={styles.foot}>
        <Text fill size="note" color="gray6">
          操作人：{role.entApplyRole?.authorizerName}
        </Text>
        {button}
      </Row>
    </Card>
  )
}

/**
 * The tag's place depends on the side: under the name for buying, whose rejection text is the
 * longer one, and at the end of the row for selling. A role without an application, or with a held
 * one, has no label and so no tag.
 */
function Head({role, side, children}: {role: ApplyRole; side: Side; children?: ReactNode}) {
  const Icon = roleIcons[side]
  const label = stateLabel(role, side)
  return (
    <>
      <Row gap={12}>
        <View style={[Helpers.center, styles.emblem]}>
          <Gradient />
          <View>
            <Icon size={22} color={Colors.white} />
          </View>
        </View>
        <Column fill gap={4}>
          <Text size="regular" color="word" bold lines={1}>
            {role.name}
          </Text>
          {label && side === 'buy' && <Tag {...label} />}
        </Column>
        {label && side === 'sale' && <Tag {...label} />}
        {children}
      </Row>
      {isRejected(role) && (
        <Text size="note" color="deepRed">
          驳回原因：{role.entApplyRole?.auditRemark}
        </Text>
      )}
    </>
  )
}

/**
 * Draws nothing until the deposit is either asked or waived, which also covers a role without
 * stored terms. An asked deposit shows its rate and sum; a waived one shows "无" with a tap that
 * opens the condition.
 */
function Terms({terms = {}}: {terms?: SellerTerms}) {
  if (!asksDeposit(terms) && !waivesDeposit(terms)) return null
  const {depositRate, depositQuota, depositCondition, serviceFeeCircleStr} = terms
  return (
    <Row align="flex-start" style={styles.terms}>
      {asksDeposit(terms) ? (
        <>
          <Term caption="保证金比例" value={withUnit(depositRate, '%')} />
          <Term caption="保证金额度" value={isPresent(depositQuota) ? `${formatNum(depositQuota)}元` : ''} />
        </>
      ) : (
        <Term caption="保证金" value="无">
          <Tap hitSlop={14} onPress={() => notice({title: '保证金条件', message: depositCondition})}>
            <Text size="small" color="mainTone">
              查看条件
            </Text>
          </Tap>
        </Term>
      )}
      <Term caption="服务结算周期" value={serviceFeeCircleStr} />
    </Row>
  )
}

/**
 * An empty value is drawn as "--", so the columns keep their height. Children stand beside the
 * value, as the link to the deposit's condition does.
 */
function Term({caption, value, children}: {caption: string; value?: string; children?: ReactNode}) {
  return (
    <Column gap={4} align="center" style={styles.term}>
      <Text size="small" color="gray9">
        {caption}
      </Text>
      <Row>
        <Text color="word" bold align="center" lines={2}>
          {shown(value, '--')}
        </Text>
        {children}
      </Row>
    </Column>
  )
}

const dots = '·'.repeat(10)

/**
 * Lists the role's own varieties first, then those of a just approved addition under a dividing
 * line with the first ten characters of its application time. Without own varieties the whole
 * table is left out, heading included.
 */
function VarietyTable({role}: {role: ApplyRole}) {
  const own = role.entApplyRole?.entApplyRoleCatDTOS ?? []
  // Undefined once the notice is dismissed, so the dividing line and the rows below it go away
  // together with that notice.
  const added = justApproved(role)
  if (own.length === 0) return null
  // The default lets the call for the added varieties pass undefined and get no rows. Keys are
  // positions, which suits rows that hold no state of their own.
  const rows = (lines: EntApplyRoleCat[] = []) =>
    lines.map(({catName, serviceFee}, index) => <Line key={index} name={catName} fee={withUnit(serviceFee, '%')} />)
  return (
    <Column>
      <Line name="品种名称" fee="服务费" color="gray9" />
      {rows(own)}
      {added && (
        <Text size="tiny" color="gray9" align="center">
          {`${dots}以下品种添加时间：${shown(added.applyTime).slice(0, 10)}${dots}`}
        </Text>
      )}
      {rows(added?.entApplyRoleCatDTOS)}
    </Column>
  )
}

/**
 * Heading and rows share the 3 to 2 split of the width, which is what keeps the two columns
 * aligned.
 */
function Line({name, fee, color = 'word'}: {name?: string; fee: string; color?: 'word' | 'gray9'}) {
  return (
    <Row>
      <Text color={color} lines={1} style={{flex: 3}}>
        {name}
      </Text>
      <Text color={color} align="right" style={{flex: 2}}>
        {fee}
      </Text>
    </Row>
  )
}

/**
 * The foot's margin of -6 takes back half of the card's gap of 12, leaving 6 above the row. The
 * emblem hides its overflow so that the gradient follows the rounded corners.
 */
const styles = StyleSheet.create({
  emblem: {width: 44, height: 44, borderRadius: 13, overflow: 'hidden'},
  terms: {padding: 12, borderRadius: 8, backgroundColor: Colors.ground},
  term: {flexGrow: 1, flexShrink: 1},
  notice: {paddingLeft: 12, paddingRight: 4, borderRadius: 8},
  foot: {minHeight: 32, marginVertical: -6},
})
