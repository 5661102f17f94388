// The rows of the certification on one page. Its review screen shows the same ones, locked.

import Camera from 'lucide-react-native/icons/camera'
import {StyleSheet, View} from 'react-native'
import {DocumentSample, type SampleKind} from '@/Components/Documents/DocumentSample'
import {regionField} from '@/Components/Region/regionField'
import {PhotoField} from '@/Components/Upload/PhotoField'
import {pickPhoto} from '@/Components/Upload/pickPhoto'
import {toEndpoint} from '@/Components/Upload/roads'
import {openDocument} from '@/Components/Web/openDocument'
import {run} from '@/Data/run'
import {type Form, type NameFor, useValue} from '@/Data/useForm'
import {TextButton} from '@/Kit/Button'
import {section, type Table} from '@/Kit/Fields'
import {FormBlock, FormRow, passes} from '@/Kit/Form'
import {customField, shownField, textField} from '@/Kit/fieldKinds'
import {Column} from '@/Kit/Layout'
import {Picture} from '@/Kit/Picture'
import {Text} from '@/Kit/Text'
import {Api} from '@/Service/Api'
import {DocumentKind, type Uploaded} from '@/Service/records/files'
import {isEnterprise, isPerson} from '@/Service/records/standing'
import {Config} from '@/State/Config'
import {Colors} from '@/Theme/Colors'
import {Helpers} from '@/Theme/Helpers'
import {personName} from '@/Utils/validators'
import {isStreet, type OnePage, type Slot} from './onePageRules'

/**
 * What each slot shows: its name, the sample for an empty frame, and whether the name is also
 * printed below. The type is a `Record` over `Slot`, so a new slot does not compile until it has
 * an entry here.
 */
const slots: Record<Slot, {name: string; sample: SampleKind; captioned?: boolean}> = {
  mainLicUrl: {name: '营业执照', sample: 'licence'},
  authBookLicUrl: {name: '企业授权书', sample: 'letter'},
  idCardFrontUrl: {name: '身份证正面', sample: 'portraitSide', captioned: true},
  idCardReverseUrl: {name: '身份证反面', sample: 'emblemSide', captioned: true},
  idCardHandheldUrl: {name: '手持身份证', sample: 'handheld', captioned: true},
}

/**
 * The first step picks a photo, the second uploads the form that came of it. One road serves all
 * the slots and knows nothing of them; which slot a picture belongs to is settled later, in
 * `hold`.
 */
const road = toEndpoint(
  () => pickPhoto(DocumentKind.plain),
  form => run(() => Api.Certificate.licenseUpload(form), {loading: '上传中...'}),
)

/**
 * The address is put together at the press, so `Config` is read then and not when the module
 * loads.
 */
const openTemplate = () => openDocument(`${Config.documentHost}/${Config.letterTemplatePath}`)

/**
 * Builds the sections of both subjects in one table, and their `when` conditions choose between
 * them. `locked` turns inputs into shown values and drops the required marks; `hint` becomes the
 * note of the two certification sections.
 */
