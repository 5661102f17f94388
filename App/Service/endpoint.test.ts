import {expect, test} from 'vitest'
import {fillPath} from './endpoint'

test.each([
  ['detail/{1}/{2}', [7, 'a'], 'detail/7/a'],
  ['detail/{id}', [{id: '../pay?x=1#'}], 'detail/..%2Fpay%3Fx%3D1%23'],
  ['detail/{1}', ['..'], 'detail/%252E%252E'],
  ['detail?id={1}', ['1&admin=1'], 'detail?id=1%26admin%3D1'],
  ['list?page={2.pageNumber}', [{}, {pageNumber: 3}], 'list?page=3'],
  [
    'list{?2}',
    [{}, {page: 1, size: undefined, sort: ['status', 'time,desc']}],
    'list?page=1&sort=status&sort=time,desc',
  ],
  ['list{?1}', [], 'list'],
  ['review/{1}/通过', ['重废'], 'review/%E9%87%8D%E5%BA%9F/%E9%80%9A%E8%BF%87'],
])('%s with %j', (path, args, filled) => expect(fillPath(path, args)).toBe(filled))
