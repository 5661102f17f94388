import {checked, type Form, useLoadedForm} from '@/Data/useForm'
import {DetailScreen} from '@/Kit/DetailScreen'
import {Fields} from '@/Kit/Fields'
import {Api} from '@/Service/Api'
import {failed} from '@/Service/answer'
import {FormMode, Origin} from '@/Service/records/authorisations'
import {useParams} from '@/State/navigator'
import {useCan} from '@/State/signedIn'
import {is} from '@/Utils/codes'
import {disposalForm, entrustedForm, type FormKind, renewalForm} from './documentForms'

export const AuthorizeAddClient = () => <DocumentForm kind={entrustedForm} />
export const AuthorizeAddClientSeller = () => <DocumentForm kind={disposalForm} />
export const AuthorizeUpdate = () => <DocumentForm kind={renewalForm} />

/** A new one is filled from photos. A stored one cannot be edited: a change only generates its letter anew. */
function DocumentForm<Values extends object>({kind}: {kind: FormKind<Values>}) {
  const params = {type: FormMode.create, flairType: Origin.authorisations, ...useParams<'AuthorizeAddClient'>()}
  const {authorizeCode = '', authorizeId = ''} = params
  const isStored = !is(params.type, FormMode.create)
  const can = useCan()

  async function load() {
    const stored = isStored ? await Api.MemberInfo.findApplyAuthorizeByCode({authorizeCode, authorizeId}) : undefined
    return failed(stored) ? stored : kind.valuesOf(stored)
  }

  const loaded = useLoadedForm<Values>({load, quiet: true})

  async function send(form: Form<Values>) {
    const values = checked(form, kind.checks)
    if (values) await kind.send(values, params)
  }

  return (
    <DetailScreen title={kind.title} of={loaded} actions={form => kind.buttons(params, can, () => send(form))}>
      {form => <Fields form={form} fields={kind.fields(isStored)} />}
    </DetailScreen>
  )
}
