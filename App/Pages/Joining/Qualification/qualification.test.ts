/*
 * Tests the rules behind the qualification, renewal and removal screens without rendering
 * anything. Each test builds a form state from a small record with draftOf, blankRenewal or
 * removalOf, changes a few entries, and looks at the first failing check or at the body that would
 * be sent. The records at the top are shared and get spread into new objects, so no test alters
 * what another one reads.
 */
import {describe, expect, test} from 'vitest'
import {firstFailure} from '@/Utils/checks'
import {bodyOf, type Draft, draftChecks, draftOf, otherSide} from './draft'
import {removalChecks, removalOf} from './removal'
import {blankRenewal, type Renewal, readNewCard, readNewLicence, renewalBody, renewalChecks} from './renewal'
import {recordLinks, removalState, reviewOf} from './reviewRules'

/**
 * The same file in its stored shape, and below as an upload. The path is `objectName` in one and
 * `filePath` in the other, so comparing a body with `file` also tests the conversion.
 */
const file = (name: string) => ({fileName: name, fileUrl: `https://files/${name}`, objectName: name})
const upload = (name: string) => ({fileName: name, fileUrl: `https://files/${name}`, filePath: name})

const licence = {businessLicenseExpire: '长期', entGeneralName: '恒泰', taxRegistrationNo: '91', entAddress: '唐山'}
const card = {idNo: '1302', certExpire: '长期'}
/**
 * Complete enough to pass all of draftChecks, so each case below fails only through its own
 * changes.
 */
const company = {authType: 2, ...licence, ...card, legalRep: '王', regionName: '河北省', entAddrDetail: '1号'}

describe('the form', () => {
  test.each<[Partial<Draft>, string | undefined]>([
    [{}, undefined],
    [{entAddress: '', idNo: ''}, '请拍照上传营业执照'],
    [{statesValidity: true, validity: 'until'}, '请选择营业执照有效期'],
    [{statesValidity: true, validity: 'until', lastDay: '2030-01-01'}, undefined],
    [{legalRep: '', regionName: ''}, '请拍照上传识别信息'],
    [{authType: 3, entAddress: '', legalRep: ''}, undefined],
    [{authType: 3, entGeneralName: ''}, '请拍照上传识别信息'],
    [{regionName: '', entAddrDetail: ''}, '请选择通讯地址'],
    [{entAddrDetail: ''}, '请输入详细地址'],
  ])('with %o says %s', (changes, toast) => {
    // firstFailure gives one message, so the cases with two gaps also fix the order of the checks:
    // without entAddress and idNo, the licence is asked for before the card.
    expect(firstFailure(draftChecks({...draftOf(company), ...changes}))).toBe(toast)
  })

  test('sends the record back with its holder as the one who operates, unless a person is entrusted', () => {
    const record = {
      ...company,
      status: 1,
      authorizerName: '李',
      applyFiles: [file('a.pdf')],
      idCardFront: file('f.png'),
    }
    // The record entrusts nobody, so the holder 王 replaces the stored 李, and the missing
    // `authorized` goes out as 2.
    const body = bodyOf(draftOf(record))
    expect(body).toMatchObject({
      ...record,
      authorizerName: '王',
      authorizerIdNo: '1302',
      authorized: 2,
      sellerMarketEntry: 1,
    })
    // The keys must be absent, not merely empty, when the answers are no.
    expect(body).not.toHaveProperty('authorizedFileList')
    expect(body).not.toHaveProperty('operateAuthorizedFileList')
    // With `authorized` 1 the holder is not spread over the record, so 李 stays, and the stored
    // letter comes back as a signed copy.
    expect(bodyOf(draftOf({...record, authorized: 1}))).toMatchObject({
      authorizerName: '李',
      authorizedFileList: [file('a.pdf')],
    })
    // Status 5 is a rejection, after which the old copies are dropped. The list is still sent, but
    // empty.
    expect(bodyOf(draftOf({...record, authorized: 1, status: 5})).authorizedFileList).toEqual([])
  })

  test('sends only the copies of the chosen mode', () => {
    // Both modes hold a file; asPdf false picks the pictures, so b.pdf must not be sent.
    const disposalCopies = {asPdf: false, pictures: [upload('a.png')], files: [upload('b.pdf')]}
    const body = bodyOf({...draftOf(company), sellerOperateAuthorize: 1, disposalCopies})
    expect(body.operateAuthorizedFileList).toEqual([file('a.png')])
  })

  test("the person's side has nothing of the company's, which is there again on the way back", () => {
    const loaded = draftOf({...company, selfEmployedFlag: 1})
    // otherSide leaves authType alone, so it is set by hand here, as the radio field does in the
    // form.
    const person = {...loaded, ...otherSide(loaded), authType: 3, entGeneralName: '刘'}
    // The loaded record is still the company's. The empty tax number comes from `cleared`, the
    // empty idNo from the blank side, and the flag 1 is forced to 2 for a person.
    expect(bodyOf(person)).toMatchObject({
      authType: 3,
      selfEmployedFlag: 2,
      taxRegistrationNo: '',
      idNo: '',
      authorizerName: '刘',
    })
    // The second swap takes the company's entries out of `aside`, so the body equals the one from
    // before both changes.
    expect(bodyOf({...person, ...otherSide(person), authType: 2})).toEqual(bodyOf(loaded))
  })

  test("a change of subject hands down no letter, and a person's own record gains no licence entries", () => {
    const loaded = draftOf({...company, authorized: 1, authorizeCode: 'SQ1', fileUrl: 'a.pdf', applyFiles: [file('b')]})
    // `cleared` sets these entries to undefined, and JSON.stringify leaves such keys out, so the
    // text shows what remains in JSON.
    const sent = JSON.stringify(bodyOf({...loaded, ...otherSide(loaded), authType: 3}))
    expect(sent).not.toMatch(/authorizeCode|fileUrl|applyFiles/)
    // Record and draft are both a person's here, so `cleared` is not applied and adds no empty
    // licence entries.
    expect(bodyOf(draftOf({authType: 3, ...card}))).not.toHaveProperty('businessLicenseBegin')
  })
})

