/*
 * Wraps the pages in one HTML document whose script swaps them in place. When `main` is empty, and
 * again on each hash change, `show` cuts the leading `#/` off the hash, fetches that route and
 * puts the markup into `main`. The app's record may arrive before or after the page, so `fill`
 * runs after both events: it writes the fields into their slots and, once there is a token, lets a
 * form load its stored values. A submitted form posts its entries through `call`, and `tell`
 * reports success to the app.
 */
import {html, raw} from 'hono/html'
import type {Markup} from './parts'

/**
 * Goes into the page through `raw`, since escaping would break the quotes in `content: ""`. The
 * full height of `html`, `body` and `main` belongs together: it makes `main` the scrolling box and
 * gives `.map` and `article` a height to take their percentage from. A `section` slides 28px up
 * over the `header`, whose deeper bottom padding leaves room for that. In a form's footer the
 * output spans both columns of the first row, and the hollow button is pinned to the left of the
 * second, so the submit button lands on its right although it comes earlier in the markup.
 */
const style = `
  * {box-sizing: border-box; margin: 0}
  html, body, main {height: 100%}
  body {font: 15px/1.75 system-ui, sans-serif; color: #333; background: #f4f6f9}
  main {overflow-y: auto}
  h1 {font-size: 21px; line-height: 1.4}
  h2 {font-size: 15px; margin-top: 16px}
  h2::before {content: ""; display: inline-block; width: 3px; height: 13px; margin: 0 8px -1px 0; border-radius: 2px; background: #1e68d3}
  h2 + p {margin-top: 4px; color: #666; overflow-wrap: anywhere}
  article {min-height: 100%; padding: 22px 18px; background: #fff}
  article small {display: block; padding: 6px 0 14px; border-bottom: 1px solid #eeeff0; color: #999}
  header {padding: 48px 20px 56px; color: #fff; background: radial-gradient(circle at 88% 18%, #fff2 70px, #0000 71px), linear-gradient(135deg, #124aa3, #3d8bf2)}
  header h1 {font-size: 26px}
  section {position: relative; margin: -28px 12px 0; padding: 2px 16px 18px; border-radius: 12px; background: #fff}
  footer {display: grid; gap: 10px; padding: 20px 12px}
  button {height: 44px; border: 1px solid #1e68d3; border-radius: 22px; font: inherit; font-weight: 600; color: #fff; background: #1e68d3}
  button.hollow {color: #1e68d3; background: #fff}
  form footer {position: sticky; bottom: 0; grid-template-columns: 1fr 1fr; padding: 8px 12px; background: #fff}
  form footer .hollow {grid-area: 2 / 1}
  output {grid-column: 1 / 3; color: #c81e14; text-align: center}
  .row {display: flex; align-items: center; gap: 16px; min-height: 44px; border-bottom: 1px solid #eeeff0}
  .row > :first-child {flex: 1}
  .row label {display: flex; align-items: center; gap: 4px; height: 44px}
  input, select {font: inherit; accent-color: #1e68d3}
  input[type=text], select {width: 60%; height: 36px; padding: 0 10px; border: 0; border-radius: 8px; background: #f4f6f9}
  .map {display: block; width: 100%; height: 100%; background: #f1f6fd}`

// A phone's web view calls `receiveMessage` and listens on `ReactNativeWebView`; a browser's frame uses messages.
const script = `
  const main = document.querySelector('main')
  let record = {}
  function fill() {
    for (const slot of main.querySelectorAll('[data-field]')) slot.textContent = record[slot.dataset.field] ?? slot.textContent
    const form = main.querySelector('form')
    if (form?.dataset.load && record.token) load(form)
  }
  function tell(message) {
    if (window.ReactNativeWebView) ReactNativeWebView.postMessage(message)
    else parent.postMessage(message, '*')
  }
  async function call(form, url) {
    const entries = {}
    for (const {name, type, value, checked} of form.querySelectorAll('[name]'))
      entries[name] = type === 'checkbox' ? [...(entries[name] ?? []), ...(checked ? [value] : [])] : value
    const headers = {'Content-Type': 'application/json', Authorization: 'Bearer ' + record.token}
    const answer = await fetch(url, {method: 'POST', headers, body: JSON.stringify(entries)})
      .then(response => response.json(), () => ({message: '网络连接失败'}))
    form.querySelector('output').textContent = answer.resCode === 200 ? '' : answer.message
    return answer.resCode === 200 && (answer.resData ?? {})
  }
  async function load(form) {
    form.inert = true
    const stored = await call(form, form.dataset.load)
    for (const input of stored ? form.querySelectorAll('[name]') : []) {
      if (input.type === 'checkbox') input.checked = stored[input.name]?.includes(input.value)
      else input.value = stored[input.name] ?? ''
    }
    form.inert = false
  }
  addEventListener('submit', async event => {
    if (!event.target.dataset.post) return
    event.preventDefault()
    if (await call(event.target, event.target.dataset.post)) tell('done')
  })
  function receiveMessage(text) {
    record = JSON.parse(text)
    fill()
  }
  addEventListener('message', event => event.source === parent && receiveMessage(event.data))
  addEventListener('click', event => {
    const message = event.target.closest('[data-send]')?.dataset.send
    if (message) tell(message)
  })
  async function show() {
    const response = await fetch('page?route=' + encodeURIComponent(location.hash.slice(2))).catch(() => {})
    main.innerHTML = (await response?.text()) ?? '页面加载失败'
    fill()
  }
  addEventListener('hashchange', show)
  if (!main.firstChild) show()`

/** The one document of a site. Without content of its own it asks for the page that its hash route names. */
export const shell = (content?: Markup) => html`<!doctype html>
  <html lang="zh-CN">
    <meta charset="utf-8" /><meta name="viewport" content="width=device-width, initial-scale=1" /><title>渡鸥网</title>
    <style>${raw(style)}</style>
    <main>${content}</main>
    <script>${raw(script)}</script>
  </html>`
