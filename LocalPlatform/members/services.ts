import {Contact} from '@/Service/endpoints/Contact'
import {Login} from '@/Service/endpoints/Login'
import {Other} from '@/Service/endpoints/Other'
import {PremiumUser} from '@/Service/endpoints/PremiumUser'
import {answer, answerOpen} from '../core/handlers'
import {site, svgResponse} from '../core/site'
import {isPremium, userInfoOf} from './members'
import {rightsOf} from './rights'

answer(Contact.getUserDetail, ({member}) => userInfoOf(member))
answer(Login.getMenuList, ({member}) => rightsOf(member))
answer(PremiumUser.checkPremiumMember, ({member}) => ({result: isPremium(member)}))
answerOpen(Other.premiumIosPayMark, () => ({mark: 1}))

const badge = (hue: number, content: string) => `<svg xmlns="http://www.w3.org/2000/svg" viewBox="0 0 96 96">
  <linearGradient id="g" x2="1" y2="1"><stop stop-color="hsl(${hue},72%,60%)"/><stop offset="1" stop-color="hsl(${hue},70%,40%)"/></linearGradient>
  <rect width="96" height="96" fill="url(#g)"/>${content}</svg>`

site.get('/logos/:name', context => {
  const name = context.req.param('name').replace(/\.svg$|[<&]/g, '')
  const text = `<text x="48" y="59" font-size="30" font-weight="700" font-family="sans-serif" text-anchor="middle" fill="#fff">${name}</text>`
  return svgResponse(badge(170 + (name.charCodeAt(0) % 70), text))
})

site.get('/common/default-head-pic.png', () =>
  svgResponse(
    badge(
      214,
      '<g fill="#fff" opacity=".9"><circle cx="48" cy="38" r="16"/><ellipse cx="48" cy="88" rx="32" ry="28"/></g>',
    ),
  ),
)
