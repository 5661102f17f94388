import {Anon} from './endpoints/Anon'
import {Article} from './endpoints/Article'
import {Auction} from './endpoints/Auction'
import {Auditor} from './endpoints/Auditor'
import {Bill} from './endpoints/Bill'
import {Breach} from './endpoints/Breach'
import {Certificate} from './endpoints/Certificate'
import {Commander} from './endpoints/Commander'
import {CommonAddress} from './endpoints/CommonAddress'
import {Contact} from './endpoints/Contact'
import {Contract} from './endpoints/Contract'
import {CZBank} from './endpoints/CZBank'
import {GoodsInStock} from './endpoints/GoodsInStock'
import {GoodsInst} from './endpoints/GoodsInst'
import {Home} from './endpoints/Home'
import {Letter} from './endpoints/Letter'
import {Limit} from './endpoints/Limit'
import {Login} from './endpoints/Login'
import {Member} from './endpoints/Member'
import {MemberInfo} from './endpoints/MemberInfo'
import {Negotiation} from './endpoints/Negotiation'
import {Objection} from './endpoints/Objection'
import {Order} from './endpoints/Order'
import {Other} from './endpoints/Other'
import {Pay} from './endpoints/Pay'
import {Permission} from './endpoints/Permission'
import {PremiumUser} from './endpoints/PremiumUser'
import {PurBuying} from './endpoints/PurBuying'
import {Search} from './endpoints/Search'
import {SmsManagement} from './endpoints/SmsManagement'
import {SubAccount} from './endpoints/SubAccount'
import {SYP} from './endpoints/SYP'

/** Every endpoint of the platform, by business area. */
export const groups = {
  Anon,
  Article,
  Auction,
  Auditor,
  Bill,
  Breach,
  CZBank,
  Certificate,
  Commander,
  CommonAddress,
  Contact,
  Contract,
  GoodsInStock,
  GoodsInst,
  Home,
  Letter,
  Limit,
  Login,
  Member,
  MemberInfo,
  Negotiation,
  Objection,
  Order,
  Other,
  Pay,
  Permission,
  PremiumUser,
  PurBuying,
  SYP,
  Search,
  SmsManagement,
  SubAccount,
}
