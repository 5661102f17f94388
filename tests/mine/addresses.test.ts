import {CommonAddress} from '@/Service/endpoints/CommonAddress'
import {addAddress, addressesOf, contactsOf} from '../../LocalPlatform/addresses/addresses'
import {failNext} from '../../LocalPlatform/core/faults'
import {ent} from '../../LocalPlatform/members/seed'
import {swipe} from '../support/lists'
import {expect, test} from '../support/test'

test('a member without an address adds one from the chooser, as the default', async ({app}) => {
  await app.start('ordinary')
  await app.open('ChooseAddress', {type: 2, aucId: 1, count: 5})
  await app.sees('暂无数据')
  await app.tap('使用新地址')
  await app.tap('保存')
  await app.toast('请选择常用地址')

  await app.tap('请选择')
  await app.tap('河北省')
  await app.tap('唐山市')
  await app.page.getByRole('tab', {name: '河北省'}).click()
  await app.tap('安徽省')
  await expect(app.popup.getByRole('tab')).toHaveText(['安徽省', '请选择市', '请选择区'])
  await app.tap('安庆市')
  await app.tap('大观区')
  await app.tap('保存')
  await app.toast('请填写详细地址')

  await app.type('详细地址', '集贤路8号')
  await app.sees('5/50')
  await app.page.getByRole('switch').click()
  await app.tap('保存')
  await app.toast('添加成功')
  await app.isOn('ChooseAddress')
  await app.sees('默认', '安徽省 安庆市 大观区', '集贤路8号')
  expect(addressesOf(ent.ordinary)).toMatchObject([{addressCode: '340803', defaultStatus: 1}])
})

test('an address is made the default, changed and deleted; a failed deletion keeps its pop-up', async ({app}) => {
  const address = addAddress(ent.ordinary, {
    usualRegion: '河北省 沧州市 新华区',
    addressCode: '130902',
    detailAddr: '旧街1号',
  })
  await app.start('ordinary')
  await app.open('AddressWithPerson')
  await app.sees('旧街1号')
  await app.seesNo('默认')
  await swipe(app, '旧街1号', '设为默认')
  await app.sees('默认')

  await app.tap('编辑')
  await app.type('详细地址', '新街2号')
  await app.tap('保存')
  await app.toast('保存成功')
  await app.isOn('AddressWithPerson')
  await app.sees('新街2号')
  expect(address).toMatchObject({addressCode: '130902', detailAddr: '新街2号', defaultStatus: 1})

  await swipe(app, '新街2号', '删除')
  failNext(CommonAddress.deleteUsualAddress)
  await app.tap('继续删除')
  await app.toast('系统繁忙')
  await app.tap('继续删除')
  await app.toast('删除成功')
  await app.seesNo('新街2号', '确定要删除该地址？')
})

test("an address that could not be loaded, as another member's, offers nothing to save", async ({app}) => {
  await app.start('seller')
  await app.open('ModifyAddress', {addrId: addressesOf(ent.buyer)[0]!.addrId})
  await app.toast('地址不存在')
  await app.seesNo('保存')
})

test('twenty addresses are the most', async ({app}) => {
  while (addressesOf(ent.buyer).length < 20)
    addAddress(ent.buyer, {usualRegion: '河北省 唐山市 丰南区', addressCode: '130207', detailAddr: '料场'})
  await app.start('buyer')
  await app.open('ChooseAddress', {type: 1})
  await app.sees('已保存20条地址，请先删除再使用新地址')
  await app.tap('使用新地址')
  await app.toast('最多只能添加20个常用地址')
  await app.isOn('ChooseAddress')
})

test('a contact person is added, made the default and changed', async ({app}) => {
  await app.start('buyer')
  await app.open('AddressWithPerson')
  await app.tap('常用联系人')
  await app.tap('添加常用联系人')
  await app.type('姓名', '孙丽')
  await app.type('身份证号', '1302')
  await app.type('手机号', '13900000099')
  await app.toast('请输入正确的身份证号')
  await app.type('身份证号', '130202199001010012')
  await app.tap('保存')
  await app.toast('保存成功')

  await swipe(app, '孙丽', '设为默认')
  await expect(app.page.getByRole('listitem').first()).toContainText('孙丽13900000099默认')
  await app.button('编辑').first().click()
  await app.type('身份证号', '13020219900101001X')
  await app.tap('保存')
  await app.toast('修改成功')
  expect(contactsOf(ent.buyer)[0]).toMatchObject({contactName: '孙丽', idNo: '13020219900101001X'})
})

test('a sub-account without the rights only reads the list', async ({app}) => {
  await app.start('trader')
  await app.open('AddressWithPerson')
  await app.sees(addressesOf(ent.buyer)[0]!.detailAddr)
  await app.seesNo('添加常用地址', '设为默认', '删除')
  await expect(app.button('编辑')).toHaveCount(0)
})
