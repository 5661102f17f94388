/*
 * Two screens stand on one member record: an editable certification form and a locked view of the
 * same entries. Both load through one hook that turns the record into a `OnePage`, and both take
 * their rows from `onePageFields`. In the form, pressing submit runs the checks, builds the body
 * and sends it, then leaves for the login page. The locked view sends nothing; its one button
 * leads to the certification home and is disabled while a review is running.
 */
import {run} from '@/Data/run'
import {checked, type Form, useLoadedForm} from '@/Data/useForm'
import {DetailScreen} from '@/Kit/DetailScreen'
import {Fields} from '@/Kit/Fields'
import {radioField, shownField} from '@/Kit/fieldKinds'
import {NoticeBar} from '@/Kit/NoticeBar'
import {Api} from '@/Service/Api'
import {failed} from '@/Service/answer'
import type {UsrEntAuth} from '@/Service/records/qualification'
import {isPerson} from '@/Service/records/standing'
import {navigator, to} from '@/State/navigator'
import {subjects} from '../subjects'
import {onePageFields} from './onePageFields'
import {isUnderReview, type OnePage, onePageBody, onePageChecks, onePageOf} from './onePageRules'

function useRecordForm(formOf: (record: UsrEntAuth) => OnePage) {
  // A failed answer is passed on untouched, so `formOf` receives a real record and need not test
  // for failure itself.
  async function load() {
    const record = await Api.MemberInfo.selectUsrAuthDetailInfo({authType: 0})
    return failed(record) ? record : formOf(record)
  }
  return useLoadedForm({load, quiet: true})
}

/** The certification on one page: typed, without recognition, draft or face check. Only a link opens it. */
export function CompanyOrPerson({isShowVip}: {isShowVip?: boolean}) {
  const loaded = useRecordForm(onePageOf)
  const fields = [
    radioField<OnePage, 'authType'>('authType', '认证类型', subjects, {required: true}),
    ...onePageFields({hint: isShowVip ? '请与签约银行的个人开户信息一致' : undefined}),
  ]
  return (
    <DetailScreen title="会员认证" of={loaded} actions={form => [{text: '提交认证', run: () => submit(form)}]}>
      {form => <Fields form={form} fields={fields} />}
    </DetailScreen>
  )
}

async function submit(form: Form<OnePage>) {
  // Without a page from `checked` nothing is sent. The body is built from the page returned here,
  // not from a later state of the form.
  const page = checked(form, onePageChecks)
  if (!page) return
  const texts = {loading: '提交中...', done: '提交成功，请重新登录！'}
  await run(() => Api.MemberInfo.editUsrEntAuth(onePageBody(page)), {...texts, leaveFor: to('LoginPage')})
}

const lockedFields = [
  shownField<OnePage>('认证类型', page => (isPerson(page) ? '个人认证' : '企业认证')),
  ...onePageFields({locked: true}),
]

/** The same record, read-only. */
export function Moderated() {
  // The record's own `authType` replaces the one from `onePageOf`, which turns every record that
  // is not an enterprise into a person. Here a third kind keeps its own code.
  const loaded = useRecordForm(record => ({...onePageOf(record), authType: Number(record.authType)}))
  // Before the record arrives there is no form to ask, so an empty record takes its place.
  const underReview = isUnderReview(loaded.data?.get().record ?? {})
  const again = {text: '重新提交认证', disabled: underReview, run: () => navigator.navigate('MCertificationHome')}
  return (
    <DetailScreen title="会员认证" of={loaded} actions={() => [again]}>
      {form => (
        <>
          {underReview && <NoticeBar text="资料审核中，请耐心等待" />}
          <Fields form={form} fields={lockedFields} />
        </>
      )}
    </DetailScreen>
  )
}
