// What the H5 pages are made of. Every text is escaped by `html`.
import {html} from 'hono/html'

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
  html`<button class="${look}" data-send="${message}">${text}</button>`

/** A field of the record that the app hands over. */
export const handedOver = (field: string, otherwise: string) => html`<span data-field="${field}">${otherwise}</span>`

/** The front page of a service: a banner, its points, its buttons. */
export const service = (title: string, lead: string | Markup, points: Sections, ...buttons: Markup[]) =>
  html`<header><h1>${title}</h1><p>${lead}</p></header><section>${paragraphs(points)}</section><footer>${buttons}</footer>`
