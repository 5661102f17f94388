/*
 * Shows a member's data: the state of the review, the account, and for a company or a person also
 * the papers and the introduction. The account's standing is turned into a `Subject` once, and
 * both lower parts look up their wording by it. Whether a row can be edited is not decided here:
 * the entry functions of the rules say so, given the profile or the user's rights, and
 * `editableRow` takes their result.
 */
import {DocumentSample, type SampleKind} from '@/Components/Documents/DocumentSample'
import {paperLabels, paperText} from '@/Components/Qualification/paperFields'
import {holderLabel, paperValues} from '@/Components/Qualification/papers'
import {Card} from '@/Kit/Layout'
import {Picture} from '@/Kit/Picture'
import {type RowData, Rows, Section} from '@/Kit/Rows'
import {valueNow} from '@/Kit/rowField'
import {Tap} from '@/Kit/Tap'
import {Text} from '@/Kit/Text'
import {TitleComp} from '@/Kit/TitleComp'
import type {UsrAuthInfo} from '@/Service/records/profile'
import type {QualificationFile, QualificationInfo} from '@/Service/records/qualification'
import {isEnterprise, isPerson} from '@/Service/records/standing'
import {navigator} from '@/State/navigator'
import {useCan, useUser} from '@/State/signedIn'
import {shown, withUnit} from '@/Utils/words'
import {editableRow} from './Editable'
import {ReviewCard} from './ReviewCard'
import {
  addressEntry,
  contactEntry,
  emailEntry,
  kindText,
  mayIntroduce,
  nameEntry,
  type Profile,
  phoneEntry,
  qualificationReview,
} from './rules'
import {ShopCaption} from './ShopCaption'

/**
 * For fields that may be left empty, so that a row says so and does not stand blank.
 */
const orBlank = (text?: string) => shown(text, '未填写')

/** The tab "基本信息". */
export function Basics({profile}: {profile: Profile}) {
  const {account, qualification} = profile
  const can = useCan()
  // The company is tested first and would win if both tests held. When neither holds there is no
  // subject, and the papers and the introduction are left out.
  const subject = isEnterprise(account) ? 'company' : isPerson(account) ? 'person' : undefined
  return (
    <>
      <ReviewCard
        review={qualificationReview(qualification)}
        kind={{label: '认证类型', value: kindText('认证', account, qualification)}}
      />
      <Section title="账户信息">
        <Rows
          roomy
          rows={[
            {label: '账户名', value: account.username},
            editableRow('会员名', account.entName, nameEntry(profile, can)),
            editableRow('手机号', account.phone, phoneEntry(profile, can)),
            editableRow('邮箱', orBlank(account.traderEmail), emailEntry(can)),
            editableRow('联系人', orBlank(account.contactName), contactEntry(profile, can)),
          ]}
        />
      </Section>
      {subject && <Papers subject={subject} info={qualification} />}
      {subject && <IntroductionCard subject={subject} account={account} />}
    </>
  )
}

/**
 * Both entries have the same shape, so the cards read them by key and need few branches of their
 * own. A label added to one is needed in the other as well.
 */
const subjects = {
  company: {
    papers: '企业信息',
    otherLabels: {idNo: holderLabel('法人身份证号')},
    pictures: '证件图片',
    side: (side: string) => holderLabel(`法人身份证${side}`),
    introduction: {title: '公司介绍', logo: '公司LOGO', text: '店铺介绍'},
  },
  person: {
    papers: '个人信息',
    otherLabels: {idNo: '身份证号'},
    pictures: '图片信息',
    // Takes no notice of the argument it is called with; it returns a function only because the
    // company's label does, so `Papers` can call both alike.
    side: (side: string) => () => `身份证${side}`,
    introduction: {title: '会员介绍', logo: '会员LOGO', text: '会员介绍'},
  },
}

type Subject = keyof typeof subjects

/**
 * Draws the papers as rows of text and, below them, as pictures. The texts come from
 * `paperValues`, while the pictures are read from the record itself.
 */
function Papers({subject, info}: {subject: Subject; info: QualificationInfo}) {
  const {papers, otherLabels, pictures, side} = subjects[subject]
  const address = addressEntry(info, useUser())
  const values = paperValues(info)
  // The rows follow the order of the labels' keys. `otherLabels` is spread last, so its `idNo`
  // replaces a label of that name in its place, or comes at the end if there was none. A label may
  // depend on the values, which is why it goes through `valueNow`. Only the region is given an
  // entry for editing.
  const rows = Object.entries({...paperLabels[subject], ...otherLabels}).map(([name, label]) =>
    editableRow(
      valueNow(label, values),
      paperText(name as keyof typeof values, String(values[name as keyof typeof values])),
      name === 'regionName' ? address : undefined,
    ),
  )
  // The business licence is shown for a company only; both sides of the identity card are shown
  // for either subject.
  return (
    <>
      <Section blank title={papers} rows={rows} />
      <Section
        title={pictures}
        rows={[
          {...pictureRow('营业执照', 'licence', info.businessLicense), when: subject === 'company'},
          pictureRow(side('正面')(info), 'portraitSide', info.idCardFront),
          pictureRow(side('反面')(info), 'emblemSide', info.idCardBack),
        ]}
      />
    </>
  )
}

/**
 * Without a file, or with one that has no address yet, a sample of that kind of document is drawn
 * at the same width of 90, so the row shows what belongs there.
 */
const pictureRow = (label: string, kind: SampleKind, file?: QualificationFile): RowData => ({
  label,
  value: file?.fileUrl ? (
    <Picture url={file.fileUrl} label={label} radius={4} style={{width: 90, height: 54}} />
  ) : (
    <DocumentSample kind={kind} width={90} />
  ),
})

function IntroductionCard({subject, account}: {subject: Subject; account: UsrAuthInfo}) {
  const {title, logo, text} = subjects[subject].introduction
  // A registered capital of zero or an empty one is turned into undefined further down, before its
  // unit is added, so that it does not read as an amount.
  const {entLogoUrl, registerMoney} = account
  const edit = (
    <Tap hitSlop={12} onPress={() => navigator.navigate('Introduction')}>
      <Text color="mainTone">修改资料</Text>
    </Tap>
  )
  // `useCan` stands first in its expression and so runs at every render; behind a condition it
  // would upset the order of the hooks. Without the right to edit, the title goes along with the
  // link. The registration rows at the end are for a company alone.
  return (
    <Card gap={12}>
      {mayIntroduce(useCan()) && <TitleComp text={title} right={edit} />}
      <Rows
        rows={[
          {label: logo, value: entLogoUrl && <Picture url={entLogoUrl} label={logo} size={54} />},
          {label: text, value: orBlank(account.simpleInfo)},
          {label: '主营产品', value: orBlank(account.mainProduct)},
        ]}
      />
      {subject === 'company' && (
        <>
          <ShopCaption />
          <Rows
            rows={[
              {label: '登记机关', value: orBlank(account.registrationAuthority)},
              {label: '成立日期', value: orBlank(account.beginTime)},
              {label: '经营状态', value: orBlank(account.operateStatus)},
              {label: '注册资金', value: orBlank(withUnit(registerMoney || undefined, '万元'))},
              {label: '企业类型', value: orBlank(account.entType)},
            ]}
          />
        </>
      )}
    </Card>
  )
}
