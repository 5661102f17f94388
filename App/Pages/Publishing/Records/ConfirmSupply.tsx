import {StyleSheet} from 'react-native'
import {DealNumber} from '@/Components/Deal/DealCard'
import {run} from '@/Data/run'
import {useFilter} from '@/Data/useFilter'
import {usePagedList} from '@/Data/usePagedList'
import {Actions} from '@/Kit/Button'
import {confirm} from '@/Kit/dialogs'
import {Card, Divider, Row} from '@/Kit/Layout'
import {ListScreen} from '@/Kit/ListScreen'
import {Rows} from '@/Kit/Rows'
import {Text} from '@/Kit/Text'
import {Api} from '@/Service/Api'
import {failed} from '@/Service/answer'
import {type Id, newestFirst, type PageAt} from '@/Service/records/common'
import {type PurchaseSupply, SupplyStatus} from '@/Service/records/purchase'
import {useParams} from '@/State/navigator'
import {useCan} from '@/State/signedIn'
import {Colors} from '@/Theme/Colors'
import {is} from '@/Utils/codes'
import {yuan} from '@/Utils/format'
import {phrase, shown, withUnit} from '@/Utils/words'
import {supplyRights} from '../buttons'

async function loadSupplies(purId: Id, entName: string, at: PageAt) {
  const answer = await Api.PurBuying.listByPurId({purId, entName}, newestFirst(at))
  if (failed(answer)) return answer
  return {content: answer.list?.content, total: answer.list?.totalElements ?? 0, leftCount: answer.leftCount}
}

/** The sellers' offers on one's own request with a price range. */
export function ConfirmSupply() {
  const {purId = '', instCount, unitName} = useParams<'ConfirmSupply'>()
  const filter = useFilter({entName: ''})
  const list = usePagedList({key: filter.key, load: at => loadSupplies(purId, filter.values.entName, at)})

  return (
    <ListScreen
      title="采购管理"
      filter={filter}
      search={{name: 'entName', placeholder: '请输入企业名称'}}
      list={list}
      card={supply => <SupplyCard supply={supply} unitName={unitName} onChanged={list.reload} />}>
      <Row style={styles.left}>
        <Text fill color="word" bold align="right">
          {phrase(withUnit(list.answer?.leftCount, unitName), '/', withUnit(instCount, unitName))}
        </Text>
      </Row>
    </ListScreen>
  )
}

type CardProps = {supply: PurchaseSupply; unitName?: string; onChanged: () => unknown}

function SupplyCard({supply, unitName, onChanged}: CardProps) {
  const may = supplyRights(useCan())
  const open = is(supply.status, SupplyStatus.open)

  async function answer(verb: string, send: typeof Api.PurBuying.cancelSupply) {
    if (!(await confirm({title: '提示', message: `确定要${verb}该采购记录`, okFirst: true, modal: false}))) return
    if (!failed(await run(() => send({id: supply.id}), {done: `${verb}成功`}))) onChanged()
  }

  return (
    <Card>
      <Row spread>
        <DealNumber text={`编号：${shown(supply.id)}`} />
        <Text color={open ? 'amber' : 'gray9'} bold>
          {supply.statusStr}
        </Text>
      </Row>
      <Divider />
      <Rows
        rows={[
          {label: '企业名称:', value: supply.entName},
          {label: '供货价格:', value: yuan(supply.supplyPrice), color: 'red'},
          {label: '供货数量:', value: withUnit(supply.supplyCount, unitName)},
          {label: '时间:', value: supply.gmtCreate},
        ]}
      />
      <Actions
        small
        actions={[
          {
            text: '确认',
            look: 'hollow',
            when: open && may.accept,
            run: () => answer('选择', Api.PurBuying.acceptSupply),
          },
          {
            text: '取消',
            look: 'plain',
            when: open && may.cancel,
            run: () => answer('取消', Api.PurBuying.cancelSupply),
          },
        ]}
      />
    </Card>
  )
}

const styles = StyleSheet.create({left: {height: 34, paddingHorizontal: 16, backgroundColor: Colors.white}})
