import ChevronsRight from 'lucide-react-native/icons/chevrons-right'
import CircleCheck from 'lucide-react-native/icons/circle-check'
import CircleDashed from 'lucide-react-native/icons/circle-dashed'
import CircleEllipsis from 'lucide-react-native/icons/circle-ellipsis'
import CircleX from 'lucide-react-native/icons/circle-x'
import Stamp from 'lucide-react-native/icons/stamp'
import {Fragment} from 'react'
import {openDocument} from '@/Components/Web/openDocument'
import {TextButton} from '@/Kit/Button'
import {Card, Column, Row} from '@/Kit/Layout'
import {NoticeBar} from '@/Kit/NoticeBar'
import {Text} from '@/Kit/Text'
import type {ConfirmLetter} from '@/Service/records/buyerSign'
import {SealState} from '@/Service/records/files'
import {type Can, useCan} from '@/State/signedIn'
import {Colors} from '@/Theme/Colors'
import {is} from '@/Utils/codes'
import {shown} from '@/Utils/words'

const marks = {
  done: {Icon: CircleCheck, color: 'mainTone'},
  current: {Icon: CircleEllipsis, color: 'amber'},
  rejected: {Icon: CircleX, color: 'red'},
  ahead: {Icon: CircleDashed, color: 'gray9'},
} as const

const steps = ['申请盖章', '平台审核', '已完成']

const progress: Record<number, (keyof typeof marks)[] | undefined> = {
  [SealState.underReview]: ['done', 'current', 'ahead'],
  [SealState.sealed]: ['done', 'done', 'done'],
  [SealState.rejected]: ['current', 'rejected', 'ahead'],
}

/** The letter that confirms a won auction, and how far its seal has come. */
export function LetterCard({letter, mayOpen}: {letter?: ConfirmLetter; mayOpen: (can: Can) => boolean}) {
  const can = useCan()
  const state = letter?.confirmType
  if (!letter || state === undefined) return null
  const reached = progress[state]
  const open = () =>
    openDocument(letter.fileUrl, {
      title: '网络秒杀成功确认书',
      isMyBid: '1',
      isConfirm: state,
      signCode: letter.signCode,
    })

  return (
    <Card gap={12}>
      <Row style={{height: 24}}>
        <Stamp size={18} color={Colors.mainTone} />
        <Text role="heading" size="large" color="word" bold fill>
          秒杀成功确认书
        </Text>
        {mayOpen(can) && (
          <TextButton text={is(state, SealState.notApplied, SealState.rejected) ? '申请盖章' : '查看'} onPress={open} />
        )}
      </Row>
      <Text size="small" color="gray9">
        *如需下载打印，请先“申请盖章”，平台审核后，可下载打印
      </Text>
      {reached && (
        <Row>
          {reached.map((mark, index) => {
            const {Icon, color} = marks[mark]
            return (
              <Fragment key={steps[index]}>
                {index > 0 && <ChevronsRight size={18} color={mark === 'ahead' ? Colors.disabled : Colors.mainTone} />}
                <Column fill align="center" gap={4}>
                  <Icon size={26} color={Colors[color]} />
                  <Text size="small" color={color}>
                    {steps[index]}
                  </Text>
                </Column>
              </Fragment>
            )
          })}
        </Row>
      )}
      {is(state, SealState.rejected) && <NoticeBar tone="red" text={`驳回原因：${shown(letter.confirmDescription)}`} />}
    </Card>
  )
}
