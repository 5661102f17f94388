import {useState} from 'react'
import {CodeField} from '@/Components/Confirm/CodeField'
import {Dialog} from '@/Kit/dialogs'
import {type Close, sheet} from '@/Kit/popups'
import {checkLoginPassword} from './guards'

/** The pop-up before the change of the name. */
export async function askLoginPassword() {
  const password = await sheet<string>(close => <PopupPassword close={close} />, {place: 'center'})
  if (password) await checkLoginPassword(password)
}

function PopupPassword({close}: {close: Close<string>}) {
  const [password, setPassword] = useState('')
  return (
    <Dialog
      title="验证登陆密码"
      actions={[
        {text: '确定', look: 'solid', run: () => close(password)},
        {text: '返回', look: 'plain', run: () => close()},
      ]}>
      <CodeField
        placeholder="请输入密码"
        autoFocus
        secureTextEntry
        enterKeyHint="next"
        value={password}
        onChangeText={setPassword}
        onSubmitEditing={() => close(password)}
      />
    </Dialog>
  )
}