export function onePageFields({locked = false, hint}: {locked?: boolean; hint?: string}): Table<OnePage> {
  const required = !locked

  function text(
    name: NameFor<OnePage, string>,
    label: string,
    placeholder: string,
    isPlain?: typeof isStreet,
    most?: number,
  ) {
    // A locked row reads its entry through a function of the page, so it needs no placeholder,
    // length limit or blur handler.
    if (locked) return shownField<OnePage>(label, page => page[name])
    // An early warning on leaving the input. Its result stops nothing here, because
    // `onePageChecks` tests the same texts again before sending. Rows without `isPlain`, such as
    // the credit code, skip it.
    const onBlur = (form: Form<OnePage>) => isPlain && passes([[!isPlain(form.get()[name]), '禁止输入特殊字符']])
    return textField<OnePage>(name, label, {required, placeholder, onBlur, maxLength: most})
  }

  // One block can hold several slots, drawn in the order of `names`. The note tells the member
  // what to upload, so the locked view leaves it out.
  const pictures = (label: string, names: Slot[], note?: string) =>
    customField<OnePage>(form => (
      <FormBlock label={label} required={required} hint={locked ? undefined : note}>
        {names.map(slot => (
          <DocumentSlot key={slot} form={form} slot={slot} locked={locked} />
        ))}
      </FormBlock>
    ))

  // The rows shared by both subjects. Called without a number, as for the company, the address
  // gets no `maxLength`; the person's section passes 50.
  const contact = (mostLetters?: number): Table<OnePage> => [
    text('contactName', '联系人', '请输入联系人真实姓名', personName),
    regionField('regionName', '所在地', {required, locked, placeholder: locked ? '--' : undefined}),
    text('entAddrDetail', '详细地址', '请输入详细地址', isStreet, mostLetters),
  ]

  const template = (
    <FormRow label="企业授权书" required={required}>
      <TextButton text="下载授权书" onPress={openTemplate} />
    </FormRow>
  )

  // Both subjects write to the same entries: `entGeneralName` is the company's name in one section
  // and the person's real name in the other, and the two sides of the identity card share their
  // slots. What was entered for one subject is therefore still there after a change of type.
  return [
    section('账户信息', [
      shownField('账户名', ({record}) => record.username),
      shownField('会员名', ({record}) => record.entName),
      shownField('手机号', ({record}) => record.phone),
    ]),
    section(
      '实名认证',
      [
        pictures('营业执照', ['mainLicUrl'], '上传营业执照，快速创建企业'),
        text('entGeneralName', '企业实名', '请输入企业实名', personName),
        text('taxRegistrationNo', '统一社会信用代码', '请输入统一社会信用代码'),
        text('legalRep', '法人代表', '请输入法人代表', personName),
        pictures('上传个人身份证', ['idCardFrontUrl', 'idCardReverseUrl']),
        ...contact(),
      ],
      {when: isEnterprise, note: hint},
    ),
    section('账户信息', [customField(() => template), pictures('', ['authBookLicUrl'])], {when: isEnterprise}),
    section(
      '实名认证',
      [
        pictures('上传个人身份证', ['idCardFrontUrl', 'idCardReverseUrl', 'idCardHandheldUrl']),
        text('entGeneralName', '真实姓名', '请输入真实姓名', personName),
        text('idNo', '身份证号', '请输入身份证号'),
        ...contact(50),
      ],
      {when: isPerson, note: hint},
    ),
  ]
}

function DocumentSlot({form, slot, locked}: {form: Form<OnePage>; slot: Slot; locked: boolean}) {
  const {name, sample, captioned} = slots[slot]
  const url = useValue(form, ({pictures}) => pictures[slot]?.fileUrl)
  // Copies the map and replaces one slot, so the other pictures stay. It reads the form at the
  // moment of the call, because an upload may end after another slot has changed. Called without a
  // picture it stores `undefined`, which empties the slot: the address is gone and the check for a
  // missing picture fails again.
  const hold = (picture?: Uploaded) => form.set({pictures: {...form.get().pictures, [slot]: picture}})

  // Used by the locked view alone. A slot without a picture falls back to its sample, except the
  // letter, whose frame then stays empty.
  const stored = url ? <Picture url={url} label={name} style={Helpers.fill} /> : <DocumentSample kind={sample} />
  return (
    <Column gap={4}>
      <View style={styles.frame}>
        {locked ? (
          (url || sample !== 'letter') && stored
        ) : (
          <PhotoField
            label={name}
            url={url}
            width="100%"
            height="100%"
            road={road}
            onStored={hold}
            onRemove={() => hold()}>
            <DocumentSample kind={sample} />
            <View style={[Helpers.cover, Helpers.center]}>
              <View style={[Helpers.center, styles.camera]}>
                <Camera size={26} color={Colors.white} />
              </View>
            </View>
          </PhotoField>
        )}
      </View>
      {captioned && (
        <Text size="note" color="gray6" align="center">
          {name}
        </Text>
      )}
    </Column>
  )
}

/**
 * The frame keeps its shape at any width: 345 wide gives 207 high, and the photo field fills it.
 * The camera's radius is half its side of 56, which makes it a circle.
 */
const styles = StyleSheet.create({
  frame: {aspectRatio: 345 / 207, borderRadius: 12, backgroundColor: Colors.ground},
  camera: {width: 56, height: 56, borderRadius: 28, backgroundColor: Colors.mainTone},
})
