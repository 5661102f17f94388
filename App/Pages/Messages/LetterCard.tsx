/*
 * Draws one letter of the message list: an emblem for its kind, the head of its title, the time it
 * was sent and two lines of its content. A letter is shown in stronger colours and with a red dot
 * while it is unread. Tapping the card and tapping a link inside the content are reported
 * separately, so the list can treat them differently.
 */
import Bell from 'lucide-react-native/icons/bell'
import Handshake from 'lucide-react-native/icons/handshake'
import {StyleSheet, View} from 'react-native'
import {HtmlView} from '@/Kit/HtmlView'
import {Row} from '@/Kit/Layout'
import {LinkCard} from '@/Kit/LinkCard'
import {Text} from '@/Kit/Text'
import {type Letter, Readed, SentType} from '@/Service/records/letter'
import {Colors, tones} from '@/Theme/Colors'
import {Helpers} from '@/Theme/Helpers'
import {is} from '@/Utils/codes'
import {titleHead} from './titleHead'

/**
 * A kind that is not listed here gets no emblem, and the title moves to the left edge.
 */
const emblems = new Map<number, {Icon: typeof Bell; tone: keyof typeof tones}>([
  [SentType.trade, {Icon: Handshake, tone: 'blue'}],
  [SentType.system, {Icon: Bell, tone: 'orange'}],
])

type Props = {letter: Letter; onOpen: () => unknown; onFollow: () => unknown}

/** `onFollow` is for the link in its text. */
export function LetterCard({letter, onOpen, onFollow}: Props) {
  // Decides the dot and the colours of title, time and content together, so a read letter fades as
  // a whole.
  const unread = is(letter.readed, Readed.unread)
  const emblem = emblems.get(letter.sentType)
  return (
    <LinkCard
      gap={8}
      onPress={onOpen}
      foot={
        <HtmlView
          html={letter.content}
          lines={2}
          size="note"
          color={unread ? 'gray6' : 'gray9'}
          onLinkPress={onFollow}
        />
      }>
      <Row gap={6}>
        {emblem && (
          <View style={[styles.emblem, {backgroundColor: tones[emblem.tone].backgroundColor}]}>
            <emblem.Icon size={16} color={tones[emblem.tone].color} />
          </View>
        )}
        <Text fill size="large" color={unread ? 'word' : 'gray9'} bold lines={1}>
          {titleHead(letter.title)}
        </Text>
        {unread && <View role="img" aria-label="未读" style={styles.dot} />}
        <Text size="small" color={unread ? 'gray9' : 'disabled'}>
          {letter.sendTime}
        </Text>
      </Row>
    </LinkCard>
  )
}

/**
 * Each radius is at least half the width, which makes both shapes circles: 14 for 28, and 4 for 7.
 */
const styles = StyleSheet.create({
  emblem: {width: 28, height: 28, borderRadius: 14, ...Helpers.center},
  dot: {width: 7, height: 7, borderRadius: 4, backgroundColor: Colors.red},
})
