/*
 * Shows the result text of a payment with up to two buttons, all taken from the route parameter
 * `obj`. The opener decides through that object which parts appear and where each way out leads,
 * so this page holds no state and asks the platform nothing.
 */
import {Outcome, WhereToLook} from '@/Components/Result/Outcome'
import {ResultPicture} from '@/Components/Result/ResultPicture'
import {Button} from '@/Kit/Button'
import {Column} from '@/Kit/Layout'
import {Page} from '@/Kit/Page'
import {type Destination, navigator, tabs, topScreen, useParams} from '@/State/navigator'

export function PayResult() {
  const {obj} = useParams<'PayResult'>()

  // The personal tab goes underneath, so that going back from the opened page has somewhere to
  // land. `routeName` must name a registered route, as the cast switches off type checking.
  const goManagement = () =>
    navigator.reset({name: 'Footer', params: {index: tabs.mine}}, {name: obj?.routeName, params: {}} as Destination)

  return (
    <Page title="支付结果" white>
      <Column gap={32} style={{padding: 32, paddingTop: 56}}>
        <Outcome picture={<ResultPicture of={obj?.ImageUrlFlag ? 'payment' : 'document'} />} headline={obj?.textTips}>
          {obj?.isSucess ? (
            <WhereToLook link={obj.successText} after={obj.successRightText} onPress={goManagement} />
          ) : null}
        </Outcome>
        <Column gap={12}>
          {obj?.isShow ? <Button text={obj.payText} onPress={navigator.goBack} /> : null}
          {obj?.backBtn ? (
            <Button
              text={obj.backBtn}
              look="hollow"
              onPress={() =>
                topScreen().leaveFor({name: obj.backRouteName, params: obj.backRouteParams} as Destination)
              }
            />
          ) : null}
        </Column>
      </Column>
    </Page>
  )
}
