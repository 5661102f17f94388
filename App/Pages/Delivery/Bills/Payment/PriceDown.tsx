import {photoField} from '@/Components/Upload/photoFields'
import {pickPhotoWithConsent} from '@/Components/Upload/pickPhoto'
import {toEndpoint} from '@/Components/Upload/roads'
import {run} from '@/Data/run'
import {useForm} from '@/Data/useForm'
import {Fields, type Table} from '@/Kit/Fields'
import {passes} from '@/Kit/Form'
import {dateField, textField} from '@/Kit/fieldKinds'
import {Page} from '@/Kit/Page'
import {Api} from '@/Service/Api'
import {failed} from '@/Service/answer'
import type {TransferReceipt} from '@/Service/records/bill'
import type {Uploaded} from '@/Service/records/files'
import {showToast} from '@/State/feedback'
import {useParams} from '@/State/navigator'
import {timestampToDate} from '@/Utils/dates'
import {receiptChecks} from './receiptRules'

const receiptBizType = '14'

type Entries = Omit<TransferReceipt, 'buyTransferFile'> & {photo?: Uploaded}

const road = toEndpoint(
  () => pickPhotoWithConsent(receiptBizType, receiptBizType),
  form => run(() => Api.Certificate.licenseUpload(form), {loading: '上传中...'}),
)

const fields: Table<Entries> = [
  textField('buyAccountName', '买方转账账户名称', {required: true}),
  textField('buyAccountNo', '买方转账银行账号', {required: true, inputMode: 'numeric'}),
  textField('openBank', '开户行', {required: true}),
  dateField('buyTransferDate', '发起转账日期', {required: true, placeholder: '请选择发起转账日期', max: '2100-01-01'}),
  photoField('photo', '上传回单', {required: true, hint: '(支持jpg、jpeg、png格式）', prompt: '回单照片', road}),
]

/** Reports the bank transfer by which a bill's goods were paid, for the platform to review. */
export function PriceDown() {
  const {billId, billNo} = useParams<'PriceDown'>().billInfo ?? {}
  const form = useForm<Entries>({
    buyAccountName: '',
    buyAccountNo: '',
    openBank: '',
    buyTransferDate: timestampToDate(Date.now()),
  })

  async function submit() {
    const {photo, ...typed} = form.get()
    const receipt = {...typed, buyTransferFile: photo?.filePath ?? ''}
    if (!passes(receiptChecks(receipt))) return
    const send = () => Api.CZBank.confirmCargoCzcb({billId, billNo, ...receipt})
    const answer = await run(send, {leave: true, orLost: true})
    if (!failed(answer)) showToast(answer.flag ? '转账回单已提交，请等待平台审核' : '提单支付失败')
  }

  return (
    <Page title="线下支付" scroll actions={[{text: '确定', run: submit}]}>
      <Fields form={form} fields={fields} />
    </Page>
  )
}
