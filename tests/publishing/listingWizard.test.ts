import {GoodsInst} from '@/Service/endpoints/GoodsInst'
import {Member} from '@/Service/endpoints/Member'
import {ListingStatus} from '@/Service/records/listing'
import {callsOf, hangNext} from '../../LocalPlatform/core/faults'
import {listingById, listings} from '../../LocalPlatform/lots/listings'
import {memberNamed} from '../../LocalPlatform/members/members'
import {ent} from '../../LocalPlatform/members/seed'
import {ownInst} from '../../LocalPlatform/postings/seed'
import {addPhoto, pdf, picture} from '../support/files'
import {expect, test} from '../support/test'
import {
  addPictures,
  fillGoods,
  fillSellersDelivery,
  goOn,
  pickIn,
  pickRow,
  pickTimeIn,
  uploadUnder,
} from '../support/wizards'

test("a sub-account's listing, with reordered pictures and a document, goes to its main account", async ({app}) => {
  memberNamed('publisher').parentEsignStatus = 1
  await app.start('publisher')
  await app.open('NewListed', {marketInstStatus: 2})
  await app.sees('撮合商城', '默认项目')
  await expect(pickRow(app, '项目')).toHaveCount(0)
  await fillGoods(app)
  await addPictures(app, '近景.png', '磅房.png')
  await app.tap('设为主图')
  const [from, to] = await Promise.all(
    ['近景.png', '料场.png'].map(name => app.page.getByRole('img', {name}).boundingBox()),
  )
  await app.page.mouse.move(from!.x + 40, from!.y + 70)
  await app.page.mouse.down()
  await app.page.clock.runFor(400)
  await app.page.mouse.move(to!.x + 40, to!.y + 70, {steps: 4})
  await app.page.mouse.up()
  await uploadUnder(app, /上传附件/, pdf('质检报告.pdf'))
  await app.type('请输入属性名(10字符以内)', '来源')
  await app.tap('下一步')
  await app.toast('请输入正确的自定义属性')
  await app.type('请输入属性值(10字符以内)', '桥梁拆解')
  await goOn(app, '挂牌量')

  await app.type('单价', '3500')
  await app.type('挂牌量', '100')
  await app.type('起订量', '101')
  await app.toast('起订量不得大于现货量')
  await expect(app.field('起订量')).toHaveValue('100')
  await app.type('起订量', '5')
  await app.type('采购量到达一定数量后价格变动', '50')
  await app.type('价格', '3480')
  await goOn(app, '存货地')

  await fillSellersDelivery(app)
  await goOn(app, '付款方式', '5,000.00 元')

  await app.type('买方保证金', '2000')
  await app.radio('是', '支持电子签').click()
  await app.tap('稍后开通')
  await app.open('AddressWithPerson')
  await app.tap('返回')
  await expect(app.field('买方保证金')).toHaveValue('2000')
  await app.tap('提交审核')
  await expect.poll(() => app.routeNames()).not.toContain('NewListed')

  const listing = listings.at(-1)!
  expect(listing).toMatchObject({
    status: ListingStatus.inReview,
    pictures: ['磅房.png', '近景.png', '料场.png'].map(fileName => ({fileName})),
    files: [{fileName: '质检报告.pdf'}],
    userAttribute: '{"来源":"桥梁拆解"}',
    ladder: [{overCount: 50, price: 3480}],
    stockAddrStr: '天津市静海区',
    ...{instPrice: 3500, instMincount: 5, buyerDeposit: 2000, sellerDeposit: 5000, esignType: 1},
  })
})

