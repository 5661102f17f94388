// Importing an area's services registers its answers.
import './login/smsCodes'
import './devices/services'
import './files/services'
import './members/services'

import {seedMembers} from './members/seed'

/** Fills the empty store; an area may build on those before it. */
export function seed() {
  seedMembers()
}
