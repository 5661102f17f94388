import {readFile} from 'node:fs/promises'
import jsQR from 'jsqr'
import {Anon} from '@/Service/endpoints/Anon'
import {Home} from '@/Service/endpoints/Home'
import {callsOf, hangNext} from '../../LocalPlatform/core/faults'
import {listingById} from '../../LocalPlatform/lots/listings'
import {auc} from '../../LocalPlatform/lots/seed/auctions'
import {inst} from '../../LocalPlatform/lots/seed/spot'
import {checkVideo} from '../support/confirmationRoads'
import type {Phone} from '../support/Phone'
import {expect, test} from '../support/test'

async function codeIn(app: Phone, jpeg: string) {
  const {pixels, width, height} = await app.page.evaluate(async jpeg => {
    const picture = await createImageBitmap(await (await fetch(`data:image/jpeg;base64,${jpeg}`)).blob())
    const [width, height] = [picture.width / 2, Math.round(picture.height / 2)]
    const canvas = new OffscreenCanvas(width, height).getContext('2d')!
    canvas.drawImage(picture, 0, 0, width, height)
    return {pixels: canvas.getImageData(0, 0, width, height).data, width, height}
  }, jpeg)
  return jsQR(pixels, width, height)?.data
}

async function openPoster(app: Phone) {
  await app.sees('分享')
  await app.settle()
  await app.tap('分享')
  await app.sees('长按识别二维码')
}

test("a lot's video plays", async ({app}) => {
  await app.start()
  await app.open('TradingDetails', {id: inst.heavy})
  await checkVideo(app, () => app.tap('播放视频'))
})

test('the album opens at the tapped picture and saves that one', async ({app}) => {
  const pictures = listingById(inst.heavy).descriptionImgDTOList!
  pictures.push({filePath: pictures[0]!.filePath.replace(/goods\/.*/, 'goods/licence.svg')})
  await app.start()
  await app.open('TradingDetails', {id: inst.heavy})
  await app.tap('描述图片2')
  await expect(app.button('大图2')).toBeInViewport({ratio: 0.9})
  await app.button('大图2').hover()
  await app.page.mouse.down()
  await app.sees('保存图片')
  await app.page.mouse.up()
  const saved = app.page.waitForEvent('download')
  await app.tap('保存图片')
  await app.toast('保存成功')
  expect(await readFile(await (await saved).path(), 'utf8')).toContain('拍卖师执业证书')
  await app.tap('大图2')
  await expect(app.popup).toHaveCount(0)
})

test("a lot's poster waits for its code", async ({app}) => {
  const release = hangNext(Anon.generateQRCode)
  await app.start('buyer')
  await app.open('TradingDetails', {id: inst.heavy})
  await app.tap('分享')
  await app.toast('海报生成中,稍后再试')
  release()
  await openPoster(app)
  await app.sees('起订量 5吨 | 挂牌量 100吨')
})

test('without WeChat the poster is handed over as a file, with a code that opens the auction', async ({app}) => {
  await app.start('buyer')
  await app.open('AuctionCenterDetails', {id: auc.bidding})
  await openPoster(app)
  const saved = app.page.waitForEvent('download')
  await app.tap('分享给好友')
  const poster = await readFile(await (await saved).path(), 'base64')
  expect(await codeIn(app, poster)).toBe(`duou://open?type=1&id=${auc.bidding}`)
  expect(callsOf(Home.weChatupload)).toEqual([])
})
