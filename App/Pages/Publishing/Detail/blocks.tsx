// The blocks of a posting's detail and review that are more than a row.
import CirclePlay from 'lucide-react-native/icons/circle-play'
import type {ReactNode} from 'react'
import {StyleSheet, View} from 'react-native'
import {DocumentRow} from '@/Components/Documents/DocumentRow'
import type {Term} from '@/Components/Lot/terms'
import {playVideo} from '@/Components/Video/playVideo'
import {openAttachment} from '@/Components/Web/openDocument'
import {Column, Divider, Row} from '@/Kit/Layout'
import {Picture} from '@/Kit/Picture'
import {Text} from '@/Kit/Text'
import type {UploadFileItem} from '@/Service/records/files'
import type {TargetMember} from '@/Service/records/posting'
import {navigator} from '@/State/navigator'
import {Colors} from '@/Theme/Colors'

/** A label above a paragraph, or above anything else. */
export function Block({label, children}: {label?: string; children?: ReactNode}) {
  // React Native allows bare text only inside a Text, so a string is wrapped and anything else is
  // drawn as it comes. The label is chosen with a ternary because `&&` would hand on an empty
  // string as bare text.
  return (
    <Column>
      <Divider />
      {label ? <Text color="gray9">{label}</Text> : null}
      {typeof children === 'string' ? <Text color="word">{children}</Text> : children}
    </Column>
  )
}

type Files = {files?: UploadFileItem[]}

export function Thumbnails({files = [], hasMain}: Files & {hasMain?: boolean}) {
  // Without files a single picture with no address holds the place, so the block does not look
  // empty.
  if (files.length === 0) return <Picture size={100} />
  // The badge goes to the first file only, so the order of the files decides which is the main
  // picture.
  return (
    <Row wrap>
      {files.map(({filePath}, place) => (
        <View key={place}>
          <Picture url={filePath} standIn={filePath ? 'goods' : 'head'} size={100} />
          {hasMain && place === 0 && (
            <View style={styles.badge}>
              <Text size="tiny" color="white">
                商品主图
              </Text>
            </View>
          )}
        </View>
      ))}
    </Row>
  )
}

/**
 * An empty list draws nothing; a caller that wants a word for that case must supply it, as the
 * posting's detail does.
 */
export const Attachments = ({files = []}: Files) =>
  files.map(({fileName, filePath}, place) => (
    <DocumentRow key={place} name={fileName} links={['查看']} onOpen={() => openAttachment(filePath)} />
  ))

/**
 * A video without a path keeps its row and name but offers no link.
 */
export const Videos = ({files = []}: Files) =>
  files.map(({fileName, filePath}, place) => (
    <DocumentRow
      key={place}
      name={fileName}
      Icon={CirclePlay}
      links={filePath ? ['查看'] : []}
      onOpen={() => playVideo(filePath)}
    />
  ))

/** `none` is its text without any. */
export function targetsRow(targets: TargetMember[] = [], none = '共0个定向会员'): Term {
  // Without members the row has neither arrow nor press, so it cannot open an empty list.
  if (targets.length === 0) return {label: '定向会员', value: none}
  return {
    label: '定向会员',
    value: `共${targets.length}个定向会员`,
    arrow: true,
    // The whole members travel as the parameter, though the screen that opens takes only their
    // `entId`. Three members give the text 共3个定向会员 here.
    onPress: () => navigator.navigate('AllTargetMember', {AllTargetMember: targets}),
  }
}

/**
 * Being absolute, the badge lies over the picture and adds nothing to the height of its cell.
 */
const styles = StyleSheet.create({
  badge: {
    position: 'absolute',
    paddingVertical: 3,
    paddingHorizontal: 6,
    borderTopLeftRadius: 8,
    borderBottomRightRadius: 8,
    backgroundColor: Colors.mainTone,
  },
})
