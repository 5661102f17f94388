/*
 * Checks the rules of the one-page certification without drawing a screen. A complete company
 * record is turned into a page once, and the tests change a few entries of it at a time. They
 * compare the first failing message, then the body that would be sent.
 */
import {expect, test} from 'vitest'
import {firstFailure} from '@/Utils/checks'
import {type OnePage, onePageBody, onePageChecks, onePageOf} from './onePageRules'

const slots = ['mainLicUrl', 'authBookLicUrl', 'idCardFrontUrl', 'idCardReverseUrl', 'idCardHandheldUrl']

/**
 * Each address has more pieces than the path needs, so the tests can tell `a/b/mainLicUrl.jpg`
 * from the full address.
 */
const whole = onePageOf({
  authType: 2,
  status: 5,
  entGeneralName: '恒泰',
  taxRegistrationNo: '91130200MA07K1001X',
  legalRep: '王',
  idNo: '13020218990615001x',
  contactName: '李',
  regionName: '河北省',
  entAddrDetail: '大道18号',
  authInfoLicDTO: Object.fromEntries(slots.map(slot => [slot, `https://host/bucket/a/b/${slot}.jpg`])),
})

const without = (slot: string) => ({pictures: {...whole.pictures, [slot]: undefined}})

// Rows with two faults pin the order: a missing licence is named before an empty name. The first
// row passes with an empty `idNo`, since a company is not asked for it. `130202197813150011` fails
// on its month, 13.
test.each<[Partial<OnePage>, string | undefined]>([
  [{taxRegistrationNo: 'xx91130200MA07K1001X', idNo: ''}, undefined],
  [{...without('mainLicUrl'), entGeneralName: ''}, '请上传营业执照'],
  [{entGeneralName: '恒泰(唐山)'}, '禁止企业实名输入特殊字符'],
  [{taxRegistrationNo: '91130200MA07K1001I'}, '统一社会信用代码输入有误'],
  [{...without('authBookLicUrl'), regionName: ''}, '请上传企业授权书'],
  [{authType: 3, ...without('mainLicUrl')}, undefined],
  [{authType: 3, ...without('idCardHandheldUrl')}, '请上传手持身份证'],
  [{authType: 3, entGeneralName: '阿-买'}, '真实姓名禁止输入特殊字符'],
  [{authType: 3, idNo: '130202197813150011'}, '请输入正确的身份证号'],
  [{entAddrDetail: '18-2号'}, '详细地址禁止输入特殊字符'],
])('case %#', (changes, toast) => expect(firstFailure(onePageChecks({...whole, ...changes}))).toBe(toast))

test("pictures go back as paths, and the other subject's go empty", () => {
  expect(onePageBody({...whole, authType: 3})).toMatchObject({
    status: 5,
    legalRep: '王',
    authInfoLicDTO: {idCardHandheldUrl: 'a/b/idCardHandheldUrl.jpg', mainLicUrl: '', authBookLicUrl: ''},
  })
  expect(onePageBody(whole).authInfoLicDTO).toMatchObject({mainLicUrl: 'a/b/mainLicUrl.jpg', idCardHandheldUrl: ''})
})
