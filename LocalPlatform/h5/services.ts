/*
 * Serves the shell of each folder and, under `page`, the markup of the route that the shell's
 * script asks for.
 */
import {site} from '../core/site'
import {businessPages, h5Pages} from './pages'
import {article, type H5Page} from './parts'
import {shell} from './shell'

const notFound: H5Page = () => article('页面不存在', '请返回后重试', {})

for (const [folder, pages] of Object.entries({'h5-dev': h5Pages, h5: h5Pages, sjh5: businessPages})) {
  site.get(`/${folder}/`, context => context.html(shell()))
  site.get(`/${folder}/page`, context => {
    // Splits at the first question mark: `markerNews?id=5` gives `markerNews` and `id=5`.
    const [route = '', query] = (context.req.query('route') ?? '').split(/\?(.*)/)
    // `hasOwn` keeps a route such as `constructor` from finding an inherited property.
    const page = Object.hasOwn(pages, route) ? pages[route]! : notFound
    return context.html(page(new URLSearchParams(query)))
  })
}

// Stands in for the online viewer of office documents.
site.get('/op/view.aspx', context =>
  context.html(shell(article('文档预览', '本地平台不转换 Office 文档', {文档地址: context.req.query('src') ?? '—'}))),
)
