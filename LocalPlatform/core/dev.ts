import {Hono} from 'hono'
import {csrf} from 'hono/csrf'
import {html} from 'hono/html'
import {clock} from './clock'

type Offer = {act: (...args: never[]) => unknown; about: string; example: unknown[]}

const offers = new Map<string, Offer>()

/** Lists something that the platform's staff or another member does on the page `/dev`, with example arguments. */
export function offer<Args extends unknown[]>(act: (...args: Args) => unknown, about: string, ...example: Args) {
  offers.set(act.name, {act: act as unknown as Offer['act'], about, example})
}

offer(clock.advance, 'Move the clock ahead, in milliseconds', 60_000)

const page = (result = '') => html`<!doctype html>
  <meta charset="utf-8" /><title>渡鸥 local platform</title>
  <body style="font: 15px/1.6 system-ui; max-width: 60em; margin: 2em auto">
    <h1>渡鸥 local platform</h1>
    <pre style="background: #eaf2fe; white-space: pre-wrap">${result}</pre>
    ${[...offers].map(
      ([name, {about, example}]) => html`<form method="post" action="/dev/${name}" style="margin: 0.6em 0">
        <button>${name}</button>
        <input name="args" size="40" value="${JSON.stringify(example)}" ${example.length ? '' : 'hidden'} /> ${about}
      </form>`,
    )}
  </body>`

export const devPages = new Hono()
  .use(csrf())
  .get('/', context => context.html(page()))
  .post('/:name', async context => {
    const chosen = offers.get(context.req.param('name'))
    if (!chosen) return context.notFound()
    try {
      const args: never[] = JSON.parse(String((await context.req.parseBody()).args ?? '[]'))
      return context.html(page(JSON.stringify((await chosen.act(...args)) ?? 'Done', null, 2)))
    } catch (error) {
      return context.html(page(String(error)), 400)
    }
  })
