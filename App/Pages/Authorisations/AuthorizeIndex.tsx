import FilePen from 'lucide-react-native/icons/file-pen'
import UserRound from 'lucide-react-native/icons/user-round'
import {useState} from 'react'
import {asMember, onceCertified} from '@/Components/Qualification/asMember'
import {useLoad} from '@/Data/useLoad'
import {Card} from '@/Kit/Layout'
import {MenuRow} from '@/Kit/MenuRow'
import {Page} from '@/Kit/Page'
import {Placeholder} from '@/Kit/Placeholder'
import {Tabs} from '@/Kit/Tabs'
import {Tag} from '@/Kit/Tag'
import type {Params} from '@/routes'
import {Api} from '@/Service/Api'
import {failed} from '@/Service/answer'
import {
  type ApplyAuthorize,
  type AssetAuthorize,
  FormMode,
  Origin,
  RequestCheck,
} from '@/Service/records/authorisations'
import {useFocus} from '@/State/focus'
import {navigator, to} from '@/State/navigator'
import {Storage} from '@/State/Storage'
import {useCan, useUser} from '@/State/signedIn'
import {is} from '@/Utils/codes'
import {RequestCard} from './RequestCard'
import {entrustsPersons, mayAdd, personMark, submittedKind} from './rules'

const ofPersons = {title: '受委托人授权', form: 'AuthorizeAddClient'} as const
const ofDisposals = {title: '卖方处置授权', form: 'AuthorizeAddClientSeller'} as const

/** One that was generated on this phone, and whose signed copies have not been handed in; `of` tells whose it is. */
async function loadLetter() {
  const preview = await Storage.get<Params<'AuthorizePreview'>>('unsentLetter')
  if (!preview) return {}
  const {authorizeCode = '', type} = preview
  const request = await Api.MemberInfo.findApplyAuthorizeByCode({authorizeCode, authorizeType: submittedKind(type)})
  if (failed(request)) return {preview}
  const isUnderReview = is(request.checkType, RequestCheck.pending) && request.applyFiles?.length
  if (!isUnderReview) return {preview, of: request.assetSendName || request.name}
  // They were, but the answer was lost.
  await Storage.delete('unsentLetter')
  return {}
}

/** The member's authorisations. Every visit begins on the first tab. */
export function AuthorizeIndex() {
  const tabs = entrustsPersons(useUser()) ? [ofPersons, ofDisposals] : [ofDisposals]
  const [tab, setTab] = useState(0)
  useFocus(() => setTab(0))
  const {form} = tabs[tab] ?? ofDisposals
  const showsPersons = form === ofPersons.form
  const persons = useLoad({load: () => asMember(Api.MemberInfo.getAuthorizeListByEntId), enabled: showsPersons})
  const disposals = useLoad({load: () => asMember(Api.MemberInfo.getAssetAuthorizeListByEntId), enabled: !showsPersons})
  const list = showsPersons ? persons : disposals
  const letter = useLoad({load: loadLetter, quiet: true}).data
  const add = () => navigator.navigate(form, {type: FormMode.create, flairType: Origin.authorisations})

  return (
    <Page
      title="企业授权"
      scroll
      tab={tab}
      header={
        <Tabs
          tabs={tabs.map(({title}) => title)}
          tab={tab}
          onTab={index => (index === tab ? list.reload() : setTab(index))}
        />
      }
      actions={[{text: '新增授权', when: mayAdd(useCan()), run: () => onceCertified(add)}]}>
      {letter?.preview && (
        <Card rows>
          <MenuRow
            Icon={FilePen}
            title="授权书待上传签署文件"
            detail={letter.of}
            onPress={() => navigator.open(to('AuthorizePreview', letter.preview))}
          />
        </Card>
      )}
      {!list.data?.length && <Placeholder of={list} empty="" />}
      {showsPersons
        ? persons.data?.map(person => <PersonCard key={person.authorizeCode} person={person} />)
        : disposals.data?.map((disposal, index) => <DisposalCard key={index} disposal={disposal} />)}
    </Page>
  )
}

function PersonCard({person}: {person: ApplyAuthorize}) {
  const {entId, authorizeCode, name = ''} = person
  const mark = personMark(person)
  return (
    <Card rows>
      <MenuRow
        Icon={UserRound}
        title={name}
        detail={mark && <Tag {...mark} />}
        onPress={() => navigator.navigate('AuthorizeItem', {entId, authorizeCode})}
      />
    </Card>
  )
}

function DisposalCard({disposal}: {disposal: AssetAuthorize}) {
  const parties = [
    {label: '委托方：', value: disposal.assetSendName},
    {label: '受委托方：', value: disposal.entGeneralName},
  ]
  return <RequestCard title="授权申请" request={disposal} rows={parties} />
}
