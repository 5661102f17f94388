/*
 * Builds the upgrade dialog: the new version's name, its notes in a scrolling area, and one or two
 * buttons. `forceFlag` decides between two behaviours, a dialog that can be ignored and one that
 * is locked and shown everywhere. The sheet gives 'ignore' only for "本次忽略", which `checkUpgrade`
 * uses to tell a refusal from an accepted upgrade.
 */
import Rocket from 'lucide-react-native/icons/rocket'
import {ScrollView, StyleSheet} from 'react-native'
import {Button, TextButton} from '@/Kit/Button'
import {Gradient} from '@/Kit/Gradient'
import {Column, Row} from '@/Kit/Layout'
import {sheet} from '@/Kit/popups'
import {Text} from '@/Kit/Text'
import type {Release} from '@/Service/records/settings'
import {Colors} from '@/Theme/Colors'
import {isYes} from '@/Utils/codes'

/** A mandatory upgrade never closes: it is still there when the member comes back from the store without it. */
export function askToUpgrade({appVersion, description, forceFlag}: Release, upgrade: () => void) {
  // This one flag governs the closing on "立刻升级", the ignore button, and the sheet's `locked` and
  // `everywhere`. They belong together: an ignore button on a mandatory upgrade would be a way
  // past it.
  const mandatory = isYes(forceFlag)
  return sheet<'ignore'>(
    close => (
      <>
        <Row style={styles.head}>
          <Gradient />
          <Column gap={2} fill>
            <Text color="paleBlue">发现新版本</Text>
            <Text role="heading" size="hero" color="white" bold>
              {appVersion}
            </Text>
          </Column>
          <Column>
            <Rocket size={64} strokeWidth={1.2} color={Colors.white} />
          </Column>
        </Row>
        <Column gap={4} style={styles.body}>
          <ScrollView style={styles.notes}>
            <Text color="gray6">{description}</Text>
          </ScrollView>
          <Button
            text="立刻升级"
            onPress={() => {
              // Closing without a value keeps the choice from counting as 'ignore'. A mandatory
              // dialog stays open, so its button can be pressed again if the upgrade didn't start.
              if (!mandatory) close()
              upgrade()
            }}
          />
          {!mandatory && <TextButton text="本次忽略" color="gray9" onPress={() => close('ignore')} />}
        </Column>
      </>
    ),
    {name: `发现新版本 ${appVersion}`, place: 'center', modal: true, locked: mandatory, everywhere: mandatory},
  )
}

/**
 * The notes take between 60 and 140 in height; a longer description scrolls instead of pushing the
 * buttons off the screen.
 */
const styles = StyleSheet.create({
  head: {height: 128, paddingHorizontal: 24},
  body: {padding: 20, paddingBottom: 14},
  notes: {minHeight: 60, maxHeight: 140, marginBottom: 12},
})
