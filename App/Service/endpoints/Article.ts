import {get} from '../endpoint'
import type {ArticlePage} from '../records/news'

/** Articles of the content service. */
export const Article = {
  articleListPage: get<ArticlePage, [{pageNum: number; pageSize: number}]>('articleUrl', 'articleListPage{?1}'),
  article: get('articleUrl', 'article{?1}'),
}
