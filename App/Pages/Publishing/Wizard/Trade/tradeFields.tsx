// The fields that the three trade steps share.
import CalendarDays from 'lucide-react-native/icons/calendar-days'
import {StyleSheet} from 'react-native'
import {run} from '@/Data/run'
import {type Form, useValue} from '@/Data/useForm'
import {CheckBox} from '@/Kit/CheckBox'
import {choose} from '@/Kit/dialogs'
import type {Field} from '@/Kit/Fields'
import {FormBlock} from '@/Kit/Form'
import {customField, pickField, radioField, yesOrNo} from '@/Kit/fieldKinds'
import {Input} from '@/Kit/Input'
import {Column, Row} from '@/Kit/Layout'
import {atMost, positiveInteger} from '@/Kit/numberInput'
import {pickDate} from '@/Kit/pickDate'
import {Tap} from '@/Kit/Tap'
import {Text} from '@/Kit/Text'
import {Api} from '@/Service/Api'
import {failed} from '@/Service/answer'
import {Expiry, type TargetMember} from '@/Service/records/posting'
import {showToast} from '@/State/feedback'
import {Colors} from '@/Theme/Colors'
import {Metrics} from '@/Theme/Metrics'
import {is} from '@/Utils/codes'
import {chooseTargetMembers} from '../AddTargetMember'
import type {Carried} from '../frame'
import type {Measure, Validity} from './tradeRules'

export const loadUnitOfGoods = ({goodsId, goodsName}: Carried) =>
  Api.Auction.restGetGdsInfo({gdsGoodsId: goodsId, dsName: goodsName})

/**
 * Fetches the units anew for each pick and returns just the two unit fields, so the tax flag and
 * unitFixed stay out of the change. A failed request or a dismissed dialog yields undefined.
 */
async function chooseUnit({unitName}: Measure) {
  const units = await run(() => Api.GoodsInst.getMeteringRestPage())
  if (failed(units)) return undefined
  const options = units.map(unit => ({label: unit.meterName, value: unit}))
  // The current unit is looked up by its name, not its identifier, so of two units with one name
  // the first is marked.
  const unit = await choose(options, {
    title: '选择计量单位',
    chosen: units.find(({meterName}) => meterName === unitName),
  })
  return unit && {unitId: unit.baseRuleMeteringId, unitName: unit.meterName}
}

export const unitField: Field<Measure> = pickField('计量单位', {
  required: true,
  // Set by unitOfGoods when the goods bring a unit identifier; the user then cannot replace their
  // unit.
  locked: values => values.unitFixed,
  text: values => values.unitName,
  pick: chooseUnit,
})

export const taxField: Field<Measure> = radioField('taxPriceFlag', '是否含税', yesOrNo, {required: true})

/** The options of a required quantity, which is followed by its unit. */
export const quantity = {required: true, unit: ({unitName}: Measure) => unitName}

export const inYuan = {required: true, unit: '元'}

export const validityField: Field<Validity> = customField(form => <ValidityChoice form={form} />)

const days = atMost(positiveInteger, 100, '请输入1-100天')

/**
 * Choosing another kind sets expiryType alone, so days typed earlier stay in the form: with 30
 * typed, a switch to no limit empties the box, and switching back shows 30 again. What does not
 * belong to the chosen kind is dropped later, by validityBody.
 */
function ValidityChoice({form}: {form: Form<Validity>}) {
  const {expiryType, expiryTime, expiryDate} = useValue(form, ({expiryType, expiryTime, expiryDate}) => ({
    expiryType,
    expiryTime,
    expiryDate,
  }))
  // The code may arrive as a number or as text, such as 3 or '3', hence is() instead of a plain
  // comparison.
  const [afterDays, onDate] = [is(expiryType, Expiry.afterDays), is(expiryType, Expiry.onDate)]
  const date = onDate ? expiryDate : ''

  const choice = (title: string, code: number) => (
    <CheckBox radio title={title} checked={is(expiryType, code)} onChange={() => form.set({expiryType: code})} />
  )

  function typeDays(text: string) {
    const taken = days(text)
    // Compared with undefined and not tested for truth, so that an empty result is stored too,
    // while a refused key leaves the form as it was. Typing days also clears the date.
    if (taken !== undefined) form.set({expiryTime: taken, expiryDate: ''})
  }

  async function pickLastDay() {
    // The limit is taken at each opening, so it stays right when the form is left open past
    // midnight. It does not cover a day that was stored earlier; validityChecks tests that one.
    const day = await pickDate({value: expiryDate, min: new Date()})
    if (day) form.set({expiryDate: day})
  }

  return (
    <FormBlock label="有效期" required>
      <Column gap={4} role="radiogroup" aria-label="有效期">
        <Row>{choice('长期有效', Expiry.never)}</Row>
        <Row spread>
          {choice('指定期限', Expiry.afterDays)}
          <Row style={[styles.box, !afterDays && styles.idle]}>
            <Input
              aria-label="有效天数"
              placeholder="请输入"
              inputMode="numeric"
              readOnly={!afterDays}
              value={afterDays ? expiryTime : ''}
              onChangeText={typeDays}
              style={styles.input}
            />
            <Text color="gray6">天</Text>
          </Row>
        </Row>
        <Row spread>
          {choice('指定日期', Expiry.onDate)}
          <Tap disabled={!onDate} onPress={pickLastDay} style={[styles.box, !onDate && styles.idle]}>
            <Text fill size="large" color={date ? 'word' : 'gray9'} lines={1}>
              {date || '请选择日期'}
            </Text>
            <CalendarDays size={16} color={Colors.gray9} />
          </Tap>
        </Row>
      </Column>
    </FormBlock>
  )
}

/**
 * Works on any form that has targets. The picker starts from the current list, and its result
 * replaces that list as a whole instead of being appended.
 */
export const targetsField = (placeholder: string, hint?: string): Field<{targets: TargetMember[]}> =>
  pickField('定向会员', {
    placeholder,
    hint,
    text: ({targets}) => (targets.length > 0 ? `已添加${targets.length}个` : ''),
    async pick({targets}) {
      const chosen = await chooseTargetMembers(targets)
      // Leaving without a choice ends here, before the toast. An empty array is truthy and would
      // go on to replace the targets.
      if (!chosen) return undefined
      showToast('添加成功')
      // The chosen rows name the member in friendEntId and friendName; these are copied to entId
      // and entName, and the other properties of the row are kept.
      return {targets: chosen.map(row => ({...row, entId: row.friendEntId, entName: row.friendName}))}
    },
  })

const styles = StyleSheet.create({
  box: {
    width: 170,
    height: Metrics.touch,
    paddingHorizontal: 12,
    flexDirection: 'row',
    alignItems: 'center',
    borderRadius: 8,
    backgroundColor: Colors.ground,
  },
  idle: {opacity: 0.6},
  input: {flex: 1},
})
