import type {ReactNode} from 'react'
import {StyleSheet} from 'react-native'
import {Input, type InputProps} from '@/Kit/Input'
import {Row} from '@/Kit/Layout'
import {type Answer, failed} from '@/Service/answer'
import type {Outcome} from '@/Service/records/common'
import {showToast} from '@/State/feedback'
import {Colors} from '@/Theme/Colors'
import {Helpers} from '@/Theme/Helpers'

/** A field of the pop-ups that ask for a code. */
export function CodeField({right, ...input}: InputProps & {right?: ReactNode}) {
  return (
    <Row gap={4} style={styles.field}>
      <Input style={Helpers.fill} {...input} />
      {right}
    </Row>
  )
}

/** Whether the platform took the code. Tells the user when it was wrong. */
export function codeAccepted(answer: Answer<Outcome>) {
  if (failed(answer)) return false
  if (!answer.result) showToast('验证码无效')
  return Boolean(answer.result)
}

const styles = StyleSheet.create({
  field: {paddingLeft: 12, paddingRight: 7, borderRadius: 8, backgroundColor: Colors.ground},
})
