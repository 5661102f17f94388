/*
 * Collects the details of a bank transfer made outside the app, with a photo of its receipt, and
 * sends them as the payment of a bill. Text, date and photo share one form. The photo is uploaded
 * as soon as it is picked, so submitting sends only its stored path. After an accepted request the
 * screen closes, whatever verdict the answer carries.
 */
import {PhotoField} from '@/Components/Upload/PhotoField'
import {run} from '@/Data/run'
import {InputRow, PickRow, passes, useForm} from '@/Kit/Form'
import {Card, Row} from '@/Kit/Layout'
import {Page} from '@/Kit/Page'
import {pickDate} from '@/Kit/pickDate'
import {Text} from '@/Kit/Text'
import {Api} from '@/Service/Api'
import {failed} from '@/Service/answer'
import {showToast} from '@/State/feedback'
import {useFocus} from '@/State/focus'
import {topScreen, useParams} from '@/State/navigator'
import {timestampToDate} from '@/Utils/dates'
import {receiptChecks} from './receiptRules'

const receiptBizType = '14'
/**
 * Path and preview belong together: this is both the empty start and what removing the photo
 * restores, so neither can outlive the other.
 */
const noPhoto = {buyTransferFile: '', thumbnail: ''}
/**
 * Spread before `field(...)`, so a property given by both is taken from the field.
 */
const entry = {required: true, style: {textAlign: 'right', fontSize: 14}} as const

/** Reports the bank transfer by which a bill's goods were paid, for the platform to review. */
export function PriceDown() {
  const {billId, billNo} = useParams<'PriceDown'>().billInfo ?? {}
  const {values, change, field} = useForm({
    buyAccountName: '',
    buyAccountNo: '',
    openBank: '',
    buyTransferDate: '',
    ...noPhoto,
  })
  // The preview's address serves the screen only. The rest is exactly what gets checked and sent,
  // so a value added to the form also reaches the request unless it is taken out here.
  const {thumbnail, ...receipt} = values
  // Fills in today when the screen gains the focus, so the date is not empty at the start.
  useFocus(() => change({buyTransferDate: timestampToDate(Date.now())}))

  async function editDate() {
    const buyTransferDate = await pickDate({value: receipt.buyTransferDate, max: '2100-01-01'})
    // Closing the picker without a choice keeps the date.
    if (buyTransferDate) change({buyTransferDate})
  }

  async function upload(form: FormData) {
    const stored = await run(() => Api.Certificate.licenseUpload(form), {loading: '上传中...'})
    // `filePath` is what the request refers to, `fileUrl` what the screen can display. A failed
    // upload, or one without a path, leaves the earlier photo in place.
    if (!failed(stored) && stored.filePath) change({buyTransferFile: stored.filePath, thumbnail: stored.fileUrl})
  }

  async function submit() {
    // Taken before the request, so that `leave` refers to this screen and not to one opened while
    // waiting.
    const screen = topScreen()
    if (!passes(receiptChecks(receipt))) return
    const answer = await run(() => Api.CZBank.confirmCargoCzcb({billId, billNo, ...receipt}))
    if (failed(answer)) return
    // The request can succeed while the payment does not: `failed` covers the first, `flag` the
    // second.
    showToast(answer.flag ? '提单支付成功' : '提单支付失败')
    screen.leave()
  }

  return (
    <Page title="线下支付" scroll actions={[{text: '确定', run: submit}]}>
      <Card rows>
        <InputRow
          label="买方转账账户名称"
          placeholder="请输入买方转账账户名称"
          {...entry}
          {...field('buyAccountName')}
        />
        <InputRow
          label="买方转账银行账号"
          placeholder="请输入买方转账银行账号"
          inputMode="numeric"
          {...entry}
          {...field('buyAccountNo')}
        />
        <InputRow label="开户行" placeholder="请输入开户行" {...entry} {...field('openBank')} />
        <PickRow
          label="发起转账日期"
          required
          value={receipt.buyTransferDate}
          placeholder="请选择发起转账日期"
          onPress={editDate}
        />
      </Card>
      <Card gap={12}>
        <Row gap={6} align="baseline">
          <Text size="large" color="word">
            上传回单<Text color="red"> *</Text>
          </Text>
          <Text size="small" color="gray9">
            (支持jpg、jpeg、png格式）
          </Text>
        </Row>
        <PhotoField
          label="回单照片"
          url={thumbnail}
          bizType={receiptBizType}
          albumBizType={receiptBizType}
          onPick={upload}
          onRemove={() => change(noPhoto)}
        />
      </Card>
    </Page>
  )
}
