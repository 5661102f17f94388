import {fromFiles} from '@/Device/pickers'
import {passes} from '@/Kit/Form'
import {randomUuid} from '@/Utils/ids'
import {documentChecks, pdfType} from './limits'
import {orNoFiles, uploadForm} from './uploadForm'

/** One document as the form that the upload endpoints take, with its name and an identifier for its row. */
export async function pickFile(bizType: string, kind?: 'pdf') {
  const [file] = await orNoFiles(fromFiles({types: kind && [pdfType]}))
  if (!file || !passes(documentChecks(file, kind))) return undefined
  const uuid = randomUuid()
  const form = uploadForm(file, bizType)
  form.append('uuid', uuid)
  return {form, fileName: file.name, uuid}
}
