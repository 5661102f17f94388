import ArrowLeftRight from 'lucide-react-native/icons/arrow-left-right'
import FilePlus from 'lucide-react-native/icons/file-plus'
import SquarePen from 'lucide-react-native/icons/square-pen'
import Trash from 'lucide-react-native/icons/trash'
import {useState} from 'react'
import {StyleSheet} from 'react-native'
import {run} from '@/Data/run'
import {type Form, useValue} from '@/Data/useForm'
import {useLoad} from '@/Data/useLoad'
import {TextButton} from '@/Kit/Button'
import {choose, confirm} from '@/Kit/dialogs'
import {Card, Row} from '@/Kit/Layout'
import {Placeholder} from '@/Kit/Placeholder'
import {Tap} from '@/Kit/Tap'
import {Text} from '@/Kit/Text'
import {Api} from '@/Service/Api'
import {failed} from '@/Service/answer'
import type {Id} from '@/Service/records/common'
import {type AucRuleTpl, Editing, type TemplateEntry} from '@/Service/records/ruleTemplate'
import {navigator} from '@/State/navigator'
import {useCan} from '@/State/signedIn'
import {Colors} from '@/Theme/Colors'
import {Helpers} from '@/Theme/Helpers'
import {Metrics} from '@/Theme/Metrics'
import {applicable} from '@/Utils/checks'
import {is} from '@/Utils/codes'
import type {OfferTrade} from '../Trade/offerTradeRules'
import {takeSaved} from './justSaved'
import {TemplateGroups} from './TemplateGroups'
import {holdsRules, placedAmong, templateButtons, templateToShow} from './templateRules'
import {templateRows} from './templateWording'

/** Puts the template into the form, and gives the list or a failure. */
async function show(form: Form<OfferTrade>, list: TemplateEntry[], id?: Id) {
  const template = id === undefined ? undefined : await Api.Auction.getAucRuleTpl(id)
  if (failed(template)) return template
  const shown = {template: template && placedAmong(list, template), templateLoaded: true}
  form.set(shown)
  if (template && holdsRules(form.get().rules, template)) form.stored(shown)
  return list
}

/** A template that was just made shows by itself only on an offer that was never saved with one. */
async function loadTemplates(form: Form<OfferTrade>, savedWith?: Id) {
  const list = await Api.Auction.getAucRuleTplList()
  if (failed(list)) return list
  const {template, aucRuleTplId} = form.get()
  const own = savedWith ?? aucRuleTplId
  const made = takeSaved()
  return show(form, list, templateToShow(list, [own ? undefined : made, template?.aucRuleTplId, own]))
}

/** The rules under which an offer is published. They are read anew on each return, as from their editor. */
export function TemplateBox({form, savedWith}: {form: Form<OfferTrade>; savedWith?: Id}) {
  const templates = useLoad({load: () => loadTemplates(form, savedWith)})
  const template = useValue(form, trade => trade.template)
  const may = templateButtons(useCan(), template)
  const list = templates.data ?? []
  const place = list.findIndex(({aucRuleTplId}) => is(template?.aucRuleTplId, aucRuleTplId))

  const openEditor = (isNew: number, editTem?: Id) =>
    navigator.navigate('NewOfferTemplate', {isNew, editTem, isAucAss: form.get().assetAucStatus})

  async function switchTemplate() {
    const options = list.map(({name, aucRuleTplId}) => ({label: name, value: aucRuleTplId}))
    const id = await choose(options, {title: '切换模板', chosen: list[place]?.aucRuleTplId})
    if (id !== undefined) await run(() => show(form, list, id))
  }

  async function remove() {
    const question = {title: '删除模板？', message: '您是否确认删除当前模板', ok: '删除'}
    if (!template || !(await confirm({...question, cautious: true, okFirst: false}))) return
    if (failed(await run(() => Api.Auction.deleteAucRuleTpl(template.aucRuleTplId), {done: '删除成功'}))) return
    form.set({template: undefined})
    await show(form, list, list[place - 1]?.aucRuleTplId)
    await templates.reload()
  }

  const buttons = applicable([
    {text: '新建模板', Icon: FilePlus, when: may.create, run: () => openEditor(Editing.create)},
    {text: '编辑模板', Icon: SquarePen, when: may.edit, run: () => openEditor(Editing.change, template?.aucRuleTplId)},
    {text: '删除模板', Icon: Trash, when: may.remove, run: remove},
  ])

  return (
    <Card gap={0} style={styles.card}>
      <Row gap={0} style={buttons.length > 0 && Helpers.lineBelow}>
        {buttons.map(({text, Icon, run}) => (
          <Tap key={text} onPress={run} style={[Helpers.fillCenter, styles.button]}>
            <Icon size={20} strokeWidth={1.7} color={Colors.mainTone} />
            <Text size="small" color="gray6">
              {text}
            </Text>
          </Tap>
        ))}
      </Row>
      {template ? (
        <Summary template={template} onSwitch={switchTemplate} />
      ) : (
        <Placeholder of={templates} empty="暂无模板" />
      )}
    </Card>
  )
}

function Summary({template, onSwitch}: {template: AucRuleTpl; onSwitch: () => unknown}) {
  const [isOpen, setOpen] = useState(false)
  return (
    <>
      <Tap onPress={onSwitch} style={styles.heading}>
        <Text fill size="large" color="word" bold lines={1}>
          {template.name}
        </Text>
        <Text color="mainTone">切换模板</Text>
        <ArrowLeftRight size={15} color={Colors.mainTone} />
      </Tap>
      <TemplateGroups groups={templateRows(template).slice(0, isOpen ? undefined : -2)} />
      <TextButton text={isOpen ? '收起详情' : '展开详情'} onPress={() => setOpen(!isOpen)} />
    </>
  )
}

const styles = StyleSheet.create({
  card: {paddingVertical: 0},
  button: {height: 66, gap: 4},
  heading: {height: Metrics.touch + 6, gap: 4, flexDirection: 'row', alignItems: 'center'},
})
