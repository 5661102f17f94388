/*
 * Has a main account manage its sub-accounts and the roles that give them rights. One test follows
 * a new account from its creation to a frozen login, and a table runs a shared test over five
 * kinds of account. The rest cover failed loading, changes to roles and the display of project
 * names. Rights and passwords are read from the platform's member records, so a change counts only
 * once it has been stored.
 */
import {Commander} from '@/Service/endpoints/Commander'
import {SubAccount} from '@/Service/endpoints/SubAccount'
import {callsOf, emptyNext, failNext} from '../../LocalPlatform/core/faults'
import {memberNamed} from '../../LocalPlatform/members/members'
import {projectsOf} from '../../LocalPlatform/members/projects'
import {ent} from '../../LocalPlatform/members/seed'
import {accountView} from '../../LocalPlatform/staff/staff'
import {rowsOf} from '../support/lists'
import {logIn} from '../support/login'
import type {Phone} from '../support/Phone'
import {expect, test} from '../support/test'

/**
 * The keys are the labels of the form's fields, and the forms build on one another: 4 entries
 * here, 7 for a reviewer, 8 for an account that may pay.
 */
const material = {账号: 'newone01', 真实姓名: '王小明', 登录密码: 'Start2026', 手机号码: '13912345678'}
const reviewer = {...material, 身份证号: '13020319900725002X', 职务: '采购', 邮箱地址: 'wang@example.com'}
const paying = {...reviewer, 支付密码: '246810'}

/**
 * Fills the form in the order of the entries, then opens the new account from the list. It ends on
 * the detail page, where the callers carry on.
 */
async function add(app: Phone, noun: string, entries: Record<string, string>) {
  await app.tap(`添加${noun}`)
  for (const [label, text] of Object.entries(entries)) await app.type(label, text)
  await app.tap('确定')
  await app.toast('添加成功')
  await app.button('查看', rowsOf(app).filter({hasText: 'newone01'})).click()
  await app.sees('真实姓名')
}

/**
 * Builds the wording from the verb: 冻结 gives the button 冻结账号, the question 确认冻结 and the toast
 * 冻结成功.
 */
async function agreeTo(app: Phone, verb: string, button = `${verb}账号`) {
  await app.button(button).first().click()
  await app.tap(`确认${verb}`)
  await app.toast(`${verb}成功`)
}

/**
 * Playwright matches such a name as a part of the label, so a role is found even if its label
 * holds more text.
 */
const box = (app: Phone, name: string) => app.page.getByRole('checkbox', {name})

test('a new sub-account signs in with the rights of its role alone, until it is frozen', async ({
  app,
  anotherPhone,
}) => {
  test.slow()
  await app.start('buyer')
  await app.toTab('我的')
  await app.tap('子账户管理')
  await app.tap('权限管理')
  await app.tap('添加角色')
  // The role editor is a page of its own inside a frame, which has to be addressed through the
  // frame and not through the phone's helpers.
  const editor = app.page.frameLocator('iframe')
  await editor.getByRole('button', {name: '保存'}).click()
  // A role without a name is refused inside the editor, which stays open for the name.
  await expect(editor.getByRole('alert')).toHaveText('请输入角色名称')
  await editor.getByLabel('角色名称').fill('合同专员')
  await editor.getByLabel('买方合同管理 菜单').check()
  await editor.getByRole('button', {name: '保存'}).click()
  await expect(rowsOf(app).first()).toContainText('合同专员')
  await app.tap('返回')

  await app.tap('交易子账号')
  await add(app, '子账号', paying)
  expect(callsOf(SubAccount.addTrader)[0]?.body).toMatchObject({traderType: 1, tradeChildAccountFlag: 1})
  await app.tap('权限设置')
  await box(app, '合同专员').click()
  await app.seesNo('临时采购', '财务核算')
  await app.tap('确定')
  await app.isOn('SubAccountDetail')
  await app.sees('合同专员')

  // No member is named here, so the phone starts signed out and the new account has to log in with
  // its password.
  const staff = await anotherPhone()
  await staff.open('LoginPage')
  await logIn(staff, 'newone01', 'Start2026')
  await staff.isOn('Footer')
  await staff.toTab('我的')
  await staff.tap('买家中心')
  await staff.sees('合同管理')
  await staff.seesNo('订单管理', '子账户管理')
  // The one menu ticked in the role has become the one right of the account.
  expect(memberNamed('newone01').rights).toEqual(['buy:contractManager'])

  await agreeTo(app, '冻结')
  await app.sees('冻结', '解冻账号')
  // Freezing also ends a session that is already running: the next page leads to the login, and
  // the login is then refused.
  await staff.open('OrderManagement')
  await staff.isOn('LoginPage')
  await logIn(staff, 'newone01', 'Start2026')
  await staff.toast('该账号已被冻结，请联系主账号')
})

/**
 * The actions an account page can offer. The table below names what each kind lacks, and the test
 * derives the rest.
 */
const everything = ['权限设置', '分配项目', '重置密码', '修改支付密码', '冻结账号', '删除账号']
const ofMaterial = ['权限设置', '修改支付密码']

