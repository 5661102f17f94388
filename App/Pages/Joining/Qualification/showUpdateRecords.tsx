/*
 * Shows the records in a sheet and opens the document whose link was tapped. The sheet closes with
 * the link's url as its result, so the document opens only after the sheet is gone.
 */
import {StyleSheet, View} from 'react-native'
import {openDocument} from '@/Components/Web/openDocument'
import type {Loaded} from '@/Data/useLoad'
import {TextButton} from '@/Kit/Button'
import {SheetBody} from '@/Kit/dialogs'
import {Column, Row} from '@/Kit/Layout'
import {Placeholder} from '@/Kit/Placeholder'
import {sheet} from '@/Kit/popups'
import {Text} from '@/Kit/Text'
import type {UpdateRecord} from '@/Service/records/qualification'
import {Colors} from '@/Theme/Colors'
import {recordLinks, renewedDocument} from './reviewRules'

/** The renewals that have passed, each with links to its documents. */
export async function showUpdateRecords(loaded: Loaded<UpdateRecord[]>) {
  // Data that is not there gives an empty list, and the placeholder then shows the state of the
  // loading. The sheet keeps the records taken here, so a reload closes it, and opening it again
  // shows the new ones.
  const records = loaded.data ?? []
  const url = await sheet<string>(
    close => (
      <SheetBody>
        {records.length === 0 && <Placeholder of={{...loaded, reload: () => loaded.reload().then(() => close())}} />}
        {records.map((record, index) => (
          <Row key={index} gap={10} align="flex-start">
            <View style={styles.dot} />
            <Column fill gap={2}>
              <Text size="note" color="gray9">
                {record.gmtModified}
              </Text>
              <Text size="large" color="word">
                {renewedDocument(record.updateType)}更新
              </Text>
              <Row wrap gap={0} style={styles.links}>
                {recordLinks(record).map(link => (
                  <TextButton key={link.text} text={link.text} onPress={() => close(link.url)} />
                ))}
              </Row>
            </Column>
          </Row>
        ))}
      </SheetBody>
    ),
    {title: '更新记录', modal: true},
  )
  // The url is empty when the sheet was closed without a link.
  if (url) openDocument(url, {allUrl: true})
}

const styles = StyleSheet.create({
  dot: {width: 8, height: 8, marginTop: 5, borderRadius: 4, backgroundColor: Colors.mainTone},
  links: {columnGap: 16},
})
