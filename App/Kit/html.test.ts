import {expect, test} from 'vitest'
import {readHtml} from './html'

const lines = (html: string) =>
  readHtml(html).map(block =>
    'image' in block ? `[${block.image}]` : (block.marker ?? '') + block.runs.map(run => run.text).join(''),
  )

test.each([
  ['<p>甲</p>\n <div>乙<br/> 丙</div>丁', ['甲', '乙\n丙', '丁']],
  ['<ol><li>甲<li><p>乙</p></ol><ul><li>丙</li></ul>', ['1.甲', '2.乙', '•丙']],
  ['厚度 < 6mm &amp; &lt;b&gt;&#165;&#x5428;&#99999999;&constructor;', ['厚度 < 6mm & <b>¥吨&#99999999;&constructor;']],
  ['<marquee title="a>b">甲</marquee></b>', ['甲']],
  ['甲<SCRIPT>alert(1)</script><style>p{}</style><!-- 注 -->乙<script>alert(2)', ['甲乙']],
  ['<img src="javascript:alert(1)"><img onerror="alert(1)" src=https://f.cn/a.png>', ['[https://f.cn/a.png]']],
])('%s', (html, expected) => {
  expect(lines(html)).toEqual(expected)
})

test('marks nest and end, and only a web address survives in a link', () => {
  const html = `<b>甲<a href='https://f.cn/?a=1&amp;b'>乙</a></b><a onclick="x()" href="java&#115;cript:x()">丙</a>丁`
  expect(readHtml(html)).toEqual([
    {
      runs: [
        {text: '甲', bold: true},
        {text: '乙', bold: true, link: true, href: 'https://f.cn/?a=1&b'},
        {text: '丙', link: true},
        {text: '丁'},
      ],
    },
  ])
})
