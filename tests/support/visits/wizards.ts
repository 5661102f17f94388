import {Editing} from '@/Service/records/ruleTemplate'
import {ent} from '../../../LocalPlatform/members/seed'
import {ownAuc, ownInst, ownPur} from '../../../LocalPlatform/postings/seed'
import {templatesOf} from '../../../LocalPlatform/postings/templates'
import type {Visits} from './visit'

export const wizardVisits = {
  NewListed: {as: 'seller', params: () => ({instId: ownInst.draft})},
  OfferProcess: {as: 'seller', params: () => ({aucId: ownAuc.assetDraft})},
  NewBuying: {as: 'buyer', params: () => ({purId: ownPur.draft})},
  NewOfferTemplate: {
    as: 'seller',
    params: () => ({isNew: Editing.change, editTem: templatesOf(ent.seller)[0]!.aucRuleTplId}),
  },
  AddTargetMember: {as: 'seller', startsEmpty: true},
} satisfies Visits
