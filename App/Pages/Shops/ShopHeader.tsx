import Megaphone from 'lucide-react-native/icons/megaphone'
import {StyleSheet, View} from 'react-native'
import {Place} from '@/Components/Lot/Place'
import {useLoad} from '@/Data/useLoad'
import {SheetBody} from '@/Kit/dialogs'
import {Gradient} from '@/Kit/Gradient'
import {Column, Row} from '@/Kit/Layout'
import {Picture} from '@/Kit/Picture'
import {sheet} from '@/Kit/popups'
import {Tap} from '@/Kit/Tap'
import {Text} from '@/Kit/Text'
import {Api} from '@/Service/Api'
import type {ShopEnterprise} from '@/Service/records/shop'
import {Colors} from '@/Theme/Colors'
import {Metrics} from '@/Theme/Metrics'

const showNotice = (notice: string) =>
  sheet(
    () => (
      <SheetBody>
        <Text size="large" color="word" style={styles.wholeNotice}>
          {notice}
        </Text>
      </SheetBody>
    ),
    {title: '店铺公告'},
  )

export function ShopHeader({company}: {company?: ShopEnterprise}) {
  const shopId = company?.entShopId
  const {data} = useLoad({
    key: shopId,
    load: () => Api.Anon.selectNewAnnc(shopId),
    on: 'mount',
    enabled: Boolean(shopId),
    quiet: true,
  })
  const notice = data?.content ?? ''

  return (
    <Column gap={Metrics.gap} style={styles.header}>
      <Gradient />
      <Row gap={Metrics.gap}>
        <Picture url={company?.entLogoUrl} standIn="head" size={52} radius={26} style={styles.logo} />
        <Column fill gap={2}>
          <Text size="regular" color="white" bold lines={1}>
            {company?.entName}
          </Text>
          <Place name={company?.regionName} color="paleBlue" />
        </Column>
      </Row>
      <Tap onPress={() => showNotice(notice)} style={styles.notice}>
        <View>
          <Megaphone size={16} color={Colors.white} />
        </View>
        <Text size="small" color="white" fill lines={3}>{`店铺公告：${notice}`}</Text>
      </Tap>
    </Column>
  )
}

const styles = StyleSheet.create({
  header: {padding: Metrics.padding},
  logo: {borderWidth: 2, borderColor: Colors.white},
  notice: {
    minHeight: Metrics.touch,
    flexDirection: 'row',
    alignItems: 'center',
    gap: 8,
    paddingVertical: 8,
    paddingHorizontal: 10,
    borderRadius: 8,
    backgroundColor: 'rgba(255, 255, 255, 0.14)',
  },
  wholeNotice: {minHeight: 200, lineHeight: 26},
})
