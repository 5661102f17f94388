import {run} from '@/Data/run'
import {sheet} from '@/Kit/popups'
import {Api} from '@/Service/Api'
import {failed} from '@/Service/answer'
import {isYes} from '@/Utils/codes'
import type {TabProps} from '../tabProps'
import {TransferAnswerForm, TransferApplication} from './TransferForms'
import {hasTransferRequest} from './transferRules'
import {acceptTransferTerms} from './transferTerms'

const requestOf = {buy: Api.Contract.changeGoodsInstDetailBuyer, sale: Api.Contract.changeGoodsInstDetail}

/** The request to pass the contract on: `open` shows it, and `apply` first has the buyer accept the terms. */
export function transferWays({side, contract, reload}: TabProps) {
  const {conId, changeGoodsInstConfirmStatus} = contract

  async function open() {
    const request = hasTransferRequest(contract) ? await run(() => requestOf[side]({conId})) : undefined
    if (failed(request)) return
    const sent = await sheet<true>(
      close =>
        side === 'sale' && request ? (
          <TransferAnswerForm contract={contract} request={request} close={close} />
        ) : (
          <TransferApplication contract={contract} request={request} close={close} />
        ),
      {title: '转挂牌申请'},
    )
    if (sent) await reload()
  }

  async function apply() {
    if (!isYes(changeGoodsInstConfirmStatus)) {
      if (!(await acceptTransferTerms(conId))) return
      await reload()
    }
    await open()
  }

  return {open, apply}
}