// Each row holds the route, the noun used in the buttons, the form entries and the missing
// actions. The literal types kept by "as const" let the routes be checked.
for (const [route, noun, entries, lacks] of [
  ['Trader', '交易员', paying, []],
  ['Calculater', '核算员', paying, []],
  ['Examine', '审核员', reviewer, ['分配项目', '修改支付密码', '冻结账号']],
  ['Commander', '物资主管', material, ofMaterial],
  ['Auditor', '物资核算员', material, ofMaterial],
] as const) {
  test(`${noun}: added, edited, given what the family has, and deleted`, async ({app}) => {
    // For a reviewer, three of the six actions remain: 权限设置, 重置密码 and 删除账号. The comparison uses
    // "some" because the type of an empty constant list would accept no string in "includes".
    const has = everything.filter(action => !lacks.some(lacking => lacking === action))
    await app.start('buyer')
    await app.open(route)
    await add(app, noun, entries)
    await app.sees(...has)
    await app.seesNo(...lacks)
    // Taken once and kept, so the password checks below see what the platform writes to this
    // record.
    const account = memberNamed('newone01')

    await app.tap('编辑')
    await app.type('真实姓名', '王大明')
    await app.tap('确定')
    await app.toast('修改成功')
    await app.sees('王大明', '13912345678')

    await app.tap('重置密码')
    await app.type('新密码', '12345678')
    await app.tap('确定')
    await app.toast('密码重置成功')
    expect(account.password).toBe('12345678')
    if (has.includes('修改支付密码')) {
      await app.tap('修改支付密码')
      await app.type('新密码', '112233')
      await app.tap('确定')
      await app.toast('支付密码修改成功')
      expect(account.payPassword).toBe('112233')
    }
    // Freezing is tried in the same branch: in this table, the one kind without projects is also
    // the one that cannot be frozen.
    if (has.includes('分配项目')) {
      await app.tap('分配项目')
      await app.radio('曹妃甸码头').click()
      await app.tap('确定')
      await expect(app.button(/^分配项目/)).toContainText('曹妃甸码头')
      await agreeTo(app, '冻结')
      await agreeTo(app, '解冻')
    }

    await agreeTo(app, '删除')
    await app.sees(`添加${noun}`)
    await app.seesNo('账号：newone01')
    // Looking up an unknown member throws, so the call is wrapped in a function for the check to
    // catch it.
    expect(() => memberNamed('newone01')).toThrow()
  })
}

test('roles that have not loaded cannot be saved, and a refused project keeps its sheet and its mark', async ({
  app,
}) => {
  await app.start('buyer')
  failNext(SubAccount.getTraderRolesCalculate)
  await app.open('RoleMenu', {entId: memberNamed('dealer01').userId})
  await app.sees('加载失败')
  // Without the loaded roles there is nothing to confirm; saving at this point could wipe the
  // rights the account has.
  await app.seesNo('确定')
  await app.tap('重新加载')
  for (const role of ['采购专员', '订单查看']) await box(app, role).uncheck()
  await app.tap('确定')
  await app.toast('保存成功')
  // Having no role at all is a valid choice and leaves the account without rights.
  expect(memberNamed('dealer01').rights).toEqual([])

  await app.open('CommanderDetail', accountView(memberNamed('chief01')))
  await app.tap('分配项目')
  await expect(app.radio('古冶旧厂区')).toBeDisabled()
  await app.radio('丰南炼钢厂').click()
  failNext(Commander.setCommander, '该项目已冻结')
  await app.tap('确定')
  await app.toast('该项目已冻结')
  await app.tap('取消')
  // The refused project was not assigned, so the page still shows none, while the reopened sheet
  // remembers the mark.
  await expect(app.button(/^分配项目/)).toContainText('无')
  await app.tap('分配项目')
  await expect(app.radio('丰南炼钢厂')).toBeChecked()
  await app.radio('无').click()
  // An empty answer does not count as success: the sheet stays open, and the same button has to be
  // tapped again once the app is free.
  emptyNext(Commander.setCommander)
  await app.tap('确定')
  await app.isFree()
  await app.tap('确定')
  await app.toast('保存成功')
  expect(callsOf(Commander.setCommander).at(-1)?.body).toMatchObject({projectId: '', projectName: '无'})
})

test("editing, freezing and deleting a role change its holders' rights", async ({app}) => {
  const holder = memberNamed('trader')
  const role = () => rowsOf(app).filter({hasText: '订单查看'})
  await app.start('buyer')
  await app.open('Permission')
  await app.button('编辑', role()).click()
  const editor = app.page.frameLocator('iframe')
  await expect(editor.getByLabel('角色名称')).toHaveValue('订单查看')
  await editor.getByLabel('买方我的秒杀 菜单').uncheck()
  await editor.getByRole('button', {name: '保存'}).click()
  await app.isOn('Permission')
  // The holder's rights follow the edited role at once, without a new login.
  expect(holder.rights).toEqual(['buy:orderManager'])

  // The rows run in order on the same role, so deletion has to come last. Freezing takes the
  // rights away, unfreezing brings them back, and deleting removes them along with the role.
  for (const [verb, rights] of [
    ['冻结', []],
    ['解冻', ['buy:orderManager']],
    ['删除', []],
  ] as const) {
    await app.button(verb, role()).click()
    await app.sees(`是否确认${verb}该角色`)
    await app.tap(`确认${verb}`)
    await app.toast(`${verb}成功`)
    expect(holder.rights).toEqual(rights)
  }
  await app.sees('采购专员')
  await app.seesNo('订单查看')
})

test("a project's name is shown in trading or not; without a choice nothing is sent", async ({app}) => {
  // Clears the choice on the stored project itself, so the sheet opens with nothing ticked.
  const project = Object.assign(projectsOf(ent.buyer)[0]!, {showStatus: undefined})
  await app.start('buyer')
  await app.open('Project')
  await app.button('设置').first().click()
  await app.tap('确定')
  await app.toast('项目名称设置')
  await app.tap('展示')
  // The second tap turns the choice round, which leaves 不展示 ticked.
  await app.tap('展示')
  await expect(box(app, '不展示')).toBeChecked()
  await app.tap('确定')
  await app.toast('设置成功')
  // The list holds one call, so confirming without a choice sent nothing.
  expect(callsOf(SubAccount.addOrUpdate).map(call => call.body)).toEqual([
    {projectId: project.projectId, showStatus: 2},
  ])
})
