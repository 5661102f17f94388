import {Linking, StyleSheet} from 'react-native'
import type {Colors} from '@/Theme/Colors'
import type {FontSize} from '@/Theme/Fonts'
import {type Run, readHtml} from './html'
import {Column, Row} from './Layout'
import {Picture} from './Picture'
import {Text} from './Text'

type Look = {size?: FontSize; color?: keyof typeof Colors}

type Props = Look & {
  html?: string | null
  /** Takes a tap on any link; `href` is given only when it is an http(s) address. By default that is opened. */
  onLinkPress?: (href?: string) => unknown
  /** A preview: the text alone, run together and cut after so many lines. */
  lines?: number
}

const openLink = (href?: string) => href && Linking.openURL(href).catch(console.warn)

/** HTML from a server, drawn with our own text and pictures. */
export function HtmlView({html, onLinkPress = openLink, lines, size = 'medium', color = 'word'}: Props) {
  const blocks = readHtml(html ?? '')

  const draw = (runs: Run[], look: Look & {bold?: boolean} = {}) =>
    runs.map((run, index) => (
      <Text
        key={index}
        size={look.size ?? size}
        color={run.link ? 'mainTone' : color}
        bold={look.bold || run.bold}
        role={run.link ? 'link' : undefined}
        onPress={run.link ? () => onLinkPress(run.href) : undefined}
        style={[run.italic && styles.italic, run.underline && styles.underline]}>
        {run.text}
      </Text>
    ))

  if (lines) {
    const runs = blocks.flatMap(block => ('runs' in block ? [...block.runs, {text: ' '}] : []))
    return (
      <Text size={size} color={color} lines={lines}>
        {draw(runs)}
      </Text>
    )
  }
  return (
    <Column gap={10}>
      {blocks.map((block, index) =>
        'image' in block ? (
          <Picture key={index} url={block.image} whole style={styles.picture} />
        ) : (
          <Row key={index} gap={6} align="flex-start">
            {block.marker ? (
              <Text size={size} color="gray9">
                {block.marker}
              </Text>
            ) : null}
            <Text fill size={size}>
              {draw(block.runs, block.heading ? {size: 'regular', bold: true} : {})}
            </Text>
          </Row>
        ),
      )}
    </Column>
  )
}

const styles = StyleSheet.create({
  italic: {fontStyle: 'italic'},
  underline: {textDecorationLine: 'underline'},
  picture: {aspectRatio: 4 / 3},
})
