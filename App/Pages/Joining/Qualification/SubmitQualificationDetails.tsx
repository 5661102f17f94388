/*
 * Shows a submitted qualification: its review state, the account, the papers of a company or a
 * person, and the authorisation letters. The qualification is loaded once for the whole page and
 * handed down to `Review` and `Authorisation`, which derive what they show from it. The update
 * records are loaded separately for the dialog behind the title bar button. From here the member
 * can go on to edit, to renew one document, or to view a letter.
 */
import {DocumentRow} from '@/Components/Documents/DocumentRow'
import {ReviewState} from '@/Components/Documents/ReviewState'
import {SignedCopiesView} from '@/Components/Documents/SignedCopiesView'
import {asMember} from '@/Components/Qualification/asMember'
import {paperRows, photoRows} from '@/Components/Qualification/paperFields'
import {type PaperValues, paperValues} from '@/Components/Qualification/papers'
import {RenewalAdvice} from '@/Components/Qualification/RenewalAdvice'
import {useEachAnswer} from '@/Data/useEachAnswer'
import {useLoad} from '@/Data/useLoad'
import {Button, TextButton} from '@/Kit/Button'
import {DetailScreen} from '@/Kit/DetailScreen'
import {choose, notice} from '@/Kit/dialogs'
import {rowsOf} from '@/Kit/Fields'
import {Card, Row} from '@/Kit/Layout'
import {Rows, Section} from '@/Kit/Rows'
import {Text} from '@/Kit/Text'
import {Api} from '@/Service/Api'
import {FormMode, LetterMode, Origin} from '@/Service/records/authorisations'
import type {QualificationInfo} from '@/Service/records/qualification'
import {isEnterprise, isPerson, isSelfEmployed} from '@/Service/records/standing'
import {navigator, useParams} from '@/State/navigator'
import {useCan} from '@/State/signedIn'
import {type Code, isYes} from '@/Utils/codes'
import {phrase} from '@/Utils/words'
import {showOutcome} from '../showOutcome'
import {type Letter, letters} from './letters'
import {mayEdit, qualificationStage, renewedDocument, reviewOf, subjectText} from './reviewRules'
import {showUpdateRecords} from './showUpdateRecords'

const photos = photoRows<PaperValues>()

/**
 * These rows are made once, when the module loads, and hold no member's data. `rowsOf` joins them
 * with the values of the loaded record at each drawing.
 */
const companyRows = [
  photos.licence(),
  ...paperRows('company', ['businessLicenseExpire', 'entGeneralName', 'taxRegistrationNo', 'entAddress']),
  ...paperRows('company', ['regionName', 'entAddrDetail']),
  photos.portraitSide('company'),
  photos.emblemSide('company'),
  ...paperRows('company', ['legalRep', 'idNo', 'certExpire'], {
    // The label depends on the member, so it is a function: a self-employed member has an
    // operator's identity card here, other companies that of the legal representative.
    idNo: member => (isSelfEmployed(member) ? '经营者身份证' : '法人身份证号码'),
  }),
]

const personRows = [
  photos.portraitSide('person'),
  photos.emblemSide('person'),
  ...paperRows('person', ['entGeneralName', 'idNo', 'certExpire', 'regionName', 'entAddrDetail']),
]

/**
 * A missing flag reads as no.
 */
const yesNo = (flag?: Code) => (isYes(flag) ? '是' : '否')

/** The qualification as it was submitted, with its review and its renewals. */
export function SubmitQualificationDetails() {
  const {showGuidePop} = useParams<'SubmitQualificationDetails'>()
  const loaded = useLoad({load: () => asMember(Api.MemberInfo.queryQualificationInfo)})
  // The page waits for `loaded` alone. This second load is passed whole to `showUpdateRecords`, so
  // a slow or failed list does not hold back the qualification.
  const records = useLoad({load: () => Api.MemberInfo.getUpdateRecordList({})})

  useEachAnswer(loaded.data, async info => {
    // The message needs both: the opener asked for it, as the form does after handing in while a
    // renewal passes `false`, and the record just loaded is really in review.
    if (!showGuidePop || qualificationStage(info) !== 'inReview') return
    const outcome = {title: '资质申请已提交，等待平台审核', text: '审核通过后可前往申请入市', button: '返回'}
    // Leaves for the certification home if the message was answered with its button; otherwise the
    // member stays on this page.
    if (await showOutcome(outcome)) navigator.navigate('MCertificationHome')
  })

  return (
    <DetailScreen
      title="提交资质"
      right={<TextButton text="更新记录" onPress={() => showUpdateRecords(records)} />}
      of={loaded}
      actions={info => [
        {text: '修改', when: mayEdit(info), run: () => navigator.navigate('SubmitQualificationIndex')},
      ]}>
      {info => (
        <>
          <Review info={info} />
          <Card>
            <Rows rows={[{label: '认证类型', value: subjectText(info)}]} />
          </Card>
          <Section
            title="账户信息"
            rows={[
              {label: '账户名', value: info.username},
              {label: '会员名', value: info.entName},
              {label: '手机号', value: info.traderPhone},
            ]}
          />
          {isEnterprise(info) && <Section title="企业信息" rows={rowsOf(companyRows, paperValues(info))} />}
          {isPerson(info) && (
            <Section
              title="个人信息"
              rows={[
                ...rowsOf(personRows, paperValues(info)),
                {label: '是否以卖方身份证入市', value: yesNo(info.sellerMarketEntry)},
              ]}
            />
          )}
          {(isEnterprise(info) || isPerson(info)) && (
            <Authorisation info={info} letter={letters.disposal} asked={isYes(info.sellerMarketEntry)} />
          )}
          {isEnterprise(info) && !isSelfEmployed(info) && (
            <Authorisation info={info} letter={letters.entrusted} asked />
          )}
        </>
      )}
    </DetailScreen>
  )
}

