import IdCard from 'lucide-react-native/icons/id-card'
import {BankPage} from '@/Components/Bank/BankPage'
import {Card} from '@/Kit/Layout'
import {MenuRow} from '@/Kit/MenuRow'
import {navigator} from '@/State/navigator'

export function BankRouter() {
  return (
    <BankPage title="稠州银行账户管理" scroll>
      <Card rows>
        <MenuRow title="基本信息" Icon={IdCard} onPress={() => navigator.navigate('BankAccount')} />
      </Card>
    </BankPage>
  )
}
