// Trade confirmers are chosen among the contact persons, and go when their contact does.
import {MemberInfo} from '@/Service/endpoints/MemberInfo'
import type {EnterpriseContact} from '@/Service/records/address'
import type {Id} from '@/Service/records/common'
import {is} from '@/Utils/codes'
import {contactsOf} from '../addresses/addresses'
import {answer} from '../core/handlers'
import {found, refuse} from '../core/refuse'
import {counter, removeFrom, table} from '../core/store'
import {projectsOf} from '../members/projects'

/**
 * `contact` is matched by object identity, not by its id. An edit that put a new object in the
 * contact list would cut the tie to the confirmer.
 */
type Confirmer = {confirmPersonId: number; contact: EnterpriseContact; projectIds: Id[]}

const confirmers = table<Confirmer>()
const nextId = counter(7801)
const done = {result: true}
/** The `type` of a candidate who is a contact person. */
const contactPerson = 1

/**
 * No enterprise is stored on a confirmer. It belongs to whoever has its contact in their list, so
 * it drops out of this result as soon as the contact leaves that list.
 */
export const confirmersOf = (entId: number) => confirmers.filter(({contact}) => contactsOf(entId).includes(contact))

const isConfirmer = (contact: EnterpriseContact) => confirmers.some(confirmer => confirmer.contact === contact)

/**
 * Searches the enterprise's own confirmers, so another enterprise's id is refused just like one
 * that does not exist.
 */
const ownConfirmer = (entId: number, id: Id) =>
  found(
    confirmersOf(entId).find(({confirmPersonId}) => is(id, confirmPersonId)),
    '交易确认人不存在',
  )

/** A project has one confirmer at most. */
const isAnothers = (entId: number, confirmer: Confirmer, projectId?: Id) =>
  confirmersOf(entId).some(other => other !== confirmer && is(projectId, ...other.projectIds))

/**
 * One contact can be a confirmer once. `projectIds` is stored as given; the rule of one confirmer
 * per project is checked in `allocateProject`, so a caller that passes projects here must pass
 * free ones.
 */
export function addConfirmer(contact: EnterpriseContact, projectIds: Id[] = []) {
  if (isConfirmer(contact)) refuse('该联系人已是交易确认人')
  confirmers.push({confirmPersonId: nextId(), contact, projectIds})
}

answer(MemberInfo.getConfirmPersonList, ({member}) =>
  confirmersOf(member.entId).map(({confirmPersonId, contact: {contactName, phone}}) => ({
    confirmPersonId,
    contactName,
    phone,
  })),
)

answer(MemberInfo.getContactListForSelected, ({member}) =>
  contactsOf(member.entId).map(contact => ({
    relationId: contact.entContactId,
    type: contactPerson,
    contactName: contact.contactName,
    flag: isConfirmer(contact),
  })),
)

answer(
  MemberInfo.saveTradeConfirmPerson,
  ({member, body}) => {
    const contact = contactsOf(member.entId).find(({entContactId}) => is(body.relationId, entContactId))
    addConfirmer(found(contact, '联系人不存在'))
    return done
  },
  {right: 'member:tradeConfirmPerson:saveTradeConfirmPerson'},
)

answer(MemberInfo.getProjectForSelected, ({member: {entId}, body}) => {
  const confirmer = ownConfirmer(entId, body.confirmPersonId)
  // `flag` marks projects of the chosen confirmer and `otherFlag` those held by a colleague. A
  // project held by confirmer A, listed for B, has `flag` false and `otherFlag` true.
  return projectsOf(entId).map(({projectId, projectName}) => ({
    projectId,
    projectName,
    flag: is(projectId, ...confirmer.projectIds),
    otherFlag: isAnothers(entId, confirmer, projectId),
  }))
})

answer(
  MemberInfo.allocateProject,
  ({member: {entId}, body}) => {
    const confirmer = ownConfirmer(entId, body.confirmPersonId)
    const wanted = body.projectList.map(project => project.projectId)
    // Checked before the assignment, so a refusal leaves the confirmer's present projects as they
    // were.
    if (wanted.some(id => isAnothers(entId, confirmer, id))) refuse('项目已分配给其他交易确认人')
    // The new list replaces the old one, so leaving a project out releases it. Walking the
    // enterprise's own projects drops foreign ids and duplicates: with 6005, 6006 and 6007 owned,
    // a request for 6007, 6005, 6005 and 9 stores 6005 and 6007.
    confirmer.projectIds = projectsOf(entId).flatMap(({projectId}) => (is(projectId, ...wanted) ? projectId : []))
    return done
  },
  {right: 'member:tradeConfirmPerson:allocateProject'},
)

answer(
  MemberInfo.deleteConfirmPerson,
  ({member, body}) => {
    // The contact person stays and can be chosen again, under a new `confirmPersonId` and without
    // projects.
    removeFrom(confirmers, ownConfirmer(member.entId, body.confirmPersonId))
    return done
  },
  {right: 'member:tradeConfirmPerson:deleteConfirmPerson'},
)
