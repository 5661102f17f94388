/*
 * Turns permission names into yes-or-no answers for the joining pages, through the `can` lookup
 * the caller passes in. The functions hold no state, so a test can hand them a lookup of its own.
 */
import type {Can} from '@/State/signedIn'

/** A document's photo saves the draft too. */
export const maySaveDraft = (can: Can) => can('member:certInfo:qualificationSaveDraft')
export const mayCommit = (can: Can) => can('member:certInfo:qualificationSaveCommit')
export const mayRenew = (can: Can) => can('member:certInfo:qualificationUpdateCommitUpdateApply')

/**
 * All three rights are needed; `&&` stops asking at the first refusal.
 */
export const mayGenerateLetter = (can: Can) =>
  can('member:companyAuthorizeManage:addAuthorize') &&
  can('member:companyAuthorizeManage:updateAuthorize') &&
  can('member:companyAuthorizeManage:addAssetAuthorize')

export const mayAskRemoval = (can: Can) =>
  can('member:certInfo:qualificationRemoveSaveFront') && can('member:certInfo:commitMidCreateRemove')

export const maySaveEntry = (can: Can) => can('member:certInfo:applyMarketSave')
export const mayWithdraw = (can: Can) => can('member:certInfo:applyMarketRevoke')
