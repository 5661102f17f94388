import {use} from 'react'
import Svg, {Circle, Defs, Ellipse, LinearGradient, Path, Rect, Stop} from 'react-native-svg'
import {Button} from '@/Kit/Button'
import {useSvgId} from '@/Kit/Gradient'
import {Card, Column, Row} from '@/Kit/Layout'
import {Tap} from '@/Kit/Tap'
import {Text} from '@/Kit/Text'
import type {Side} from '@/Service/records/common'
import type {Contract} from '@/Service/records/contract'
import {PlanOpening} from '@/Service/records/settlePlan'
import {Colors, tints} from '@/Theme/Colors'
import {is} from '@/Utils/codes'
import {Go} from '../Go'
import {planScreen} from '../planRules'
import type {OpenPlan} from './deliveryRules'

/** A calendar sheet with a plus, or with a clock while the plan is `awaited`. */
function PlanPicture({awaited}: {awaited?: boolean}) {
  const id = useSvgId()
  return (
    <Svg width={150} height={112} viewBox="0 0 150 112">
      <Defs>
        <LinearGradient id={id} x1="0" y1="0" x2="1" y2="1">
          <Stop offset="0" stopColor={tints.strong} />
          <Stop offset="1" stopColor={Colors.brightBlue} />
        </LinearGradient>
      </Defs>
      <Ellipse cx={75} cy={101} rx={58} ry={8} fill={tints.shadow} />
      <Rect x={31} y={17} width={84} height={80} rx={9} fill="#F6F9FF" stroke={tints.light} strokeWidth={2} />
      <Path d="M30 38V26a10 10 0 0 1 10-10h66a10 10 0 0 1 10 10v12z" fill={`url(#${id})`} />
      <Path d="M52 9v14M94 9v14" stroke={Colors.mainTone} strokeWidth={5} strokeLinecap="round" />
      <Path
        d="M47 53h8m14 0h8m14 0h8M47 67h8m14 0h8M47 81h8m14 0h8"
        stroke={tints.medium}
        strokeWidth={6}
        strokeLinecap="round"
      />
      <Circle
        cx={111}
        cy={83}
        r={18}
        fill={awaited ? Colors.orange : Colors.mainTone}
        stroke={Colors.white}
        strokeWidth={3}
      />
      <Path
        d={awaited ? 'M111 74v9l6 4' : 'M111 75v16m-8-8h16'}
        stroke={Colors.white}
        strokeWidth={3}
        strokeLinecap="round"
        strokeLinejoin="round"
        fill="none"
      />
    </Svg>
  )
}

/** Stands above the delivery days in force, if there are any, until both sides have agreed on the plan. */
export function PlanState({side, contract, plan}: {side: Side; contract: Contract; plan: OpenPlan}) {
  const {awaits, mode} = plan
  const go = use(Go)
  const button = go && plan.button
  const open = () => go?.(side === 'buy' && is(mode, PlanOpening.fresh) ? 'plan' : planScreen(side, contract, mode))
  if (awaits) {
    return (
      <Card>
        <Row>
          <PlanPicture awaited />
          <Column fill gap={12}>
            <Text color="gray6" align="center">
              {awaits}
            </Text>
            {button ? <Button text={button} onPress={open} /> : null}
          </Column>
        </Row>
      </Card>
    )
  }
  return (
    <Card align="center" style={{paddingVertical: 24}}>
      <Tap onPress={open} disabled={!go} style={{alignItems: 'center', gap: 10}}>
        <PlanPicture />
        <Text color="gray6">暂无交收计划</Text>
      </Tap>
      {button ? <Button text={button} onPress={open} style={{minWidth: 168}} /> : null}
    </Card>
  )
}
