import {expect, test} from 'vitest'
import {firstFailure} from '@/Utils/checks'
import {isStored, percentSent, reported} from './entries'
import {albumChecks, attachmentChecks, documentChecks, noticeChecks, videoChecks} from './limits'
import {objectAddress, objectKey, readAddress} from './objectKeys'

const file = (type: string, size = 1, name = 'a.mp4') => ({name, type, size})
const pictures = (count: number) => Array.from({length: count}, () => file('image/jpeg'))

test.each([
  [albumChecks([file('image/png', 10485759)], 19, 20), undefined],
  [albumChecks([file('image/png', 10485760)], 0, 20), '图片上传文件大小不能超过10MB'],
  [albumChecks([file('image/png'), file('image/gif')], 0, 20), '图片上传仅支持PNG｜JPG｜JPEG格式'],
  [albumChecks(pictures(21), 0, 20), '图片一次最多选择20份'],
  [albumChecks(pictures(3), 3, 5), '当前最多选择2份'],
  [videoChecks(file('video/mp4', 524288000)), undefined],
  [videoChecks(file('video/mp4', 524288001)), '视频上传文件大小不能超过500MB'],
  [videoChecks(file('video/quicktime', 1, 'a.mov')), '视频上传只能选择mp4格式'],
  [attachmentChecks(Array(11).fill(file('application/pdf')), 0), '文件一次最多选择10份'],
  [attachmentChecks(Array(3).fill(file('application/pdf')), 8), '当前最多选择2份'],
  [attachmentChecks([file('application/octet-stream', 1, '清单.XLSX')], 0), undefined],
  [attachmentChecks([file('image/png')], 0), '附件仅支持PDF、Word、Excel、PowerPoint文件'],
  [noticeChecks([file('', 1, '公告.PDF')]), undefined],
  [noticeChecks([file('text/html', 1, 'a.html')]), '文件上传只支持pdf文件'],
  [documentChecks(file('application/msword'), 'pdf'), '文件上传只支持pdf文件'],
  [documentChecks(file('application/msword', 10485759)), undefined],
  [documentChecks(file('application/pdf', 10485760), 'pdf'), '上传文件大小不能超过10MB'],
])('pick %#', (checks, toast) => {
  expect(firstFailure(checks)).toBe(toast)
})

test.each([
  ['image', 'a.jpg', /^auc\/\w{10}_\d{13}image\.jpeg$/],
  ['attachment', 'a.b.docx', /^auc\/\w{10}_\d{13}\.docx$/],
  ['attachment', '清单', /^auc\/\w{10}_\d{13}\.清单$/],
  ['notice', '竞买 公告.pdf', /^\w{10}_\d{13}竞买公告\.pdf$/],
] as const)('the key of the %s %s', (kind, name, form) => {
  expect(objectKey(kind, 'auc/', {name, type: 'image/jpeg'})).toMatch(form)
})

test.each([
  ['https://obs.example.cn', 'https://goods.obs.example.cn/a/%E5%87%BD%23%281%29'],
  ['http://192.168.1.5:6688', 'http://192.168.1.5:6688/goods/a/%E5%87%BD%23%281%29'],
])('an object at %s', (server, url) => {
  expect(objectAddress(server, 'goods', 'a/函#(1)')).toEqual({url, resource: '/goods/a/%E5%87%BD%23%281%29'})
})

test("a file's name cannot cut its address short", () => {
  expect(readAddress('https://files.cn', 'a/3#高炉(50%).pdf')).toBe('https://files.cn/a/3%23高炉(50%25).pdf')
})

const entry = (more: object) => ({fileName: 'a.pdf', filePath: 'a.pdf', ...more})

test.each([
  [{speed: 0}, false],
  [{speed: 99}, false],
  [{}, true],
  [{speed: null}, true],
  [{speed: 0, objectName: 'auc/a.pdf'}, true],
])('whether an entry with %j is stored', (given, stored) => {
  expect(isStored(entry(given))).toBe(stored)
})

test('of files with one name a report changes only its own, and only while it is on its way', () => {
  const files = [
    entry({uuid: 'a', speed: 100, objectName: 'key'}),
    entry({uuid: 'b', speed: 0}),
    entry({uuid: 'c', speed: 0}),
  ]
  const speedsAfter = (uuid: string) => reported(uuid, {speed: 40})(files).map(({speed}) => speed)
  expect(['c', 'a', 'deleted'].map(speedsAfter)).toEqual([
    [100, 0, 40],
    [100, 0, 0],
    [100, 0, 0],
  ])
})

test('progress rounds halves up and stops short of 100', () => {
  expect([percentSent(1, 8), percentSent(8, 8)]).toEqual([13, 99])
})
