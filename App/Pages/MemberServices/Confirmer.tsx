/*
 * Lists the persons who confirm trades and lets the member add one, remove one or assign projects
 * to one. A single load brings both these persons and the contacts who can be added, the latter
 * already shaped as a check list. A change that the server accepts is followed by a reload, which
 * keeps the rows and the candidates in step. The buttons depend on the member's rights.
 */
import {StyleSheet} from 'react-native'
import {accepted} from '@/Data/run'
import {createForm} from '@/Data/useForm'
import {useLoad} from '@/Data/useLoad'
import {askCheckList, type Ticks} from '@/Kit/CheckList'
import {Column} from '@/Kit/Layout'
import {Page} from '@/Kit/Page'
import {Placeholder} from '@/Kit/Placeholder'
import {Section} from '@/Kit/Rows'
import {SwipeRow} from '@/Kit/SwipeRow'
import {Text} from '@/Kit/Text'
import {TitleComp} from '@/Kit/TitleComp'
import {Api} from '@/Service/Api'
import {allOf, failed} from '@/Service/answer'
import type {ConfirmCandidate, ConfirmPerson, ConfirmProject} from '@/Service/records/memberServices'
import {topScreen} from '@/State/navigator'
import {useCan} from '@/State/signedIn'
import {Metrics} from '@/Theme/Metrics'
import {shown} from '@/Utils/words'
import {confirmerChangesAllowed} from './rights'

const rule =
  '\t竞拍的确认成交、随行就市价格的修改、合同延期、合同结束、合同下载、提单验货、异议和违约的提出和确认等关键操作需要交易确认人的短信验证。'

async function loadConfirmers() {
  // The two answers stand or fall together: a failure is returned as the result of the load, and
  // the screen then has neither persons nor candidates.
  const answers = await allOf([Api.MemberInfo.getConfirmPersonList(), Api.MemberInfo.getContactListForSelected()])
  if (failed(answers)) return answers
  const [persons, contacts] = answers
  // A contact whose `flag` is set stays in the list but cannot be ticked.
  const options = contacts.map(value => ({label: shown(value.contactName), value, disabled: Boolean(value.flag)}))
  return {persons, candidates: createForm<Ticks<ConfirmCandidate>>({options})}
}

/** The projects that the member has ticked for the confirmer; nothing when the sheet was left. */
async function askProjects({confirmPersonId}: ConfirmPerson) {
  // Noted before the request, since the member may have moved on by the time the projects arrive;
  // the sheet would then open over a different screen.
  const screen = topScreen()
  const projects = await Api.MemberInfo.getProjectForSelected({confirmPersonId})
  if (failed(projects) || !screen.isShown()) return undefined
  // `flag` gives the ticks that the sheet starts with, and `otherFlag` locks a project against
  // change.
  const options = projects.map(value => ({
    label: shown(value.projectName),
    value,
    ticked: Boolean(value.flag),
    disabled: Boolean(value.otherFlag),
  }))
  return askCheckList(createForm<Ticks<ConfirmProject>>({options}), {title: '选择项目'})
}

/** The persons whose SMS codes confirm the key steps of a trade. */
export function Confirmer() {
  const allowed = confirmerChangesAllowed(useCan())
  const loaded = useLoad({load: loadConfirmers, quiet: true})
  // Before the first data arrive the list is empty and `candidates` is undefined, which also keeps
  // the 新增 button away.
  const {persons = [], candidates} = loaded.data ?? {}

  // The type of `send` is taken from `accepted`, so the two cannot drift apart. Without acceptance
  // there is no reload and the list stays as it was.
  async function change(done: string, send: Parameters<typeof accepted>[0]) {
    if (await accepted(send, {done, quiet: true})) await loaded.reload()
  }

  async function add() {
    const ticked = candidates && (await askCheckList(candidates, {title: '新增交易确认人', takes: 'atMostOne'}))
    // Stops both when the sheet was left and when nobody was ticked; `atMostOne` is why the first
    // entry is enough.
    if (!ticked?.[0]) return
    const {relationId, type} = ticked[0]
    await change('新增成功', () => Api.MemberInfo.saveTradeConfirmPerson({relationId, type}))
  }

  async function assign(person: ConfirmPerson) {
    // `as const` keeps the type of `validFlag` at the literal true instead of widening it to
    // boolean. An undefined result means that the sheet was left, and nothing is sent.
    const projectList = (await askProjects(person))?.map(project => ({...project, validFlag: true as const}))
    const {confirmPersonId} = person
    if (projectList) await change('配置成功', () => Api.MemberInfo.allocateProject({confirmPersonId, projectList}))
  }

  const remove = ({confirmPersonId}: ConfirmPerson) =>
    change('删除成功', () => Api.MemberInfo.deleteConfirmPerson({confirmPersonId}))

  return (
    <Page title="交易确认设置" scroll actions={[{text: '新增', when: allowed.add && candidates, run: add}]}>
      <Section title="说明">
        <Text size="note" color="gray6">
          {rule}
        </Text>
      </Section>
      <TitleComp text="交易确认人" />
      {!loaded.data && <Placeholder of={loaded} />}
      <Column role="list" gap={Metrics.gap}>
        {persons.map(person => (
          <SwipeRow
            key={person.confirmPersonId}
            actions={[
              {text: '配置', when: allowed.assign, run: () => assign(person)},
              {text: '删除', when: allowed.delete, look: 'urgent', run: () => remove(person)},
            ]}>
            <Column gap={2} style={styles.person}>
              <Text size="large" color="word" bold lines={1}>
                {person.contactName}
              </Text>
              <Text color="gray6">{person.phone}</Text>
            </Column>
          </SwipeRow>
        ))}
      </Column>
    </Page>
  )
}

const styles = StyleSheet.create({person: {minHeight: 64, padding: Metrics.padding}})
