import FilePen from 'lucide-react-native/icons/file-pen'
import Trash from 'lucide-react-native/icons/trash'
import UserRound from 'lucide-react-native/icons/user-round'
import {useState} from 'react'
import {asMember, onceCertified} from '@/Components/Qualification/asMember'
import {useLoad} from '@/Data/useLoad'
import {IconButton} from '@/Kit/Button'
import {confirm} from '@/Kit/dialogs'
import {Card, Column, Row} from '@/Kit/Layout'
import {MenuRow} from '@/Kit/MenuRow'
import {Page} from '@/Kit/Page'
import {Placeholder} from '@/Kit/Placeholder'
import {Tabs} from '@/Kit/Tabs'
import {Tag} from '@/Kit/Tag'
import {Tap} from '@/Kit/Tap'
import {Text} from '@/Kit/Text'
import {Api} from '@/Service/Api'
import {type ApplyAuthorize, type AssetAuthorize, FormMode, Origin} from '@/Service/records/authorisations'
import {useFocus} from '@/State/focus'
import {navigator} from '@/State/navigator'
import {useCan, useUser} from '@/State/signedIn'
import {Colors} from '@/Theme/Colors'
import {Helpers} from '@/Theme/Helpers'
import {RequestCard} from './RequestCard'
import {entrustsPersons, mayAdd, personMark, unsentTitle} from './rules'
import {dropLetter, type Letter, loadUnsentLetters} from './unsentLetters'

const ofPersons = {title: '受委托人授权', form: 'AuthorizeAddClient'} as const
const ofDisposals = {title: '卖方处置授权', form: 'AuthorizeAddClientSeller'} as const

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
  const letters = useLoad({load: loadUnsentLetters, quiet: true})
  async function remove(letter: Letter) {
    if (!(await confirm({message: '删除后需重新生成授权书，确定要删除？'}))) return
    await dropLetter(letter)
    await letters.reload()
  }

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
      {letters.data?.map(({letter, name}) => (
        <Card key={`${letter.type} ${letter.authorizeCode}`}>
          <Row>
            <Tap onPress={() => navigator.navigate('AuthorizePreview', letter)} style={Helpers.fill}>
              <Row gap={12}>
                <FilePen size={20} strokeWidth={1.7} color={Colors.mainTone} />
                <Column gap={2} fill>
                  <Text size="large">{unsentTitle(letter.type)}</Text>
                  <Text size="note" color="gray9">
                    {name}
                  </Text>
                </Column>
              </Row>
            </Tap>
            <IconButton icon={Trash} label="删除" color="gray9" size={18} onPress={() => remove(letter)} />
          </Row>
        </Card>
      ))}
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
