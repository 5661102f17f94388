/*
 * Shows the hub screen of the member's financing. It loads the application with its totals, offers
 * entries for applying according to `applyEntries`, and shows the application's card or a
 * placeholder. Tapping an entry runs `toApply`, which either sends the member to the step still
 * owed or opens the wizard.
 */
import Landmark from 'lucide-react-native/icons/landmark'
import {BankPage} from '@/Components/Bank/BankPage'
import {useLoad} from '@/Data/useLoad'
import {TextButton} from '@/Kit/Button'
import {notice} from '@/Kit/dialogs'
import {Row} from '@/Kit/Layout'
import {Placeholder} from '@/Kit/Placeholder'
import {sheet} from '@/Kit/popups'
import {Api} from '@/Service/Api'
import {ApplyStatus, type FinancingApplication} from '@/Service/records/financing'
import {hasChouzhouAccount} from '@/Service/records/standing'
import {Config} from '@/State/Config'
import {navigator} from '@/State/navigator'
import {Storage} from '@/State/Storage'
import {getUserInfo, useCan, useUser} from '@/State/signedIn'
import {Colors} from '@/Theme/Colors'
import {is} from '@/Utils/codes'
import {FinancingApplyCard} from './FinancingApplyCard'
import {AccountGuide, ApplyEntry} from './pictures'
import {applyEntries, wayToApply} from './rules'

export function ApplyFinancingList() {
  const user = useUser()
  // The load is held back until there is a user, since the query needs the user's `entId`.
  const loaded = useLoad({
    enabled: Boolean(user),
    load: () => Api.CZBank.findList({entId: user?.entId}, {page: 1, size: 999}),
  })
  const application = loaded.data?.listBaseInfoRespDTO
  const can = useCan()
  // Stays empty until the data is there, so no entry shows before the rules can judge the current
  // application.
  const entries = loaded.data ? applyEntries(application, user, can) : []
  const account = hasChouzhouAccount(user) && (
    <Row gap={3} style={{paddingRight: 4}}>
      <Landmark size={15} color={Colors.word} />
      <TextButton text="账户信息" color="word" onPress={() => navigator.navigate('BankRouter')} />
    </Row>
  )

  return (
    <BankPage title="鸥券管理" right={account} scroll>
      {entries.length > 0 && (
        <Row>
          {entries.map(kind => (
            <ApplyEntry key={kind} kind={kind} onPress={() => toApply(application)} />
          ))}
        </Row>
      )}
      {loaded.data && application ? (
        <FinancingApplyCard application={application} totals={loaded.data} reload={loaded.reload} />
      ) : (
        <Placeholder of={loaded} />
      )}
    </BankPage>
  )
}

async function toApply(current?: FinancingApplication) {
  const way = wayToApply(getUserInfo())
  if (way === 'certify') {
    await notice({message: `会员未认证，如已提交资料请联系客服。客服电话：${Config.phone}`, modal: false})
  } else if (way === 'qualify') {
    // Home then shows its guide again, which leads to the qualification.
    await Storage.set('homeShowGuide', 0)
    // Both values are awaited before the reset, so they are already stored when the screens start
    // over.
    await Storage.set('activeIndex', 0)
    navigator.reset()
  } else if (way === 'openAccount') {
    // The sheet gives true when its picture is tapped; closing it by the cross gives undefined,
    // and the member stays here.
    if (await sheet<true>(close => <AccountGuide close={close} />, {name: '开通稠州银行账户', place: 'free'}))
      navigator.navigate('BankAccount')
  } else {
    // A draft is resumed by passing its code. In another status this is `false`, whose spread adds
    // nothing, so the wizard opens without a code. `way` itself is the route's name by now.
    const resumed = is(current?.applyStatus, ApplyStatus.draft) && {applyCode: current?.applyCode}
    navigator.navigate(way, {source: false, ...resumed})
  }
}
