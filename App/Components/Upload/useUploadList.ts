import {useRef, useState} from 'react'
import {type Form, markUploading, type NameFor, setEntry, useValue} from '@/Data/useForm'
import type {UploadFileItem} from '@/Service/records/files'
import {isStored, type UploadList} from './entries'

/**
 * An entry of a form as the list that `Update` and `ExplainUpdate` take. Files on their way are shown in their
 * places, but the form holds only the stored ones; a failed one goes away.
 */
export function useUploadList<Values>(form: Form<Values>, name: NameFor<Values, UploadFileItem[]>): UploadList {
  const storedIn = (values: Values) => (values[name] ?? []) as UploadFileItem[]
  const stored = useValue(form, storedIn)
  const [underWay, setUnderWay] = useState<UploadFileItem[]>()
  const latest = useRef(underWay)

  const onChange: UploadList['onChange'] = update => {
    const all = update(latest.current ?? storedIn(form.get())).filter(file => !file.failed)
    latest.current = all.every(isStored) ? undefined : all
    setUnderWay(latest.current)
    markUploading(form, name, latest.current !== undefined)
    setEntry(form, name, all.filter(isStored))
  }

  return {files: underWay ?? stored, onChange}
}
