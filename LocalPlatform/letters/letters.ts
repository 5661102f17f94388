import type {Params, RouteName} from '@/routes'
import {type Letter, Readed, SentType} from '@/Service/records/letter'
import {clock, timeText} from '../core/clock'
import {offer} from '../core/dev'
import {counter, table} from '../core/store'
import {anyMember} from '../members/members'

const letters = table<Letter & {entId: number}>()
const nextId = counter(50001)

/** A link carries one parameter at most, so that one has to be all that its screen needs. */
type LinkTo<Name extends RouteName, Needs = Params<Name>> =
  | (Record<never, never> extends Needs ? Name : never)
  | {
      [Key in keyof Needs & string]: Pick<Needs, Key> extends Needs ? `${Name}?params={${Key}:${string}}` : never
    }[keyof Needs & string]

/** As in "OrderManagement" or "QuotesDetail?params={id:301}". */
export type RouteLink = {[Name in RouteName]: LinkTo<Name>}[RouteName]

type Draft = {
  title: string
  /** HTML. */
  content: string
  /** Adds a link to that screen. */
  routeLink?: RouteLink
  /** A trade message unless it says otherwise. */
  type?: keyof typeof SentType
  sentAt?: number
}

/** Puts an unread message into an enterprise's message centre. */
export function sendLetter(entId: number, {title, content, routeLink, type = 'trade', sentAt = clock.now()}: Draft) {
  const letter: Letter & {entId: number} = {
    messageId: nextId(),
    entId,
    sentType: SentType[type],
    title,
    content: routeLink ? `${content}<a href="#">点击查看</a>` : content,
    readed: Readed.unread,
    sendTime: timeText(sentAt),
    phoneUrl: routeLink ?? '',
    sender: '系统管理员',
    senderSys: type === 'trade' ? '渡鸥交易中心' : '渡鸥运营中心',
  }
  // Newest first, so that of two sent within a second the later one leads.
  letters.unshift(letter)
  return letter
}

export const lettersOf = (entId: number) => letters.filter(letter => letter.entId === entId)

export const unreadOf = (entId: number) => lettersOf(entId).filter(({readed}) => readed === Readed.unread)

offer('Home and messages', 'Send a message', {
  ...anyMember,
  inputs: {title: '【平台通知】', content: '您好！', routeLink: 'AddressWithPerson'},
  buttons: {Send: ({entId}, draft) => sendLetter(entId, draft as Draft)},
})
