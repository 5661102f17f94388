import ChevronRight from 'lucide-react-native/icons/chevron-right'
import TriangleAlert from 'lucide-react-native/icons/triangle-alert'
import {asMember} from '@/Components/Qualification/asMember'
import {run} from '@/Data/run'
import {useLoad} from '@/Data/useLoad'
import {DetailScreen} from '@/Kit/DetailScreen'
import {notice} from '@/Kit/dialogs'
import {Row} from '@/Kit/Layout'
import {Tap} from '@/Kit/Tap'
import {Text} from '@/Kit/Text'
import {Api} from '@/Service/Api'
import {failed} from '@/Service/answer'
import {
  type ApplyAuthorize,
  type AuthorizeRequest,
  FormMode,
  LetterMode,
  Origin,
  RequestKind,
} from '@/Service/records/authorisations'
import {Config} from '@/State/Config'
import {navigator, useParams} from '@/State/navigator'
import {useCan} from '@/State/signedIn'
import {tones} from '@/Theme/Colors'
import {Metrics} from '@/Theme/Metrics'
import {byCode} from '@/Utils/codes'
import {RequestCard} from './RequestCard'
import {cardDue, headingOf, mayChange, mayRevoke, offersRenewal, offersRetry, requestInForce} from './rules'
import {signLetter} from './unsentLetters'

/** The requests of one entrusted person's authorisation. */
export function AuthorizeItem() {
  const {entId, authorizeCode = ''} = useParams<'AuthorizeItem'>()
  const loaded = useLoad({
    load: () => asMember(own => Api.MemberInfo.getAuthorizeListByEntId({entId: entId ?? own.entId, authorizeCode})),
    enabled: Boolean(authorizeCode),
  })
  const can = useCan()
  return (
    <DetailScreen
      title="企业授权"
      of={loaded}
      actions={([person]) => {
        const inForce = person && requestInForce(person)
        return [
          {text: '撤销授权', when: inForce && mayRevoke(can), run: () => revoke(authorizeCode)},
          {text: '变更', when: inForce && mayChange(can), run: () => inForce && change({...inForce, authorizeCode})},
        ]
      }}>
      {([person]) => (
        <>
          {person && offersRenewal(person, can) && <RenewalBar person={person} />}
          {person?.infos?.map((info, index) => {
            const request = {...info, authorizeCode}
            const retry = {text: '重新申请', when: offersRetry(request, can), run: () => applyAgain(request)}
            return <RequestCard key={index} title={headingOf(info.authorizeType)} request={request} actions={[retry]} />
          })}
        </>
      )}
    </DetailScreen>
  )
}

const flairType = Origin.authorisations

const toForm =
  (type: number) =>
  ({authorizeCode, authorizeId}: AuthorizeRequest) =>
    navigator.navigate('AuthorizeAddClient', {authorizeCode, authorizeId, type, flairType})

const change = toForm(FormMode.change)

const applyAgain = (request: AuthorizeRequest) =>
  byCode(request.authorizeType, {
    [RequestKind.application]: toForm(FormMode.create),
    [RequestKind.change]: change,
    [RequestKind.revocation]: () => revoke(request.authorizeCode),
  })?.(request)

async function revoke(authorizeCode: string) {
  const letter = await run(() => Api.MemberInfo.cancelAuthorize({authorizeCode}), {loading: '提交中...'})
  if (failed(letter)) return
  signLetter({authorizeCode, filePath: letter.filePath, type: LetterMode.revocation, flairType})
}

function RenewalBar({person}: {person: ApplyAuthorize}) {
  const {authorizeCode, newPeriodValidity = ''} = person
  const {text, tone} = cardDue(person)
  const {color, backgroundColor} = tones[tone]

  async function prompt() {
    const message = `请于${newPeriodValidity}前完成更新，如有问题请联系客服${Config.phone}`
    if (await notice({title: '系统提示', message, ok: '确定', modal: false})) {
      navigator.navigate('AuthorizeUpdate', {authorizeCode})
    }
  }

  return (
    <Tap onPress={prompt}>
      <Row style={{height: Metrics.touch, paddingHorizontal: Metrics.gap, borderRadius: 8, backgroundColor}}>
        <TriangleAlert size={16} color={color} />
        <Text fill style={{color}}>
          {text}
        </Text>
        <ChevronRight size={18} color={color} />
      </Row>
    </Tap>
  )
}
