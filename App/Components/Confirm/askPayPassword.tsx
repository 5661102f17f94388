import {useRef, useState} from 'react'
import {View} from 'react-native'
import {type Close, sheet} from '@/Kit/popups'
import {type Answer, failed} from '@/Service/answer'
import {PasswordInput, payPasswordLength} from './PasswordInput'

type Send<Data> = (password: string) => Promise<Answer<Data>>

/**
 * Asks for the payment password and hands it to `send` at the sixth digit. The pop-up stays for another try
 * while that fails. Gives the data of the accepted answer, or nothing when the user backs out.
 */
export function askPayPassword<Data>(send: Send<Data>) {
  return sheet<Data>(close => <PayPasswordPanel send={send} close={close} />, {
    title: '请输入支付密码',
    place: 'center',
  })
}

function PayPasswordPanel<Data>({send, close}: {send: Send<Data>; close: Close<Data>}) {
  const [password, setPassword] = useState('')
  const sending = useRef(false)

  async function type(text: string) {
    if (sending.current) return
    setPassword(text)
    if (text.length < payPasswordLength) return
    sending.current = true
    const answer = await send(text)
    sending.current = false
    if (!failed(answer)) close(answer)
  }

  return (
    <View style={{padding: 20, paddingTop: 12, paddingBottom: 28}}>
      <PasswordInput password={password} onChange={type} autoFocus />
    </View>
  )
}
