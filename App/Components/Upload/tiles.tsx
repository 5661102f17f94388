import Camera from 'lucide-react-native/icons/camera'
import FileText from 'lucide-react-native/icons/file-text'
import X from 'lucide-react-native/icons/x'
import type {ReactNode} from 'react'
import {ActivityIndicator, type DimensionValue, StyleSheet, View} from 'react-native'
import {Picture} from '@/Kit/Picture'
import {Tap} from '@/Kit/Tap'
import {Text} from '@/Kit/Text'
import {Colors} from '@/Theme/Colors'
import {Helpers} from '@/Theme/Helpers'
import {Metrics} from '@/Theme/Metrics'
import {isPdf} from '@/Utils/webAddress'
import {openDocument} from '../Web/openDocument'

/** The dashed frame of a picture that is still to come. It fills its parent. */
function EmptyTile({text, busy}: {text: string; busy?: boolean}) {
  return (
    <View style={[Helpers.fillCenter, styles.empty]}>
      {busy ? (
        <ActivityIndicator color={Colors.mainTone} />
      ) : (
        <Camera size={26} strokeWidth={1.6} color={Colors.mainTone} />
      )}
      <Text size="small" color="gray6" align="center" lines={2}>
        {text}
      </Text>
    </View>
  )
}

/** The cross at a picture's top right. */
export function RemoveMark({label, onPress}: {label: string; onPress: () => unknown}) {
  return (
    <Tap label={label} harmless onPress={onPress} style={styles.corner}>
      <View style={[Helpers.center, styles.disc]}>
        <X size={13} strokeWidth={2.6} color={Colors.white} />
      </View>
    </Tap>
  )
}

/** Stands for a stored PDF, and opens it. */
function Document({url, label}: {url: string; label: string}) {
  return (
    <Tap
      label={`查看${label}`}
      onPress={() => openDocument(url, {title: label})}
      style={[Helpers.fillCenter, styles.pdf]}>
      <FileText size={26} strokeWidth={1.6} color={Colors.mainTone} />
      <Text size="small" color="gray6" align="center" lines={1}>
        PDF文件
      </Text>
    </Tap>
  )
}

type SlotProps = {
  /** The name and the text of the empty slot. */
  label?: string
  /** The uploaded picture; without it the slot is empty. */
  url?: string | null
  /** Gives the picture a cross, named "删除" and the picture's name. */
  onRemove?: () => unknown
  width?: DimensionValue
  height?: DimensionValue
  /** Drawn in the place of the dashed frame. */
  children?: ReactNode
}

type Slot = SlotProps & {name?: string; prompt?: string; busy?: boolean; onAdd?: () => unknown}

/** One picture, or the place where it is added. The picture is named like the empty slot unless `name` is given. */
export function PhotoSlot({
  label = '上传图片',
  name,
  prompt = label,
  url,
  busy,
  onAdd,
  onRemove,
  width = 96,
  height = 96,
  children,
}: Slot) {
  if (url && !busy) {
    const picture = isPdf(url) ? (
      <Document url={url} label={name ?? label} />
    ) : (
      <Picture url={url} label={name ?? label} style={Helpers.fill} />
    )
    return (
      <View style={{width, height}}>
        {onAdd && !onRemove ? (
          <Tap label={`更换${name ?? label}`} onPress={onAdd} style={Helpers.fill}>
            {picture}
            <View style={[Helpers.center, styles.disc, styles.again]}>
              <Camera size={12} color={Colors.white} />
            </View>
          </Tap>
        ) : (
          picture
        )}
        {onRemove && <RemoveMark label={`删除${name ?? label}`} onPress={onRemove} />}
      </View>
    )
  }
  return (
    <Tap label={label} onPress={onAdd} style={{width, height}}>
      {children && !busy ? children : <EmptyTile text={busy ? '上传中...' : prompt} busy={busy} />}
    </Tap>
  )
}

const styles = StyleSheet.create({
  pdf: {gap: 4, borderRadius: 8, backgroundColor: Colors.ground},
  empty: {
    gap: 4,
    padding: 4,
    borderRadius: 8,
    borderWidth: 1,
    borderStyle: 'dashed',
    borderColor: '#B5CEF3',
    backgroundColor: '#F6F9FF',
  },
  corner: {
    position: 'absolute',
    top: 0,
    right: 0,
    width: Metrics.touch,
    height: Metrics.touch,
    padding: 4,
    alignItems: 'flex-end',
  },
  again: {position: 'absolute', right: 4, bottom: 4},
  disc: {width: 20, height: 20, borderRadius: 10, backgroundColor: Colors.scrim},
})
