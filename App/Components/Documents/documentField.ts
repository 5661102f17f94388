import type {Form, NameFor} from '@/Data/useForm'
import type {Field} from '@/Kit/Fields'
import type {Live, RowOptions} from '@/Kit/rowField'
import type {Uploaded, UploadResult} from '@/Service/records/files'
import {showToast} from '@/State/feedback'
import {photoField} from '../Upload/photoFields'
import {type Document, documentRoad, documents, type Reading} from './takeDocument'

export type DocumentOptions<Values> = RowOptions<Values> & {
  /** A `GuideOpener`, where the photo guide comes first. */
  guide?: number
  /** Five answers are allowed within ten minutes: in all, or for each of the form's documents. */
  limit?: 'form' | 'document'
  /** Runs when the member taps for a photo. */
  onStart?: (values: Values) => unknown
}

/** Gives the entries that a reading fills, or the toast with which the photo is refused. */
export type Read<Values, Kind extends Document> = (reading: Reading<Kind>, values: Values) => Partial<Values> | string

const counts = new WeakMap<object, Record<string, number[]>>()

function answersOf(form: object, counted: string) {
  const ofForm = {[counted]: [], ...counts.get(form)}
  counts.set(form, ofForm)
  return ofForm[counted]
}

/**
 * "拍照上传识别信息": the photo of a document, from which the platform reads other entries of the form. Without `read`
 * none are needed, and any photo is taken.
 */
export function documentField<Values, Kind extends Document>(
  name: NameFor<NoInfer<Values>, Uploaded | undefined>,
  label: Live<NoInfer<Values>, string>,
  document: Kind,
  read: Read<NoInfer<Values>, Kind> | undefined,
  {guide, limit, onStart, ...options}: DocumentOptions<NoInfer<Values>> = {},
): Field<Values> {
  function recognise(answer: UploadResult, values: Values) {
    if (!read) return {}
    const reading = answer[documents[document].reading] as Reading<Kind> | undefined
    const outcome = reading ? read(reading, values) : '未识别到证件信息，请重新拍照上传'
    return typeof outcome === 'string' ? void showToast(outcome) : outcome
  }

  function fieldOf(form?: Form<Values>) {
    const answers = form && limit && answersOf(form, limit === 'form' ? limit : document)
    const road = documentRoad(document, {guide, answers, onStart: () => form && onStart?.(form.get())})
    return photoField<Values, UploadResult>(name, label, {
      required: true,
      prompt: '拍照上传识别信息',
      ...options,
      road,
      recognise,
    })
  }

  return {...fieldOf(), draw: form => fieldOf(form).draw(form)}
}