describe('a renewal', () => {
  const due = {
    applyCode: 'GX1',
    updateType: 1,
    taxRegistrationNoOld: '91',
    legalRepOld: '王',
    entGeneralNameOld: '刘',
    idNoOld: '1',
  }
  const blank = blankRenewal(due)
  // The two names differ on purpose: 陈某 stands for the licence's reading and 陈 for the card's, so
  // a test can tell which one is sent.
  const changed: Renewal = {...blank, ...licence, ...card, needUpdate: true, legalRep: '陈某', legalRepNew: '陈'}
  const copies = {asPdf: false, pictures: [upload('a.png')], files: []}

  test('takes only the licence of the same firm, and notices another representative', () => {
    expect(readNewLicence({entNum: '92'}, blank)).toBe('请上传与您申请统一社会信用代码一致的营业执照！')
    // The number is wrong here too, but a reading that failed is reported before the numbers are
    // compared.
    expect(readNewLicence({entNum: '92', entName: '无'}, blank)).toBe('图片识别异常:企业名称为无')
    // Starts from needUpdate true: a new photo that names the old representative 王 must turn it
    // off again.
    expect(readNewLicence({entNum: '91', legalRep: '王'}, changed)).toMatchObject({needUpdate: false})
    expect(readNewLicence({entNum: '91', legalRep: '陈'}, blank)).toMatchObject({needUpdate: true, legalRep: '陈'})
  })

  test("compares only a person's card", () => {
    const person = blankRenewal({...due, updateType: 3})
    expect(readNewCard({name: '陈', idNum: '2'}, person)).toBe('真实姓名与原真实姓名不一致')
    expect(readNewCard({name: '刘', idNum: '2'}, person)).toBe('身份证号与原身份证号不一致')
    expect(readNewCard({name: '刘', idNum: '1'}, person)).toEqual({entGeneralName: '刘', idNo: '1'})
    // The reading that was refused for a person is accepted for kind 7, where the holder may have
    // changed.
    expect(readNewCard({name: '陈', idNum: '2'}, blankRenewal({...due, updateType: 7}))).toEqual({
      legalRep: '陈',
      idNo: '2',
    })
    // In the renewal of a licence with another representative the card's name goes to legalRepNew
    // and leaves the licence's own reading alone.
    expect(readNewCard({name: '陈', idNum: '2'}, changed)).toEqual({legalRepNew: '陈', idNo: '2'})
  })

  // In the fourth case a picture is there, but asPdf is true and `files` is empty, so the
  // statement counts as missing. The sixth lacks both attachments and passes, as needUpdate is
  // false.
  test.each<[Renewal, string | undefined]>([
    [blank, '请拍照上传营业执照'],
    [blankRenewal({updateType: 2}), '请拍照上传识别信息'],
    [{...changed, certExpire: ''}, '请拍照上传识别信息'],
    [{...changed, statement: {...copies, asPdf: true}}, '请上传法人变更说明书'],
    [{...changed, statement: copies}, '请上传企业营业执照扫描件'],
    [{...changed, needUpdate: false}, undefined],
    [{...changed, needUpdate: false, statesValidity: true, validity: 'until'}, '请选择营业执照有效期'],
  ])('checks, case %#', (renewal, toast) => expect(firstFailure(renewalChecks(renewal))).toBe(toast))

  test('sends the card and the attachments only for another representative', () => {
    const whole = {...changed, statement: copies, scan: copies}
    expect(renewalBody(whole)).toMatchObject({flag: 1, legalRep: '陈', ...card, legalChangeFiles: [file('a.png')]})
    // Card, statement and scan are all filled in, yet toEqual allows none of them in the body. The
    // name is now the licence's 陈某 instead of the card's 陈.
    expect(renewalBody({...whole, needUpdate: false})).toEqual({
      applyCode: 'GX1',
      flag: 2,
      ...licence,
      businessLicenseBegin: '',
      legalRep: '陈某',
    })
  })

  test('its record links only the documents of its kind', () => {
    const documents = {businessLicense: file('l.png'), idCardFront: file('f.png'), idCardBack: {fileUrl: ''}}
    const texts = (updateType: number) => recordLinks({...documents, updateType}).map(({text}) => text)
    // Kind 1 links the licence although a card photo is there too. Kind 7 links only the front, as
    // the back has an empty url, and the unknown kind 9 links nothing.
    expect([1, 7, 9].map(texts)).toEqual([['营业执照'], ['个体工商户经营者身份证人像面'], []])
  })
})

