import type {LucideIcon} from 'lucide-react-native'
import Award from 'lucide-react-native/icons/award'
import BadgeCheck from 'lucide-react-native/icons/badge-check'
import Boxes from 'lucide-react-native/icons/boxes'
import Building from 'lucide-react-native/icons/building'
import ClipboardList from 'lucide-react-native/icons/clipboard-list'
import CreditCard from 'lucide-react-native/icons/credit-card'
import Factory from 'lucide-react-native/icons/factory'
import FileKey from 'lucide-react-native/icons/file-key'
import FilePenLine from 'lucide-react-native/icons/file-pen-line'
import Gavel from 'lucide-react-native/icons/gavel'
import IdCard from 'lucide-react-native/icons/id-card'
import KeyRound from 'lucide-react-native/icons/key-round'
import Landmark from 'lucide-react-native/icons/landmark'
import LayoutGrid from 'lucide-react-native/icons/layout-grid'
import ListChecks from 'lucide-react-native/icons/list-checks'
import MapPin from 'lucide-react-native/icons/map-pin'
import MessageSquareText from 'lucide-react-native/icons/message-square-text'
import MessageSquareWarning from 'lucide-react-native/icons/message-square-warning'
import MessagesSquare from 'lucide-react-native/icons/messages-square'
import Network from 'lucide-react-native/icons/network'
import PackagePlus from 'lucide-react-native/icons/package-plus'
import ReceiptText from 'lucide-react-native/icons/receipt-text'
import ShieldAlert from 'lucide-react-native/icons/shield-alert'
import ShieldCheck from 'lucide-react-native/icons/shield-check'
import ShoppingCart from 'lucide-react-native/icons/shopping-cart'
import SlidersHorizontal from 'lucide-react-native/icons/sliders-horizontal'
import Store from 'lucide-react-native/icons/store'
import UserRoundCheck from 'lucide-react-native/icons/user-round-check'
import UsersRound from 'lucide-react-native/icons/users-round'
import Zap from 'lucide-react-native/icons/zap'
import type {Hue} from './Emblem'

const cells: Record<string, {Icon: LucideIcon; hue: Hue}> = {
  发布采购: {Icon: ShoppingCart, hue: 'orange'},
  采购管理: {Icon: ListChecks, hue: 'orange'},
  发布现货: {Icon: PackagePlus, hue: 'orange'},
  现货管理: {Icon: Boxes, hue: 'orange'},
  发布秒杀: {Icon: Zap, hue: 'red'},
  秒杀发盘: {Icon: Gavel, hue: 'red'},
  洽谈管理: {Icon: MessagesSquare, hue: 'blue'},
  订单管理: {Icon: ClipboardList, hue: 'blue'},
  合同管理: {Icon: FilePenLine, hue: 'blue'},
  资产合同管理: {Icon: Building, hue: 'blue'},
  异议管理: {Icon: MessageSquareWarning, hue: 'slate'},
  违约管理: {Icon: ShieldAlert, hue: 'slate'},
  我的秒杀: {Icon: Gavel, hue: 'red'},
  资产秒杀: {Icon: Factory, hue: 'red'},
  报名审核: {Icon: UserRoundCheck, hue: 'green'},
  商家入驻: {Icon: Store, hue: 'green'},
}

const rows: Record<string, LucideIcon> = {
  会员信息: IdCard,
  会员认证: BadgeCheck,
  会员权限: KeyRound,
  企业授权: FileKey,
  银行卡管理: CreditCard,
  平安银行认证: ShieldCheck,
  稠州银行账户管理: Landmark,
  服务费对账结算: ReceiptText,
  证书管理: Award,
  常用地址与联系人管理: MapPin,
  我的定向会员: UsersRound,
  交易设置管理: SlidersHorizontal,
  子账户管理: Network,
  订阅短信通知: MessageSquareText,
}

export const cellEmblem = (label: string) => cells[label] ?? {Icon: LayoutGrid, hue: 'blue' as const}

export const rowIcon = (label: string) => rows[label] ?? LayoutGrid
