import {useLoadedForm} from '@/Data/useForm'
import {DetailScreen} from '@/Kit/DetailScreen'
import {Fields} from '@/Kit/Fields'
import {isSelfEmployed} from '@/Service/records/standing'
import {useCan, useUser} from '@/State/signedIn'
import type {Flow, Kind} from './flow'
import {marketEntry} from './marketEntry'
import {Steps, useStep} from './parts'
import {phoneChange} from './phoneChange'

export const ApplyMarketCompanyFirst = () => <ApplicationForm flow={marketEntry} kind="company" />
export const ApplyMarketPersonFirst = () => <ApplicationForm flow={marketEntry} kind="person" />
export const EditPhoneCompanyFirst = () => <ApplicationForm flow={phoneChange} kind="company" />
export const EditPhonePersonFirst = () => <ApplicationForm flow={phoneChange} kind="person" />

function ApplicationForm({flow, kind}: {flow: Flow; kind: Kind}) {
  const loaded = useLoadedForm({load: flow.load, keepsTyped: true})
  const fields = flow.form.fields(kind, isSelfEmployed(useUser()))
  const can = useCan()
  useStep(flow, 'form', loaded.data?.get())
  return (
    <DetailScreen title={flow.title} of={loaded} actions={form => flow.form.actions(form, kind, can)}>
      {form => (
        <>
          <Steps at="填写申请" />
          <Fields form={form} fields={fields} />
        </>
      )}
    </DetailScreen>
  )
}
