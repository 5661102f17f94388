import {expect, test} from 'vitest'
import {holderLabel, licenceOf, type PaperValues, paperValues, readEmblemSide, readLicence} from './papers'

const enterprise = paperValues({selfEmployedFlag: 2})
const individual = paperValues({selfEmployedFlag: '1'})
const nameless = {entName: '无', comType: 2, legalRep: '王', validity: '长期', beginDate: '2016-05-18'}

test('only an individual business may use the licence of one', () => {
  expect(readLicence(nameless, enterprise)).toBe('图片识别异常:企业名称为无')
  expect(readLicence({...nameless, entName: '顺发'}, enterprise)).toBe('图片识别异常:当前营业执照为个体工商户')
  expect(readLicence(nameless, individual)).toMatchObject({
    nameless: true,
    entGeneralName: '王',
    businessLicenseBegin: '2016-05-18 23:59:59',
    businessLicenseExpire: '长期',
  })
})

test('a day that was not read gets no time either', () => {
  expect(readEmblemSide({})).toEqual({certExpire: ''})
})

test.each<[Partial<PaperValues>, string]>([
  [{businessLicenseExpire: '2030-01-01 23:59:59', validity: 'until', lastDay: '2040-01-01'}, '2030-01-01 23:59:59'],
  [{statesValidity: true, validity: 'until', lastDay: '2040-01-01'}, '2040-01-01 23:59:59'],
  [{statesValidity: true, validity: 'forever', lastDay: '2040-01-01'}, '长期'],
  [{statesValidity: true, businessLicenseExpire: '2999-09-09 23:59:59', lastDay: '2040-01-01'}, '2999-09-09 23:59:59'],
])('the validity sent for %o is %s', (changes, sent) => {
  expect(licenceOf({...enterprise, ...changes}, '长期').businessLicenseExpire).toBe(sent)
})

test.each([
  ['法人代表', '经营者'],
  ['法定代表人姓名', '经营者'],
  ['法人身份证国徽面', '经营者身份证国徽面'],
  ['身份证有效期', '经营者身份证有效期'],
  ['上传法人变更说明', '上传经营者变更说明'],
])('%s is %s for an individual business', (text, worded) => {
  expect([enterprise, individual].map(holderLabel(text))).toEqual([text, worded])
})
