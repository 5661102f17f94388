import {StyleSheet} from 'react-native'
import {HtmlView} from '@/Kit/HtmlView'
import {Card, Column, Divider, Row} from '@/Kit/Layout'
import {NotContent} from '@/Kit/NotContent'
import {Page} from '@/Kit/Page'
import {Text} from '@/Kit/Text'
import {useParams} from '@/State/navigator'
import {Colors} from '@/Theme/Colors'

export function QuestionDetails() {
  const {item} = useParams<'QuestionDetails'>()
  return (
    <Page title="大家都在问" scroll>
      {item?.question ? (
        <Card gap={14}>
          <Row gap={10} align="flex-start">
            <Mark text="问" backgroundColor={Colors.mainTone} />
            <Text fill size="large" color="word" bold>
              {item.question}
            </Text>
          </Row>
          <Divider />
          <Row gap={10} align="flex-start">
            <Mark text="答" backgroundColor={Colors.orange} />
            <Column fill>
              <HtmlView html={item.answer} color="gray6" />
            </Column>
          </Row>
        </Card>
      ) : (
        <NotContent />
      )}
    </Page>
  )
}

const Mark = ({text, backgroundColor}: {text: string; backgroundColor: string}) => (
  <Text size="small" color="white" align="center" bold style={[styles.mark, {backgroundColor}]}>
    {text}
  </Text>
)

const styles = StyleSheet.create({mark: {width: 21, lineHeight: 21, borderRadius: 6, overflow: 'hidden'}})
