import {use} from 'react'
import {sheet} from '@/Kit/popups'
import {Api} from '@/Service/Api'
import {AuctionOf} from '@/Service/records/auction'
import {is, isYes} from '@/Utils/codes'
import type {TabProps} from '../Detail/useTabData'
import {useTabData} from '../Detail/useTabData'
import {ViewOnly} from '../viewOnly'
import {TransferAnswerForm, TransferApplication} from './TransferForms'
import {hasTransferRequest} from './transferRules'
import {acceptTransferTerms} from './transferTerms'

const requestOf = {buy: Api.Contract.changeGoodsInstDetailBuyer, sale: Api.Contract.changeGoodsInstDetail}

/** The request to pass the contract on: `open` shows it, and `apply` first has the buyer accept the terms. */
export function useTransfer({side, contract, reload}: TabProps) {
  const viewOnly = use(ViewOnly)
  const {conId, changeGoodsInstConfirmStatus, assetAucStatus} = contract
  const exists = hasTransferRequest(contract)
  const due = exists && !viewOnly && (side === 'buy' || !is(assetAucStatus, AuctionOf.asset))
  const loaded = useTabData(contract, () => requestOf[side]({conId}), due)

  async function open() {
    const isCurrent = is(loaded.data?.status, contract.changeGoodsInstStatus)
    const request = exists ? (isCurrent ? loaded.data : await loaded.reload()) : undefined
    if (exists && !request) return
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
