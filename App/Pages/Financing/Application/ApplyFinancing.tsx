import {type ComponentProps, type ComponentRef, useState} from 'react'
import {type ScrollView, StyleSheet, View} from 'react-native'
import {BankPage} from '@/Components/Bank/BankPage'
import type {Action} from '@/Kit/Button'
import {Dialog} from '@/Kit/dialogs'
import {Sheet} from '@/Kit/popups'
import {StepBar} from '@/Kit/StepBar'
import {animated} from '@/Kit/useEntrance'
import {Wizard} from '@/Kit/Wizard'
import {Config} from '@/State/Config'
import {useFocused} from '@/State/focus'
import {useParams} from '@/State/navigator'
import {Metrics} from '@/Theme/Metrics'
import type {Kind} from '../applicant'
import {toHub} from '../toHub'
import {steps} from './steps'

export const ApplyFinancingCompany = () => <ApplyFinancing kind="company" />
export const ApplyFinancingPerson = () => <ApplyFinancing kind="person" />

function ApplyFinancing({kind}: {kind: Kind}) {
  const {applyCode = '', source} = useParams<'ApplyFinancingCompany'>()
  const keepsEntries = useFocused() || !source
  return (
    <>
      {keepsEntries && (
        <Wizard
          title="申请鸥券"
          steps={steps[kind]}
          start={{applyCode}}
          finish={{text: '提交申请', run: toHub}}
          Bar={StepBar}
          Frame={Frame}
        />
      )}
      {!applyCode && <EntryNotice mayLeave={kind === 'person'} />}
    </>
  )
}

/** A tap on a button brings the step back to its top, whatever becomes of it. */
function Frame({header, actions = [], ...page}: ComponentProps<typeof BankPage>) {
  const [scroller, setScroller] = useState<ComponentRef<typeof ScrollView> | null>(null)
  const fromTop = (action: Action) => ({
    ...action,
    run() {
      scroller?.scrollTo({y: 0, animated})
      return action.run()
    },
  })
  const bar = <View style={styles.bar}>{header}</View>
  return <BankPage {...page} header={bar} scroller={setScroller} actions={actions.map(fromTop)} />
}

function EntryNotice({mayLeave}: {mayLeave: boolean}) {
  const [open, setOpen] = useState(true)
  const close = () => setOpen(false)
  const actions: Action[] = [
    {text: '确定', look: 'solid', run: close},
    {text: '取消', look: 'plain', when: mayLeave, run: toHub},
  ]
  return open ? (
    <Sheet place="center" onClose={close}>
      <Dialog title="提示" actions={actions}>{`请确认已和客服联系再进行融资申请,客服电话：${Config.phone}`}</Dialog>
    </Sheet>
  ) : null
}

const styles = StyleSheet.create({
  bar: {marginTop: Metrics.gap, marginHorizontal: Metrics.gap, borderRadius: Metrics.radius, overflow: 'hidden'},
})
