/*
 * Adds five sample members and moves three of them along the road to the market: one with its
 * qualification submitted, two already qualified. The members have to be added first, because the
 * later steps find them by username. At the end the numbers on the accounts are matched with the
 * stored qualifications.
 */
import {MemberType} from '@/Service/records/user'
import {members} from '../members/members'
import {addMember, justRegistered} from '../members/seed'
import {kindCodes} from './papers'
import {qualificationOf, qualify, submitQualification} from './qualifications'

const ordinary = {memberType: MemberType.ordinary}
/**
 * The undefined `memberExpireTime` comes last, so it overrides whatever `justRegistered` holds.
 */
const starting = {...justRegistered, memberExpireTime: undefined}

/** Members on the road to the market, and one of each kind that is no enterprise. */
export function seedApplicants() {
  // biome-ignore format: one member a line
  for (const given of [
    {entId: 1151, username: 'applicant', entName: '衡水宏达废旧金属有限公司', phone: '13800000151', about: 'qualification under review', ...starting},
    {entId: 1152, username: 'qualified', entName: '邢台德源再生资源有限公司', phone: '13800000152', about: 'qualified, market entry to come', ...starting},
    {entId: 1155, username: 'signer', entName: '何秀兰', phone: '13800000155', about: 'a qualified person, market entry to come', ...starting},
    {entId: 1153, username: 'person', entName: '刘长河', phone: '13800000153', about: 'a private person', ...ordinary, ...kindCodes('person')},
    {entId: 1154, username: 'workshop', entName: '玉田县顺发废品收购站', phone: '13800000154', about: 'an individual business', ...ordinary, ...kindCodes('individual')},
  ]) addMember(given)

  submitQualification('applicant')
  qualify('qualified')
  qualify('signer', 'person')
  // Goes over all members, not just those added above. Status 3 is that of `stations.admitted`;
  // members with any other status keep the `idNo` they have.
  for (const member of members) member.idNo = member.status === 3 ? qualificationOf(member.entId).idNo : member.idNo
}
