import {expect, test} from 'vitest'
import {documentView, downloadName, letterOffers} from './documentView'

test.each([
  ['https://f.cn/a b(1).pdf', true, 'pdf', 'https://f.cn/a b(1).pdf'],
  ['https://f.cn/函 (1)〔2〕.pdf', false, 'pdf', 'https://f.cn/%E5%87%BD%281%29%E3%80%942〕.pdf'],
  ['https://f.cn/#/sign?a=1', true, 'web', 'https://f.cn/#/sign?a=1'],
  ['https://f.cn/a.doc?x=1&y', false, 'office', 'https://v.cn/op/view.aspx?src=https%3A%2F%2Ff.cn%2Fa.doc%3Fx%3D1%26y'],
])('%s is shown in the right view', (url, allUrl, kind, shown) => {
  expect(documentView(url, allUrl, 'https://v.cn')).toEqual({kind, url: shown})
})

test.each([undefined, '', 'javascript:alert(1)//.pdf', 'file:///a.pdf'])('%s is not opened', url => {
  expect(documentView(url, true, 'https://v.cn')).toBeUndefined()
})

test('a download stays in its folder', () => {
  expect(downloadName('密码管理责任书（个人）')).toBe('密码管理责任书（个人）01.pdf')
  expect(downloadName('../a')).toBe('.._a01.pdf')
})

test.each([
  [{isMyBid: '1', isConfirm: 0}, true, ['apply']],
  [{isMyBid: 1, isConfirm: 3}, true, ['apply']],
  [{isMyBid: 1, isConfirm: 3}, false, []],
  [{isMyBid: 1, isConfirm: 1}, true, []],
  [{isMyBid: 1}, true, []],
  [{isMyBid: 1, isConfirm: 2}, true, ['notice', 'share']],
  [{isConfirm: 2}, true, ['notice']],
])('the letter %o, with the right: %s, offers %o', (letter, allowed, offers) => {
  const offered = Object.entries(letterOffers(letter, () => allowed)).filter(([, shown]) => shown)
  expect(offered.map(([name]) => name)).toEqual(offers)
})
