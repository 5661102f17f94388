/*
 * Shows a menu of sub-account areas, which `hubEntries` picks by the menu tree in the route
 * params. A `treeList` that is not an array counts as empty and grants nothing.
 */
import {Card} from '@/Kit/Layout'
import {MenuRow} from '@/Kit/MenuRow'
import {Page} from '@/Kit/Page'
import {navigator, useParams} from '@/State/navigator'
import {hubEntries} from './hub'

export function AccountManage() {
  const {treeList} = useParams<'AccountManage'>()
  return (
    <Page title="子账户管理" scroll>
      <Card rows>
        {hubEntries(Array.isArray(treeList) ? treeList : []).map(({title, route}) => (
          <MenuRow key={route} title={title} onPress={() => navigator.navigate(route)} />
        ))}
      </Card>
    </Page>
  )
}
