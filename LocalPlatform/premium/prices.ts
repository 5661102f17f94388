// The price service. A price follows from its goods, its city and its day, so a year of them needs no table.
import {PremiumUser} from '@/Service/endpoints/PremiumUser'
import type {Id} from '@/Service/records/common'
import type {PeriodPrice, PricedGoods, PriceInterval, RegionCodes} from '@/Service/records/prices'
import {roundTo} from '@/Utils/decimal'
import {clock, day, dayText} from '../core/clock'
import {answer, answerOpen} from '../core/handlers'
import {within} from '../core/paging'
import {found, refuse} from '../core/refuse'
import {catalogue, type Goods} from '../lots/catalogue'
import {regionText, type Yard, yards} from '../lots/yards'
import {isPremium, type Member} from '../members/members'

/**
 * The keys are category names and also decide which goods have a price at all: `priced` keeps only
 * goods whose `catName` is listed here, which is why `dayPrice` can look one up with `!`.
 */
const usualPrices: Record<string, number> = {
  重型废钢: 3300,
  中小型废钢: 3050,
  加工废钢: 2750,
  废铜: 62_000,
  废铝: 16_500,
  废不锈钢: 9800,
}
const projectName = '渡鸥行情'

const priced = catalogue.filter(({catName}) => catName in usualPrices)
/**
 * The ids are positions in the catalogue's order of groups, starting at 1, so reordering the
 * catalogue changes them.
 */
const groups = [...Map.groupBy(priced, ({group}) => group)].map(([catName, goods], index) => ({
  gdsCategoryId: index + 1,
  catName,
  goods,
}))

/**
 * Takes the id as text or number, and refuses one that no group has.
 */
function varietiesOf(groupId: Id) {
  const {goods} = found(
    groups.find(({gdsCategoryId}) => gdsCategoryId === Number(groupId)),
    '品种不存在',
  )
  // Several goods share a category, so the map keyed by `catId` leaves one entry for each.
  return [...new Map(goods.map(({catId, catName}) => [catId, {catId, catName}])).values()]
}

/**
 * An area code of 130207 gives the province 130000 and the city 130200.
 */
const codesOf = ({areaCode}: Yard) => ({
  provinceCode: `${areaCode.slice(0, 2)}0000`,
  cityCode: `${areaCode.slice(0, 4)}00`,
})
/**
 * The area is blanked so that the text describes the yard's place without it, in keeping with the
 * two codes.
 */
const placeOf = (yard: Yard) => ({...codesOf(yard), addressOther: regionText({...yard, area: ''}), projectName})

/**
 * An absent code filters nothing. `cityCode` may be a city's code or an area's: 130200 finds every
 * yard in that city, 130207 only those of that area.
 */
const yardsIn = ({provinceCode, cityCode}: Partial<RegionCodes>) =>
  Object.values(yards).filter(yard => {
    const own = codesOf(yard)
    return (
      (!provinceCode || provinceCode === own.provinceCode) &&
      (!cityCode || [own.cityCode, yard.areaCode].includes(cityCode))
    )
  })

/**
 * Uses no random number: the same goods, yard and date give the same price on every call, so the
 * lists agree with one another.
 */
function dayPrice({goodsId, catName}: Goods, yard: Yard, daysAgo: number) {
  const time = clock.now() - daysAgo * day
  // The number of whole days since 1970, taken from the date text so that the hour does not matter
  // and a price holds for the whole day.
  const today = Math.floor(Date.parse(dayText(time)) / day)
  const phase = goodsId + yard.lat
  // The usual price is moved by up to 4% for the goods and up to 1% for the yard.
  const usual = usualPrices[catName]! * (1 + 0.04 * Math.sin(goodsId) + 0.01 * Math.sin(yard.lng))
  // Two waves move the price over time: 5% with a period of about 295 days (47 × 2π) and 1.2% with
  // one of about 40 days. The result is rounded to a multiple of 5.
  const averageOn = (date: number) =>
    Math.round((usual * (1 + 0.05 * Math.sin(date / 47 + phase) + 0.012 * Math.sin(date / 6.3 + phase))) / 5) * 5
  const averagePrice = averageOn(today)
  // For a usual price of 3300 this is 30, for 62,000 it is 620, so high and low keep in step with
  // the price level.
  const spread = Math.round(usual / 1000) * 10
  return {
    currentDay: dayText(time),
    currentWeek: `周${'日一二三四五六'[new Date(time).getDay()]}`,
    hightPrice: averagePrice + spread,
    lowPrice: averagePrice - spread,
    averagePrice,
    yesAveragePrice: averageOn(today - 1),
  }
}

type Day = ReturnType<typeof dayPrice>

const checkPremium = (member: Member) => isPremium(member) || refuse('成为高级会员可查看价格')

