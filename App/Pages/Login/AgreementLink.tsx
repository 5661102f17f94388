import {Tap} from '@/Kit/Tap'
import {Text} from '@/Kit/Text'
import {navigator} from '@/State/navigator'
import {Metrics} from '@/Theme/Metrics'

/** The name of an agreement, in the line of its tick box. */
export function AgreementLink({text, route}: {text: string; route: 'UserDis' | 'Privacy' | 'Disclaimer'}) {
  return (
    <Tap
      role="link"
      onPress={() => navigator.navigate(route)}
      style={{minHeight: Metrics.touch, justifyContent: 'center'}}>
      <Text size="note" color="mainTone">
        {text}
      </Text>
    </Tap>
  )
}
