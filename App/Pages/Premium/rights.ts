import type {Can} from '@/State/signedIn'

export const mayOpenSeal = (can: Can) => can('stamp:authentication:addEsignInfo')
