/*
 * Shows which SMS notices the buying and the selling side receive, and lets a member with the
 * right switch them. The form holds two copies of the settings: the boxes change `draft`, saving
 * sends it and makes it the new `saved`, and cancelling puts `saved` back. Both tabs share this
 * form, so one save or cancel covers both sides. Loading on focus is off during editing, because
 * fresh data would replace the draft.
 */
import ChevronDown from 'lucide-react-native/icons/chevron-down'
import ChevronUp from 'lucide-react-native/icons/chevron-up'
import {useState} from 'react'
import {StyleSheet, View} from 'react-native'
import {run} from '@/Data/run'
import {type Form, useLoadedForm, useValues} from '@/Data/useForm'
import {type Action, IconButton} from '@/Kit/Button'
import {CheckBox} from '@/Kit/CheckBox'
import {DetailScreen} from '@/Kit/DetailScreen'
import {Card, Row} from '@/Kit/Layout'
import {NotContent} from '@/Kit/NotContent'
import {Tabs} from '@/Kit/Tabs'
import {Api} from '@/Service/Api'
import {failed} from '@/Service/answer'
import type {MessageSms, SmsGroup} from '@/Service/records/memberServices'
import {navigator} from '@/State/navigator'
import {useCan} from '@/State/signedIn'
import {Helpers} from '@/Theme/Helpers'
import {noData} from '@/Utils/absent'
import {isYes} from '@/Utils/codes'
import {shown} from '@/Utils/words'
import {mayEditSms} from '../rights'
import {switchEvent, switchGroup} from './switches'

/**
 * `list` is the field of MessageSms that holds the side's groups; `as const` keeps it a literal,
 * so that it can serve as a key of that type.
 */
const sides = [
  {title: '买方短信通知', list: 'buyInfo'},
  {title: '卖方短信通知', list: 'sellInfo'},
] as const

/** `collapsed` names groups by their list and place. */
type Settings = {saved: MessageSms; draft: MessageSms; collapsed: Record<string, boolean>}

async function loadSettings() {
  // Both copies begin as the same object. This works because a switch builds new groups and a new
  // draft and leaves the loaded object untouched.
  const saved = await Api.SmsManagement.findMessageSms()
  return failed(saved) ? saved : ({saved, draft: saved, collapsed: {}} as Settings)
}

export function SmsManagement() {
  const mayEdit = mayEditSms(useCan())
  const [tab, setTab] = useState(0)
  const [editing, setEditing] = useState(false)
  // What has been switched and not yet saved outlasts a look at another screen.
  const settings = useLoadedForm({load: loadSettings, on: 'focus', enabled: !editing})

  function cancel(form: Form<Settings>) {
    // Folded groups stay folded, as `collapsed` is not part of what is undone.
    form.set({draft: form.get().saved})
    setEditing(false)
  }

  async function save(form: Form<Settings>) {
    // Read once before sending, so that what is later marked as saved is exactly what was sent.
    const {draft} = form.get()
    // After a failure the draft and the editing mode remain, and the member can try again without
    // switching everything anew.
    if (failed(await run(() => Api.SmsManagement.smsEdit(draft), {loading: '保存中...', done: '修改成功'}))) return
    form.set({saved: draft})
    setEditing(false)
  }

  // The buttons come in two pairs, one for looking and one for editing. 修改 is left out when the
  // server had no data, as there is nothing to switch.
  const actionsOf = (form: Form<Settings>): Action[] => [
    {text: '关闭', when: !editing, look: 'plain', run: navigator.goBack},
    {text: '修改', when: !editing && form.get().saved !== noData, run: () => setEditing(true)},
    {text: '取消', when: editing, look: 'plain', run: () => cancel(form)},
    {text: '确定', when: editing, run: () => save(form)},
  ]

  return (
    <DetailScreen
      title="订阅短信通知"
      header={<Tabs tabs={sides} tab={tab} onTab={setTab} />}
      of={settings}
      actions={mayEdit ? actionsOf : undefined}>
      {form => <Groups form={form} list={sides[tab]!.list} editing={editing} />}
    </DetailScreen>
  )
}

function Groups({form, list, editing}: {form: Form<Settings>; list: keyof MessageSms; editing: boolean}) {
  const {draft, collapsed} = useValues(form)
  const groups = draft[list] ?? []
  if (groups.length === 0) return <NotContent text="暂无数据" />

  return groups.map((group, place) => {
    // Groups are told apart by place, such as "buyInfo 0" for the first one of the buyer's side,
    // so the folding follows the place and not the content.
    const key = `${list} ${place}`
    // A group without an entry counts as open. Pressing the arrow stores the present `open` as the
    // new `collapsed` value: true folds the group, false unfolds it.
    const open = !collapsed[key]
    // The group to replace is found by identity, so `group` must come from the same draft as
    // `groups`. The other list and the other groups are carried over as they are.
    const change = (changed: SmsGroup) =>
      form.set({draft: {...draft, [list]: groups.map(other => (other === group ? changed : other))}})
    return (
      <Card key={key} rows style={styles.card}>
        <Row spread style={[styles.head, open && Helpers.lineBelow]}>
          <CheckBox
            large
            title={shown(group.trdExplain)}
            checked={isYes(group.validFlag)}
            disabled={!editing}
            onChange={on => change(switchGroup(group, on))}
          />
          <IconButton
            icon={open === (list === 'buyInfo') ? ChevronUp : ChevronDown}
            label={(open ? '收起' : '展开') + shown(group.trdExplain)}
            color="gray9"
            size={18}
            onPress={() => form.set({collapsed: {...collapsed, [key]: open}})}
          />
        </Row>
        {open && (
          <View style={styles.events}>
            {group.child?.map((event, index) => (
              <CheckBox
                key={index}
                title={shown(event.trdExplain)}
                checked={isYes(event.validFlag)}
                disabled={!editing}
                onChange={on => change(switchEvent(group, index, on))}
              />
            ))}
          </View>
        )}
      </Card>
    )
  })
}

const styles = StyleSheet.create({card: {paddingRight: 4}, head: {minHeight: 50}, events: {paddingLeft: 24}})
