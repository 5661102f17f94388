import ChevronRight from 'lucide-react-native/icons/chevron-right'
import {StyleSheet, View} from 'react-native'
import {useLoad} from '@/Data/useLoad'
import {Page} from '@/Kit/Page'
import {Placeholder} from '@/Kit/Placeholder'
import {Section} from '@/Kit/Rows'
import {Tap} from '@/Kit/Tap'
import {Text} from '@/Kit/Text'
import {Api} from '@/Service/Api'
import type {QaItem} from '@/Service/records/auctionNotice'
import {navigator} from '@/State/navigator'
import {Colors} from '@/Theme/Colors'
import {Helpers} from '@/Theme/Helpers'
import {ProcessPicture} from './ProcessPicture'

/** The auctions' help centre. */
export function Question() {
  const help = useLoad({load: () => Api.Auction.qaList({}), on: 'mount', quiet: true})
  return (
    <Page title="大家都在问" scroll>
      <Section title="秒杀流程">
        <ProcessPicture />
      </Section>
      {help.data ? (
        <>
          <Questions title="秒杀前准备" items={help.data.preList} />
          <Questions title="参加秒杀流程" items={help.data.inList} />
        </>
      ) : (
        <Placeholder of={help} />
      )}
    </Page>
  )
}

function Questions({title, items}: {title: string; items?: QaItem[]}) {
  return (
    <Section title={title}>
      <View style={styles.rows}>
        {items?.map((item, index) => (
          <Tap key={index} onPress={() => navigator.navigate('QuestionDetails', {item})} style={styles.row}>
            <Text fill color="word" lines={1}>
              {item.question}
            </Text>
            <ChevronRight size={18} color={Colors.disabled} />
          </Tap>
        ))}
      </View>
    </Section>
  )
}

const styles = StyleSheet.create({
  rows: {marginBottom: -12},
  row: {height: 48, gap: 8, flexDirection: 'row', alignItems: 'center', ...Helpers.lineAbove},
})
