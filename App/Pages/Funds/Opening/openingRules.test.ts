import {expect, test} from 'vitest'
import type {CzcbAccDetail} from '@/Service/records/bankAccount'
import {firstFailure} from '@/Utils/checks'
import {enterpriseChecks, labelledEnterprise, labelledPerson, personChecks, withStandIns} from './openingRules'

const idNo = '13020219780615001X'
const shared = {accountName: '名', idStartdate: '2016-05-18', bankName: '工行', mobile: '13800000001', verifyCode: '1'}
const card = {primaryAccount: '6222', bankNo: '102124000156'}
const person = {...shared, ...card, accountProperty: 1, idType: 1, idNo, signName: '局', idAddress: '址', job: '40199'}
const enterprise = {
  ...{...shared, ...card, accountProperty: 2, idType: 'C', idNo: '91130200MA07K1001X', zsopscope: '回收'},
  ...{companyIdName: '周', companyIdType: '1', companyIdNo: idNo, companyOpto: '2099-01-01'},
  ...{beneName: '周', beneSex: 0, beneNationality: 'CHN', beneIdType: 1, beneIdNo: idNo, beneOpto: '2099-01-01'},
}
const controller = {controllerIdName: '王', controllerIdType: '1', controllerIdNo: idNo, controllerOpto: '2030-01-01'}

type Case = [CzcbAccDetail, string | undefined]

test.each<Case>([
  [{}, undefined],
  [{idType: undefined, idTypeStr: '身份证'}, '请选择证件类型'],
  [{idNo: idNo.toLowerCase()}, '证件号码输入有误'],
  [{idNo: '130202202006150011'}, '证件号码输入有误'],
  [{idStartdate: '', signName: ''}, '请选择证件起止日期'],
  [{job: 40106}, '请选择职业'],
  [{primaryAccount: '6222-1'}, '银行卡号禁止输入特殊字符'],
  [{mobile: '23800000001'}, '手机号输入有误'],
  [{verifyCode: undefined}, '请输入短信验证码'],
])('a person with %j', (given, toast) => {
  expect(firstFailure(personChecks(labelledPerson({...person, ...given})))).toBe(toast)
})

test.each<Case>([
  [{}, undefined],
  [controller, undefined],
  [{idNo: '991130200MA07K1001X'}, '证件号码输入有误'],
  [{idNo: '91130200MA07S1001X'}, '证件号码输入有误'],
  [{primaryAccount: '6'}, '企业银行账号输入有误'],
  [{primaryAccount: '62-22'}, '企业银行账号禁止输入特殊字符'],
  [{bankNo: '10212400015'}, '开户行号输入有误'],
  [{companyIdType: undefined, companyIdTypeStr: '身份证'}, '请选择法定代表人证件类型'],
  [{controllerOpto: '2030-01-01'}, '请补全企业实际控制人信息'],
  [{...controller, controllerIdNo: idNo.slice(1)}, '企业实际控制人证件号码输入有误'],
  [{operatorIdNo: idNo}, '请补全经办人信息'],
  [{beneSex: undefined}, '请选择受益人性别'],
  [{beneNationality: '', beneIdNo: ''}, '请选择受益人国籍'],
  [{beneOpto: ''}, '请选择受益人证件有效期'],
])('an enterprise with %j', (given, toast) => {
  expect(firstFailure(enterpriseChecks(labelledEnterprise({...enterprise, ...given})))).toBe(toast)
})

test('the legal representative stands in only for who is left out', () => {
  expect(withStandIns(labelledEnterprise({...enterprise, ...controller}))).toMatchObject({
    ...controller,
    ...{
      operatorIdName: '周',
      operatorIdType: '1',
      operatorIdTypeStr: '身份证',
      operatorIdNo: idNo,
      operatorOpto: '2099-01-01',
    },
  })
})
