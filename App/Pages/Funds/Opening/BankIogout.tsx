import {BankLogo} from '@/Components/Bank/BankLogo'
import {BankPage} from '@/Components/Bank/BankPage'
import {Outcome} from '@/Components/Result/Outcome'
import {confirm} from '@/Kit/dialogs'
import {Card} from '@/Kit/Layout'
import {Text} from '@/Kit/Text'
import {TitleComp} from '@/Kit/TitleComp'
import {Bank} from '@/Service/records/funds'

const ask = () => confirm({title: '用户签约注销', message: '确认注销和稠州银行的签约吗', okFirst: true, modal: false})

/** A notice that only links lead to, and that changes nothing: the signing is ended in the card management. */
export function BankIogout() {
  return (
    <BankPage title="注销" scroll actions={[{text: '去注销', run: ask}]}>
      <Card style={{paddingVertical: 28}}>
        <Outcome picture={<BankLogo bankType={Bank.chouzhou} size={60} />} headline="账户注销" />
        <TitleComp text="注意事项" />
        <Text size="note" color="gray9">{`1.${'X'.repeat(61)}`}</Text>
      </Card>
    </BankPage>
  )
}