function Review({info}: {info: QualificationInfo}) {
  // `useCan` is a hook, so this line must run at each drawing, before any condition. `reviewOf`
  // may give no review, hence the optional reads below.
  const review = reviewOf(info, useCan())
  // The review names one of these keys in `explains`. The rejection here is that of an update and
  // reads `updateCheckDes`; the rejection of the qualification itself reads `checkDes` below.
  const explanations = {
    advice: {title: '资质待更新原因', message: <RenewalAdvice of={info} />},
    rejection: {title: '资质驳回原因', message: info.updateCheckDes},
  }
  // Without a key there is no explanation, and `ReviewState` gets no handler.
  const explanation = review?.explains && explanations[review.explains]
  return (
    <ReviewState
      verdict={review}
      rejection={qualificationStage(info) === 'rejected' && {reason: info.checkDes}}
      explain={explanation && (() => notice({...explanation, ok: '确定', modal: false}))}>
      {review?.button ? <Button small text={review.button} onPress={() => chooseRenewal(info)} /> : null}
    </ReviewState>
  )
}

async function chooseRenewal(info: QualificationInfo) {
  // Missing entries become empty texts, and a missing list becomes one without choices.
  const {updateList = [], entGeneralName = '', taxRegistrationNo = '', legalRep = '', idNo = ''} = info
  // Each choice carries its whole entry, so the `applyCode` and `updateType` sent on belong to the
  // same renewal.
  const renewal = await choose(
    updateList.map(value => ({label: phrase('更新', renewedDocument(value.updateType)), value})),
  )
  if (!renewal) return
  // The present name, code, holder and identity number go along as the old values, so the renewal
  // screen can start without loading the qualification.
  navigator.navigate('SubmitQualificationUpdate', {
    applyCode: renewal.applyCode,
    updateType: renewal.updateType,
    entGeneralNameOld: entGeneralName,
    taxRegistrationNoOld: taxRegistrationNo,
    legalRepOld: legalRep,
    idNoOld: idNo,
  })
}

/**
 * Serves both kinds of letter. `wanted`, `url`, `code` and `stored` of a `Letter` are keys into
 * the record, so a further kind needs another `Letter` and no new component.
 */
function Authorisation({info, letter, asked}: {info: QualificationInfo; letter: Letter; asked: boolean}) {
  // An address counts only while the matching answer is yes; one left over beside a no stays
  // hidden.
  const filePath = isYes(info[letter.wanted]) ? info[letter.url] : undefined
  // Four cases: asked with a file shows question and letter, asked without one shows the question,
  // a file alone shows the letter, and neither shows nothing.
  if (!asked && !filePath) return null

  // The letter itself names the screen to open, and view mode marks the visit as one for reading.
  const view = () =>
    navigator.navigate(letter.form, {
      authorizeCode: info[letter.code],
      type: FormMode.view,
      flairType: Origin.qualification,
    })
  const preview = () =>
    navigator.navigate('AuthorizePreview', {
      authorizeCode: info.authorizeCode,
      filePath,
      type: LetterMode.viewApplication,
      flairType: Origin.authorisations,
    })

  return (
    <Card>
      {asked && <Rows rows={[{label: letter.question, value: yesNo(info[letter.wanted])}]} />}
      {filePath ? (
        <>
          <Row spread>
            <Text color="gray9">{letter.party}</Text>
            <Button small look="hollow" text="去查看" onPress={view} />
          </Row>
          <DocumentRow name="企业授权书" links={['预览', '下载']} onOpen={preview} />
          <Text color="gray9">上传企业授权书(已签署)</Text>
          <SignedCopiesView files={info[letter.stored]} title="企业授权书" />
        </>
      ) : null}
    </Card>
  )
}
