/*
 * Lists the trading rules, each opening its document, and below them the way to the introduction.
 */
import {Page} from '@/Kit/Page'
import {navigator} from '@/State/navigator'
import {documentRows, tradingRules} from './documents'
import {Menu} from './Menu'

export function Ostrel() {
  return (
    <Page title="关于渡鸥网" scroll>
      <Menu rows={documentRows(tradingRules)} />
      <Menu rows={[{title: '关于我们', onPress: () => navigator.navigate('AboutUs')}]} />
    </Page>
  )
}
