// The two authorisations that a qualification can hold, each with a letter that the platform generates.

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
