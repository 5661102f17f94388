/*
 * Loads afresh the members handed over in the route's parameters and draws a row for each one in
 * the answer. Only their ids are taken from the parameters; names, logos and contacts come from
 * the load.
 */
import {MemberRow} from '@/Components/Member/MemberRow'
import {useLoad} from '@/Data/useLoad'
import {DetailScreen} from '@/Kit/DetailScreen'
import {Api} from '@/Service/Api'
import {navigator, useParams} from '@/State/navigator'

/** The members to whom a posting is restricted, under their present names. */
export function AllTargetMember() {
  const {AllTargetMember: targets} = useParams<'AllTargetMember'>()
  // A link could only give a text.
  const entIds = Array.isArray(targets) ? targets.map(({entId}) => entId) : []
  // Parameters that hold no array leave no ids, and the load then runs with an empty list.
  const members = useLoad({load: () => Api.GoodsInst.getEntListByIds(entIds), on: 'mount', quiet: true})

  return (
    <DetailScreen title="查看定向会员" of={members} actions={() => [{text: '返回', run: navigator.goBack}]}>
      {({list = []}) =>
        list.map(({entName, entLogoUrl, traderRealName, traderPhone}, place) => (
          <MemberRow
            key={place}
            member={{friendName: entName, friendLogoUrl: entLogoUrl, contactName: traderRealName, phone: traderPhone}}
          />
        ))
      }
    </DetailScreen>
  )
}
