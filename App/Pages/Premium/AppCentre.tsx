// Applications of the platform's H5 site.
import {MemberWebPage} from '@/Components/Web/MemberWebPage'
import {useCan} from '@/State/signedIn'
import {mayOpenSeal} from './rights'

/**
 * The page learns through authority whether the seal may be opened, worked out from the member's
 * rights on each render.
 */
export function Seal() {
  return <MemberWebPage route="appCenter/electronics/index" withToken extra={{authority: mayOpenSeal(useCan())}} />
}

export const Tessora = () => <MemberWebPage route="appCenter/tessora/app/home" />
