import {expect, test} from 'vitest'
import {firstFailure} from '@/Utils/checks'
import {personChecks} from './personChecks'

const person = {contactName: '王建国', idNo: '130202198510120011', phone: '10000000000'}

test.each([
  [{contactName: '', idNo: '1'}, '请填写姓名'],
  [{contactName: '名'.repeat(10)}, undefined],
  [{contactName: '名'.repeat(11)}, '联系人姓名最大为10位'],
  [{idNo: '13020219850231001x'}, undefined],
  [{idNo: '130202198500120011'}, '请输入正确的身份证号'],
  [{idNo: '130202198513120011'}, '请输入正确的身份证号'],
  [{idNo: '130202198510320011'}, '请输入正确的身份证号'],
  [{phone: '1380000000'}, '请输入正确的手机号'],
])('a contact person with %j: %s', (changes, toast) => {
  expect(firstFailure(personChecks({...person, ...changes}))).toBe(toast)
})
