import {useState} from 'react'
import {ScrollView, StyleSheet} from 'react-native'
import {PdfPage} from '@/Components/Documents/PdfPage'
import {StampingNote} from '@/Components/Documents/PostingNote'
import {SignedCopiesInput} from '@/Components/Documents/SignedCopiesInput'
import {chosenCopies, noCopies} from '@/Components/Documents/signedCopies'
import {run} from '@/Data/run'
import {passes} from '@/Kit/Form'
import {TitleComp} from '@/Kit/TitleComp'
import {Api} from '@/Service/Api'
import {failed} from '@/Service/answer'
import {LetterMode} from '@/Service/records/authorisations'
import {DocumentKind} from '@/Service/records/files'
import {navigator, to, useParams} from '@/State/navigator'
import {Colors} from '@/Theme/Colors'
import {Helpers} from '@/Theme/Helpers'
import {Metrics} from '@/Theme/Metrics'
import {is} from '@/Utils/codes'
import {previewTitle, submittedKind} from './rules'
import {dropLetter} from './unsentLetters'

/** An authorisation's letter. One that has just been generated takes its signed copies, and is submitted here. */
export function AuthorizePreview() {
  const {authorizeCode, filePath, type, flairType} = useParams<'AuthorizePreview'>()
  const [copies, setCopies] = useState(noCopies)
  const title = previewTitle(type)
  const authorizeType = submittedKind(type)

  async function submit() {
    const applyFiles = chosenCopies(copies)
    if (!authorizeType || !passes([[applyFiles.length === 0, '请上传签署文件']])) return
    const send = async () => {
      const answer = await Api.MemberInfo.submitApplyAuthorize({authorizeCode, authorizeType, flairType, applyFiles})
      if (!failed(answer)) await dropLetter({authorizeCode, type})
      return answer
    }
    await run(send, {loading: '提交中...', leaveFor: to('AuthorizeIndex')})
  }

  const panel = (
    <ScrollView style={[styles.panel, Helpers.lineAbove]} contentContainerStyle={styles.content}>
      <TitleComp text="上传签署文件(方式任选)" />
      <StampingNote paper="企业授权委托书" />
      <SignedCopiesInput
        value={copies}
        onChange={setCopies}
        kind={DocumentKind.letterPicture}
        pdfKind={DocumentKind.letterPdf}
      />
    </ScrollView>
  )

  return (
    <PdfPage
      title={title}
      url={filePath}
      mail={{title: '下载企业总授权委托书', fileName: title}}
      share={{name: '授权委托书', copyName: '授权委托书'}}
      below={authorizeType ? panel : null}
      actions={[
        {text: '上一步', when: is(type, LetterMode.application), run: navigator.goBack},
        {text: '提交审核', when: authorizeType, run: submit},
      ]}
    />
  )
}

const styles = StyleSheet.create({
  panel: {height: 280, flexGrow: 0, backgroundColor: Colors.white},
  content: {padding: Metrics.gap, gap: 8},
})
