/*
 * Puts together the upload cards of a form, with pictures in a grid and the other media as rows of
 * file tiles. `FileCard` serves video, attachments and notice alike; what differs between them
 * sits in `kinds`. Its button picks files, checks them and hands them to `obsUpload`, which adds
 * them to the list and reports their progress through the same `onChange`. The lists stay with the
 * caller.
 */
import CircleHelp from 'lucide-react-native/icons/circle-question-mark'
import type {ReactNode} from 'react'
import type {LocalFile} from '@/Device/localFile'
import {fromFiles, videoFromAlbum} from '@/Device/pickers'
import {Button} from '@/Kit/Button'
import {SheetBody} from '@/Kit/dialogs'
import {passes} from '@/Kit/Form'
import {Label} from '@/Kit/Label'
import {Card, Row} from '@/Kit/Layout'
import {sheet} from '@/Kit/popups'
import {Tap} from '@/Kit/Tap'
import {Text} from '@/Kit/Text'
import {holdLoading, showToast} from '@/State/feedback'
import {Colors} from '@/Theme/Colors'
import type {Check} from '@/Utils/checks'
import {entryKey, type UploadList, without} from './entries'
import {FileTile} from './FileTile'
import {attachmentChecks, attachmentTypes, mostAttachments, noticeChecks, pdfType, videoChecks} from './limits'
import {obsUpload} from './obsUpload'
import {PictureGrid} from './PictureGrid'
import {fullPhoto} from './pickPhoto'
import {orNoFiles} from './uploadForm'

type Props = {bizType: number; pictures?: UploadList; video?: UploadList; attachments?: UploadList; notice?: UploadList}

/** The media of an offer, a listing or a purchase request: one card for each list that is given. */
export function Update({bizType, pictures, video, attachments, notice}: Props) {
  return (
    <>
      {pictures && (
        <Card gap={6}>
          <Title text="上传图片" required />
          <PictureGrid {...pictures} bizType={bizType} most={20} limits={fullPhoto} hasMain />
        </Card>
      )}
      {video && <FileCard {...video} kind="video" bizType={bizType} title={<VideoTitle />} />}
      {attachments && (
        <FileCard {...attachments} kind="attachment" bizType={bizType} title={<Title text="上传附件" />} />
      )}
      {notice && (
        <FileCard {...notice} kind="notice" bizType={bizType} title={<Title text="上传竞买公告" required />} />
      )}
    </>
  )
}

/**
 * `held` is the number of files already in the list, so that `checks` can judge the total and not
 * just the new pick.
 */
type FileKind = {most: number; pick: () => Promise<LocalFile[]>; checks: (picked: LocalFile[], held: number) => Check[]}

/**
 * In the video's `pick`, `holdLoading()` is evaluated at once as an argument: the pop-up is up
 * while the picker works, and the release it returns runs when the pick settles, whether it
 * succeeded or failed.
 */
const kinds: Record<'video' | 'attachment' | 'notice', FileKind> = {
  video: {
    most: 1,
    // An iPhone takes its time to make an MP4 of a film once that is chosen.
    pick: () => orNoFiles(videoFromAlbum()).finally(holdLoading()),
    // Each file brings its own checks, joined into one flat list; an empty pick brings none.
    checks: picked => picked.flatMap(videoChecks),
  },
  attachment: {
    most: mostAttachments,
    // A failed pick shows its message and becomes an empty list, so `add` simply runs on and
    // `obsUpload` returns without asking for an upload target.
    pick: () =>
      fromFiles({types: attachmentTypes, multiple: true}).catch((error: Error) => {
        showToast(error.message)
        return []
      }),
    checks: attachmentChecks,
  },
  notice: {most: 1, pick: () => orNoFiles(fromFiles({types: [pdfType]})), checks: noticeChecks},
}

type CardProps = UploadList & {kind: keyof typeof kinds; bizType: number; title: ReactNode}

function FileCard({files, onChange, kind, bizType, title}: CardProps) {
  // The button goes away at `most`, so a second video or notice can be added only after the first
  // is removed.
  const {most, pick, checks} = kinds[kind]

  async function add() {
    const picked = await pick()
    // The checks judge the pick as a whole: one unsuitable file holds back the others too. They
    // come before `obsUpload`, since that appends entries to the list straight away.
    if (passes(checks(picked, files.length))) await obsUpload(picked, {kind, bizType, onChange})
  }

  return (
    <Card>
      <Row spread>
        {title}
        {files.length < most && (
          <Button small look="hollow" text="点击上传" onPress={add} style={{marginVertical: -11}} />
        )}
      </Row>
      {files.map(file => (
        <FileTile
          key={entryKey(file)}
          file={file}
          isVideo={kind === 'video'}
          onRemove={() => onChange(without(file))}
        />
      ))}
    </Card>
  )
}

const Title = (props: {text: string; required?: boolean}) => <Label bold {...props} />

function VideoTitle() {
  // Built here, but shown only when the title is tapped.
  const explanation = (
    <SheetBody>
      <Title text="上传视频" />
      <Text color="gray6">仅支持MP4格式的视频文件</Text>
    </SheetBody>
  )
  return (
    <Tap onPress={() => sheet(() => explanation, {title: '名词解释'})} hitSlop={12}>
      <Row gap={4}>
        <Title text="上传视频" />
        <CircleHelp size={15} color={Colors.gray9} />
      </Row>
    </Tap>
  )
}
