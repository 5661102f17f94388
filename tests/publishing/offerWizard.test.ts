import {Auction} from '@/Service/endpoints/Auction'
import {OfferStatus} from '@/Service/records/auction'
import {DealType} from '@/Service/records/ruleTemplate'
import {callsOf, failNext} from '../../LocalPlatform/core/faults'
import {auctionById, auctions} from '../../LocalPlatform/lots/auctions'
import {ent} from '../../LocalPlatform/members/seed'
import {ownAuc} from '../../LocalPlatform/postings/seed'
import {templates, templatesOf} from '../../LocalPlatform/postings/templates'
import {chooseFiles, pdf, picture} from '../support/files'
import type {Phone} from '../support/Phone'
import {expect, test} from '../support/test'
import {
  addPictures,
  fillGoods,
  fillOffersTrade,
  fillSellersDelivery,
  goOn,
  pickIn,
  pickRow,
  pickTimeIn,
  pickTomorrowIn,
  uploadUnder,
} from '../support/wizards'

const video = {name: '装车.mp4', mimeType: 'video/mp4', buffer: Buffer.alloc(2048)}

async function saveDraft(app: Phone) {
  await app.tap('保存草稿')
  await app.settle()
}

test('two drafts are one offer, which reopens with every entry and no unfinished upload', async ({app}) => {
  const before = auctions.length
  await app.start('seller')
  await app.open('OfferProcess', {marketAucStatus: 2})
  await pickRow(app, '品种').click()
  await app.toast('请选择项目')
  await saveDraft(app)
  await pickIn(app, '项目', '默认项目')
  await fillGoods(app)
  await pickIn(app, '尺寸', '其他')
  await app.type('商品说明', '长'.repeat(31))
  await saveDraft(app)
  await app.toast('字数不可超过30字')
  await expect(app.field('商品说明')).toHaveValue('长'.repeat(30))
  await app.type('商品说明', '场内免费装车')
  await app.button('添加图片到商品描述').click()
  await chooseFiles(app, '相册', [picture('细节.png')])
  await expect(app.page.getByRole('img', {name: '细节.png'})).toBeVisible()
  await app.type('请输入属性名(10字符以内)', '来源?')
  await app.toast('不得输入特殊字符')

  const {promise: stored, resolve: store} = Promise.withResolvers<void>()
  await app.page.route(/\.mp4\?/, route => stored.then(() => route.continue()))
  await uploadUnder(app, /上传视频/, video)
  await app.tap('下一步')
  await app.toast('视频正在上传中...')
  await app.tap('保存草稿')
  await expect.poll(() => callsOf(Auction.saveAucBase)[1]?.body.auctionVideoDTOList).toEqual([])
  store()
  await app.sees('上传完成')
  await saveDraft(app)
  expect(auctions).toHaveLength(before + 1)
  expect(auctions.at(-1)?.descriptionImgDTOList).toMatchObject([{fileName: '细节.png'}])

  await app.tap('返回')
  await app.open('OfferProcess', {aucId: auctions.at(-1)!.aucId, marketAucStatus: 2})
  await app.sees('默认项目', '重型废钢', '重废', '其他', '6/30', '装车.mp4', '商品主图')
})

test('an offer is submitted under a template made on the way, and nothing typed is lost to the editor', async ({
  app,
}) => {
  templates.length = 0
  await app.start('seller')
  await app.open('OfferProcess')
  await pickIn(app, '项目', '默认项目')
  await fillGoods(app)
  await goOn(app, '暂无模板')
  await fillOffersTrade(app)
  await app.tap('下一步')
  await app.toast('请先新建竞价模板')

  await app.tap('新建模板')
  await app.tap('保存')
  await app.toast('请输入模板名称')
  await app.type('模板名称', '自选买家')
  await app.tap('选择成交')
  await app.page.getByRole('group', {name: '出价记录'}).getByRole('checkbox', {name: '价格'}).click()
  await app.tap('保存')
  await app.sees('自选买家', '竞买号｜购买量｜总价', '10:00:00-11:00:00')
  await app.type('保护价', '2990')
  await app.tap('下一步')
  await app.toast('保护价不能小于起拍价')
  await app.type('保护价', '3000')
  await goOn(app, '存货地')

  await fillSellersDelivery(app)
  await goOn(app, '付款方式')
  await app.tap('预付款')
  await app.tap('提交审核')
  await app.toast('请输入预付款比例')
  await app.type('预付比例', '20')
  await saveDraft(app)
  await app.tap('上一步')
  await app.sees('存货地')
  await goOn(app, '预付比例')
  await app.tap('提交审核')
  await app.toast('保存成功')
  expect(auctions.at(-1)).toMatchObject({
    status: OfferStatus.inPlatformReview,
    ...{unitPrice: 3000, reservePrice: 3000, aucTurnover: 100, paymentType: 3, bondType: 2, buyerDeposit: 20},
    offer: {written: {dealType: DealType.chosen, bidRecordDisplay: '2,4,5'}},
  })
})

