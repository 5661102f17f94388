import {type ComponentProps, useState} from 'react'
import {type GestureResponderEvent, Platform, StyleSheet, View} from 'react-native'
import Svg, {Circle, Defs, G, Line, LinearGradient, Path, Rect, Stop, Text as SvgText} from 'react-native-svg'
import {useSvgId} from '@/Kit/Gradient'
import {Row} from '@/Kit/Layout'
import {Text} from '@/Kit/Text'
import {Colors} from '@/Theme/Colors'
import {Fonts} from '@/Theme/Fonts'
import {Helpers} from '@/Theme/Helpers'
import {clamp} from '@/Utils/decimal'
import {areaUnder, curveThrough, type Plot, shareOf, ticksOf} from './plot'

type Props = {
  labels: string[]
  /** Against the left axis; it runs across the labels without a value. */
  line: Plot
  /** Against the right axis. */
  bars?: Plot
  /** Fills the room under the line, and draws the axis's values inside the plot. */
  area?: boolean
  height: number
}

const [top, bottom] = [32, 24]
const letterWidth = 6
const lettering = {
  fontSize: Fonts.tiny,
  fill: Colors.gray9,
  fontFamily: Platform.select({web: 'system-ui, sans-serif'}),
}

const widthOf = (texts: string[]) => texts.reduce((widest, text) => Math.max(widest, text.length), 0) * letterWidth

/** A line over bars. A finger on it shows the values of one label. Load it with `onDemand`. */
export function Chart({labels, line, bars, area, height}: Props) {
  const fillId = useSvgId()
  const [width, setWidth] = useState(0)
  const [touched, setTouched] = useState<number>()

  const series = bars ? [line, bars] : [line]
  const [leftTicks, rightTicks] = [ticksOf(line), bars ? ticksOf(bars) : []]
  const [left, right, floor] = [area ? 0 : widthOf(leftTicks) + 6, width - widthOf(rightTicks) - 6, height - bottom]
  const band = (right - left) / labels.length
  const barWidth = Math.min(band * 0.5, 18)
  const labelEvery = Math.ceil(((area ? 1.5 : 1) * widthOf(labels) + 10) / band)
  const labelX = (index: number) => clamp(xOf(index), widthOf(labels) / 2, width - widthOf(labels) / 2)
  const xOf = (index: number) => left + (index + 0.5) * band
  const yOf = (share: number) => floor - share * (floor - top)
  const pointsOf = (plot: Plot) =>
    plot.values
      .slice(0, labels.length)
      .flatMap((value, index) => (value === null ? [] : {x: xOf(index), y: yOf(shareOf(plot, value))}))

  function follow({nativeEvent}: GestureResponderEvent) {
    setTouched(Math.max(0, Math.min(labels.length - 1, Math.floor((nativeEvent.locationX - left) / band))))
  }

  return (
    <View style={{height}} onLayout={({nativeEvent}) => setWidth(nativeEvent.layout.width)}>
      {band > 0 && (
        <Svg width={width} height={height}>
          {area && (
            <>
              <Defs>
                <LinearGradient id={fillId} x1="0" y1="0" x2="0" y2="1">
                  <Stop offset="0" stopColor={line.color} stopOpacity={0.6} />
                  <Stop offset="1" stopColor={Colors.white} stopOpacity={0.6} />
                </LinearGradient>
              </Defs>
              <Path d={areaUnder(pointsOf(line), floor)} fill={`url(#${fillId})`} />
            </>
          )}
          {leftTicks.map((tick, step) => {
            const y = yOf(step / (leftTicks.length - 1))
            return (
              <G key={step}>
                <Line
                  x1={left}
                  x2={right}
                  y1={y}
                  y2={y}
                  stroke={step || area ? Colors.border : Colors.outline}
                  strokeDasharray={step ? '4 3' : undefined}
                />
                <SvgText {...lettering} x={0} y={y + (area ? -4 : 3)}>
                  {tick}
                </SvgText>
                <SvgText {...lettering} x={width} y={y + 3} textAnchor="end">
                  {rightTicks[step]}
                </SvgText>
              </G>
            )
          })}
          {labels.map((label, index) =>
            (labels.length - 1 - index) % labelEvery === 0 ? (
              <SvgText key={index} {...lettering} x={labelX(index)} y={floor + 16} textAnchor="middle">
                {label}
              </SvgText>
            ) : null,
          )}
          {bars &&
            pointsOf(bars).map(({x, y}) => (
              <Rect
                key={x}
                x={x - barWidth / 2}
                y={y}
                width={barWidth}
                height={floor - y}
                rx={2}
                fill={bars.color}
                opacity={0.75}
              />
            ))}
          {touched !== undefined && (
            <Line x1={xOf(touched)} x2={xOf(touched)} y1={top} y2={floor} stroke={Colors.gray6} strokeDasharray="3 3" />
          )}
          <Path d={curveThrough(pointsOf(line))} fill="none" stroke={line.color} strokeWidth={area ? 1.5 : 2.5} />
          {band > 12 &&
            pointsOf(line).map(({x, y}) => (
              <Circle key={x} cx={x} cy={y} r={3} fill={Colors.white} stroke={line.color} strokeWidth={2} />
            ))}
        </Svg>
      )}
      <Row spread style={styles.axisNames}>
        {series
          .filter(({axisName}) => axisName)
          .map(({axisName, color}) => (
            <Dotted key={axisName} dot={color} size="tiny" color="gray9">
              {axisName}
            </Dotted>
          ))}
      </Row>
      {touched !== undefined && (
        <View
          style={[
            styles.tip,
            xOf(touched) < width / 2 ? {left: xOf(touched) + 10} : {right: width - xOf(touched) + 10},
          ]}>
          <Text size="small" color="white" bold>
            {labels[touched]}
          </Text>
          {series.map(({name, color, values}) => (
            <Dotted key={name} dot={color} size="small" color="white">
              {name} {values[touched] ?? '-'}
            </Dotted>
          ))}
        </View>
      )}
      <View
        accessible
        role="img"
        aria-label={`${line.name}走势图`}
        style={Helpers.cover}
        onStartShouldSetResponder={() => true}
        onResponderGrant={follow}
        onResponderMove={follow}
        onResponderTerminate={() => setTouched(undefined)}
      />
    </View>
  )
}

/** Words about a series, behind a dot in its colour. */
function Dotted({dot, ...text}: {dot: string} & ComponentProps<typeof Text>) {
  return (
    <Row gap={5}>
      <View style={[styles.dot, {backgroundColor: dot}]} />
      <Text {...text} />
    </Row>
  )
}

const styles = StyleSheet.create({
  axisNames: {position: 'absolute', top: 3, left: 0, right: 0},
  tip: {
    position: 'absolute',
    top: top + 4,
    padding: 8,
    gap: 2,
    borderRadius: 8,
    backgroundColor: 'rgba(38, 48, 64, 0.88)',
  },
  dot: {width: 7, height: 7, borderRadius: 4},
})
