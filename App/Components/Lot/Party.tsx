// The other side of a lot: its seller, or the buyer of a purchase request.

import Crown from 'lucide-react-native/icons/crown'
import Lock from 'lucide-react-native/icons/lock'
import {StyleSheet, View} from 'react-native'
import {useLoad} from '@/Data/useLoad'
import {TextButton} from '@/Kit/Button'
import {notice} from '@/Kit/dialogs'
import {Gradient} from '@/Kit/Gradient'
import {Card, Column, Row} from '@/Kit/Layout'
import {Picture} from '@/Kit/Picture'
import {Section} from '@/Kit/Rows'
import {Tag} from '@/Kit/Tag'
import {Tap} from '@/Kit/Tap'
import {Text} from '@/Kit/Text'
import {useDrawn} from '@/Kit/useDrawn'
import {Api} from '@/Service/Api'
import type {EntAndContact, Lot} from '@/Service/records/lot'
import {hasSeal, isEnterprise} from '@/Service/records/standing'
import {promptedOffer} from '@/Service/records/user'
import {showToast} from '@/State/feedback'
import {navigator} from '@/State/navigator'
import {getUserInfo} from '@/State/signedIn'
import {Colors} from '@/Theme/Colors'
import {Helpers} from '@/Theme/Helpers'
import {isYes} from '@/Utils/codes'
import {joined, shown} from '@/Utils/words'
import {TermRows} from './TermRows'
import {contactTerms, type Term} from './terms'

/** The public card of the lot's owner, once the lot is drawn. */
export function useOwnerContact(lot?: Pick<Lot, 'entId'>) {
  const entId = lot?.entId ?? ''
  const enabled = useDrawn() && !!entId
  return useLoad({key: entId, load: () => Api.Anon.getEntAndContactAnon({entId}), enabled, quiet: true}).data
}

function openPremium() {
  if (getUserInfo()) navigator.navigate('Advertisement', promptedOffer)
  else showToast('请先登录')
}

async function offerPremium() {
  if (!getUserInfo()) return showToast('请先登录')
  if (await notice({title: '提示', message: '成为高级会员可查看卖家信息和更多专属服务', ok: '查看详情'})) openPremium()
}

type CardProps = {name: string; contact?: EntAndContact; masked?: boolean; tellsSeal?: boolean}

export function PartyCard({name, contact, masked, tellsSeal = true}: CardProps) {
  return (
    <Card>
      <Gradient from={isEnterprise(contact) ? '#DCEAFE' : Colors.paleGold} to={Colors.white} />
      <Row gap={12}>
        <View>
          <Picture url={contact?.entLogoUrl} size={52} radius={26} />
          {isYes(contact?.premiumMemberStatus) && (
            <View aria-label="高级会员" style={[Helpers.center, styles.crown]}>
              <Crown size={11} color={Colors.gold} fill={Colors.gold} />
            </View>
          )}
        </View>
        {masked ? (
          <Column fill gap={6} align="flex-start">
            <Tap onPress={offerPremium} hitSlop={14}>
              <Tag text="查看卖家信息" tone="gold" />
            </Tap>
            <Text size="small" color="gray6">
              {'******  主营 ******'}
            </Text>
          </Column>
        ) : (
          <Column fill gap={4}>
            <Text size="large" color="word" bold lines={1}>
              {name}
            </Text>
            {contact &&
              tellsSeal &&
              (hasSeal(contact) ? (
                <Tag text="已开通电子签章" tone="green" />
              ) : (
                <Tag text="未开通电子签章" tone="gray" />
              ))}
            <Text size="small" color="gray6" lines={1}>
              {contact && joined('  ', contact.userAddress, `主营 ${shown(contact.mainProduct, '无')}`)}
            </Text>
          </Column>
        )}
      </Row>
    </Card>
  )
}

type SectionProps = {title: string; contact?: EntAndContact; project: Term; masked?: boolean; placeLabel?: string}

export function PartySection({title, contact, project, masked, placeLabel}: SectionProps) {
  return (
    <Section title={title}>
      {masked ? (
        <Row style={styles.locked}>
          <Lock size={15} color={Colors.gold} />
          <Text color="gold" fill>
            仅高级会员可见
          </Text>
          <TextButton text="去开通" onPress={openPremium} />
        </Row>
      ) : (
        <TermRows blank terms={[...contactTerms(contact, placeLabel), project]} />
      )}
    </Section>
  )
}

const styles = StyleSheet.create({
  crown: {
    position: 'absolute',
    right: -3,
    bottom: -3,
    width: 21,
    height: 21,
    borderRadius: 11,
    borderWidth: 1.5,
    borderColor: Colors.white,
    backgroundColor: Colors.paleGold,
  },
  locked: {paddingHorizontal: 12, borderRadius: 8, backgroundColor: Colors.paleOrange},
})
