import {asMember} from '@/Components/Qualification/asMember'
import {accepted, run} from '@/Data/run'
import {type Checks, checked, type Form} from '@/Data/useForm'
import {section, type Table} from '@/Kit/Fields'
import {shownField, textField} from '@/Kit/fieldKinds'
import {Api} from '@/Service/Api'
import {failed} from '@/Service/answer'
import {entryStep, MarketStatus, marketStage, SaveType, SigningWay} from '@/Service/records/applications'
import {FacePurpose} from '@/Service/records/confirmations'
import {DocumentKind} from '@/Service/records/files'
import {isSelfEmployed} from '@/Service/records/standing'
import {AuthType} from '@/Service/records/user'
import {navigator} from '@/State/navigator'
import {getUserInfo} from '@/State/signedIn'
import {is} from '@/Utils/codes'
import {entryScreen} from '../Hub/hubRules'
import {maySaveEntry, mayWithdraw} from '../rights'
import {type Application, type Flow, type Kind, operatorSigns, type Way} from './flow'

const typed = {placeholder: '请输入', maxLength: 50, enterKeyHint: 'done'} as const

const address: Table<Application> = [
  shownField('通讯地址', entry => entry.regionName),
  shownField('详情地址', entry => entry.entAddrDetail),
]

const card: Table<Application> = [
  shownField('证件类型', entry => entry.certificatesType),
  shownField('证件号码', entry => entry.idNo),
]

const phone = shownField<Application>('移动电话', entry => entry.traderPhone)

const term: Table<Application> = [
  shownField('开始日期', entry => entry.beginTime),
  shownField('截至日期', entry => entry.expireTime),
]

const companyFields = (individual: boolean): Table<Application> => [
  section('申请企业信息', [
    shownField('申请单位名称', entry => entry.entGeneralName),
    ...address,
    shownField('统一社会信息代码', entry => entry.taxRegistrationNo),
    shownField(individual ? '经营者' : '法定代表人姓名', entry => entry.legalRep),
    ...card,
    textField('cleanBank', '结算银行', {...typed, required: true}),
    textField('cleanAccount', '结算账户', {...typed, required: true}),
    phone,
    textField('entPhone', '企业电话', typed),
  ]),
  ...term,
]

const personFields: Table<Application> = [
  section('申请人信息', [shownField('申请人姓名', entry => entry.entGeneralName), ...address, ...card, phone]),
  ...term,
]

const settlementChecks: Checks<Application> = ({cleanBank, cleanAccount}) => [
  [!cleanBank, '请输入结算银行'],
  [!cleanAccount, '请输入结算账户'],
]

async function save(form: Form<Application>, kind: Kind, saveType: number) {
  const generates = is(saveType, SaveType.generate)
  const entry = checked(form, generates && kind === 'company' ? settlementChecks : undefined)
  if (!entry) return
  const personSigns = {
    applyType: SigningWay.inApp,
    ...(generates && {authorizerName: entry.entGeneralName, authorizerIdNo: entry.idNo}),
  }
  const body = {...entry, ...(kind === 'person' ? personSigns : operatorSigns(entry)), saveType}
  const texts = {loading: kind === 'person' ? '提交中...' : undefined, done: generates ? undefined : '入市申请保存成功'}
  if (!(await accepted(() => Api.MemberInfo.applyMarketSave(body), texts))) return
  form.stored()
  if (!generates) return
  const inApp = kind === 'person' || isSelfEmployed(getUserInfo())
  navigator.navigate(inApp ? 'ApplyMarketPersonSecond' : 'ApplyMarketCompanySecond')
}

const wayOf = ({applyType}: Application): Way => (is(applyType, SigningWay.online) ? 'online' : 'paper')

const start = ({id}: Application, way: Way) =>
  Api.MemberInfo.startFlow({id, clientType: 'H5', applyType: SigningWay[way]})

export const marketEntry: Flow = {
  title: '申请入市',
  routes: {
    form: {company: 'ApplyMarketCompanyFirst', person: 'ApplyMarketPersonFirst'},
    signing: {company: 'ApplyMarketCompanySecond', person: 'ApplyMarketPersonSecond'},
    review: {company: 'ApplyMarketCompanyThird', person: 'ApplyMarketPersonThird'},
    preview: 'ApplyMarketPreview',
  },
  load: () => asMember(Api.MemberInfo.applyMarket),
  paper: {name: '入市协议', url: entry => entry.agreementFileList?.fileUrl},
  leadsToPermissions: true,
  moveOn(at, entry) {
    const user = getUserInfo() ?? undefined
    return entryStep({...entry, authType: user?.authType}, at) === at ? 'stay' : entryScreen({user, entry})
  },
  exit: (...to) => navigator.reset({name: 'MCertificationHome'}, ...to),

  form: {
    fields: (kind, individual) => (kind === 'company' ? companyFields(individual) : personFields),
    actions: (form, kind, can) => [
      {text: '保存', when: maySaveEntry(can), run: () => save(form, kind, SaveType.save)},
      {text: '生成协议', when: maySaveEntry(can), run: () => save(form, kind, SaveType.generate)},
    ],
  },

  company: {
    state: entry => (is(entry.status, MarketStatus.generated) ? 'open' : wayOf(entry)),
    preselected: wayOf,
    uploadsWhen: 'fixed',
    copies: {kind: DocumentKind.signedAgreement},
    async signOnline(entry) {
      const started = await run(() => start(entry, 'online'))
      if (failed(started)) return
      const {url} = started
      marketEntry.exit({name: 'ApplyMarketCompanySecond'}, {name: 'ApplyMarketReadingEsign', params: {url}})
    },
    resumeOnline: ({esignUrl}) => navigator.navigate('ApplyMarketReadingEsign', {url: esignUrl}),
    startOnPaper: entry => start(entry, 'paper'),
    isPrintable: ({status}) => is(status, MarketStatus.issued),
    sendCopies: ({applyCode}, fileList) => Api.MemberInfo.commitApproval({applyCode, fileList}),
  },

  person: {
    purpose: FacePurpose.marketEntry,
    isSigned: ({status}) => is(status, MarketStatus.signedInApp),
    maySignAgain: mayWithdraw,
    submit: ({applyCode}) => Api.MemberInfo.commitApproval({applyCode}),
  },

  revoke: ({applyCode}, way) => Api.MemberInfo.revoke({applyCode, applyType: SigningWay[way]}),

  review: {
    stage: ({applyType, status}, kind) =>
      marketStage({authType: kind === 'person' ? AuthType.person : AuthType.enterprise, applyType, status}),
    submitted: {title: '入市申请已提交，等待平台审核', text: '审核通过后即完成会员认证'},
    way: entry => entry.applyType,
    copies: entry => entry.finalFileList,
  },
}
