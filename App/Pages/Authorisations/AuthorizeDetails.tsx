import {DocumentRow} from '@/Components/Documents/DocumentRow'
import {ReviewState} from '@/Components/Documents/ReviewState'
import {SignedCopiesView} from '@/Components/Documents/SignedCopiesView'
import {useLoad} from '@/Data/useLoad'
import {DetailScreen} from '@/Kit/DetailScreen'
import {Card} from '@/Kit/Layout'
import {Api} from '@/Service/Api'
import {type AuthorizeDetail, Origin} from '@/Service/records/authorisations'
import {navigator, useParams} from '@/State/navigator'
import {isRejected, letterOf, verdictOf} from './rules'

/** One request: its review, its letter and the signed copies. */
export function AuthorizeDetails() {
  const {authorizeCode = '', authorizeId, authorizeType} = useParams<'AuthorizeDetails'>()
  const loaded = useLoad({
    load: () => Api.MemberInfo.findApplyAuthorizeByCode({authorizeCode, authorizeType, authorizeId}),
    enabled: Boolean(authorizeCode),
  })

  function preview(request: AuthorizeDetail) {
    const {authorizeCode, fileUrl: filePath} = request
    const {type} = letterOf(authorizeType, request)
    navigator.navigate('AuthorizePreview', {authorizeCode, filePath, type, flairType: Origin.qualification})
  }

  return (
    <DetailScreen title="授权申请" of={loaded}>
      {request => (
        <>
          <ReviewState
            verdict={verdictOf(request)}
            rejection={isRejected(request) && {reason: request.rejectDescription}}
          />
          <Card>
            <DocumentRow
              name={letterOf(authorizeType, request).title}
              links={['预览', '下载']}
              onOpen={() => preview(request)}
            />
            <SignedCopiesView files={request.applyFiles} title="企业授权书" />
          </Card>
        </>
      )}
    </DetailScreen>
  )
}
