// The projects of an enterprise, and which of its sub-accounts trade under each.

import {MemberInfo} from '@/Service/endpoints/MemberInfo'
import {NameShown, ProjectNature, ProjectStatus, ProjectUse, type TradeProject} from '@/Service/records/project'
import {isMainAccount} from '@/Service/records/standing'
import {timeText} from '../core/clock'
import {answer} from '../core/handlers'
import {counter, table} from '../core/store'
import type {Member} from './members'
import {ent, publisherId} from './seed'

/** `userIds`: the sub-accounts that it is assigned to. */
type StoredProject = TradeProject & {entId: number; userIds: number[]}

export const projects = table<StoredProject>()
const nextId = counter(6001)

/**
 * `given` is spread last and so wins over the usual values. `usual` is built on each call, which
 * gives every project its own `userIds` array.
 */
function addProject(entId: number, projectName: string, given: Partial<StoredProject> = {}) {
  const usual = {
    status: ProjectStatus.normal,
    projectNature: ProjectNature.trade,
    userIds: [],
    showStatus: NameShown.yes,
    updateTime: timeText(),
  }
  const project: StoredProject = {projectId: nextId(), createTime: timeText(), entId, projectName, ...usual, ...given}
  projects.push(project)
  return project
}

/** Every enterprise has at least its default project. */
export function projectsOf(entId: number) {
  const own = projects.filter(project => project.entId === entId)
  // Reading can write: the first call for an enterprise without projects stores a default one, and
  // later calls find it. Callers may therefore take the first element without a check.
  return own.length > 0 ? own : [addProject(entId, '默认项目')]
}

/**
 * Leaves out the owner and the assigned accounts, which the client's record does not have.
 */
export const projectView = ({entId, userIds, ...project}: StoredProject): TradeProject => project

/**
 * A main account gets all projects, a sub-account those that list its `userId`. A default project
 * created on demand lists nobody, so a sub-account sees nothing there.
 */
export const projectsFor = (member: Member) =>
  projectsOf(member.entId).filter(({userIds}) => isMainAccount(member) || userIds.includes(member.userId))

answer(MemberInfo.queryProjectListForTrade, ({member, query}) => {
  const forAuctions = Number(query.get('queryType')) === ProjectUse.auction
  return projectsFor(member)
    .filter(({projectNature}) => forAuctions || projectNature !== ProjectNature.assetAuction)
    .map(projectView)
})

/**
 * Order counts: ids are handed out as projects are added, and code that takes an enterprise's
 * first project gets its default one.
 */
export function seedProjects() {
  addProject(ent.seller, '默认项目', {userIds: [publisherId]})
  addProject(ent.seller, '闲置资产处置', {projectNature: ProjectNature.assetAuction})
  addProject(ent.seller, '钢厂供应链', {projectNature: ProjectNature.supplyChain})
  addProject(ent.seller, '静海旧料场', {status: ProjectStatus.frozen})
  addProject(ent.buyer, '默认项目')
  addProject(ent.buyer, '丰南炼钢厂')
  addProject(ent.buyer, '曹妃甸码头', {showStatus: NameShown.no})
  addProject(ent.buyer, '古冶旧厂区', {status: ProjectStatus.frozen})
}
