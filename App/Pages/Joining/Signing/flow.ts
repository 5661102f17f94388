// Market entry and the change of phone are one road: fill in, sign, wait for the review. A `Flow` says how they differ.
import type {CopiesOptions} from '@/Components/Documents/SignedCopiesInput'
import type {Form} from '@/Data/useForm'
import type {Action} from '@/Kit/Button'
import type {Table} from '@/Kit/Fields'
import type {Answer} from '@/Service/answer'
import {
  type ApplyMarket,
  type MarketStage,
  type PhoneModify,
  type SignedFile,
  SigningWay,
  type Step,
} from '@/Service/records/applications'
import {isSelfEmployed} from '@/Service/records/standing'
import type {Destination} from '@/State/navigator'
import {type Can, getUserInfo} from '@/State/signedIn'

export type Application = ApplyMarket & PhoneModify

/** Which of a step's two screens. An individual business fills in the company's form. */
export type Kind = 'company' | 'person'

type Routes<Prefix extends string> = {
  form: Record<Kind, `${Prefix}${Capitalize<Kind>}First`>
  signing: Record<Kind, `${Prefix}${Capitalize<Kind>}Second`>
  review: Record<Kind, `${Prefix}${Capitalize<Kind>}Third`>
  preview: `${Prefix}Preview`
}

export type Way = 'online' | 'paper'

export type Flow = {
  title: string
  routes: Routes<'ApplyMarket' | 'EditPhone'>
  load: () => Promise<Answer<Application>>
  paper: {name: string; url: (application: Application) => string | undefined}
  /** Its screens point on to the trading permissions. */
  leadsToPermissions: boolean
  /** Where an application belongs that the screen of this step does not serve: without a screen, where the road began. */
  moveOn: (at: Step, application: Application) => 'stay' | Destination | undefined
  /** Leaves what is over for good: for other screens, or without any for where the road began. */
  exit: (...to: Destination[]) => void

  form: {
    fields: (kind: Kind, individual: boolean) => Table<Application>
    actions: (form: Form<Application>, kind: Kind, can: Can) => Action[]
  }

  /** An enterprise's signing. */
  company: {
    /** 'open' while the way can be chosen. */
    state: (application: Application) => 'open' | Way
    preselected: (application: Application) => Way
    /** The signed copy is uploaded once the way is 'fixed', or while it is still 'open' and sent with the choice. */
    uploadsWhen: 'open' | 'fixed'
    copies: CopiesOptions
    signOnline: (application: Application) => unknown
    resumeOnline: (application: Application) => unknown
    /** Fixes the way on paper, where that is a step of its own. */
    startOnPaper?: (application: Application) => Promise<unknown>
    /** Whether the paper to print is ready, where that takes time. */
    isPrintable?: (application: Application) => boolean
    sendCopies: (application: Application, copies: SignedFile[]) => Promise<unknown>
  }

  /** The signing in the app, by face and hand. */
  person: {
    purpose: number
    isSigned: (application: Application) => boolean
    maySignAgain: (can: Can) => boolean
    submit: (application: Application) => Promise<unknown>
  }

  revoke: (application: Application, way: Way | 'inApp') => Promise<unknown>

  review: {
    stage: (application: Application, kind: Kind) => MarketStage | undefined
    /** The two lines that confirm a submission. */
    submitted: {title: string; text: string}
    /** The `SigningWay` of an enterprise, and what it uploaded. */
    way: (application: Application) => number | undefined
    copies: (application: Application) => SignedFile[] | undefined
  }
}

/** The form of a member who has signed in the app: an individual business's is the company's. */
export const ownForm = ({routes}: Flow): Destination => ({
  name: routes.form[isSelfEmployed(getUserInfo()) ? 'company' : 'person'],
})

/** An individual business signs in the app, with its operator as signatory. */
export const operatorSigns = ({legalRep, idNo}: Application) =>
  isSelfEmployed(getUserInfo()) && {applyType: SigningWay.inApp, authorizerName: legalRep, authorizerIdNo: idNo}
