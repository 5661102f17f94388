/*
 * Sets up the shops that the platform starts with. Each entry joins the register data made by
 * `founded` with the shop's own notice and description, and `seedShops` hands them to `addShop`,
 * which gives out the ids.
 */
import {ent} from '../members/seed'
import {addShop, type GivenShop} from './shops'

/**
 * `founded('2010-06-15', '武安市', 2600)` gives a begin of '2010-06-15 00:00:00', the layout that
 * editing an introduction demands, and '武安市市场监督管理局' as the authority.
 */
const founded = (day: string, district: string, registerMoney: number) => ({
  beginTime: `${day} 00:00:00`,
  registrationAuthority: `${district}市场监督管理局`,
  registerMoney,
  operateStatus: '存续',
  entType: '有限责任公司',
})

/** The newcomer has no shop. */
// biome-ignore format: one shop an entry
const seeded: GivenShop[] = [
  {entId: ent.seller, shopName: '海河再生旗舰店',
    notice: '本店重废、钢板料常年有货，每日上午更新挂牌价格。提货请提前一天预约，装车时间为8:00至17:30；车辆入园须携带提单及驾驶员身份证，雨雪天气以当日通知为准。',
    profile: {...founded('2012-04-18', '天津市静海区', 5000),
      simpleInfo: '公司位于子牙循环经济产业区，从事废钢及有色金属的回收、分拣与加工，拥有剪切、打包、破碎生产线六条，年加工能力80万吨，长期为华北地区钢铁及铸造企业供货。'}},
  {entId: ent.twinA, shopName: '华鑫金属专营店', notice: '不锈钢卷料、管料均附光谱检测报告，支持到厂看货。',
    profile: {...founded('2015-09-07', '张家港市', 3000), simpleInfo: '公司紧邻张家港沿江码头，专营不锈钢及冷轧卷板余料，水陆运输便利，货源覆盖长三角。'}},
  {entId: ent.twinB, shopName: '瑞丰再生直营店', notice: '山东省内满30吨可安排配送。',
    profile: {...founded('2018-03-22', '临沂市河东区', 1200), simpleInfo: '公司自有加工基地和运输车队，为鲁南、苏北的钢厂提供废钢加工配送服务。'}},
  {entId: ent.buyer, shopName: '恒泰钢铁直营店', notice: '长期采购重废、钢筋切头，验收合格后当日结算。',
    profile: {...founded('2006-11-02', '唐山市丰南区', 36000), simpleInfo: '公司是以废钢为主要原料的短流程钢铁企业，年产螺纹钢、线材200万吨。'}},
  {entId: ent.rival, shopName: '金鼎铸造企业店', notice: '常年收购低锰废钢及冲压边角料。',
    profile: {...founded('2010-06-15', '武安市', 2600), simpleInfo: '公司生产矿山机械及汽车用铸铁件、铸钢件，年产能12万吨。'}},
  {entId: ent.ordinary, shopName: '永顺物资回收店', notice: '承接厂区废旧物资清运，可上门估价。',
    profile: {...founded('2020-08-10', '黄骅市', 300), simpleInfo: '公司在沧州设有四处回收网点，经营废旧金属及闲置设备回收。'}},
]

/**
 * Ids are given out in the order of the list, so moving an entry changes shop ids.
 */
export function seedShops() {
  for (const given of seeded) addShop(given)
}
