import {useRef, useState} from 'react'
import {type Form, markUploading, type NameFor, setEntry, useValue} from '@/Data/useForm'
import type {UploadFileItem} from '@/Service/records/files'
import {isStored, type UploadList} from './entries'

/**
 * An entry of a form as the list that `Update` and `ExplainUpdate` take. Files on their way are shown in their
 * places, but the form holds only the stored ones. One that has failed waits in its place to be sent again or removed,
 * and `checked` waits with it.
 */
export function useUploadList<Values>(form: Form<Values>, name: NameFor<Values, UploadFileItem[]>): UploadList {
  const storedIn = (values: Values) => (values[name] ?? []) as UploadFileItem[]
  const stored = useValue(form, storedIn)
  const [underWay, setUnderWay] = useState<UploadFileItem[]>()
  const latest = useRef(underWay)

  const onChange: UploadList['onChange'] = update => {
    const all = update(latest.current ?? storedIn(form.get()))
    latest.current = all.every(isStored) ? undefined : all
    setUnderWay(latest.current)
    const underWay = all.some(file => !isStored(file) && !file.retry)
    const hasFailed = all.some(file => file.retry)
    markUploading(form, name, underWay, hasFailed)
    setEntry(form, name, all.filter(isStored))
  }

  return {files: underWay ?? stored, onChange}
}
