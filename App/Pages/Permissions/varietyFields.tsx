/*
 * Supplies the two form fields that deal with varieties: the card of rows and the choice of the
 * operator. Both are generic over forms that contain the varieties' values, so other forms can
 * include them. The card reads its rows and the deletion mode from the form and writes each edit
 * back as a new list, so it keeps no state of its own. When locked, the same card only displays.
 */
import {pickCategory} from '@/Components/Category/pickCategory'
import {operatorField} from '@/Components/Confirm/operators'
import {type Form, type NameFor, useValue} from '@/Data/useForm'
import {Actions, Button} from '@/Kit/Button'
import {notice} from '@/Kit/dialogs'
import type {Field} from '@/Kit/Fields'
import {InputRow, PickRow} from '@/Kit/Form'
import {customField} from '@/Kit/fieldKinds'
import {Label} from '@/Kit/Label'
import {Card, Column, Row} from '@/Kit/Layout'
import {withoutRow} from '@/Kit/quickTaps'
import type {EntApplyRoleCat} from '@/Service/records/permissions'
import {Colors} from '@/Theme/Colors'
import {shown} from '@/Utils/words'
import {cleanFee, emptyLine, type Varieties} from './application'

/** The card of the varieties, each with its service fee. */
export const varietiesField = <Values extends Varieties>(locked = false): Field<Values> =>
  customField<Values>(form => <VarietyBlock form={form as Form<Varieties>} locked={locked} />, {alone: true})

/**
 * The choices come from the form's own values, so the operators must be loaded into the form
 * before this row is of use.
 */
export const operatorRow = <Values extends Varieties>(locked = false) =>
  operatorField<Values>('operator' as NameFor<Values, Varieties['operator']>, values => values.operators, {
    locked,
    required: !locked,
  })

function VarietyBlock({form, locked}: {form: Form<Varieties>; locked: boolean}) {
  const {lines, deleting} = useValue(form, ({lines, deleting}) => ({lines, deleting}))

  // Reads the rows from the form at the time of the call, not from the last render, because a
  // category arrives only after the picker closes. Edits made meanwhile are kept, and the other
  // rows pass through untouched.
  function change(index: number, changes: EntApplyRoleCat) {
    form.set({lines: form.get().lines.map((line, place) => (place === index ? {...line, ...changes} : line))})
  }

  async function choose(index: number) {
    // The picker gives the path through the tree and its last node is the category wanted. Leaving
    // the picker without a choice gives no leaf, and the row stays as it was.
    const leaf = (await pickCategory(form.get().tree))?.at(-1)
    // The fee is not among the changes, so it survives a change of category. catIds is emptied so
    // that it cannot keep the value of the former category.
    if (leaf) change(index, {catName: leaf.label, catId: leaf.value, catIds: ''})
  }

  // The last row cannot be deleted, so a list of one gets a notice instead. Confirming it also
  // ends the deletion mode, which would otherwise have nothing left to offer.
  async function remove(index: number) {
    if (lines.length > 1) return form.set({lines: withoutRow(lines, index)})
    if (await notice({title: '无法进行操作', message: '仅剩一条交易品种，不能删除'})) form.set({deleting: false})
  }

  // Adding and deleting exclude each other: in deletion mode only "完成" is offered. "删除" needs at
  // least two rows. A locked card has no actions, and its categories cannot be pressed.
  return (
    <Card gap={12}>
      <Label text="交易品种" required={!locked} />
      {lines.map(({catName, serviceFee}, index) => (
        <Row key={index}>
          <Column fill gap={0} style={{paddingHorizontal: 12, borderRadius: 8, backgroundColor: Colors.ground}}>
            <PickRow
              label="品种名称"
              value={catName}
              placeholder="请选择"
              onPress={locked ? undefined : () => choose(index)}
            />
            <InputRow
              label="服务费"
              hint="交易金额百分比"
              placeholder="请填写"
              right="%"
              inputMode="decimal"
              readOnly={locked}
              value={shown(serviceFee)}
              onChangeText={text => change(index, {serviceFee: cleanFee(text)})}
            />
          </Column>
          {deleting && <Button small look="urgent" text="删除" onPress={() => remove(index)} />}
        </Row>
      ))}
      {!locked && (
        <Actions
          small
          actions={[
            {text: '删除', when: !deleting && lines.length > 1, run: () => form.set({deleting: true})},
            {text: '添加', when: !deleting, run: () => form.set({lines: [...lines, emptyLine]})},
            {text: '完成', when: deleting, run: () => form.set({deleting: false})},
          ]}
        />
      )}
    </Card>
  )
}
