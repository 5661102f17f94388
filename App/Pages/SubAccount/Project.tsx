/*
 * Lists projects and lets a user with the right to do so set whether a project's name is displayed
 * in trading. The action on a card opens a sheet with `NameDisplay`, which saves the choice and
 * closes with `true`. That value comes back through `askNameDisplay` to `setUp`, which restarts
 * the list so that its rows are loaded anew.
 */
import {useState} from 'react'
import {accepted} from '@/Data/run'
import {usePagedList} from '@/Data/usePagedList'
import {CheckBox} from '@/Kit/CheckBox'
import {SheetBody} from '@/Kit/dialogs'
import {FormRow} from '@/Kit/Form'
import {ListScreen} from '@/Kit/ListScreen'
import {type Close, sheet} from '@/Kit/popups'
import {Api} from '@/Service/Api'
import {NameShown, ProjectStatus, type TradeProject} from '@/Service/records/project'
import {showToast} from '@/State/feedback'
import {useCan} from '@/State/signedIn'
import {byCode, nameOf} from '@/Utils/codes'
import {Facts} from './Facts'
import {withCancel} from './formParts'
import {maySetProject} from './rights'
import {StatusCard} from './StatusCard'

export function Project() {
  const maySet = maySetProject(useCan())
  const projects = usePagedList({
    // The page size goes along here as `pageSize`, unlike in the account and role lists, which
    // pass the page alone.
    load: ({page, size}) => Api.SubAccount.projectList({projectName: ''}, {page, pageSize: size}),
    onFocus: 'restart',
    quiet: true,
  })

  async function setUp(project: TradeProject) {
    if (await askNameDisplay(project)) await projects.restart()
  }

  return (
    <ListScreen
      title="项目管理"
      list={projects}
      silentEnd={projects.rows.length <= 10}
      card={project => (
        <StatusCard
          title={project.projectName}
          status={project.status}
          statusText={byCode(project.status, {[ProjectStatus.normal]: '正常', [ProjectStatus.frozen]: '冻结'})}
          actions={[{text: '设置', when: maySet, run: () => setUp(project)}]}>
          <Facts facts={{项目编号: project.projectId, 更新时间: project.updateTime}} />
        </StatusCard>
      )}
    />
  )
}

/**
 * Serves as the title of the sheet and also as the toast when saving with neither box ticked.
 */
const sheetTitle = '项目名称设置'

/** True once the choice is saved. */
const askNameDisplay = (project: TradeProject) =>
  sheet<true>(close => <NameDisplay project={project} close={close} />, {title: sheetTitle})

function NameDisplay({project: {projectId, showStatus}, close}: {project: TradeProject; close: Close<true>}) {
  // The choice is kept as a name from `NameShown`, 'yes' or 'no', and is turned back into its code
  // when it is sent. While there is no name, neither box is ticked and `save` stops early.
  const [chosen, setChosen] = useState(nameOf(showStatus, NameShown))

  async function save() {
    if (!chosen) return showToast(sheetTitle)
    const send = () => Api.SubAccount.addOrUpdate({projectId, showStatus: NameShown[chosen]})
    if (await accepted(send, {done: '设置成功'})) close(true)
  }

  // The two boxes act as one choice: unticking either ticks the other, so a choice once made can
  // be changed but not emptied.
  return (
    <SheetBody actions={withCancel(save, close)}>
      <FormRow label="交易中是否展示项目名称">
        <CheckBox title="展示" checked={chosen === 'yes'} onChange={ticked => setChosen(ticked ? 'yes' : 'no')} />
        <CheckBox title="不展示" checked={chosen === 'no'} onChange={ticked => setChosen(ticked ? 'no' : 'yes')} />
      </FormRow>
    </SheetBody>
  )
}
