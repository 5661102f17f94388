/*
 * Holds the input hints for password fields and the pair of buttons that the forms share.
 */
import type {Action} from '@/Kit/Button'
import {navigator} from '@/State/navigator'

export const passwordKeys = {placeholder: '设置6-12位数字,字母组合的密码', autoComplete: 'new-password'} as const

export const payPasswordKeys = {
  placeholder: '设置6位数字密码',
  autoComplete: 'new-password',
  inputMode: 'numeric',
  enterKeyHint: 'done',
} as const

/**
 * Without a `cancel` the button goes back. It is called with no arguments, so a sheet's `close`
 * gets no result.
 */
export const withCancel = (save: () => unknown, cancel: () => unknown = navigator.goBack): Action[] => [
  {text: '取消', look: 'plain', run: () => cancel()},
  {text: '确定', run: save},
]
