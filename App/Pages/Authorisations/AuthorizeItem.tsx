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
import {byCode, is} from '@/Utils/codes'
import {RequestCard} from './RequestCard'
import {cardDue, headingOf, offersRenewal, offersRetry} from './rules'

/** The requests of one entrusted person's authorisation. */
export function AuthorizeItem() {
  const {entId, authorizeCode = ''} = useParams<'AuthorizeItem'>()
  const loaded = useLoad({
    load: () => asMember(own => Api.MemberInfo.getAuthorizeListByEntId({entId: entId ?? own.entId, authorizeCode})),
    enabled: Boolean(authorizeCode),
  })
  const can = useCan()
  return (
    <DetailScreen title="企业授权" of={loaded}>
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

async function applyAgain({authorizeCode, authorizeId, authorizeType}: AuthorizeRequest) {
  const flairType = Origin.authorisations
  const type = byCode(authorizeType, {
    [RequestKind.application]: FormMode.create,
    [RequestKind.change]: FormMode.change,
  })
  if (type) return navigator.navigate('AuthorizeAddClient', {authorizeCode, authorizeId, type, flairType})
  if (!is(authorizeType, RequestKind.revocation)) return
  const letter = await run(() => Api.MemberInfo.cancelAuthorize({authorizeCode}), {loading: '提交中...'})
  if (failed(letter)) return
  navigator.navigate('AuthorizePreview', {
    authorizeCode,
    filePath: letter.filePath,
    type: LetterMode.revocation,
    flairType,
  })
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
