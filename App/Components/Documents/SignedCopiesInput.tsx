import {useState} from 'react'
import {run} from '@/Data/run'
import {type NameFor, setEntry} from '@/Data/useForm'
import {Button} from '@/Kit/Button'
import {Chips} from '@/Kit/Chips'
import {choose} from '@/Kit/dialogs'
import {type Field, Watch} from '@/Kit/Fields'
import {FormBlock} from '@/Kit/Form'
import {Column, Row} from '@/Kit/Layout'
import {type Live, valueNow} from '@/Kit/rowField'
import {Text} from '@/Kit/Text'
import {Api} from '@/Service/Api'
import {failed} from '@/Service/answer'
import type {Progress} from '@/Service/endpoint'
import type {SignedFile} from '@/Service/records/applications'
import {percentSent} from '../Upload/entries'
import {FileTile} from '../Upload/FileTile'
import {pickFile} from '../Upload/pickFile'
import {pickPhoto} from '../Upload/pickPhoto'
import {PhotoSlot} from '../Upload/tiles'
import {noCopies, type SignedCopies} from './signedCopies'

export type CopiesOptions = {
  /** The `DocumentKind` of the pictures, and of the PDFs unless `pdfKind` is given. */
  kind: string
  pdfKind?: string
  mostPictures?: number
  mostFiles?: number
  /** A change of mode empties both lists. */
  eitherOr?: boolean
  /** Leaves out the line on the formats. */
  noHint?: boolean
}

type Props = CopiesOptions & {value: SignedCopies; onChange: (value: SignedCopies) => void}

const modes = [
  {label: '图片上传', value: false},
  {label: '文件上传', value: true},
]

async function upload(form: FormData, onProgress?: Progress) {
  const answer = await run(() => Api.Certificate.licenseUpload(form, onProgress), {loading: '上传中...'})
  if (failed(answer) || !answer.fileUrl) return undefined
  return {fileName: answer.fileName, filePath: answer.filePath, fileUrl: answer.fileUrl}
}

/** Pictures or PDFs of a signed paper. The value only ever holds files that are stored. */
export function SignedCopiesInput({value, onChange, eitherOr, noHint, ...options}: Props) {
  const {kind, pdfKind = kind, mostPictures = Infinity, mostFiles = 10} = options
  const switchTo = (asPdf?: boolean) => asPdf !== undefined && onChange({...(eitherOr ? noCopies : value), asPdf})
  return (
    <Column>
      <Chips options={modes} value={value.asPdf} onChange={switchTo} />
      {value.asPdf ? (
        <Pdfs kind={pdfKind} most={mostFiles} held={value.files} onChange={files => onChange({...value, files})} />
      ) : (
        <Pictures
          kind={kind}
          most={mostPictures}
          held={value.pictures}
          onChange={pictures => onChange({...value, pictures})}
        />
      )}
      {!noHint && (
        <Text size="small" color="gray9">
          文件支持PDF格式，图片支持PDF、PNG、JPG、JPEG格式；
        </Text>
      )}
    </Column>
  )
}

type ListProps = {kind: string; most: number; held: SignedFile[]; onChange: (held: SignedFile[]) => void}

function Pictures({kind, most, held, onChange}: ListProps) {
  async function add() {
    const form = await pickPhoto(kind)
    const stored = form && (await upload(form))
    if (stored) onChange([...held, stored])
  }

  return (
    <Row wrap>
      {held.length < most && <PhotoSlot label="添加图片" onAdd={add} />}
      {held.map((picture, index) => (
        <PhotoSlot
          key={picture.fileUrl}
          label={`图片${index + 1}`}
          url={picture.fileUrl}
          onRemove={() => onChange(held.filter(other => other !== picture))}
        />
      ))}
    </Row>
  )
}

function Pdfs({kind, most, held, onChange}: ListProps) {
  const [underWay, setUnderWay] = useState<{fileName: string; speed: number}>()

  async function add() {
    const picked = (await choose([{label: '选择文件', value: true}])) && (await pickFile(kind, 'pdf'))
    if (!picked) return
    const {form, fileName, uuid} = picked
    setUnderWay({fileName, speed: 0})
    const stored = await upload(form, (sent, total) => setUnderWay({fileName, speed: percentSent(sent, total)}))
    setUnderWay(undefined)
    const entry = stored && {...stored, fileName, uuid, speed: 100}
    if (entry) onChange([...held, entry])
  }

  return (
    <>
      <Row spread>
        <Text color="word">文件上传</Text>
        {held.length < most && <Button small look="hollow" text="点击上传" onPress={add} />}
      </Row>
      {held.map(file => (
        <FileTile
          key={file.fileUrl}
          file={{fileName: file.fileName ?? ''}}
          done="上传成功"
          onRemove={() => onChange(held.filter(other => other !== file))}
        />
      ))}
      {underWay && <FileTile file={underWay} done="上传成功" />}
    </>
  )
}

/** The same as a required field of a form. */
export function signedCopiesField<Values>(
  name: NameFor<NoInfer<Values>, SignedCopies>,
  label: Live<NoInfer<Values>, string>,
  options: CopiesOptions,
): Field<Values> {
  return {
    draw: form => (
      <Watch form={form} select={values => ({text: valueNow(label, values), value: values[name] as SignedCopies})}>
        {({text, value}) => (
          <FormBlock label={text} required>
            <SignedCopiesInput {...options} value={value} onChange={copies => setEntry(form, name, copies)} />
          </FormBlock>
        )}
      </Watch>
    ),
  }
}
