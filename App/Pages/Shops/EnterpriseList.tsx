import {StyleSheet, View} from 'react-native'
import {Place} from '@/Components/Lot/Place'
import {useLoad} from '@/Data/useLoad'
import {Button} from '@/Kit/Button'
import {Gradient} from '@/Kit/Gradient'
import {Card, Row} from '@/Kit/Layout'
import {Page} from '@/Kit/Page'
import {Picture} from '@/Kit/Picture'
import {Placeholder} from '@/Kit/Placeholder'
import {Text} from '@/Kit/Text'
import {Api} from '@/Service/Api'
import type {ShopRow} from '@/Service/records/shop'
import {navigator} from '@/State/navigator'
import {Colors} from '@/Theme/Colors'
import {Metrics} from '@/Theme/Metrics'
import {shown} from '@/Utils/words'

const anyShop = {entType: '', mainGoods: '', mixStr: '', shopAddress: '', shopName: ''}

export function EnterpriseList() {
  const shops = useLoad({
    load: () => Api.Anon.selectShopInfoList({pageNumber: 1, pageSize: 10}, anyShop),
    on: 'mount',
    quiet: true,
  })
  return (
    <Page title="企业专区" scroll>
      {!shops.data?.content?.length && <Placeholder of={shops} />}
      <Row role="list" wrap gap={0} align="stretch" style={styles.grid}>
        {shops.data?.content?.map(shop => (
          <View key={shop.entId} role="listitem" style={styles.cell}>
            <ShopCard shop={shop} />
          </View>
        ))}
      </Row>
    </Page>
  )
}

function ShopCard({shop}: {shop: ShopRow}) {
  return (
    <Card align="center" gap={4} style={styles.card}>
      <View style={styles.awning}>
        <Gradient from={Colors.paleBlue} to={Colors.white} vertical />
      </View>
      <Picture url={shop.logoUrl} standIn="head" size={56} radius={28} style={styles.logo} />
      <Text size="large" color="word" bold lines={1}>
        {shop.shopName}
      </Text>
      <Text size="small" color="gray6" lines={1}>{`主营：${shown(shop.mainGoods)}`}</Text>
      <Row style={styles.place}>
        <Place name={shop.shopAddress} />
      </Row>
      <Button
        small
        look="hollow"
        text="进入店铺"
        onPress={() => navigator.navigate('EnterpriseDetail', {item: shop})}
      />
    </Card>
  )
}

const styles = StyleSheet.create({
  grid: {margin: -Metrics.gap / 2},
  cell: {width: '50%', padding: Metrics.gap / 2},
  card: {flexGrow: 1, paddingHorizontal: 10, paddingBottom: 8},
  awning: {position: 'absolute', top: 0, right: 0, left: 0, height: 64},
  logo: {marginBottom: 4},
  place: {maxWidth: '100%'},
})
