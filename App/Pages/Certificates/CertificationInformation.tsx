import ChevronRight from 'lucide-react-native/icons/chevron-right'
import {type ReactNode, useState} from 'react'
import {useLoad} from '@/Data/useLoad'
import {TextButton} from '@/Kit/Button'
import {Column, Row} from '@/Kit/Layout'
import {Page} from '@/Kit/Page'
import {Picture} from '@/Kit/Picture'
import {Placeholder} from '@/Kit/Placeholder'
import {Section} from '@/Kit/Rows'
import {Tabs} from '@/Kit/Tabs'
import {Tag} from '@/Kit/Tag'
import {Tap} from '@/Kit/Tap'
import {Text} from '@/Kit/Text'
import {Api} from '@/Service/Api'
import {type EntLicense, LicenseKind} from '@/Service/records/profile'
import {navigator} from '@/State/navigator'
import {useCan} from '@/State/signedIn'
import {Colors} from '@/Theme/Colors'
import {Helpers} from '@/Theme/Helpers'
import {is} from '@/Utils/codes'
import {EditorMode, mayAdd, statusTag} from './rules'

/** After the first, a tab's place is the `LicenseStatus` that it lists. */
const titles = ['全部', '待审核', '审核通过', '驳回', '已删除']

/** The member's certificates. Only "全部" sets the further ones apart from the basic ones. */
export function CertificationInformation() {
  const [tab, setTab] = useState(0)
  const loaded = useLoad({
    key: tab,
    load: () => Api.Certificate.getLicenseList({licNo: '', licOrgan: '', licStatus: tab || undefined}),
    quiet: true,
  })
  const all = loaded.data?.content ?? []
  const isFurther = ({licType}: EntLicense) => tab === 0 && !is(licType, LicenseKind.basic)
  const add = () => navigator.navigate('AddOrChangeCertificate', {status: EditorMode.add})

  return (
    <Page
      title="证书管理"
      scroll
      tab={tab}
      right={mayAdd(useCan()) && <TextButton text="添加证书" onPress={add} />}
      header={
        <Tabs tight tabs={titles} tab={tab} onTab={index => (index === tab ? loaded.reload() : setTab(index))} />
      }>
      {loaded.data ? (
        <Section title="基础证书" right={<CertifyAgain />}>
          {all
            .filter(certificate => !isFurther(certificate))
            .map(certificate => (
              <Tap key={certificate.entLicenseId} onPress={() => open(certificate)}>
                <CertificateRow certificate={certificate} />
              </Tap>
            ))}
        </Section>
      ) : (
        <Placeholder of={loaded} />
      )}
      {loaded.data && tab === 0 && (
        <Section title="更多证书">
          {all.filter(isFurther).map(certificate => (
            <CertificateRow key={certificate.entLicenseId} certificate={certificate}>
              <Link onPress={() => open(certificate)}>更多信息</Link>
            </CertificateRow>
          ))}
        </Section>
      )}
    </Page>
  )
}

const open = ({entLicenseId: id}: EntLicense) => navigator.navigate('CertificateDetails', {id})

const CertifyAgain = () => (
  <Link onPress={() => navigator.navigate('MCertificationHome')}>
    如需修改请至
    <Text size="small" color="mainTone" bold>
      会员认证
    </Text>
    重新认证
  </Link>
)

function Link({onPress, children}: {onPress: () => void; children: ReactNode}) {
  return (
    <Tap hitSlop={14} onPress={onPress}>
      <Row gap={0}>
        <Text size="small" color="gray6">
          {children}
        </Text>
        <ChevronRight size={14} color={Colors.gray9} />
      </Row>
    </Tap>
  )
}

function CertificateRow({certificate, children}: {certificate: EntLicense; children?: ReactNode}) {
  return (
    <Row gap={12} style={[Helpers.lineAbove, {paddingTop: 12}]}>
      <Column fill>
        <Text size="large" color="word" bold lines={1}>
          {certificate.licName}
        </Text>
        <Row gap={12}>
          <Tag {...statusTag(certificate)} />
          {children}
        </Row>
      </Column>
      <Picture url={certificate.picUrl} radius={4} style={{width: 90, height: 54}} />
    </Row>
  )
}
