import {expect, test} from 'vitest'
import type {ContractText} from '@/Service/records/contractDetail'
import {type Signer, signingOf, signingStep} from './signRules'

const ready = {authType: 2, usrRoleType: 1, esignStatus: 3, parentEsignStatus: 1, memberType: 1}

test.each<[Partial<Signer>, string | undefined]>([
  [{}, 'sign'],
  [{authType: 1}, 'openSeal'],
  [{authType: 1, usrRoleType: 2}, 'askAdministrator'],
  [{esignStatus: 1}, 'openSeal'],
  [{esignStatus: 1, usrRoleType: 2}, 'askAdministrator'],
  [{esignStatus: 1, usrRoleType: 2, parentEsignStatus: 3}, 'openSeal'],
  [{esignStatus: 1, usrRoleType: 2, authType: 3}, 'openSeal'],
  [{memberType: 2, authType: 3}, 'buyPremium'],
  [{memberType: 2, usrRoleType: 2}, 'checkPremium'],
  [{authType: 4}, undefined],
])('a signer with %j', (user, step) => expect(signingStep({...ready, ...user})).toBe(step))

test("a document shows the reader's own state, and either side's right offers signing", () => {
  const document = {
    esignType: 1,
    conGenBuyerSignStatus: 3,
    conGenSellerSignStatus: 2,
    hour: '2',
    min: 15,
  } as ContractText
  const can = (code: string) => code === 'buy:contractManager:buyerDealESign'
  expect(signingOf(document, 'buy', can)).toEqual({
    color: 'red',
    offered: false,
    deadline: '2小时15分后不支持进行电子签',
  })
  expect(signingOf({...document, min: 0}, 'sale', can)).toEqual({color: 'amber', offered: true})
  expect(signingOf(document, 'sale', () => false).offered).toBe(false)
  expect(signingOf({...document, esignType: 2}, 'sale', can)).toEqual({})
})
