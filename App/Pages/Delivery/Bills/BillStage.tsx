import {stageOf} from '@/Components/Delivery/billStages'
import {Text} from '@/Kit/Text'
import type {Side} from '@/Service/records/common'
import {tones} from '@/Theme/Colors'

export function BillStage({billType, side}: {billType: number; side?: Side}) {
  const stage = stageOf(billType, side)
  return stage ? (
    <Text bold style={{color: tones[stage.tone].color}}>
      {stage.text}
    </Text>
  ) : null
}