/** Newest first. */
function daysOf(member: Member, asked: PricedGoods & Partial<PriceInterval>) {
  // Checked before the lookups, so a member without premium gets this refusal even for goods that
  // do not exist.
  checkPremium(member)
  const goods = found(
    priced.find(({goodsId}) => goodsId === Number(asked.goodsId)),
    '该品名暂无价格',
  )
  // A city's price is that of its first matching yard. Without a `cityCode` the request is refused
  // and no yard is guessed.
  const yard = found(asked.cityCode ? yardsIn({cityCode: asked.cityCode})[0] : undefined, '该地区暂无价格')
  // Index 0 is today and 365 the oldest, which gives the newest-first order that `periodOf` and
  // `latestPeriods` rely on.
  const year = Array.from({length: 366}, (_, daysAgo) => dayPrice(goods, yard, daysAgo))
  // Noon stands for the day in the comparison, well away from midnight at either end of the
  // interval.
  return year.filter(({currentDay}) => within(`${currentDay} 12:00:00`, asked.starDay, asked.endDay))
}

/**
 * Expects a list that is newest first and not empty: the last entry is the start, the first the
 * end. Groups made by `Map.groupBy` hold at least one day, so the division is never by zero.
 */
const periodOf = (dayList: Day[]): PeriodPrice => ({
  startDay: dayList.at(-1)?.currentDay,
  endDay: dayList[0]?.currentDay,
  hightPrice: Math.max(...dayList.map(({hightPrice}) => hightPrice)),
  lowPrice: Math.min(...dayList.map(({lowPrice}) => lowPrice)),
  averagePrice: roundTo(dayList.reduce((sum, {averagePrice}) => sum + averagePrice, 0) / dayList.length, 2),
  dayList,
})

/**
 * The map keeps its keys in the order first met, so the periods come newest first and the slice
 * keeps the 12 latest.
 */
const latestPeriods = (days: Day[], periodKey: (currentDay: string) => unknown) =>
  [...Map.groupBy(days, ({currentDay}) => periodKey(currentDay)).values()].slice(0, 12).map(periodOf)

/** Weeks begin on Monday; the days are counted from a Thursday. */
const weekOf = (date: string) => Math.floor((Date.parse(date) / day + 3) / 7)

answerOpen(PremiumUser.getcateList, () => groups.map(({goods, ...group}) => group))

answer(PremiumUser.getChildCategoryListById, ({body}) =>
  varietiesOf(body.gdsCategoryId).map(({catId, catName}) => ({gdsCategoryId: catId, catName})),
)

// One row for each pairing of variety and yard: two varieties and three yards give six.
answer(PremiumUser.getAdrrByCatIdList, ({member, body}) => {
  checkPremium(member)
  return varietiesOf(body.parentCatId)
    .filter(({catId}) => !body.catId || catId === Number(body.catId))
    .flatMap(variety => yardsIn(body).map(yard => ({...variety, ...placeOf(yard)})))
})

answer(PremiumUser.getTodayPriceList, ({member, body}) => {
  checkPremium(member)
  const wanted = priced.filter(
    ({catId, goodsId}) => catId === Number(body.catId) && (!body.goodsId || goodsId === Number(body.goodsId)),
  )
  return wanted.flatMap(goods =>
    yardsIn(body).map(yard => {
      // `currentWeek` is dropped and `currentDay` goes out as `endDay`; the remaining price fields
      // pass unchanged.
      const {currentDay, currentWeek, ...price} = dayPrice(goods, yard, 0)
      return {
        ...price,
        ...placeOf(yard),
        catId: goods.catId,
        goodsId: goods.goodsId,
        goodsName: goods.name,
        endDay: currentDay,
      }
    }),
  )
})

// The first day is the newest in the interval asked for, and today when none is given.
answer(PremiumUser.getTodayPriceByGdsId, ({member, body}) => daysOf(member, body)[0]!)
// Adding 3 moves the week's border to Monday: Sunday 1970-01-04 is day 3 and gives 0, Monday the
// 5th is day 4 and gives 1.
answer(PremiumUser.getWeekPriceList, ({member, body}) => latestPeriods(daysOf(member, body), weekOf))
answer(PremiumUser.getMonthPriceList, ({member, body}) => latestPeriods(daysOf(member, body), date => date.slice(0, 7)))
// A constant key puts all the days into a single period, so the answer is a list of one, or empty
// when no day matches.
answer(PremiumUser.getIntervalPriceList, ({member, body}) => latestPeriods(daysOf(member, body), () => 'one'))

// Turned to oldest first for a time axis. The two lists belong together by index, so both must
// come from the same `days`.
answer(PremiumUser.getTrdPriceListByYear, ({member, body}) => {
  const days = daysOf(member, body).reverse()
  return {currentTime: days.map(({currentDay}) => currentDay), averagePrice: days.map(({averagePrice}) => averagePrice)}
})
