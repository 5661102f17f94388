import {run} from '@/Data/run'
import {SheetBody} from '@/Kit/dialogs'
import {Column} from '@/Kit/Layout'
import type {Close} from '@/Kit/popups'
import {sheet} from '@/Kit/popups'
import {Text} from '@/Kit/Text'
import {Api} from '@/Service/Api'
import {failed} from '@/Service/answer'
import type {Id} from '@/Service/records/common'

const terms = {
  '一、转让事宜': [
    '转让方将本合同项下的全部权利和义务转让给受让方，自转挂牌成功之日起，由受让方继续履行本合同。',
    '受让方应按照项目要求，按时、保质、保量履行合同。',
  ],
  '二、保证金事宜': [
    '转让方已缴纳的保证金在转挂牌成功后暂不退还，待受让方履约完毕后，按合同约定的流程退还。',
    '因受让方违约而产生的保证金扣除，由转让方承担。',
    '因受让方违约需要补缴保证金的，转让方应及时补足。',
  ],
  '三、违约责任': [
    '受让方违约导致项目无法继续进行的，转让方与受让方共同承担由此产生的法律和经济责任。',
    '转让方应监督受让方履约，发现其有违约倾向的，应及时督促其纠正。',
  ],
  '四、其他事项': ['本须知自转挂牌成功之日起生效。', '请转让方仔细阅读本须知，如有疑问或异议，请及时与平台联系。'],
}

/** True once the platform has recorded the buyer's acceptance. */
export function acceptTransferTerms(conId: Id) {
  async function accept(close: Close<true>) {
    if (!failed(await run(() => Api.Contract.goodsInstChangeConfirm(conId)))) close(true)
  }

  return sheet<true>(
    close => (
      <SheetBody
        actions={[
          {text: '取消', look: 'plain', run: () => close()},
          {text: '我已同意并继续', run: () => accept(close)},
        ]}>
        {Object.entries(terms).map(([heading, points]) => (
          <Column key={heading} gap={4}>
            <Text color="word" bold>
              {heading}
            </Text>
            {points.map((point, index) => (
              <Text key={point} size="note" color="gray6">{`${index + 1}.${point}`}</Text>
            ))}
          </Column>
        ))}
      </SheetBody>
    ),
    {title: '转挂牌申请须知'},
  )
}
