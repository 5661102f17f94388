/*
 * Holds the rules for picked files as lists of checks. Each check pairs a condition that is true
 * when the pick is to be refused with the message for the user. The functions only build these
 * pairs from name, type, size and count; the callers pass them to `passes` before anything is
 * uploaded.
 */
import type {LocalFile} from '@/Device/localFile'
import type {Check} from '@/Utils/checks'
import {isPdf} from '@/Utils/webAddress'

type Picked = Pick<LocalFile, 'name' | 'type' | 'size'>

const megabyte = 1024 * 1024

export const pdfType = 'application/pdf'

/** Android's file pages know many documents by their name only. */
const isPdfFile = ({name, type}: Picked) => type === pdfType || isPdf(name)

/**
 * A file of exactly 10 MB is refused already. Without `kind` the first condition is false, so any
 * type may pass.
 */
export const documentChecks = (file: Picked, kind?: 'pdf'): Check[] => [
  [kind === 'pdf' && !isPdfFile(file), '文件上传只支持pdf文件'],
  [file.size >= 10 * megabyte, '上传文件大小不能超过10MB'],
]

/** PDF, Word, Excel and PowerPoint, old and new. */
export const attachmentTypes = [
  pdfType,
  'application/msword',
  'application/vnd.ms-excel',
  'application/vnd.ms-powerpoint',
  'application/vnd.openxmlformats-officedocument.wordprocessingml.document',
  'application/vnd.openxmlformats-officedocument.spreadsheetml.sheet',
  'application/vnd.openxmlformats-officedocument.presentationml.presentation',
]

const attachmentNames = /\.(pdf|docx?|xlsx?|pptx?)$/i

/**
 * Either is enough: a `.DOCX` with an unknown type passes by its name.
 */
const isAttachment = ({name, type}: Picked) => attachmentTypes.includes(type) || attachmentNames.test(name)

export const mostAttachments = 10

/**
 * With 10 allowed, 12 picked for an empty list meet both conditions, so the order puts the limit
 * per pick first. With 8 held and 3 picked only the second holds, and it names the 2 that are
 * left.
 */
const countChecks = (what: string, picked: number, held: number, most: number): Check[] => [
  [held === 0 && picked > most, `${what}一次最多选择${most}份`],
  [held + picked > most, `当前最多选择${most - held}份`],
]

export const albumChecks = (pictures: Picked[], held: number, most: number): Check[] => [
  ...countChecks('图片', pictures.length, held, most),
  [pictures.some(({type}) => !/^image\/(png|jpe?g)$/.test(type)), '图片上传仅支持PNG｜JPG｜JPEG格式'],
  [pictures.some(({size}) => size >= 10 * megabyte), '图片上传文件大小不能超过10MB'],
]

/**
 * The size limit is inclusive here: exactly 500 MB still passes.
 */
export const videoChecks = ({name, size}: Picked): Check[] => [
  [!/mp4/i.test(name), '视频上传只能选择mp4格式'],
  [size > 500 * megabyte, '视频上传文件大小不能超过500MB'],
]

export const attachmentChecks = (files: Picked[], held: number): Check[] => [
  ...countChecks('文件', files.length, held, mostAttachments),
  [!files.every(isAttachment), '附件仅支持PDF、Word、Excel、PowerPoint文件'],
]

/**
 * `every` is true of an empty list, so picking nothing raises no complaint about the type.
 */
export const noticeChecks = (files: Picked[]): Check[] => [[!files.every(isPdfFile), '文件上传只支持pdf文件']]
