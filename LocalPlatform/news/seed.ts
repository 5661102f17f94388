/*
 * Fills the news and price tables with sample content. Each of the goods gets ten days of prices
 * and volumes computed from sine waves, and every region gets its own copy of each story. Dates
 * are counted back from the platform's clock.
 */
import {publicAddresses} from '../core/addressBook'
import {clock, day, dayText, hour, timeText} from '../core/clock'
import {articles, trends} from './news'

const goods = [
  ['重废', 2420],
  ['中废', 2310],
  ['破碎料', 2505],
  ['钢筋压块', 2380],
  ['生铁', 2760],
  ['冲片料', 2560],
  ['轻薄料', 1980],
] as const

const stories = [
  [
    '废钢早报：钢厂补库意愿增强，重废价格稳中有涨',
    '多家钢厂上调废钢采购价格，幅度在每吨20至40元。基地出货节奏平稳，优质重废资源偏紧。',
  ],
  [
    '电炉开工率连续三周回升，废钢日耗同步增加',
    '随着成材利润修复，独立电炉企业陆续延长生产时间，对破碎料和钢筋压块的需求明显增加。',
  ],
  [
    '港口到货量回落，再生钢铁原料库存降至月内低位',
    '受天气影响，船运到货有所减少。贸易商多持观望态度，短期内库存仍有下降空间。',
  ],
  [
    '一周综述：螺废价差收窄，市场成交以刚需为主',
    '本周废钢价格窄幅震荡，钢厂按需采购，加工基地快进快出，整体库存维持在合理水平。',
  ],
  [
    '报废汽车拆解量稳步增长，破碎料供应趋于宽松',
    '以旧换新带动报废车辆回收量上升，拆解企业产能利用率提高，破碎料报价小幅松动。',
  ],
  [
    '回收企业加快线上交易，平均成交周期缩短至两天',
    '越来越多的回收企业通过线上竞价销售废旧物资，价格更透明，回款也更及时。',
  ],
] as const

const regions = ['华北', '华东', '华南', '西南']

/**
 * Index 0 lies `count` days back and the last one is yesterday. `phase` shifts the waves so that
 * goods differ, and makes the price drift by 6 a day upwards, or 4 downwards for phases 2 and 5.
 * Phase 0 starts at the base price with a volume of 2600 + 620 = 3220.
 */
function tradingDays(base: number, phase: number, count = 10) {
  return Array.from({length: count}, (_, index) => ({
    date: dayText(clock.now() - (count - index) * day),
    price: Math.round(base + 28 * Math.sin(index * 0.8 + phase) + index * (phase % 3 === 2 ? -4 : 6)),
    volume: Math.round(2600 + 380 * Math.sin(index * 1.9 + phase * 2) + 620 * Math.cos(index * 0.6) - phase * 120),
  }))
}

export function seedNews() {
  goods.forEach(([trendProductName, base], index) => {
    trends.push({gdsGoodsId: 9001 + index, trendProductName, days: tradingDays(base, index)})
  })
  for (const region of regions) {
    for (const [title, lead] of stories) {
      // Read before the push, so from an empty table the ids run from 301 to 324. The same length
      // sets the age, 2 hours for the first article and 11.4 for the second, which keeps the table
      // newest first.
      const aid = 301 + articles.length
      articles.push({
        aid,
        title: region + title,
        createTime: timeText(clock.now() - (2 + articles.length * 9.4) * hour),
        imagePath: `${publicAddresses.imageUrl}uploads/news/${aid}.svg`,
        sections: {
          市场回顾: `${region}地区消息，${lead}`,
          后市展望:
            '业内人士认为，后市仍需关注成材走势与钢厂到货情况，建议合理控制库存。以上内容仅供参考，不构成交易建议。',
        },
      })
    }
  }
}
