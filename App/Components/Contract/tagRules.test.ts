import {expect, test} from 'vitest'
import type {Contract} from '@/Service/records/contract'
import {contractTags, type TagVariant} from './tagRules'

const busy = {
  status: 1,
  payStatus: 1,
  settlePlanConfirmStatus: 1,
  contractCloseStatus: 3,
  contractCloseStatusStr: '被拒',
}

const codesAsTexts = JSON.parse('{"status": "1", "delayTagStatus": "2", "contractCloseStatus": "11"}')

test.each<[TagVariant, Partial<Contract>, string]>([
  ['card', {}, ''],
  ['card', busy, 'red 待发起交收, red 待支付, red 申请结束被拒, orange 待卖方确认计划'],
  ['buy', busy, 'red 待发起交收, red 待支付, red 申请结束被拒, orange 待卖方确认计划'],
  ['sale', busy, 'orange 待发起交收, orange 待支付, red 待卖方确认计划, red 申请结束被拒'],
  ['sale', {contractCloseStatus: 7, contractCloseStatusStr: '已撤回'}, ''],
  ['buy', {contractCloseStatus: 11}, ''],
  ['buy', {stop: 1, contractCloseStatus: 2, contractCloseStatusStr: '合同解除'}, 'gray 已解除, gray 合同解除'],
  ['buy', {delayStatus: 1, delayTagStatus: 1}, 'red 待处理延期, orange 延期申请'],
  [
    'sale',
    {extensionStatus: 1, extensionTagStatus: 1, delayTagStatus: 2},
    'orange 待处理续签, red 续签申请, blue 已延期',
  ],
  ['card', {flag: true, dissentType: 2}, 'blue 异议中'],
  ['buy', {flag: true, dissentType: 2}, 'blue 验票异议'],
  ['card', {flag: true, dissentType: 5}, ''],
  ['sale', {dissentType: 1}, ''],
  ['card', {changeGoodsInstStatus: 5, status: 1}, 'green 已变更, red 待发起交收'],
  ['card', {changeGoodsInstStatus: 5, status: 2}, ''],
  ['card', {changeGoodsInstStatus: 5, status: 3}, 'green 转挂牌已完成'],
  ['buy', {changeGoodsInstStatus: 2}, ''],
  ['card', codesAsTexts, 'red 待发起交收, blue 已延期'],
])('%s tags of %o', (variant, contract, shown) => {
  const tags = contractTags(contract, variant)
  expect(tags.map(({tone, text}) => `${tone} ${text}`).join(', ')).toBe(shown)
})
