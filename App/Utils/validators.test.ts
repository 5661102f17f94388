import {expect, test} from 'vitest'
import * as validators from './validators'

test.each([
  ['isPhone', ['13800000001'], ['1380000000', '138000000012', '03800000001']],
  ['email', ['a.b-c@mail.example.cn'], ['a@b', '@b.cn']],
  ['chineseName', ['欧阳明', '阿卜杜拉·买买提', '王𠮷', '䶮'], ['', '王Li', '王 五', '王.五']],
  ['personName', ['王Li', '王𠮷'], ['王5', '王-五']],
  ['memberName', ['恒泰(唐山)2', '阿·买'], ['恒泰-2', '']],
  ['carNum', ['津A88888', '冀B1234挂', '沪AD12345', '粤B12345F'], ['津A8888', '津AI8888', '沪A123456', '']],
  ['idCard', ['12010119900307123X'], ['12010119901307123X', '12010119900307123x', '120101199003071']],
  ['password', ['abc123'], ['123456', 'abcdef', 'ab12']],
  ['limitTwoNumber', ['0.01', '12'], ['0', '0.00', '01', '1.234']],
  ['limitTwoNum', ['0', '12.34'], ['01', '1.234']],
  ['isHomePhone', ['022-12345678', '03151234567'], ['22-12345678', '022-123456']],
  ['isWechatCode', ['duou_1', '13800000001'], ['duou1', '1duou_1']],
  ['taxpayer', ['91120116MA05K1234X'], ['91120116MA05K1', '91120116 MA05K1234X']],
  ['UniformSocialCreditCode', ['91120116MA05K1234X'], ['91120116MA05K1234I', '91120116ma05k1234x']],
  ['getDecimalLength', ['12', '1.23'], ['1.234']],
  ['isEmojiCharacter', ['☺', '好😀', '1\u20e3'], ['a☺', '天津市']],
] as const)('%s', (name, accepted, refused) => {
  expect([...accepted, ...refused].filter(text => validators[name](text))).toEqual(accepted)
})
