/*
 * Turns either the platform's pictures or three posters kept in the app into slides of one
 * carousel, which moves on every four seconds. Both kinds fill the same frame, whose height
 * follows from the width of the column.
 */
import Gavel from 'lucide-react-native/icons/gavel'
import Recycle from 'lucide-react-native/icons/recycle'
import ShieldCheck from 'lucide-react-native/icons/shield-check'
import {StyleSheet} from 'react-native'
import {Carousel} from '@/Kit/Carousel'
import {Picture} from '@/Kit/Picture'
import {useColumnWidth} from '@/Kit/useColumnWidth'
import type {Banner} from '@/Service/records/home'
import {Colors} from '@/Theme/Colors'
import {Helpers} from '@/Theme/Helpers'
import {Metrics} from '@/Theme/Metrics'
import {Poster} from './Poster'

/** Width to height: a frame of another shape would cut a banner's words off. */
const bannerShape = 351 / 136

const builtInBanners = [
  {paint: 'navy', icon: Recycle, title: '再生资源 一站交易', text: '挂牌 · 求购 · 竞价'},
  {paint: 'red', icon: Gavel, title: '好货天天秒杀', text: '公开竞价，价格透明'},
  {paint: 'green', icon: ShieldCheck, title: '资金银行存管', text: '线上签约，放心结算'},
] as const

/** The platform's banners, which may advertise the premium membership, or the `builtIn` ones, which don't. */
export function Banners({banners, builtIn}: {banners: Banner[]; builtIn: boolean}) {
  // The gap on both sides comes off first: a frame 351 wide is 136 high, and other widths keep
  // that shape, rounded to a whole number.
  const height = Math.round((useColumnWidth() - 2 * Metrics.gap) / bannerShape)
  // The title and the picture's address serve as keys, so they must differ within a list.
  const slides = builtIn
    ? builtInBanners.map(banner => <Poster key={banner.title} {...banner} size={72} style={styles.poster} />)
    : banners.map(({picUrl}) => <Picture key={picUrl} url={picUrl} radius={0} label="活动" style={Helpers.fill} />)
  return <Carousel items={slides} slide={slide => slide} height={height} autoPlay={4000} style={styles.frame} />
}

const styles = StyleSheet.create({
  frame: {borderRadius: Metrics.radius, backgroundColor: Colors.paleBlue},
  poster: {flex: 1, paddingLeft: 22, borderRadius: 0},
})
