/*
 * Shows a service fee statement with its member, its dates, its documents and its payment. The
 * statement is loaded by the id from the navigation, and the progress header, the sections and the
 * buttons are all derived from it. Documents open in the preview screen by their URL, whereas the
 * picture of the settlement opens directly.
 */
import {DocumentRow} from '@/Components/Documents/DocumentRow'
import {openDocument} from '@/Components/Web/openDocument'
import {hasData} from '@/Data/run'
import {useLoad} from '@/Data/useLoad'
import type {Action} from '@/Kit/Button'
import {DetailScreen} from '@/Kit/DetailScreen'
import {Picture} from '@/Kit/Picture'
import {Section} from '@/Kit/Rows'
import {Tap} from '@/Kit/Tap'
import {Text} from '@/Kit/Text'
import {Api} from '@/Service/Api'
import {type RestAccount, type StatementFile, StatementStatus} from '@/Service/records/memberServices'
import {PayPageType} from '@/Service/records/pay'
import {navigator, useParams} from '@/State/navigator'
import {is} from '@/Utils/codes'
import {shown} from '@/Utils/words'
import {ProgressRow} from './ProgressRow'
import {documentTitles, isSettled} from './stages'

/**
 * Buttons exist just while the statement waits for payment; in other states the empty list leaves
 * the screen for reading.
 */
function actionsOf({accountId, accountRestStatus}: RestAccount): Action[] {
  if (!is(accountRestStatus, StatementStatus.toPay)) return []
  return [
    {text: '返回', look: 'plain', run: navigator.goBack},
    {text: '支付', run: () => navigator.navigate('OnLinePay', {accountId, payPageType: PayPageType.feeStatement})},
  ]
}

export function ServiceFeeSettlementDetails() {
  const {id} = useParams<'ServiceFeeSettlementDetails'>()
  const loaded = useLoad({load: () => Api.MemberInfo.getRestAccountById({accountId: id})})
  // The header is drawn outside the part that DetailScreen fills with the statement, so it has to
  // check for itself that there is data before ProgressRow reads it.
  const header = loaded.data && hasData(loaded.data) && <ProgressRow statement={loaded.data} inDetail />

  // The settlement section appears once isSettled says so, while the payment section is there from
  // the start and shows -- for dates not yet set.
  return (
    <DetailScreen title="服务费支付" of={loaded} header={header} actions={actionsOf}>
      {statement => (
        <>
          <Section
            title="会员信息"
            rows={[
              {label: '会员实名', value: statement.entGeneralName},
              {label: '项目名称', value: shown(statement.projectName, '未填写')},
              {label: '联系人', value: shown(statement.userName, '未填写')},
              {label: '手机号', value: shown(statement.userPhone, '未填写')},
            ]}
          />
          <Section
            title="对账信息"
            rows={[
              {label: '对账时间', value: statement.accountDate},
              {label: '确认时间', value: statement.confirmTime},
            ]}>
            <Paper heading="对账明细" file={statement.voucherFile} title={documentTitles.voucherFile} />
          </Section>
          {isSettled(statement) && (
            <Section title="结算信息">
              <SettlementPicture url={statement.accountImageUrl} />
              <Paper heading="结算单" file={statement.windFile} title={documentTitles.windFile} />
            </Section>
          )}
          <Section
            title="结算单支付"
            rows={[
              {label: '付款期限', value: shown(statement.confirmPayTime, '--')},
              {label: '实际支付时间', value: shown(statement.payDate, '--')},
            ]}
          />
        </>
      )}
    </DetailScreen>
  )
}

function Paper({heading, file, title}: {heading: string; file?: StatementFile; title: string}) {
  // A URL can only come from an existing file, which is why `file.fileName` below needs no
  // question mark. Without one the heading disappears along with the row.
  const url = file?.fileUrl
  if (!url) return null
  // 预览 and 下载 share one handler and lead to the same preview. Passing `url` rather than an id
  // makes that screen show the document without the confirming step. `title` heads the preview and
  // also names a file that has no name.
  return (
    <>
      <Text color="gray9">{heading}</Text>
      <DocumentRow
        name={shown(file.fileName, title)}
        links={['预览', '下载']}
        onOpen={() => navigator.navigate('ServiceFeeSettlementPreview', {url, title})}
      />
    </>
  )
}

/**
 * Shares its title with the settlement document. The frame has a fixed ratio, so a width of 100
 * gives a height of 142, and `whole` is passed along to the picture.
 */
function SettlementPicture({url}: {url?: string}) {
  const title = documentTitles.windFile
  if (!url) return null
  return (
    <Tap label={title} onPress={() => openDocument(url, {title, allUrl: true})}>
      <Picture url={url} whole style={{aspectRatio: 1 / 1.42}} />
    </Tap>
  )
}
