/*
 * Shows one account of any of six families and offers the actions that the family has and the user
 * is allowed. All screens are one component fed with a different Family, which brings its own
 * loading, texts and calls. An action that allowedActions leaves out takes its row or button with
 * it. Changes to the status or the project are followed by a reload, whereas a deletion leaves the
 * screen.
 */
import {StyleSheet} from 'react-native'
import {accepted} from '@/Data/run'
import {useLoadedForm} from '@/Data/useForm'
import {useLoad} from '@/Data/useLoad'
import {TextButton} from '@/Kit/Button'
import {askCheckList} from '@/Kit/CheckList'
import {DetailScreen} from '@/Kit/DetailScreen'
import {passes} from '@/Kit/Form'
import {Card} from '@/Kit/Layout'
import {MenuRow} from '@/Kit/MenuRow'
import {Rows} from '@/Kit/Rows'
import {Text} from '@/Kit/Text'
import type {OfferedProject} from '@/Service/records/project'
import type {TraderAccount} from '@/Service/records/staff'
import {navigator, topScreen, useParams} from '@/State/navigator'
import {useCan} from '@/State/signedIn'
import {shown} from '@/Utils/words'
import {askNewPassword} from './askNewPassword'
import {loadProjects, loadRoles} from './assignments'
import {clerks, materialAccountants, materialSupervisors, reviewers, traders, tradingAccounts} from './families'
import type {Family, ProjectAssignment} from './family'
import {askAndSend, freezeStep} from './questions'
import {allowedActions} from './rights'
import {StatusCard} from './StatusCard'

export const SubAccountDetail = () => <AccountDetail family={tradingAccounts} />
export const TraderDetail = () => <AccountDetail family={traders} />
export const CalculaterDetail = () => <AccountDetail family={clerks} />
export const ExamineDetail = () => <AccountDetail family={reviewers} />
export const CommanderDetail = () => <AccountDetail family={materialSupervisors} />
export const AuditorDetail = () => <AccountDetail family={materialAccountants} />

function AccountDetail({family}: {family: Family}) {
  // All six screens read their parameters as those of SubAccountDetail. What the list passed along
  // besides the id goes to the family's load.
  const {entId = '', ...listed} = useParams<'SubAccountDetail'>()
  const loaded = useLoad({load: () => family.load({...listed, entId})})
  const {edit, roles, project, password, payPassword, freeze, remove} = allowedActions(family, useCan())
  // The route's id is spread last and wins over the loaded one. Before the data is there, the
  // account is the id alone.
  const account = {...loaded.data, entId}
  // The step holds the verb and the status it leads to. Without one, the card for it is not drawn.
  const step = freezeStep(account.traderStatus)

  async function changeStatus() {
    // The reload runs only after the change went through; it brings the new status, from which the
    // next verb is taken.
    if (freeze && step && (await askAndSend(step.verb, '账号', () => freeze(entId, step.wanted)))) await loaded.reload()
  }

  async function deleteAccount() {
    // Taken before the question and the request, so that the screen left afterwards is this one,
    // even if another has come on top meanwhile.
    const screen = topScreen()
    if (remove && (await askAndSend('删除', '账号', () => remove(account)))) screen.leave()
  }

  // The actions sit inside the loaded content, but the edit button in the head needs its own check
  // for data, because its form is filled from the account passed here. The project row gets the
  // list's username as a fallback for a record without that field.
  return (
    <DetailScreen
      title={family.detailTitle ?? family.noun}
      of={loaded}
      right={edit && loaded.data && <TextButton text="编辑" onPress={() => navigator.navigate(edit.route, account)} />}>
      {() => (
        <>
          <PersonCard family={family} account={account} />
          {(roles || project) && (
            <Card rows>
              {roles && <RolesRow roles={roles} account={account} />}
              {project && <ProjectRow project={project} account={{username: listed.username, ...account}} />}
            </Card>
          )}
          {(password || payPassword) && (
            <Card rows>
              {password && (
                <MenuRow
                  title="重置密码"
                  onPress={() => askNewPassword('login', newPassword => password({entId, newPassword}))}
                />
              )}
              {payPassword && (
                <MenuRow
                  title="修改支付密码"
                  onPress={() => askNewPassword('payment', payPassWord => payPassword({entId, payPassWord}))}
                />
              )}
            </Card>
          )}
          {freeze && step && (
            <Card style={styles.button}>
              <TextButton text={`${step.verb}账号`} color="word" onPress={changeStatus} />
            </Card>
          )}
          {remove && (
            <Card style={styles.button}>
              <TextButton text="删除账号" color="red" onPress={deleteAccount} />
            </Card>
          )}
        </>
      )}
    </DetailScreen>
  )
}