// An updateFlag of 0 leaves the qualification's own review in place. The flag 7 has no entry among
// the renewals and reads as completed, even beside the rejected status 5.
test.each([
  [{status: 2}, '未提交'],
  [{status: 4, updateFlag: 0}, '待审核'],
  [{status: 6, updateFlag: 3}, '待更新（已驳回）'],
  [{status: 6, updateFlag: 4}, '待更新（逾期）'],
  [{status: 5, updateFlag: 7}, '已完成'],
  [{status: 9}, undefined],
])('the review of %o reads %s', (info, text) => expect(reviewOf(info, () => true)?.text).toBe(text))

describe('a removal', () => {
  // The columns are createType, status, the verdict's text, takesReason and isOpen. The last row
  // shows that the final two are independent: a demanded removal in status 3 takes a reason but is
  // not open.
  test.each([
    [undefined, 0, undefined, true, true],
    [1, 4, undefined, true, true],
    [1, 1, '待审核', false, false],
    [1, 2, '已完成', false, false],
    [1, 3, '已驳回', true, true],
    [2, 1, undefined, false, true],
    [2, 3, undefined, true, false],
  ])('made by %s in status %s', (createType, status, text, takesReason, isOpen) => {
    const state = removalState({createType, status})
    expect([state.verdict?.text, state.takesReason, state.isOpen]).toEqual([text, takesReason, isOpen])
  })

  test('needs an operator, also where none is to be chosen and there is none', () => {
    const operatorList = [{userBaseName: '王', userBaseIdNo: '1'}]
    // Agreement is checked first and starts as false, so it is given here to let the later
    // messages through.
    const toast = (...answers: Parameters<typeof removalOf>) =>
      firstFailure(removalChecks({...removalOf(...answers), agreed: true}))
    expect(toast({}, {operatorList})).toBe('请输入解除原因')
    expect(toast({removeReason: ' '}, {operatorList})).toBeUndefined()
    // A removal of createType 2 needs no reason. With flag 1 the listed operator is not
    // preselected, so one must still be chosen.
    expect(toast({createType: 2}, {operatorList, flag: 1})).toBe('请选择操作人')
    expect(toast({createType: 2, operatorName: '王'}, {flag: 1})).toBeUndefined()
    // Without the flag the first of the list would act, but the list is empty.
    expect(toast({createType: 2}, {})).toBe('请选择操作人')
  })
})
