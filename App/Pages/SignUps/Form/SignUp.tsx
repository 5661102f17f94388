import {AddressCard} from '@/Components/Address/AddressCard'
import {quoted, unquoted} from '@/Components/Lot/useServerAmounts'
import {DetailScreen} from '@/Kit/DetailScreen'
import {Card, Row} from '@/Kit/Layout'
import {Money} from '@/Kit/Money'
import {NoticeBar} from '@/Kit/NoticeBar'
import {Page} from '@/Kit/Page'
import {Rows} from '@/Kit/Rows'
import {Text} from '@/Kit/Text'
import {TitleComp} from '@/Kit/TitleComp'
import {AddressFor} from '@/Service/records/address'
import {AuctionOf, MarginWay} from '@/Service/records/auction'
import {Channel} from '@/Service/records/lot'
import {useParams} from '@/State/navigator'
import {is} from '@/Utils/codes'
import {shown} from '@/Utils/words'
import {freezeNote, isCollected} from './confirmationRules'
import {signUpRows} from './signUpRows'
import {useSignUp} from './useSignUp'

/** The last look at a sign-up before it is registered and paid. */
export function SignUp() {
  const params = useParams<'SignUp'>()
  const {aucId, count} = params
  const {loaded, auction, amounts, addressLines, register, requote} = useSignUp(params, MarginWay.online)
  if (!auction) return <DetailScreen title="报名支付" of={loaded} />

  const isGoods = is(auction.assetAucStatus, AuctionOf.goods)
  const isMarket = is(auction.marketAucStatus, Channel.directPurchase)

  return (
    <Page title="报名支付" scroll actions={[requote, {text: '确认并支付', disabled: !amounts, run: register}]}>
      <Card gap={12}>
        <Rows
          rows={[
            ...signUpRows(auction, amounts, {count: isGoods ? count : undefined, offline: isGoods}),
            {label: '服务费:', value: quoted(amounts, 'serviceFeePrice'), when: !isMarket},
          ]}
        />
        <NoticeBar text={freezeNote(isMarket)} />
      </Card>
      <TitleComp
        text="配送信息确认"
        right={isGoods && <Text size="note" color="gray6">{`配送方式：${shown(auction.distributionTypeStr)}`}</Text>}
      />
      {isCollected(auction) ? (
        <AddressCard region={auction.stockAddrStr} street={auction.stockAddrDetail} />
      ) : (
        <AddressCard {...addressLines} chooser={{type: AddressFor.signUp, aucId, count}} />
      )}
      <Card>
        <Row spread>
          <Text size="large" color="word" bold>
            应付金额
          </Text>
          {amounts ? <Money amount={amounts.totalPrice} /> : <Text color="gray6">{unquoted}</Text>}
        </Row>
      </Card>
    </Page>
  )
}
