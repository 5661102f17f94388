import {expect, test} from 'vitest'
import type {UsualAddress} from '@/Service/records/address'
import type {LotKind} from '@/Service/records/lot'
import type {DeliverySection} from '@/Service/records/posting'
import {lacking, mayAll, refusal} from '../outcomes'
import {deliveryBody, deliveryChecks, openDelivery, pickedPlace, usualPlace} from './deliveryRules'

const groups = [{codeLabel: 'SETTLEMENT', itemCodes: [{itemValue: '线上交收'}, {itemValue: '线下交收'}]}]
const open = (kind: LotKind, section: DeliverySection, can = mayAll) => openDelivery(kind, section, groups, can)

const modes = {deliveryType: 1, weightType: 1, distributionType: 1, receiptType: 1}
const stock = {stockAddrStr: '安徽省 安庆市 大观区', stockAddrId: '340803', stockAddrIds: '[1]', stockAddrDetail: '8号'}
const region = {province: '安徽省', city: '安庆市', area: '大观区', provinceCode: 34, cityCode: 3408, areaCode: 340803}

test.each<[LotKind, DeliverySection, string | undefined]>([
  ['listing', {}, '请选择交收方式'],
  ['listing', {marketInstStatus: 1}, '请选择计重方式'],
  ['listing', {...modes, distributionType: 0}, '请选择配送方式'],
  ['listing', {...modes, receiptType: 0}, '请选择发票方式'],
  ['listing', {...modes, deliveryType: '2', receiptType: 0, stockAddrIds: 'null'}, '请选择存货地'],
  ['listing', {...modes, ...stock, stockAddrDetail: ''}, '请输入详细地址'],
  ['auction', {assetAucStatus: 2, deliveryType: 1}, '请选择计重方式'],
  ['auction', {assetAucStatus: 1, ...stock}, undefined],
  ['purchase', modes, undefined],
  ['purchase', {...modes, acceptAddrType: 2}, '请选择可接受货源地'],
  ['purchase', {...modes, acceptAddrType: 2, acceptAddrs: [{}, {cityCode: '3408'}]}, undefined],
  ['purchase', {...modes, distributionType: 2}, '请选择交收地'],
  ['purchase', {...modes, distributionType: 2, acceptAddrs: [{areaCode: '340803'}]}, '请选择详细地址'],
  ['purchase', {...modes, distributionType: 3}, undefined],
])('a %s of %j: %s', (kind, section, toast) => {
  expect(refusal(deliveryChecks(kind), open(kind, section))).toBe(toast)
})

test.each<[LotKind, DeliverySection, DeliverySection]>([
  ['listing', {}, {deliveryType: 0, receiptType: 0, stockAddrIds: 'null'}],
  ['listing', {marketInstStatus: '1'}, {deliveryType: 1}],
  ['listing', {...stock, ...region, stockAddrStr: '安徽省安庆市大观区'}, region],
  ['auction', {assetAucStatus: 1, marketAucStatus: 1}, {deliveryType: 2, receiptType: '3', weightType: 0}],
  [
    'purchase',
    {...modes, bidType: 4},
    {deliveryType: 2, receiptType: '3', acceptAddrType: 1, acceptAddrs: [{cityCode: '0000', purId: 7}]},
  ],
])('a %s of %j sends %j', (kind, section, body) => {
  expect(deliveryBody(kind, open(kind, section), 7)).toMatchObject(body)
})

test("a place's codes go out in the form of its kind and its origin", () => {
  const picked = pickedPlace(stock.stockAddrStr, '340803')
  const usual = usualPlace({usualRegion: stock.stockAddrStr, addressCode: '340803'} as UsualAddress)
  const body = (kind: LotKind, place = picked) => deliveryBody(kind, {...open(kind, {distributionType: 2}), place}, 7)
  expect(body('listing')).toMatchObject({
    stockAddrIds: '["340000","340800","340803"]',
    city: '安庆市',
    cityCode: '3408',
  })
  expect(body('listing', usual)).toMatchObject({stockAddrIds: '[340000,340800,340803]', stockAddrId: 340803})
  expect(body('purchase')).toMatchObject({
    stockAddrIds: '[340000,340800,340803]',
    stockAddrStr: '安徽省安庆市大观区',
    acceptAddrs: [{provinceCode: '34', area: '大观区'}],
  })
})

test('offline settlement is offered only with its right, and stays where it is stored', () => {
  const delivery = open('listing', {deliveryType: 2}, lacking('sales:offlineDelivery'))
  expect(delivery.lists.SETTLEMENT).toEqual([{label: '线上交收', value: 1}])
  expect(deliveryBody('listing', delivery, 7)).toMatchObject({deliveryType: 2, receiptType: '3'})
  expect(open('listing', {}).lists.SETTLEMENT).toHaveLength(2)
  const online = {...open('listing', {...modes, ...stock, deliveryType: 2, receiptType: 3}), deliveryType: 1}
  expect(refusal(deliveryChecks('listing'), online)).toBe('请选择发票方式')
})
