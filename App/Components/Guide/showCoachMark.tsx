/*
 * Explains one row of a page by dimming the page and pointing a card at that row. `showCoachMark`
 * measures the anchor within the window and then opens a full-size sheet, in which `Overlay`
 * places the copied row and the card by those numbers. The card's buttons close the sheet with an
 * answer, and a tap on the dimmed page closes it without one. The anchor is measured once, so the
 * mark does not follow a page that moves later.
 */
import type {LucideIcon} from 'lucide-react-native'
import {type ComponentRef, type ReactNode, useState} from 'react'
import {Pressable, StyleSheet, useWindowDimensions, View} from 'react-native'
import {Button} from '@/Kit/Button'
import {CheckBox} from '@/Kit/CheckBox'
import {Gradient} from '@/Kit/Gradient'
import {LayerTitle} from '@/Kit/LayerTitle'
import {Card, Column, Row} from '@/Kit/Layout'
import {type Close, sheet} from '@/Kit/popups'
import {Text} from '@/Kit/Text'
import {Colors} from '@/Theme/Colors'
import {Helpers} from '@/Theme/Helpers'
import {Metrics} from '@/Theme/Metrics'

export type Anchor = ComponentRef<typeof View>

export type CoachMark = {
  Icon: LucideIcon
  title: string
  text: string
  /** Drawn above the dimmed page at the anchor's height: a copy of what the mark points at. */
  spot?: ReactNode
  /** Where the arrow stands, from the left, when only a part of the row is meant. */
  arrowAt?: `${number}%`
  /**
   * The text of the main button, "知道了" if left out.
   */
  ok?: string
  /** The text of a second button, which answers as `skipped`. */
  skip?: string
  /** Offers the box "不再提醒". */
  optOut?: boolean
}

/**
 * `optedOut` is the state of the box at the moment of closing, and stays false where no box was
 * offered. Both buttons report it, so a member can tick the box and still skip.
 */
type Answer = {optedOut: boolean; skipped?: boolean}

/** Dims the page and explains one row of it. Gives nothing unless it was closed by its button. */
export async function showCoachMark(anchor: Anchor, mark: CoachMark) {
  // The measurement arrives through a callback, and is awaited because `Overlay` needs the numbers
  // for its first drawing. Left and width are dropped: the card and the copy span the page between
  // its margins.
  const place = await new Promise<{top: number; height: number}>(resolve =>
    anchor.measureInWindow((_left, top, _width, height) => resolve({top, height})),
  )
  return sheet<Answer>(close => <Overlay {...mark} {...place} close={close} />, {place: 'full'})
}

type Props = CoachMark & {top: number; height: number; close: Close<Answer>}

function Overlay({Icon, title, text, spot, arrowAt, ok = '知道了', skip, optOut, top, height, close}: Props) {
  const [optedOut, setOptedOut] = useState(false)
  const screenHeight = useWindowDimensions().height
  // The card goes to the side with more room. On a screen 800 high, a row at 100 with a height of
  // 60 has its middle at 130, above 400, so the card starts at 100 + 60 + 12 = 172. For a row at
  // 600 the card stands above it, with `bottom` at 800 - 600 + 12 = 212, again 12 away from the
  // row.
  const below = top + height / 2 < screenHeight / 2
  return (
    <>
      <Pressable aria-hidden tabIndex={-1} style={Helpers.cover} onPress={() => close()} />
      <View aria-hidden style={[styles.across, styles.spot, {top, height}]}>
        {spot}
      </View>
      <View style={[styles.across, below ? {top: top + height + 12} : {bottom: screenHeight - top + 12}]}>
        <View style={[styles.arrow, {left: arrowAt ?? 30}, below ? {top: -6} : {bottom: -6}]} />
        <Card gap={6}>
          <Row gap={12} align="flex-start">
            <View style={[Helpers.center, styles.emblem]}>
              <Gradient />
              <View>
                <Icon size={24} color={Colors.white} />
              </View>
            </View>
            <Column gap={4} fill>
              <LayerTitle text={title} align="left" />
              <Text size="note" color="gray6">
                {text}
              </Text>
            </Column>
          </Row>
          <Row spread>
            {optOut ? <CheckBox title="不再提醒" checked={optedOut} onChange={setOptedOut} /> : <View />}
            <Row>
              {skip ? <Button small look="plain" text={skip} onPress={() => close({optedOut, skipped: true})} /> : null}
              <Button small text={ok} onPress={() => close({optedOut})} />
            </Row>
          </Row>
        </Card>
      </View>
    </>
  )
}

/**
 * The arrow is a square turned by 45 degrees that stands 6 beyond the card's edge; the card is
 * drawn after it and covers the inner part, which leaves a triangle. `spot` takes no touches, so a
 * tap on the copied row reaches the dimmed page under it and closes the mark.
 */
const styles = StyleSheet.create({
  across: {position: 'absolute', left: Metrics.gap, right: Metrics.gap},
  spot: {pointerEvents: 'none'},
  arrow: {
    position: 'absolute',
    width: 14,
    height: 14,
    backgroundColor: Colors.white,
    transform: [{rotate: '45deg'}],
  },
  emblem: {width: 46, height: 46, borderRadius: 14, overflow: 'hidden'},
})
