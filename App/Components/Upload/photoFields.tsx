import {StyleSheet, type ViewStyle} from 'react-native'
import type {NameFor} from '@/Data/useForm'
import {markUploading} from '@/Data/useForm'
import type {Field} from '@/Kit/Fields'
import {FormBlock, FormRow} from '@/Kit/Form'
import {Row} from '@/Kit/Layout'
import {Picture} from '@/Kit/Picture'
import {entry, type Live, type RowOptions, rowField} from '@/Kit/rowField'
import type {Uploaded} from '@/Service/records/files'
import {PhotoField} from './PhotoField'
import type {Road} from './roads'
import {PhotoSlot} from './tiles'

type Options<Values, Stored extends Uploaded> = RowOptions<Values> & {
  road: Road<Stored>
  /** In the empty slot. */
  prompt?: string
}

/** One picture, beside its label. */
export function photoField<Values, Stored extends Uploaded = Uploaded>(
  name: NameFor<NoInfer<Values>, Uploaded | undefined>,
  label: Live<NoInfer<Values>, string>,
  options: Options<NoInfer<Values>, Stored> & {
    /** Gives the entries that the upload's answer fills, or nothing to refuse the picture. */
    recognise?: (answer: Stored, values: NoInfer<Values>) => Partial<NoInfer<Values>> | undefined
  },
): Field<Values> {
  const {road, prompt = '点击上传', recognise} = options
  const urlOf = (values: Values) => (values[name] as Uploaded | undefined)?.fileUrl
  return rowField(label, options, {
    watch: values => ({url: urlOf(values)}),
    print: values => thumbnails([urlOf(values)], styles.wide),
    draw: ({url}, {head, locked, form, change}) => {
      function take(stored: Stored) {
        const read = recognise ? recognise(stored, form.get()) : {}
        if (read) change({...read, ...entry<Values>(name, fileOf(stored))})
      }
      // What was recognised stays with its picture: that can be replaced by another, but not removed.
      const remove = locked || recognise ? undefined : () => change(entry(name, undefined))
      const slot = {label: head.label, prompt, url, width: 112, height: 68, onRemove: remove}
      return (
        <FormRow {...head}>
          <Row style={{paddingVertical: 12}}>
            {locked ? (
              url && <PhotoSlot {...slot} />
            ) : (
              <PhotoField {...slot} onBusy={busy => markUploading(form, name, busy)} road={road} onStored={take} />
            )}
          </Row>
        </FormRow>
      )
    },
  })
}

/** Up to `most` pictures, under their label. */
export function photosField<Values>(
  name: NameFor<NoInfer<Values>, Uploaded[]>,
  label: Live<NoInfer<Values>, string>,
  options: Options<NoInfer<Values>, Uploaded> & {most: number},
): Field<Values> {
  const {road, most, prompt = '添加图片'} = options
  const heldIn = (values: Values) => values[name] as Uploaded[] | undefined
  return rowField(label, options, {
    watch: values => ({held: heldIn(values)}),
    print: values => thumbnails(heldIn(values)?.map(picture => picture.fileUrl) ?? []),
    draw: ({held = []}, {head, locked, form, change}) => (
      <FormBlock {...head}>
        <Row wrap>
          {held.map((picture, index) => (
            <PhotoSlot
              key={`${picture.fileUrl}-${index}`}
              label={`图片${index + 1}`}
              url={picture.fileUrl}
              onRemove={
                locked
                  ? undefined
                  : () =>
                      change(
                        entry(
                          name,
                          held.filter(other => other !== picture),
                        ),
                      )
              }
            />
          ))}
          {!locked && held.length < most && (
            <PhotoField
              label={prompt}
              onBusy={busy => markUploading(form, name, busy)}
              road={road}
              onStored={stored => change(entry(name, [...(heldIn(form.get()) ?? []), fileOf(stored)]))}
            />
          )}
        </Row>
      </FormBlock>
    ),
  })
}

const fileOf = ({fileUrl, filePath, fileName}: Uploaded): Uploaded => ({fileUrl, filePath, fileName})

function thumbnails(urls: (string | undefined)[], style?: ViewStyle) {
  const pictures = urls.filter(Boolean).map((url, index) => <Picture key={index} url={url} size={56} style={style} />)
  return pictures.length > 0 ? pictures : undefined
}

/** The shape of a card or a licence, as its slot in the form has it. */
const styles = StyleSheet.create({wide: {width: 92}})
