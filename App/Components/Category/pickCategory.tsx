import ChevronRight from 'lucide-react-native/icons/chevron-right'
import {useState} from 'react'
import {ScrollView, StyleSheet} from 'react-native'
import {NotContent} from '@/Kit/NotContent'
import {type Close, sheet} from '@/Kit/popups'
import {SwipeTabs} from '@/Kit/SwipeTabs'
import {Tabs} from '@/Kit/Tabs'
import {Tap} from '@/Kit/Tap'
import {Text} from '@/Kit/Text'
import type {CategoryNode} from '@/Service/records/catalogue'
import {Colors} from '@/Theme/Colors'
import {Helpers} from '@/Theme/Helpers'

/** A category, level by level. Gives the path from the top down to it, or nothing when the user backs out. */
export function pickCategory(tree: readonly CategoryNode[]) {
  return sheet<CategoryNode[]>(close => <SelectVarietiesComp varietyData={tree} close={close} />, {title: '请选择品种'})
}

function SelectVarietiesComp({
  varietyData,
  close,
}: {
  varietyData: readonly CategoryNode[]
  close: Close<CategoryNode[]>
}) {
  const [path, setPath] = useState<CategoryNode[]>([])
  const [level, setLevel] = useState(0)
  const tabs = [...path.map(({label}) => label), '请选择']
  const nodes = path[level - 1]?.children ?? varietyData

  function choose(node: CategoryNode) {
    const chosen = [...path.slice(0, level), node]
    if (!node.children) return close(chosen)
    setPath(chosen)
    setLevel(level + 1)
  }

  return (
    <>
      <Tabs tabs={tabs} tab={level} onTab={setLevel} />
      <SwipeTabs tab={level} count={tabs.length} onTab={setLevel}>
        <ScrollView key={level} style={styles.page}>
          {nodes.length === 0 && <NotContent />}
          {nodes.map(node => (
            <Tap key={node.value} onPress={() => choose(node)} style={styles.row}>
              <Text fill size="large" color={node === path[level] ? 'mainTone' : 'word'} lines={1}>
                {node.label}
              </Text>
              {node.children && <ChevronRight size={18} color={Colors.disabled} />}
            </Tap>
          ))}
        </ScrollView>
      </SwipeTabs>
    </>
  )
}

const styles = StyleSheet.create({
  page: {height: 360},
  row: {height: 50, marginHorizontal: 16, flexDirection: 'row', alignItems: 'center', ...Helpers.lineBelow},
})
