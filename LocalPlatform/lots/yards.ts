export type Yard = {
  /** The district's six digits; the first two are the province's, the first four the city's. */
  areaCode: string
  province: string
  city: string
  area: string
  street: string
  lat: number
  lng: number
}

/** Where the seeded goods lie. */
// biome-ignore format: one yard a line
export const yards = {
  tianjin: {areaCode: '120118', province: '天津市', city: '天津市', area: '静海区', street: '子牙循环经济产业区12号', lat: 38.87, lng: 116.79},
  tangshan: {areaCode: '130207', province: '河北省', city: '唐山市', area: '丰南区', street: '临港经济开发区兴业路8号', lat: 39.58, lng: 118.09},
  handan: {areaCode: '130481', province: '河北省', city: '邯郸市', area: '武安市', street: '工业园区建设大街66号', lat: 36.7, lng: 114.2},
  cangzhou: {areaCode: '130983', province: '河北省', city: '沧州市', area: '黄骅市', street: '港城产业园纬三路5号', lat: 38.37, lng: 117.33},
  baotou: {areaCode: '150203', province: '内蒙古自治区', city: '包头市', area: '昆都仑区', street: '金属深加工园区经二路9号', lat: 40.64, lng: 109.84},
  suzhou: {areaCode: '320582', province: '江苏省', city: '苏州市', area: '张家港市', street: '锦丰镇沿江公路118号', lat: 31.96, lng: 120.64},
  linyi: {areaCode: '371312', province: '山东省', city: '临沂市', area: '河东区', street: '再生资源产业园北区3号', lat: 35.09, lng: 118.4},
  liuzhou: {areaCode: '450205', province: '广西壮族自治区', city: '柳州市', area: '柳北区', street: '北雀路物流园21号', lat: 24.36, lng: 109.4},
} satisfies Record<string, Yard>

/** A municipality is named once. */
export const regionText = ({province, city, area = ''}: {province: string; city: string; area?: string}) =>
  (city === province ? province : province + city) + area

/** In kilometres, on a flat map: good enough to sort by. */
export const distanceTo = (yard: Yard, lat: number, lng: number) =>
  111 * Math.hypot(yard.lat - lat, (yard.lng - lng) * Math.cos((lat * Math.PI) / 180))

/** A yard that a member has named. Without a map, it lies where a known one of its province does. */
export function yardAt(place: Omit<Yard, 'lat' | 'lng'>): Yard {
  const near = Object.values(yards).find(({province}) => province === place.province) ?? yards.linyi
  return {...place, lat: near.lat, lng: near.lng}
}

export const regionCodes = ({areaCode}: Pick<Yard, 'areaCode'>) => ({
  provinceCode: areaCode.slice(0, 2),
  cityCode: areaCode.slice(0, 4),
})
