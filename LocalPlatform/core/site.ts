import {Hono} from 'hono'

/** What the platform serves besides its endpoints: H5 pages, pictures, documents, the object store. */
export const site = new Hono()

export const svgResponse = (svg: string) =>
  new Response(svg, {headers: {'Content-Type': 'image/svg+xml', 'Cache-Control': 'max-age=3600'}})
