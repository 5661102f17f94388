/*
 * Turns the projects offered to an account into options for a check list, with "无" in front, and
 * ticks the current one. The caller passes in its family's rule for what may be chosen.
 */
import type {Ticks} from '@/Kit/CheckList'
import type {Id} from '@/Service/records/common'
import {noProjectId, type OfferedProject, ProjectStatus} from '@/Service/records/project'
import {is, isYes} from '@/Utils/codes'
import {shown} from '@/Utils/words'
import type {ProjectAssignment} from './family'

/**
 * A missing flag gives NaN and a zero gives 0, so both count as unsaid and pass.
 */
const yesOrUnsaid = (flag?: number) => !Number(flag) || isYes(flag)

/** The families' rules for which projects can be chosen. */
export const choosable = {
  byFlag: project => isYes(project.allocateFlag),
  unlessFlagged: project => yesOrUnsaid(project.allocateFlag),
  forClerks: project => yesOrUnsaid(project.allocateStaffAuditorFlag),
  unlessFrozen: project => !is(project.status, ProjectStatus.frozen),
} satisfies Record<string, ProjectAssignment['mayChoose']>

const noProject: OfferedProject = {projectId: '', projectName: '无'}

/**
 * Ids are compared as text, with `noProjectId` counted as an empty one.
 */
const keyOf = (projectId?: Id) => (is(projectId, noProjectId) ? '' : shown(projectId))

export function projectChoices(
  offered: OfferedProject[],
  currentId: Id | undefined,
  mayChoose: ProjectAssignment['mayChoose'],
) {
  const all = [noProject, ...offered]
  // `findLast` prefers an offered project to `noProject`, which stands first. If nothing matches,
  // `current` is undefined, no option is ticked and `saved` is undefined.
  const current = all.findLast(({projectId}) => keyOf(projectId) === keyOf(currentId))
  // A project that `mayChoose` refuses stays in the list, disabled, and still ticked if it is the
  // current one. `noProject` is exempt from the rule.
  const options: Ticks<OfferedProject>['options'] = all.map(project => ({
    label: shown(project.projectName),
    value: project,
    ticked: project === current,
    disabled: project !== noProject && !mayChoose(project),
  }))
  return {options, saved: current?.projectName}
}
