import {ReceiptKind} from '@/Service/records/dealTerms'
import type {CodeLabel} from '@/Service/records/posting'
import type {Code} from '@/Utils/codes'

/** A word's code is its position, from 1. */
export const codeLists: Record<CodeLabel, string[]> = {
  SETTLEMENT: ['线上交收', '线下交收'],
  WEIGHING: ['过磅', '理计'],
  DISTRIBUTION: ['买方自提', '卖方送货', '物流配送'],
  INVOICE: ['增值税专用发票', '增值税普通发票', '线下发票'],
}

export const wordFor = (label: CodeLabel, code?: Code) => codeLists[label][Number(code) - 1] ?? ''

export const codeFor = (label: CodeLabel, word: string) => codeLists[label].indexOf(word) + 1

export function receiptTypeOf(text: string) {
  if (text.includes('线下')) return ReceiptKind.offline
  return text.includes('普通') ? ReceiptKind.plain : ReceiptKind.vat
}
