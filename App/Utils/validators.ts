// Every form of text that the platform knows. The set is kept whole: some forms have no field at the moment.

type Typed = string | number | null | undefined

const matches = (pattern: RegExp) => (value: Typed) => pattern.test(String(value ?? ''))

export const isPhone = matches(/^1\d{10}$/)
export const isHomePhone = matches(/^0\d{2,3}-?\d{7,8}$/)
export const email = matches(/^[\w.-]+@[a-zA-Z0-9-]+(\.[a-zA-Z0-9-]+)*\.[a-zA-Z0-9]{2,6}$/)
export const qq = matches(/^[1-9]\d{4,14}$/)
export const isWechatCode = matches(/^([a-zA-Z][\w-]{5,}|1\d{10})$/)

/** What a Chinese name is written with: rare characters too, and the dot of 阿卜杜拉·买买提. */
const inNames = '·\\u3007\\u3400-\\u4dbf\\u4e00-\\u9fff\\uf900-\\ufaff\\u{20000}-\\u{3ffff}'

/** A person's name in Chinese. */
export const chineseName = matches(new RegExp(`^[${inNames}]+$`, 'u'))
/** A person's name, which may be a foreigner's. */
export const personName = matches(new RegExp(`^[a-zA-Z${inNames}]+$`, 'u'))
/** The name of a member: of a person or a company. */
export const memberName = matches(new RegExp(`^[a-zA-Z\\d()（）${inNames}]+$`, 'u'))

/** At least six letters and digits, with both kinds among them. */
export const password = matches(/^(?!\d+$)(?![a-zA-Z]+$)[0-9A-Za-z]{6,}$/)
export const loginPassword = matches(/^(?=.*[a-zA-Z])(?=.*\d).+$/)

/** Of any bank: how many digits an enterprise's account has, and whether it is written with hyphens, is the bank's choice. */
export const isAccountNumber = matches(/^\d(-?\d)+$/)

export const taxpayer = matches(/^\w{15,20}$/)
export const UniformSocialCreditCode = matches(/[^_IOZSVa-z\W]{2}\d{6}[^_IOZSVa-z\W]{10}$/)
/** No check digit is computed, every month may have 31 days, and the century may be left out. */
export const looksLikeIdNumber = matches(/^\d{6}(18|19|20)?\d\d(0[1-9]|1[0-2])(0[1-9]|[12]\d|3[01])\d{3}[\dX]$/)
export const idCard = matches(/^[1-9]\d{5}(19\d\d|20[01]\d)(0[1-9]|1[0-2])(0[1-9]|[12]\d|3[01])\d{3}[\dX]$/)

const plateStart = '[京津沪渝冀豫云辽黑湘皖鲁新苏浙赣鄂桂甘晋蒙陕吉闽贵粤青藏川宁琼使领A-Z][A-Z]'
const ordinaryPlate = '[A-HJ-NP-Z0-9]{4}[A-HJ-NP-Z0-9挂学警港澳]'
const newEnergyPlate = '[0-9]{5}[DF]|[DF][A-HJ-NP-Z0-9][0-9]{4}'
export const carNum = matches(new RegExp(`^${plateStart}(${ordinaryPlate}|${newEnergyPlate})$`))

export const onlyNumber = matches(/^\d*$/)
/** A whole number without a leading zero. */
export const onlyNumberM = matches(/^[1-9]\d*$/)
/** A decimal number, which may be negative. */
export const onlyNumberP = matches(/^-?\d+(\.\d+)?$/)
/** Above 0, with at most two decimals. */
export const limitTwoNumber = matches(/^(?!0+(\.0+)?$)([1-9]\d*|0)(\.\d{1,2})?$/)
/** Begins with a number of at most two decimals. */
export const limitTwoNum = matches(/^(0|[1-9]\d*)(\s|$|\.\d{1,2}\b)/)
/** True when the text holds anything but letters, digits, "_", "." and "/". */
export const onlyLetterOrNumber = matches(/[^\w./]/)

export const getDecimalLength = (value: Typed, most = 2) => (String(value).split('.')[1] ?? '').length <= most

const loneSymbol =
  /^[\u2100-\u27ff\u2b05-\u2b07\u2934\u2935\u3297-\u3299\u00a9\u00ae\u303d\u3030\u2b55\u2b1c\u2b1b\u2b50]$/
const pictureOrKeycap = /[\u{1d000}-\u{1f77f}]|[\s\S]\u20e3/u

/** Symbols such as ℃ and № count only when they are the whole text. */
export const isEmojiCharacter = (text: string) => pictureOrKeycap.test(text) || loneSymbol.test(text)
