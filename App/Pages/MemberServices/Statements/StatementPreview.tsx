/*
 * Shows a PDF of a statement and, when opened by id, lets the member confirm that statement by a
 * face check. Confirming runs from the loaded statement through the choice of an operator to the
 * check, and ends on the list of statements. Both ways of opening the screen draw the same
 * document page, the second with progress and buttons added.
 */
import {type ComponentProps, useState} from 'react'
import {applyWithFace, chooseOperator} from '@/Components/Confirm/operators'
import {PdfPage} from '@/Components/Documents/PdfPage'
import {hasData} from '@/Data/run'
import {useLoad} from '@/Data/useLoad'
import {DetailScreen} from '@/Kit/DetailScreen'
import {Api} from '@/Service/Api'
import {failed} from '@/Service/answer'
import type {Id} from '@/Service/records/common'
import {FacePurpose} from '@/Service/records/confirmations'
import {StatementStatus} from '@/Service/records/memberServices'
import {OperatorsFor} from '@/Service/records/permissions'
import type {FaceCheckMan} from '@/Service/records/qualification'
import {isEnterprise} from '@/Service/records/standing'
import {showToast} from '@/State/feedback'
import {navigator, useParams} from '@/State/navigator'
import {getUserInfo} from '@/State/signedIn'
import {is} from '@/Utils/codes'
import {ProgressRow} from './ProgressRow'
import {documentTitles} from './stages'

const barTitle = '服务费对账'

/** With a `url` it only shows that document; with an `id` it is where the statement is confirmed. */
export function ServiceFeeSettlementPreview() {
  const {id = '', url, title = barTitle} = useParams<'ServiceFeeSettlementPreview'>()
  return url ? <DocumentPage url={url} name={title} /> : <Confirmation accountId={id} />
}

/**
 * `name` is kept for the mail and share texts, and the remaining props pass to PdfPage. They are
 * spread last, so a caller's value replaces the one set here.
 */
function DocumentPage({name, ...page}: ComponentProps<typeof PdfPage> & {name: string}) {
  const mail = {title: `下载${name}`, fileName: name, returnSends: true}
  return <PdfPage title={barTitle} mail={mail} share={{name, copyName: name}} {...page} />
}

function Confirmation({accountId}: {accountId: Id}) {
  const loaded = useLoad({load: () => Api.MemberInfo.getRestAccountById({accountId})})
  // Fetched quietly ahead of time, so that the list is usually at hand when 确认 is pressed.
  const operators = useLoad({load: () => Api.MemberInfo.findFaceCheckMan(OperatorsFor.serviceFee), quiet: true})
  const [chosen, setChosen] = useState<FaceCheckMan>()
  const statement = loaded.data
  // Must stay below the hooks, since React needs the same hooks at each render.
  if (!statement || !hasData(statement)) return <DetailScreen title={barTitle} of={loaded} />

  async function confirmStatement() {
    // Without data from the quiet load it is asked for again, this time not quietly, as the member
    // is now waiting. An empty list counts as data and is not fetched again.
    const offered = operators.data ?? (await operators.reload({quiet: false}))
    if (!offered) return
    if (offered.length === 0) return showToast('请选择操作人')
    // An enterprise chooses among the operators, with the last choice passed along; other members
    // take the first one offered.
    const operator = isEnterprise(getUserInfo()) ? await chooseOperator(offered, chosen) : offered[0]
    if (!operator) return
    // Kept before the check starts, so the choice is still there if the check fails.
    setChosen(operator)
    if (await confirmByFace(accountId, operator)) navigator.navigate('ServiceFeeSettlement')
  }

  // In other states the buttons are gone and the page is for reading.
  const awaited = is(statement.accountRestStatus, StatementStatus.toConfirm)
  return (
    <DocumentPage
      url={statement.voucherFile?.fileUrl}
      name={documentTitles.voucherFile}
      above={statement.accountRestStatus ? <ProgressRow statement={statement} /> : null}
      actions={[
        {text: '返回', when: awaited, look: 'plain', run: navigator.goBack},
        {text: '确认', when: awaited, run: confirmStatement},
      ]}
    />
  )
}

function confirmByFace(accountId: Id, {userBaseIdNo: idNo, userBaseName: name}: FaceCheckMan) {
  async function announce() {
    const answer = await Api.MemberInfo.createAccountFaceInfo({accountId, idNo, name})
    // applyWithFace receives either the failure itself or the returned account id under the name
    // `applyCode`.
    return failed(answer) ? answer : {applyCode: answer.accountId}
  }
  return applyWithFace('提交', FacePurpose.serviceFee, announce, {retryAfter: 1000})
}