test('a lost upload stays in its place, marked, until it is sent again or removed', async ({app}) => {
  await app.start('seller')
  await app.open('NewListed', {marketInstStatus: 2})
  await pickIn(app, '项目', '默认项目')
  await fillGoods(app)
  await app.page.route(/Signature=/, route => route.abort())
  await uploadUnder(app, /上传附件/, pdf('质检报告.pdf'))
  await addPhoto(app, '添加图片', [picture('近景.png')])
  await expect(app.text('上传失败')).toHaveCount(2)
  await app.tap('下一步')
  await app.toast('有文件上传失败，请重新上传或删除')

  await app.page.unroute(/Signature=/)
  await app.tap('重新上传近景.png')
  await expect(app.page.getByRole('img', {name: '近景.png'})).toBeVisible()
  await app.tap('删除质检报告.pdf')
  await goOn(app, '挂牌量')
  expect(callsOf(GoodsInst.saveGoodsInstBase).at(-1)?.body.goodsInstImgDTOList).toHaveLength(2)
})

test("a limited-time listing's deadline is the platform's to allow", async ({app}) => {
  await app.start('seller')
  await app.open('NewListed', {instId: ownInst.limitedDraft, source: true})
  await app.sees('重废')
  await goOn(app, '起始价', '16:00:00')
  await app.seesNo('起订量', '有效期')
  await pickTimeIn(app, '截止至几时', '23:30')
  await app.toast('结束时间不允许小于当前时间5分钟内,且不允许设置在23:00-01:00')
  await app.tap('下一步')
  await app.toast('请选择截止日期')
  await pickTimeIn(app, '截止至几时', '15:05')
  await goOn(app, '存货地')
  await goOn(app, '付款方式')
  await app.seesNo('预付款')
  await app.tap('提交审核')
  await expect.poll(() => listingById(ownInst.limitedDraft).status).toBe(ListingStatus.unpaid)
  expect(listingById(ownInst.limitedDraft).expiryDate).toMatch(/ 15:05:00$/)
})

test('target members are chosen by group, and a late answer leaves the choice alone', async ({app}) => {
  await app.start('seller')
  await app.open('NewListed', {instId: ownInst.draft})
  await app.sees('紫铜管')
  await goOn(app, '定向会员')
  const answer = hangNext(Member.listUserFriendByFriendEntIds)
  await pickRow(app, '定向会员').click()
  await app.tap('钢厂客户')
  await app.seesNo('江苏华鑫金属材料有限公司')
  await app.sees('邯郸金鼎铸造有限公司')
  await app.tap('全部添加选择')
  answer()
  await app.settle()
  await app.tap('贸易商')
  await app.tap('江苏华鑫金属材料有限公司')
  await app.sees('已添加3个')
  await app.tap('查看')
  await app.tap('删除邯郸金鼎铸造有限公司')
  await app.tap('关闭')
  await app.tap('保存')
  await app.toast('添加成功')

  await pickRow(app, '定向会员').click()
  await app.tap('山东瑞丰再生资源有限公司')
  await app.tap('返回')
  await app.sees('已添加2个')
  await goOn(app, '存货地')
  expect(callsOf(GoodsInst.saveGoodsInstDeal)[0]?.body.goodsInstOrientUserDTOList).toMatchObject([
    {entId: ent.buyer, entName: '唐山恒泰钢铁有限公司'},
    {entId: ent.twinA},
  ])
})

test('a Chinese word fits in where the letters that spell it do not', async ({app}) => {
  await app.start('seller')
  await app.open('NewListed', {marketInstStatus: 2})
  const keyboard = await app.page.context().newCDPSession(app.page)
  for (const [name, most] of [
    ['商品说明', 30],
    ['请输入属性名(10字符以内)', 10],
  ] as const) {
    const [field, before] = [app.field(name), '重'.repeat(most - 4)]
    await app.type(name, before)
    for (const text of ['fei', 'fei gang', 'fei gang lei xing'])
      await keyboard.send('Input.imeSetComposition', {text, selectionStart: text.length, selectionEnd: text.length})
    await expect(field).toHaveValue(`${before}fei gang lei xing`)
    await keyboard.send('Input.insertText', {text: '废钢类型'})
    await expect(field).toHaveValue(`${before}废钢类型`)
  }
})
