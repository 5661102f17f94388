import {Hono} from 'hono'
import {csrf} from 'hono/csrf'
import {html, raw} from 'hono/html'
import {areas, type Inputs, type Offer, offers, readings} from './dev'
import {found} from './refuse'

type Outcome = {text: string; picture?: string; failed?: boolean}

const style = `
  body {font: 15px/1.5 system-ui; color: #1c2430; background: #f3f5f9; max-width: 64em; margin: 0 auto; padding: 0 1em 4em}
  nav, .readings, form {display: flex; flex-wrap: wrap; gap: .4em .8em; align-items: center}
  .readings {align-items: stretch} .readings section {flex: 1 1 14em; margin: 0}
  section {background: #fff; border-radius: 10px; padding: .2em 1em .8em; margin: 1em 0}
  h2 {font-size: 17px} h3 {font-size: 15px; font-weight: 500; margin: 1em 0 .3em}
  form {padding: .2em 0} form > span {flex: 1 1 16em} label, .none {color: #5b6575}
  ul {margin: 0; padding: 0; list-style: none; font-variant-numeric: tabular-nums}
  input, select, button {font: inherit; padding: .25em .6em; border: 1px solid #c5ccd8; border-radius: 6px; max-width: 28em}
  input[type=number] {width: 7em} a {color: #1663d6}
  button {color: #1663d6; border-color: #1663d6; background: #fff; cursor: pointer}
  [role=status] {position: sticky; top: 0; padding: .7em 1em; background: #dff3e6; border-radius: 0 0 10px 10px}
  [role=status].failed {background: #fde4e2} [role=status] img {display: block; width: 220px}`

const subjectsOf = ({among, waiting}: Offer) => (among ?? waiting)?.() ?? []
const nameOf = ({name = String}: Offer, subject: unknown) => name(subject)

function form(offer: Offer, subject: unknown = '') {
  const inputs = Object.entries(offer.inputs ?? {}).map(([label, example]) => {
    const type = typeof example === 'number' ? 'number' : 'text'
    return html`<label>${label} <input name="input ${label}" type="${type}" step="any" value="${example}" /></label>`
  })
  return html`<form method="post" action="/dev">
    <input type="hidden" name="offer" value="${offer.says}" />${subject}${inputs}
    ${Object.keys(offer.buttons).map(text => html`<button name="button" value="${text}">${text}</button>`)}
  </form>`
}

function controls(offer: Offer) {
  if (!offer.among && !offer.waiting) return form(offer)
  const names = subjectsOf(offer).map(subject => nameOf(offer, subject))
  if (names.length === 0) return html`<div class="none">None just now.</div>`
  if (offer.waiting) {
    return names.map(name =>
      form(offer, html`<span>${name}</span><input type="hidden" name="subject" value="${name}" />`),
    )
  }
  const options = names.map(name => html`<option value="${name}">${name}</option>`)
  return form(offer, html`<select name="subject" aria-label="Which">${options}</select>`)
}

const section = (title: string, shown: Offer[]) =>
  shown.length > 0
    ? html`<section id="${title}">
        <h2>${title}</h2>
        ${shown.map(offer => html`<div role="group" aria-label="${offer.says}"><h3>${offer.says}</h3>${controls(offer)}</div>`)}
      </section>`
    : ''

function page(outcome?: Outcome) {
  const due = offers.filter(offer => offer.waiting && subjectsOf(offer).length > 0)
  const restOf = (area: string) => offers.filter(offer => offer.area === area && !due.includes(offer))
  const status =
    outcome &&
    html`<div role="status" class="${outcome.failed ? 'failed' : ''}">
      ${outcome.text}${outcome.picture && html`<img src="${outcome.picture}" alt="${outcome.text}" />`}
    </div>`
  return html`<!doctype html>
    <meta charset="utf-8" /><meta name="viewport" content="width=device-width" /><title>渡鸥 local platform</title>
    <style>${raw(style)}</style>
    ${status}
    <h1>渡鸥 local platform</h1>
    <p>Here you play the platform's staff and the other members. <a href="/dev">Look again</a> for what is new.</p>
    <div class="readings">
      ${readings.map(({title, lines}) => {
        const items = lines().map(line => html`<li>${line}</li>`)
        return html`<section aria-label="${title}"><h2>${title}</h2><ul>${items.length > 0 ? items : 'None yet.'}</ul></section>`
      })}
    </div>
    <p><nav>${areas.map(area => html`<a href="#${area}">${area}</a>`)}</nav></p>
    ${section('Waiting for a decision', due)} ${areas.map(area => section(area, restOf(area)))}`
}

async function carryOut(posted: Record<string, string | undefined>): Promise<Outcome> {
  const offer = found(offers.find(({says}) => says === posted.offer))
  const subject = subjectsOf(offer).find(subject => nameOf(offer, subject) === posted.subject)
  if (posted.subject && subject === undefined) throw new Error(`${posted.subject} has moved on in the meantime.`)
  const inputs: Inputs = {}
  for (const [label, example] of Object.entries(offer.inputs ?? {})) {
    const typed = posted[`input ${label}`] ?? ''
    inputs[label] = typeof example === 'number' ? Number(typed) : typed
  }
  const result = await found(offer.buttons[posted.button ?? ''])(subject, inputs)
  const text =
    typeof result === 'string' ? result : `Done: ${[posted.button, posted.subject].filter(Boolean).join(', ')}`
  return {text, picture: (result as {picture?: string} | undefined)?.picture}
}

export const devPage = new Hono()
  .use(csrf())
  .get('/', context => context.html(page()))
  .post('/', async context => {
    try {
      return context.html(page(await carryOut((await context.req.parseBody()) as Record<string, string>)))
    } catch (error) {
      return context.html(page({text: error instanceof Error ? error.message : String(error), failed: true}), 400)
    }
  })
