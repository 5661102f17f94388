import {get} from '../endpoint'

/** Articles of the content service. */
export const Article = {
  articleListPage: get('articleUrl', 'articleListPage{?1}'),
  article: get('articleUrl', 'article{?1}'),
}
