import type {ComponentProps, ReactNode} from 'react'
import {StyleSheet} from 'react-native'
import type {Filter} from '@/Data/useFilter'
import {Colors} from '@/Theme/Colors'
import {Metrics} from '@/Theme/Metrics'
import {type FilterField, openFilter} from './FilterForm'
import {Row} from './Layout'
import {Page} from './Page'
import {PagedList, type PagedListProps} from './PagedList'
import {FilterButton, SearchBar} from './SearchBar'
import {type Tab, Tabs} from './Tabs'

type Narrowing<Values> = {
  filter?: Filter<Values>
  /** The search box, and which of the filter's values it edits. */
  search?: {name: keyof Values; placeholder?: string}
  /** The fields of the filter drawer; without them there is no "筛选". */
  fields?: readonly FilterField<Values>[]
  /** "重置" leaves the drawer open, and the list as it is until "确定". */
  resetStaysOpen?: boolean
}

type Props<Item, Values> = Pick<
  ComponentProps<typeof Page>,
  'title' | 'right' | 'onBack' | 'footer' | 'actions' | 'backdrop'
> &
  Narrowing<Values> &
  PagedListProps<Item> & {
    tabs?: readonly Tab[]
    tab?: number
    onTab?: (index: number) => void
    tightTabs?: boolean
    /** Strips of the list's own, which stay between the tabs and the rows. */
    children?: ReactNode
  }

/**
 * The frame of a paged list: search row, tabs, strips, cards and filter drawer, each where it is described.
 *
 *     const filter = useFilter({goodsName: '', conCode: ''})
 *     const list = usePagedList({key: [tab, filter.key], load: at => Api.X.list(filter.values, newestFirst(at))})
 *     <ListScreen title="合同管理" filter={filter} search={{name: 'goodsName'}} fields={fields} list={list} card={…} />
 */
export function ListScreen<Item, Values extends object>({
  title,
  right,
  onBack,
  footer,
  actions,
  backdrop,
  filter,
  search,
  fields,
  resetStaysOpen,
  tabs,
  tab = 0,
  onTab,
  tightTabs,
  children,
  ...rows
}: Props<Item, Values>) {
  const filterButton = filter && fields && (
    <FilterButton
      active={isNarrowed(filter, fields, search?.name)}
      onPress={() => void openFilter(filter, fields, resetStaysOpen)}
    />
  )
  return (
    <Page
      title={title}
      right={right ?? (!search && filterButton)}
      onBack={onBack}
      footer={footer}
      actions={actions}
      backdrop={backdrop}>
      {filter && (search || (right && fields)) ? (
        <Row gap={0} style={styles.searchRow}>
          {search && (
            <SearchBar
              placeholder={search.placeholder}
              value={String(filter.values[search.name] ?? '')}
              onChangeText={text => filter.type({[search.name]: text} as Partial<Values>)}
              onSearch={text => filter.apply({[search.name]: text} as Partial<Values>)}
            />
          )}
          {filterButton}
        </Row>
      ) : null}
      {tabs && onTab && tabs.length > 0 && <Tabs tight={tightTabs} tabs={tabs} tab={tab} onTab={onTab} />}
      {children}
      <PagedList {...rows} />
    </Page>
  )
}

/** Whether a filter is in force that only the drawer shows. */
function isNarrowed<Values>(
  {values, empty}: Filter<Values>,
  fields: readonly FilterField<Values>[],
  shown?: keyof Values,
) {
  return fields
    .flatMap(field => ('name' in field ? [field.name] : 'from' in field ? [field.from, field.to] : []))
    .some(name => name !== shown && (values[name] ?? '') !== (empty[name] ?? ''))
}

const styles = StyleSheet.create({
  searchRow: {justifyContent: 'flex-end', paddingTop: 2, paddingHorizontal: Metrics.gap, backgroundColor: Colors.white},
})
