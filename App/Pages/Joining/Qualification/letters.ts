// The two authorisations that a qualification can hold, each with a letter that the platform generates.

/** `flairType`: where the road through the authorisation screens began. */
export const Origin = {authorisations: 1, qualification: 2} as const

/** `type` of an authorisation's form, and of its letter's preview. */
export const Opening = {create: 1, view: 3, viewLetter: 4} as const

/** The names of each one's entries, in the record and in the form. */
export const letters = {
  disposal: {
    question: '是否有卖方处置授权',
    party: '受委托方信息',
    form: 'AuthorizeAddClientSeller',
    wanted: 'sellerOperateAuthorize',
    code: 'operateAuthorizeCode',
    url: 'operateFileUrl',
    stored: 'operateApplyFiles',
    copies: 'disposalCopies',
  },
  entrusted: {
    question: '是否有指定个人代操作授权',
    party: '受委托人信息',
    form: 'AuthorizeAddClient',
    wanted: 'authorized',
    code: 'authorizeCode',
    url: 'fileUrl',
    stored: 'applyFiles',
    copies: 'entrustedCopies',
  },
} as const

export type Letter = (typeof letters)[keyof typeof letters]
