/*
 * Shows the strength of the password being typed as a bar of three blocks. The level is computed
 * from the form by `strengthOf`.
 */
import {StyleSheet, View} from 'react-native'
import {type Form, useValue} from '@/Data/useForm'
import {Row} from '@/Kit/Layout'
import {Text} from '@/Kit/Text'
import {Colors} from '@/Theme/Colors'
import {strengthOf} from './passwordRules'

export function PwStrength({form}: {form: Form<{password: string}>}) {
  // Level 2 fills blocks 1 and 2, level 0 none. The same number feeds `aria-valuenow`, so it must
  // stay within 0 to 3.
  const level = useValue(form, ({password}) => strengthOf(password))
  return (
    <Row role="meter" aria-label="密码强度" aria-valuemin={0} aria-valuemax={3} aria-valuenow={level}>
      <Text size="small" color="gray9">
        密码强度
      </Text>
      {[1, 2, 3].map(block => (
        <View key={block} style={[styles.block, block <= level && styles.filled]} />
      ))}
    </Row>
  )
}

const styles = StyleSheet.create({
  block: {flex: 1, height: 6, borderRadius: 3, backgroundColor: Colors.border},
  filled: {backgroundColor: Colors.mainTone},
})
