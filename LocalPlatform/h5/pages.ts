/*
 * Builds the page tables of two sites, keyed by hash route, with '' as the front page. The values
 * are functions, so a page is drawn anew from the query of each request. In `h5Pages` the entries
 * written after the spreads replace a spread entry of the same route.
 */
import {html} from 'hono/html'
import {bankPages} from '../funds/pingAn'
import {articles} from '../news/news'
import {appCentrePages} from '../premium/appCentre'
import {roleEditorPages} from '../staff/roleEditor'
import {flowMap, truckTrack} from './maps'
import {article, button, type H5Page, handedOver, service} from './parts'
import {policyPages} from './policies'

const back = button('返回', 'back', 'hollow')
/**
 * The greeting '您好' stands until the app hands over a record that has `entName`.
 */
const welcome = html`${handedOver('entName', '您好')}，欢迎使用`

/** The H5 site, by hash route. */
export const h5Pages: Record<string, H5Page> = {
  ...policyPages,
  ...appCentrePages,
  ...roleEditorPages,
  ...bankPages,
  '': () =>
    service(
      '渡鸥网',
      '再生资源一站式交易平台',
      {交易: '挂牌、求购、竞价，线上签约。', 结算: '资金由合作银行存管。'},
      back,
    ),
  'amap/echart': flowMap,
  'amap/pathSimplifier': truckTrack,
  // A missing `id` becomes 0 and a non-numeric one NaN, which equals nothing, so an id without an
  // article ends at the page '资讯不存在'.
  markerNews: query => {
    const news = articles.find(({aid}) => aid === Number(query.get('id')))
    return news
      ? article(news.title, `渡鸥网资讯 · ${news.createTime}`, news.sections)
      : article('资讯不存在', '请返回后重试', {})
  },
  'trdResult/app-index': query =>
    article('竞价结果公告', `竞价编号 ${query.get('aucCode') ?? '—'}`, {
      竞价结果: '本场竞价已经结束，成交结果以平台向成交人出具的《网络竞价成功确认书》为准。',
      保证金: '未成交会员的保证金将退回其资金账户。',
    }),
  goodsTrain: () =>
    service(
      '渡鸥货运',
      welcome,
      {在线找车: '按提单发布用车需求，承运车辆均经实名认证。', 全程可视: '装车、在途、过磅，实时可查。'},
      back,
    ),
  supplyChain: () =>
    service(
      '供应链金融',
      '凭真实交易，获得合作银行授信',
      {线上申请: '提交资料、签署合同均在线完成。', 随借随还: '额度循环使用，按日计息。'},
      button('立即申请', 'biz/newHome'),
      back,
    ),
}

/** The business system's site. */
export const businessPages: Record<string, H5Page> = {
  '': () =>
    service(
      '业务系统',
      welcome,
      {收货管理: '扫码登记进厂车辆，记录过磅与质检结果。', 库存台账: '按料型和货位查看结存。'},
      button('开启相机权限', JSON.stringify({action: 'checkCameraPermission'})),
      button('返回', JSON.stringify({action: 'goBack'}), 'hollow'),
    ),
}
