import {Auction} from '@/Service/endpoints/Auction'
import {publicAddresses, publicHosts} from '../../LocalPlatform/core/addressBook'
import {failNext} from '../../LocalPlatform/core/faults'
import {documentUrl} from '../../LocalPlatform/files/documents'
import {confirmationLetter, reviewSeal} from '../../LocalPlatform/files/letters'
import {memberNamed} from '../../LocalPlatform/members/members'
import {expect, test} from '../support/test'

test('web pages and office documents open with their values intact; other addresses open nothing', async ({app}) => {
  const frame = app.page.locator('iframe').last().contentFrame()
  await app.start('buyer')
  await app.open('Logistics', {billNo: 'TD1&x=<b>'})
  await app.sees('物流信息')
  await expect(frame.getByText('TD1&x=<b>')).toBeVisible()

  await app.open('WordWebView', {url: `${publicAddresses.h5Url}#/policy/privacy`, allUrl: true, title: ''})
  await app.sees('文件预览')
  await expect(frame.getByText('渡鸥网隐私政策')).toBeVisible()
  await app.isFree()

  await app.open('WordWebView', {url: 'https://files.example/a.docx?x=1&y=2', allUrl: false})
  await expect(frame.getByText('https://files.example/a.docx?x=1&y=2')).toBeVisible()

  await app.open('WordWebView', {url: 'javascript:alert(1)', allUrl: true})
  await app.sees('暂无内容')
  await app.isFree()
})

test('a PDF is saved under its name; one that is missing says so', async ({app}) => {
  await app.start()
  const download = app.page.waitForEvent('download')
  await app.open('WordWebView', {url: documentUrl('责任书'), name: 'letter', downloadTrue: true})
  expect((await download).suggestedFilename()).toBe('letter01.pdf')
  await app.toast('下载完成')
  await expect(app.page.locator('iframe[src^="blob:"], a[href^="blob:"]')).toBeVisible()

  await app.open('WordWebView', {url: `${publicHosts.web}/gone.pdf/none`, downloadTrue: true})
  await app.toast('下载失败')
  await app.sees('加载失败')
  await app.isFree()
})

test('the buyer applies for the seal, and can share the sealed letter', async ({app}) => {
  const letter = confirmationLetter('BM1', memberNamed('buyer').entId)
  const open = () =>
    app.open('WordWebView', {url: letter.fileUrl, isMyBid: '1', isConfirm: letter.confirmType, signCode: 'BM1'})
  await app.start('buyer')
  await open()
  failNext(Auction.applyAucConfirm)
  await app.tap('申请盖章')
  await app.toast('系统繁忙')
  await app.tap('申请盖章')
  await app.toast('申请成功')
  await app.isOn('Footer')

  reviewSeal('BM1')
  await open()
  await app.sees('如需下载，可转发至微信或前往PC端下载')
  await app.seesNo('申请盖章')
  const saved = app.page.waitForEvent('download')
  await app.tap('分享')
  expect((await saved).suggestedFilename()).toBe('网络竞价成功确认书.pdf')
})
