// What the H5 pages are made of. Every text is escaped by `html`.
import {html} from 'hono/html'
import {type AnyEndpoint, fillPath} from '@/Service/endpoint'
import {publicAddresses} from '../core/addressBook'

export type Markup = ReturnType<typeof html>

/** Draws a page from the query of its hash route. */
export type H5Page = (query: URLSearchParams) => Markup

export type Sections = Record<string, string>

const paragraphs = (sections: Sections) =>
  Object.entries(sections).map(([heading, text]) => html`<h2>${heading}</h2><p>${text}</p>`)

export const article = (title: string, byline: string, sections: Sections) =>
  html`<article><h1>${title}</h1><small>${byline}</small>${paragraphs(sections)}</article>`

/** A tap posts the message to the app. */
export const button = (text: string, message: string, look: 'solid' | 'hollow' = 'solid') =>
  html`<button type="button" class="${look}" data-send="${message}">${text}</button>`

/** A field of the record that the app hands over. */
export const handedOver = (field: string, otherwise: string) => html`<span data-field="${field}">${otherwise}</span>`

/** The front page of a service: a banner, its points, its buttons. */
export const service = (title: string, lead: string | Markup, points: Sections, ...buttons: Markup[]) =>
  html`<header><h1>${title}</h1><p>${lead}</p></header><section>${paragraphs(points)}</section><footer>${buttons}</footer>`

const urlOf = ({base, path}: AnyEndpoint) => publicAddresses[base] + fillPath(path, [])

type Calls = {post: AnyEndpoint; load?: AnyEndpoint}

/**
 * Acts for the member, with the token that the app hands over: it fills itself from `load`, sends its entries to
 * `post`, and on success posts "done" to the app. Ticked boxes of one name make a list.
 */
export const memberForm = ({post, load}: Calls, content: Markup, submit: string) =>
  html`<form data-post="${urlOf(post)}" data-load="${load ? urlOf(load) : ''}">${content}
    <footer><output role="alert"></output><button>${submit}</button>${button('返回', 'back', 'hollow')}</footer></form>`
