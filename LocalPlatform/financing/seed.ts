import {ApplyStatus, ProjectPayStatus} from '@/Service/records/financing'
import {Bank} from '@/Service/records/funds'
import {isPerson} from '@/Service/records/standing'
import {daysAgo, dayText} from '../core/clock'
import {documentUrl} from '../files/documents'
import {kindCodes, picture} from '../joining/papers'
import {memberNamed} from '../members/members'
import {addMember} from '../members/seed'
import {payIn} from '../money/accounts'
import {creditOf} from '../money/credit'
import {startApplication} from './applications'
import {approveCredit, barFromCredit, declineCredit, openCredit, reviewApplication, terminateCredit} from './bank'
import {payProject} from './projects'
import {repay} from './repayments'
import {type Application, addProject} from './store'

// biome-ignore format: a record of many short fields
const entered = {
  company: {
    qyOrgType: '100170174', qyEconomyType: 'C01', qyMostBusiness: '废钢回收与加工', qyLicensedate: '2016-05-18',
    qyLicenseMaturity: '9999-12-31', qyCountryCode: 'CHN', qyRegionStr: '河北省 唐山市 丰南区', qyRegionCode: '130207',
    qyRegisterAdd: '临港经济开发区兴港路8号', qyOfficeTel: '03158160001', qyFinanceDeptTel: '03158160002',
    qyEmployeeNumber: '86', qyPreviousIncome: '12800', qyPreviousAsset: '5400', qyLoanCardNo: '1302070000518866',
    qyLoanCardPassword: '******', qyLoanFlag: 1, qyRcCurrency: '01', qyRegisterCapital: '2000', qyPrivate: 1, qyBackGroundFlag: 2,
    grSex: '1', grBirthday: '1978-06-15', grEduExperience: '30', grCountryCode: 'CNH', grRegionStr: '河北省 唐山市 路北区',
    grRegionCode: '130203', grFamilyAdd: '建设北路66号', grMobileTelephone: '13903150066', grMarriage: '20',
    poCustomerName: '杨丽华', poSex: '2', poMobileTelephone: '13903150067', poCertType: 'Ind01', poCertId: '130203198003120626',
    enterpriseCreditAuthorization: picture('licence').fileUrl, companyBylaws: documentUrl('企业章程'),
    resolutionDocument: documentUrl('决议书'),
  },
  person: {
    nationality: '01', marriage: '10', regionStr: '河北省 唐山市 玉田县', regionCode: '130229', nativePlace: '鸦鸿桥镇河西村18号',
    eduexperience: '60', yearIncome: '36', familyYearIncome: '48', scope: '废旧金属的回收、分拣与销售', startTime: '2018-03-12',
    certType: 'Ent04', certId: '92130229MA09K1281X', customerName: '玉田县河西废品收购站', whethen1: '010', entType: '04',
    relativeName: '马建军', relativeTelephone: '13903150088', relationShip: '04',
  },
}

/** A filled-in application of that member. */
export function applyFor(username: string, applyStatus: number = ApplyStatus.withBank) {
  const member = memberNamed(username)
  const application = Object.assign(startApplication(member), {applyStatus})
  const {baseDetailInfoRespDTO, subDetailQyInfoRespDTO, subDetailGrInfoRespDTO} = application.detail
  baseDetailInfoRespDTO.applicationDescription = '用于旺季废钢采购，以销售回款归还。'
  if (isPerson(member)) Object.assign(subDetailGrInfoRespDTO, entered.person)
  else Object.assign(subDetailQyInfoRespDTO, entered.company)
  return application
}

function granted(username: string, businessSum: number) {
  const application = applyFor(username)
  approveCredit(application, businessSum)
  openCredit(application)
  return Object.assign(application, {putoutDate: dayText(daysAgo(120))})
}

const halved = (assessAmount: number) => ({assessAmount, ownFunds: assessAmount / 2, onCredit: assessAmount / 2})

function lent(application: Application, projectName: string, assessAmount: number, repaid: number[], step?: number) {
  const project = addProject(application, {projectName, step, ...halved(assessAmount)})
  payProject(application, project, daysAgo(90))
  for (const [index, principal] of repaid.entries()) repay(application, project, principal, daysAgo(60 - 30 * index))
}

export function seedFinancing() {
  const person = kindCodes('person')
  // biome-ignore format: one member a line
  for (const given of [
    {entId: 1281, username: 'borrower', entName: '迁安市鑫达再生资源有限公司', phone: '13800000281', about: 'has 鸥券, and projects in every state'},
    {entId: 1282, username: 'borrowerPerson', entName: '马春生', phone: '13800000282', about: 'a person who has borrowed 鸥券', ...person},
    {entId: 1283, username: 'confirmingPerson', entName: '韩玉梅', phone: '13800000283', about: 'has an application for 鸥券 to confirm', ...person, czcbPhone: '13900000283'},
    {entId: 1284, username: 'signingPerson', entName: '曹永利', phone: '13800000284', about: 'has a 鸥券 credit to sign', ...person},
    {entId: 1285, username: 'declined', entName: '滦州市广源物资有限公司', phone: '13800000285', about: 'the bank has declined its application for 鸥券'},
    {entId: 1286, username: 'barred', entName: '遵化市通达金属有限公司', phone: '13800000286', about: 'gets no 鸥券'},
    {entId: 1287, username: 'formerBorrower', entName: '乐亭县海润物资有限公司', phone: '13800000287', about: 'its 鸥券 credit is terminated'},
  ]) payIn(addMember(given).entId, 2_000_000, Bank.chouzhou)

  applyFor('workshop', ApplyStatus.draft)
  applyFor('ordinary', ApplyStatus.withPlatform)
  applyFor('rival', ApplyStatus.toConfirm)
  applyFor('confirmingPerson', ApplyStatus.toConfirm)
  reviewApplication(applyFor('huaxin'), '决议书缺少股东签字，请重新上传')
  applyFor('ruifeng', ApplyStatus.withBank)
  declineCredit(applyFor('declined'), '上年营业收入与纳税记录不符')
  barFromCredit(applyFor('barred'), '存在未结清的逾期贷款')
  approveCredit(applyFor('signingPerson'), 200_000)
  terminateCredit(granted('formerBorrower', 300_000))
  granted('buyer', creditOf(memberNamed('buyer').entId))

  const company = granted('borrower', 1_000_000)
  addProject(company, {projectName: '轧钢车间退役产线', payStatus: ProjectPayStatus.inReview, ...halved(240_000)})
  addProject(company, {projectName: '港区报废集装箱', payStatus: ProjectPayStatus.rejected, ...halved(160_000)})
  addProject(company, {projectName: '电厂锅炉拆除废钢', payStatus: ProjectPayStatus.toConfirm, ...halved(300_000)})
  lent(company, '矿山机械报废资产包', 400_000, [50_000, 30_000])
  lent(company, '铁路旧钢轨资产包', 180_000, [], 30_000)
  lent(company, '船厂边角料资产包', 120_000, [60_000])
  lent(granted('borrowerPerson', 200_000), '重废采货', 100_000, [10_000, 15_000])
}