test('an asset needs its announcement, has three ladders, and is settled offline', async ({app}) => {
  await app.start('seller')
  await app.open('OfferProcess')
  await pickIn(app, '项目', '闲置资产处置')
  await pickIn(app, '品种', '闲置设备', '生产设备')
  await pickRow(app, '品名').click()
  await app.type('输入品名/请选择', '车床')
  await app.seesNo('退役轧机生产线')
  await app.tap('闲置数控车床')
  await app.sees('标的物信息')
  await app.tap('下一步')
  await app.toast('请上传竞买公告')
  await uploadUnder(app, /上传竞买公告/, pdf('竞买公告.pdf'))
  await addPictures(app, '车床.png')
  await goOn(app, '报名限制')

  await pickTomorrowIn(app, '秒杀日期')
  await pickTimeIn(app, '场次开始时间', '22:00')
  await pickTimeIn(app, '场次结束时间', '23:30')
  await app.toast('此时间段不支持')
  await app.seesNo('场次结束时间')
  await pickTimeIn(app, '场次开始时间', '09:30')
  await pickTimeIn(app, '场次结束时间', '10:30')
  await app.type('秒杀阶梯2', '2000')
  await app.toast('请输入秒杀阶梯')
  for (const [label, text] of Object.entries({起始单价: '80000', 秒杀阶梯: '1000', 秒杀阶梯2: '2000'}))
    await app.type(label, text)
  await goOn(app, '线下交收', '线下发票')

  await app.seesNo('配送方式', '计重方式')
  await pickIn(app, '填写地址', '安徽省', '安庆市', '大观区')
  await app.type('请输入详细地址', '集贤北路8号')
  await goOn(app, '是否支持线下保证金')

  await expect(app.radio('是', '是否支持线下保证金')).toBeChecked()
  await app.type('买方保证金', '10000')
  await app.tap('提交审核')
  await app.toast('请输入线下付保证金说明')
  await pickRow(app, '线下付保证金说明').click()
  await app.type('请输入', '请汇至对公账户')
  await app.tap('确定')
  await app.tap('提交审核')
  await app.toast('保存成功')
  expect(auctions.at(-1)).toMatchObject({
    status: OfferStatus.unpaid,
    ...{
      bidLadderSecond: 2000,
      buyerDepositType: 2,
      buyerDepositDesc: '请汇至对公账户',
      stockAddrStr: '安徽省安庆市大观区',
    },
    offer: {written: {aucAnnCustomFileName: '竞买公告.pdf'}},
  })
})

test('a template is switched, edited and deleted, and one that cannot be read cannot be saved', async ({app}) => {
  auctionById(ownAuc.draft).offer.written.aucRuleTplId = templatesOf(ent.seller)[1]!.aucRuleTplId
  await app.start('seller')
  await app.open('OfferProcess', {aucId: ownAuc.draft})
  await app.sees('再生铝锭')
  await goOn(app, '暗拍保护价', '保护价')

  failNext(Auction.getAucRuleTpl)
  await app.tap('编辑模板')
  await app.sees('加载失败')
  await app.seesNo('保存')
  await app.tap('重新加载')
  await pickIn(app, '出价次数', '限制')
  await app.type('设置出价次数上限', '3')
  await app.tap('保存')
  await app.tap('展开详情')
  await app.sees('最多不超过3次')

  await app.tap('切换模板')
  await app.tap('默认模板')
  await app.seesNo('删除模板', '保护价')
  await app.tap('切换模板')
  await app.tap('暗拍保护价')
  await app.tap('删除模板')
  await app.tap('删除')
  await app.toast('删除成功')
  await app.sees('默认模板')
  await app.seesNo('暗拍保护价')
  expect(templatesOf(ent.seller)).toHaveLength(1)
})
