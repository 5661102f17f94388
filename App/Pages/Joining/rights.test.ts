/*
 * Pins the permission names that decisions of the joining pages ask for. Each case pairs a
 * decision with the result `rightsBehind` must give: a list of names, an empty list where no right
 * is needed, or 'never' where no rights open the way. Decisions that also depend on a record get a
 * fixed one, which leaves `can` as the sole input.
 */
import {expect, test} from 'vitest'
import {type RightCase, rightsBehind} from '@/State/rightsBehind'
import {removalWay} from './Hub/hubRules'
import {reviewOf} from './Qualification/reviewRules'
import {mayCommit, mayGenerateLetter, maySaveDraft, maySaveEntry, mayWithdraw} from './rights'

const certInfo = (...names: string[]) => names.map(name => `member:certInfo:${name}`)
/**
 * `toEqual` compares arrays in order, so these names follow the order in which `mayGenerateLetter`
 * asks for them.
 */
const authorising = ['addAuthorize', 'updateAuthorize', 'addAssetAuthorize'].map(
  name => `member:companyAuthorizeManage:${name}`,
)

// biome-ignore format: one case a line
test.each<RightCase>([
  ['保存 and the photos', maySaveDraft, certInfo('qualificationSaveDraft')],
  ['提交', mayCommit, certInfo('qualificationSaveCommit')],
  ['生成企业授权书', mayGenerateLetter, authorising],
  ['去更新', can => reviewOf({updateFlag: 1}, can)?.button, certInfo('qualificationUpdateCommitUpdateApply')],
  ['a renewal under review', can => reviewOf({updateFlag: 2}, can)?.button, 'never'],
  ['解除认证 by request', can => removalWay({user: {status: 3}}, can), certInfo('qualificationRemoveSaveFront', 'commitMidCreateRemove')],
  ['解除认证 at once', can => removalWay({user: {status: 10}}, can), []],
  ['解除认证 in status 9', can => removalWay({user: {status: 9}}, can), 'never'],
  ['保存 and 生成协议', maySaveEntry, certInfo('applyMarketSave')],
  ['撤回 and 重签', mayWithdraw, certInfo('applyMarketRevoke')],
])('the rights behind %s', (_, decide, needed) => expect(rightsBehind(decide)).toEqual(needed))
