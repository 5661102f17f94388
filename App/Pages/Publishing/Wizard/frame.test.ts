/*
 * Checks which rights stand behind each button of the wizards and of the rule templates. Every
 * case hands rightsBehind a function that decides by a given Can, and compares the codes found
 * with the expected ones. The result 'never' stands for a button that no right can turn on, such
 * as going back from the first step.
 */
import {expect, test} from 'vitest'
import {type RightCase, rightsBehind} from '@/State/rightsBehind'
import {buttonsOn} from './frame'
import {newTemplate, templateButtons} from './Templates/templateRules'

/**
 * Puts the module before each action: within('sale:commList')('submitReview') gives
 * ['sale:commList:submitReview']. The result is a list even for one action, as the comparison
 * needs.
 */
const within =
  (module: string) =>
  (...actions: string[]) =>
    actions.map(action => `${module}:${action}`)
const [buy, list, offer] = [within('buy:purchaseOnShelf'), within('sale:commList'), within('sale:offerAuction')]

// biome-ignore format: one case a line
const cases: RightCase[] = [
  ['a draft of the goods', can => buttonsOn('purchase', 'Base', can).draft, buy('savePurchaseBase')],
  ['back from the first step', can => buttonsOn('purchase', 'Base', can).back, 'never'],
  ['on from the goods', can => buttonsOn('purchase', 'Base', can).next, buy('savePurchaseBase', 'getPurchaseDeal')],
  ['submitting a request', can => buttonsOn('purchase', 'Con', can).next, buy('submitPurchase')],
  ['back from the delivery', can => buttonsOn('listing', 'Trans', can).back, list('getGoodsInstDeal')],
  ['on from the delivery', can => buttonsOn('listing', 'Trans', can).next, list('saveGoodsInstTrans', 'getGoodsInstCon')],
  ['submitting a listing', can => buttonsOn('listing', 'Con', can).next, list('submitReview')],
  ["on to an offer's trade", can => buttonsOn('auction', 'Base', can).next, offer('saveAucBase', 'getAucDeal', 'getAucRuleTplList', 'getAucRuleTpl')],
  ["on from an offer's trade", can => buttonsOn('auction', 'Deal', can).next, offer('saveAucDeal', 'getAucTrans')],
  ['submitting an offer', can => buttonsOn('auction', 'Con', can).next, offer('submitAuction')],
  ['a new template', can => templateButtons(can).create, offer('saveAucRuleTpl')],
  ['editing a template', can => templateButtons(can, newTemplate).edit, offer('saveAucRuleTpl', 'getAucRuleTpl', 'getAucRuleTplList')],
  ['deleting a template', can => templateButtons(can, newTemplate).remove, offer('deleteAucRuleTpl')],
  ['deleting the default template', can => templateButtons(can, {...newTemplate, defaultStatus: '1'}).remove, 'never'],
]

test.each(cases)('the rights for %s', (_, decide, needed) => {
  // Order counts here, since toEqual compares arrays place by place: the right to save comes
  // before the rights to load the next step.
  expect(rightsBehind(decide)).toEqual(needed)
})
