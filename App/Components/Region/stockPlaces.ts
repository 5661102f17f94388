import {letterGroups} from './letterGroups'
import provinces from './provinces.generated.json'

const places = [{id: '', name: '全部', pinyin: 'quanbu'}, ...provinces]

/** The provinces whose name or pinyin holds the text, under their initials; "全部" comes first, under "#". */
export function stockPlaceSections(search: string) {
  const sought = search.trim() ? search.toLowerCase() : ''
  const kept = places.filter(({name, pinyin}) => name.includes(sought) || pinyin.includes(sought))
  return letterGroups(kept, ({id, pinyin}) => (id ? pinyin.charAt(0).toUpperCase() : '#'))
}
