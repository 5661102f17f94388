import {View} from 'react-native'
import {type Action, Actions} from '@/Kit/Button'
import {notice} from '@/Kit/dialogs'
import {Divider, Row} from '@/Kit/Layout'
import {type RowData, Section} from '@/Kit/Rows'
import {Tap} from '@/Kit/Tap'
import {Text} from '@/Kit/Text'
import type {AuthorizeRequest} from '@/Service/records/authorisations'
import {navigator} from '@/State/navigator'
import {Colors} from '@/Theme/Colors'
import {shown} from '@/Utils/words'
import {isRejected, verdictOf} from './rules'

/** `rows` stand before the two times, and `actions` after "查看". */
type Props = {title: string; request: AuthorizeRequest; rows?: RowData[]; actions?: Action[]}

export function RequestCard({title, request, rows = [], actions = []}: Props) {
  const {authorizeCode, authorizeId, authorizeType, gmtCreate, gmtModified} = request
  const open = () => navigator.navigate('AuthorizeDetails', {authorizeCode, authorizeId, authorizeType})
  const times = [
    {label: '申请时间：', value: gmtCreate},
    {label: '审核时间：', value: shown(gmtModified, '--')},
  ]
  return (
    <Section title={title} right={<Verdict request={request} />} rows={[...rows, ...times]}>
      <Divider />
      <Actions small actions={[{text: '查看', run: open}, ...actions]} />
    </Section>
  )
}

function Verdict({request}: {request: AuthorizeRequest}) {
  const verdict = verdictOf(request)
  if (!verdict) return null
  return (
    <Row gap={6}>
      <View style={{width: 6, height: 6, borderRadius: 3, backgroundColor: Colors[verdict.color]}} />
      <Text size="note" color="word">
        {verdict.text}
      </Text>
      {isRejected(request) && (
        <Tap hitSlop={13} onPress={() => notice({title: '驳回原因', message: request.rejectDescription, modal: false})}>
          <Text size="note" color="mainTone">
            查看原因
          </Text>
        </Tap>
      )}
    </Row>
  )
}
