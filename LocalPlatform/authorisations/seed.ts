/*
 * Builds sample authorisations by running the ordinary calls in sequence, so their states come
 * from real transitions rather than from hand-written records. The buyer's persons and the
 * seller's client firms are added first, and then each goes through at least one letter that is
 * written, submitted and reviewed.
 */
import {RequestKind} from '@/Service/records/authorisations'
import {documentUrl} from '../files/documents'
import {picture, yearsAhead} from '../joining/papers'
import {ent} from '../members/seed'
import {
  type Authorisation,
  addAuthorisation,
  markCardDue,
  reviewAuthorisation,
  submitLetter,
  writeLetter,
} from './authorisations'

/**
 * The order matters: a letter is written, then submitted, then reviewed. `held` comes back so that
 * calls can nest, the inner one settling the application and the outer one putting a change or
 * revocation on the same authorisation. Without `rejection` the review gets undefined as its
 * reason.
 */
function decide(held: Authorisation, kind: keyof typeof RequestKind, rejection?: string) {
  writeLetter(held, RequestKind[kind])
  submitLetter(held, [{fileName: '授权书（已盖章）.pdf', fileUrl: documentUrl('授权书（已盖章）')}])
  reviewAuthorisation(held, rejection)
  return held
}

/** The buyer has entrusted persons in every state; the seller disposes of another firm's goods. */
export function seedAuthorisations() {
  const card = {fileUrlOne: picture('portrait').fileUrl, fileUrlTwo: picture('emblem').fileUrl}
  const person = (name: string, idNo: string, phone: string) =>
    addAuthorisation(ent.buyer, 'entrusted', {...card, name, idNo, phone, periodValidity: `${yearsAhead(6)} 23:59:59`})

  markCardDue(decide(person('王建国', '130202198503120011', '13900000011'), 'application'), 30)
  decide(
    decide(person('李秀英', '130202198907210026', '13900000012'), 'application'),
    'change',
    '变更授权书未加盖骑缝章',
  )
  decide(
    decide(person('赵志强', '130203197911050034', '13900000013'), 'application'),
    'revocation',
    '撤销授权书缺少签字',
  )
  decide(person('陈海峰', '130203198811230517', '13900000014'), 'application', '签署文件不清晰')

  const party = (assetSendName: string, assetSendId: string) =>
    addAuthorisation(ent.seller, 'disposal', {
      ...card,
      fileUrlSix: picture('licence').fileUrl,
      assetSendName,
      assetSendId,
    })

  decide(party('天津北方机床制造有限公司', '91120116MA05J3K82D'), 'application')
  decide(party('沧州渤海管道装备有限公司', '91130900MA07T6W15C'), 'application', '委托方未加盖公章')
}
