import {type ComponentType, useState} from 'react'
import {StyleSheet} from 'react-native'
import {AlbumPicture} from '@/Components/Lot/Album'
import {useLoad} from '@/Data/useLoad'
import {DetailScreen} from '@/Kit/DetailScreen'
import {Card, Column, Row} from '@/Kit/Layout'
import {Text} from '@/Kit/Text'
import {Api} from '@/Service/Api'
import {failed} from '@/Service/answer'
import {OrderStatus, type TrdOrder} from '@/Service/records/order'
import {topScreen, useParams} from '@/State/navigator'
import {useCan} from '@/State/signedIn'
import {Colors} from '@/Theme/Colors'
import {is} from '@/Utils/codes'
import {formatNum} from '@/Utils/format'
import {wait} from '@/Utils/wait'
import {contractTime, sendReceipt} from './deeds'
import {PinchPicture} from './PinchPicture'
import {mayConfirmReceipt} from './rights'
import {offlinePayments} from './rules'

export const Confirm = () => <OfflineReceipt Voucher={OpensViewer} />
export const SignConfirmBox = () => <OfflineReceipt Voucher={ZoomsInPlace} />

type VoucherProps = {url: string}

const OpensViewer = ({url}: VoucherProps) => (
  <AlbumPicture urls={[url]} index={0} label="支付凭证" whole style={styles.voucher} />
)

const ZoomsInPlace = ({url}: VoucherProps) => <PinchPicture url={url} label="支付凭证" style={styles.voucher} />

/** The buyer's offline payments on one order, which the seller confirms to have received. */
function OfflineReceipt({Voucher}: {Voucher: ComponentType<VoucherProps>}) {
  const {id} = useParams<'Confirm'>()
  const can = useCan()
  const loaded = useLoad({load: () => Api.Order.getSellerDetail({id}), quiet: true})
  const [confirmed, setConfirmed] = useState(false)

  async function confirm(order: TrdOrder) {
    const screen = topScreen()
    const taken = await sendReceipt(order)
    if (failed(taken) && taken.lost) return screen.leave()
    if (taken !== true) return
    setConfirmed(true)
    await wait(contractTime)
    screen.leave()
  }

  return (
    <DetailScreen
      title="确认收款"
      of={loaded}
      actions={order => [
        {
          text: '确认收款',
          when: is(order.status, OrderStatus.awaitingReceipt) && mayConfirmReceipt(can),
          disabled: confirmed,
          run: () => confirm(order),
        },
      ]}>
      {order =>
        offlinePayments(order).map(({amount, picUrl4Offline = ''}, index) => (
          <Card key={index} gap={12} style={styles.panel}>
            <Row spread>
              <Column gap={2}>
                <Text size="large" color="word" bold>
                  买方线下支付金额
                </Text>
                <Text size="small" color="gray9">
                  不计入资金账户
                </Text>
              </Column>
              <Text size="title" color="red" bold lines={1}>{`${formatNum(amount)}元`}</Text>
            </Row>
            <Voucher url={picUrl4Offline} />
          </Card>
        ))
      }
    </DetailScreen>
  )
}

const styles = StyleSheet.create({
  panel: {borderTopWidth: 4, borderTopColor: Colors.mainTone},
  voucher: {height: 240, borderRadius: 8, backgroundColor: Colors.ground},
})
