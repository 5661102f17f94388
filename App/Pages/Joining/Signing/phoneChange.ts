import {asMember} from '@/Components/Qualification/asMember'
import {accepted} from '@/Data/run'
import {type Checks, checked, type Form} from '@/Data/useForm'
import {section, type Table} from '@/Kit/Fields'
import {shownField, textField} from '@/Kit/fieldKinds'
import {Api} from '@/Service/Api'
import {sendOnce} from '@/Service/doubts'
import {
  type MarketStage,
  type PhoneSigning,
  SigningWay,
  PhoneChangeStatus as Status,
} from '@/Service/records/applications'
import {FacePurpose} from '@/Service/records/confirmations'
import {DocumentKind} from '@/Service/records/files'
import {isEnterprise, isPerson} from '@/Service/records/standing'
import {showToast} from '@/State/feedback'
import {navigator} from '@/State/navigator'
import {getUserInfo} from '@/State/signedIn'
import {byCode, is} from '@/Utils/codes'
import {isPhone} from '@/Utils/validators'
import {type Application, type Flow, type Kind, operatorSigns, type Way} from './flow'

const phones = (kind: Kind): Table<Application> => [
  shownField('原绑定手机号', change => change.oldTraderPhone),
  textField('newTraderPhone', '更改手机号', {
    required: true,
    placeholder: '请输入',
    maxLength: 11,
    enterKeyHint: 'done',
    inputMode: kind === 'person' ? 'numeric' : undefined,
  }),
]

const companyFields = (individual: boolean): Table<Application> => [
  section('申请企业信息', [
    shownField('申请单位名称', change => change.entGeneralName),
    shownField('统一社会信息代码', change => change.taxRegistrationNo),
    shownField(individual ? '经营者' : '法定代表', change => change.legalRep),
    shownField('法人身份证号', change => change.idNo),
    ...phones('company'),
  ]),
]

const personFields: Table<Application> = [
  section('申请人信息', [
    shownField('申请人姓名', change => change.entGeneralName),
    shownField('身份证号', change => change.idNo),
    ...phones('person'),
  ]),
]

const phoneChecks: Checks<Application> = ({newTraderPhone = ''}) => [
  [!newTraderPhone, '手机号不得为空'],
  [newTraderPhone.length !== 11, '请输入正确的手机号码'],
  [!isPhone(newTraderPhone), '请输入正确的手机号'],
]

async function save(form: Form<Application>, kind: Kind) {
  const change = checked(form, phoneChecks)
  if (!change) return
  const {newTraderPhone, oldTraderPhone} = change
  const ofPerson = kind === 'person'
  const body = ofPerson
    ? {entId: getUserInfo()?.entId, newTraderPhone, oldTraderPhone}
    : {...change, ...operatorSigns(change)}
  const loading = ofPerson ? '提交中...' : undefined
  if (!(await accepted(() => Api.MemberInfo.phoneModifySaveApply(body), {loading}))) return
  form.stored()
  navigator.navigate(ofPerson ? 'EditPhonePersonSecond' : 'EditPhoneCompanySecond')
}

const signing = ({applyCode}: Application, way: Way): PhoneSigning => ({
  applyCode,
  clientType: 'H5',
  entId: getUserInfo()?.entId,
  signType: SigningWay[way],
})

const stageOf = ({status}: Application) =>
  byCode<MarketStage>(status, {[Status.inReview]: 'inReview', [Status.done]: 'done', [Status.rejected]: 'rejected'})

export const phoneChange: Flow = {
  title: '修改手机号',
  routes: {
    form: {company: 'EditPhoneCompanyFirst', person: 'EditPhonePersonFirst'},
    signing: {company: 'EditPhoneCompanySecond', person: 'EditPhonePersonSecond'},
    review: {company: 'EditPhoneCompanyThird', person: 'EditPhonePersonThird'},
    preview: 'EditPhonePreview',
  },
  load: () => asMember(Api.MemberInfo.phoneModifyQueryApplyInfo),
  paper: {name: '授权委托函', url: change => change.fileUrl},
  leadsToPermissions: false,
  moveOn(at, change) {
    const stage = stageOf(change)
    const isOver = at === 'signing' ? stage : at === 'form' && stage === 'inReview'
    if (!isOver) return 'stay'
    const {company, person} = phoneChange.routes.review
    return stage === 'rejected' ? {name: isPerson(getUserInfo()) ? person : company} : undefined
  },
  exit: (...to) => navigator.reset({name: 'CertificationType'}, ...to),

  form: {
    fields: (kind, individual) => (kind === 'company' ? companyFields(individual) : personFields),
    actions: (form, kind) => [
      {text: '返回', run: navigator.goBack},
      {text: '下一步', run: () => save(form, kind)},
    ],
  },

  company: {
    state: change => (isEnterprise(change) && is(change.status, Status.saved) ? 'open' : 'online'),
    preselected: () => 'online',
    uploadsWhen: 'open',
    copies: {kind: DocumentKind.phoneLetter, mostPictures: 1, mostFiles: 1, eitherOr: true},
    signOnline: change => navigator.navigate('EditPhoneReadingEsign', {postData: signing(change, 'online')}),
    resumeOnline: ({url}) =>
      url ? navigator.navigate('EditPhoneReadingEsign', {url}) : showToast('未获取到签署地址，请撤回后重新签署'),
    sendCopies: (change, [copy]) =>
      sendOnce('申请', () =>
        Api.MemberInfo.phoneModifyEntSign({...signing(change, 'paper'), objectName: copy?.filePath}),
      ),
  },

  person: {
    purpose: FacePurpose.phoneChange,
    isSigned: ({status}) => !is(status, Status.saved),
    maySignAgain: () => true,
    submit: ({applyCode}) => Api.MemberInfo.phoneModifySubmitToApproval({applyCode}),
  },

  revoke: ({applyCode}) => Api.MemberInfo.phoneModifyRevokeApply({applyCode}),

  review: {
    stage: stageOf,
    submitted: {title: '修改申请已提交，等待平台审核', text: '审核通过后即完成手机号修改'},
    way: change => change.signType,
    copies: ({uploadFileUrl}) => (uploadFileUrl ? [{fileUrl: uploadFileUrl}] : []),
  },
}
