import {run} from '@/Data/run'
import {CheckBox} from '@/Kit/CheckBox'
import {DetailScreen} from '@/Kit/DetailScreen'
import {Fields} from '@/Kit/Fields'
import {textField} from '@/Kit/fieldKinds'
import {ListScreen} from '@/Kit/ListScreen'
import {NoticeBar} from '@/Kit/NoticeBar'
import {Rows} from '@/Kit/Rows'

/**
 * Never called. In the browser, shared code is split by the screens that need it, so the words that most screens use
 * would be dozens of tiny files, each listed in the start file once for every screen. Named here, they are in the
 * start file themselves, and still run only when first used.
 */
export const commonWords = () => [run, CheckBox, DetailScreen, Fields, textField, ListScreen, NoticeBar, Rows]
