import {Component, type ReactNode} from 'react'
import {Colors} from '@/Theme/Colors'
import {Button} from './Button'
import {Column} from './Layout'
import {Text} from './Text'

/** Leaves the user a way back when a screen or a pop-up throws, or its code cannot be fetched. */
export class CrashGuard extends Component<{onLeave: () => void; children: ReactNode}> {
  override state = {crashed: false}

  static getDerivedStateFromError = () => ({crashed: true})

  override render() {
    if (!this.state.crashed) return this.props.children
    return (
      <Column gap={16} style={{flexGrow: 1, justifyContent: 'center', padding: 48, backgroundColor: Colors.white}}>
        <Text color="gray6" align="center">
          页面出错了，请返回后重试
        </Text>
        <Button text="返回" look="hollow" onPress={this.props.onLeave} />
      </Column>
    )
  }
}
