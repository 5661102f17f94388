import Factory from 'lucide-react-native/icons/factory'
import Store from 'lucide-react-native/icons/store'
import {useState} from 'react'
import {StyleSheet} from 'react-native'
import {passTradeCheck} from '@/Components/Lot/tradeGate'
import {run} from '@/Data/run'
import {Tick} from '@/Kit/CheckBox'
import {Dialog} from '@/Kit/dialogs'
import {type Close, sheet} from '@/Kit/popups'
import {Tap} from '@/Kit/Tap'
import {Text} from '@/Kit/Text'
import {Api} from '@/Service/Api'
import {failed} from '@/Service/answer'
import {showToast} from '@/State/feedback'
import {navigator} from '@/State/navigator'
import {checkAuth} from '@/State/signedIn'
import {Colors} from '@/Theme/Colors'
import {Metrics} from '@/Theme/Metrics'
import {is} from '@/Utils/codes'
import {Emblem} from './Emblem'
import {Market, marketFor, type Wizard} from './markets'

export async function publishPurchase() {
  if (await passTradeCheck()) navigator.navigate('NewBuying')
}

/**
 * Without an account a seller can neither give a margin online nor be paid so; what is settled offline needs none.
 * Nothing when the member backs out.
 */
export const offerFundAccount = () =>
  sheet<'sign' | 'publish'>(
    close => (
      <Dialog
        title="提示"
        actions={[
          {text: '继续发布', look: 'plain', run: () => close('publish')},
          {text: '去签约', run: () => close('sign')},
        ]}>
        开通资金账户后才能线上缴纳保证金、收取货款
      </Dialog>
    ),
    {place: 'center', modal: true},
  )

/** Starts the wizard for a new listing or auction, in the market that the seller may use or chooses. */
export async function publish(wizard: Wizard) {
  const open = marketFor(wizard, checkAuth)
  if (open === 'refused') return showToast('请联系客服开通权限')
  if (open && !(await passTradeCheck())) return
  const market =
    open === 'choose'
      ? await sheet<number>(close => <NewCreate wizard={wizard} close={close} />, {place: 'center'})
      : open
  if (!market) return
  if (is(market, Market.direct) && failed(await run(() => Api.GoodsInst.checkSuperMarketPrdCategory()))) return
  navigator.navigate(wizard.route, {source: false, [wizard.param]: market})
}

function NewCreate({wizard, close}: {wizard: Wizard; close: Close<number>}) {
  const [chosen, setChosen] = useState<number>()
  const options = [
    {market: Market.centre, label: wizard.centre, Icon: Store, hue: 'blue'},
    {market: Market.direct, label: wizard.direct, Icon: Factory, hue: 'orange'},
  ] as const
  return (
    <Dialog
      title="选择发布市场"
      actions={[
        {text: '取消', look: 'plain', run: () => close()},
        {text: '确定', run: () => close(chosen ?? Market.centre)},
      ]}>
      {options.map(({market, label, Icon, hue}) => (
        <Tap
          key={market}
          role="radio"
          aria-checked={market === chosen}
          onPress={() => setChosen(market)}
          style={[styles.option, market === chosen && styles.chosen]}>
          <Emblem Icon={Icon} hue={hue} />
          <Text size="large" color="word" bold fill>
            {label}
          </Text>
          <Tick checked={market === chosen} />
        </Tap>
      ))}
    </Dialog>
  )
}

const styles = StyleSheet.create({
  option: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 12,
    padding: 12,
    borderRadius: Metrics.radius,
    borderWidth: 1,
    borderColor: Colors.border,
  },
  chosen: {borderColor: Colors.mainTone, backgroundColor: Colors.paleBlue},
})
