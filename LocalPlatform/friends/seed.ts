import {ent} from '../members/seed'
import {addFriend, addGroup} from './friends'

/** The seller keeps everyone but the ordinary member and the newcomer. */
export function seedFriends() {
  const friendIds = (...entIds: number[]) => entIds.map(entId => addFriend(ent.seller, entId).friendId)
  addGroup(ent.seller, '贸易商', friendIds(ent.twinB, ent.twinA))
  addGroup(ent.seller, '钢厂客户', friendIds(ent.rival, ent.buyer))
  addFriend(ent.buyer, ent.seller)
}