/**
 * The family's edit form decides whether the identity number and the mail address are shown,
 * whether or not the user may edit. A family that can freeze has the username in the title of its
 * status card, so the 账号 row is kept for the others.
 */
function PersonCard({family, account}: {family: Family; account: TraderAccount}) {
  const {asks} = family.edit.form
  const rows = (
    <Rows
      rows={[
        {label: '账号', value: account.username, when: !family.freeze},
        {label: '真实姓名', value: account.traderRealName},
        {label: '身份证号', value: account.traderIdNo, when: asks.includes('traderIdNo')},
        {label: '手机号码', value: account.traderPhone},
        {label: '邮箱', value: account.traderEmail, when: asks.includes('traderEmail')},
      ]}
    />
  )
  if (!family.freeze) return <Card>{rows}</Card>
  return (
    <StatusCard
      title={`账号: ${shown(account.username)}`}
      status={account.traderStatus}
      statusText={account.traderStatusStr}>
      {rows}
    </StatusCard>
  )
}

/**
 * A text wins over a failure, so a name loaded earlier stays visible when a later load fails. With
 * neither, the row is blank, as during the first load.
 */
function Assigned({text, failure}: {text?: string; failure?: unknown}) {
  return (
    <Text size="note" color="gray9" lines={1} style={styles.assigned}>
      {text ?? (failure ? '加载失败' : '')}
    </Text>
  )
}

function RolesRow({roles, account: {entId}}: {roles: NonNullable<Family['roles']>; account: TraderAccount}) {
  // Loaded apart from the account and quietly: a failure shows in this row and leaves the rest of
  // the screen usable.
  const {data, failure} = useLoad({load: () => loadRoles(entId, roles.kind), quiet: true})
  return (
    <MenuRow
      title="权限设置"
      detail={<Assigned text={data?.names} failure={failure} />}
      onPress={() => navigator.navigate(roles.route, {entId})}
    />
  )
}

function ProjectRow({project, account}: {project: ProjectAssignment; account: TraderAccount}) {
  // Tied to focus rather than to the first drawing alone. The projects are looked up by username,
  // not by entId as the roles are.
  const choices = useLoadedForm({load: () => loadProjects(project, shown(account.username)), on: 'focus', quiet: true})
  const title = '请选择项目'

  // The list hands over an array even though one is taken, so the first entry is the choice. With
  // none chosen, the title serves as the message and nothing is sent; `chosen!` relies on that
  // order.
  async function send([chosen]: OfferedProject[]) {
    return passes([[!chosen, title]]) && accepted(() => project.send(account, chosen!), {done: '保存成功'})
  }

  async function assign() {
    // If the quiet load has brought nothing yet, pressing the row loads again, this time not
    // quietly, so the user learns why no list opens.
    const form = choices.data ?? (await choices.reload({quiet: false}))
    // Loading again after a saved choice puts the new project's name in the row.
    if (form && (await askCheckList(form, {title, takes: 'one', send}))) await choices.reload()
  }

  return (
    <MenuRow
      title="分配项目"
      detail={<Assigned text={choices.data?.get().saved} failure={choices.failure} />}
      onPress={assign}
    />
  )
}

const styles = StyleSheet.create({button: {padding: 3}, assigned: {maxWidth: '62%'}})
