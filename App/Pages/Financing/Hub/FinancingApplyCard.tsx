/*
 * Shows the member's application as a card, with its projects or loan totals below. `cardControls`
 * decides which buttons and rows appear and whether projects are listed; it names actions, and the
 * card maps those names to navigation or signing. The scrip type, not the user, picks the band and
 * the figures. `reload` is passed down so that a project card can refresh the hub after a
 * repayment.
 */
import CircleHelp from 'lucide-react-native/icons/circle-question-mark'
import Info from 'lucide-react-native/icons/info'
import {StyleSheet, View} from 'react-native'
import {openDocument} from '@/Components/Web/openDocument'
import {Actions} from '@/Kit/Button'
import {notice} from '@/Kit/dialogs'
import {Card, Row} from '@/Kit/Layout'
import {MenuRow} from '@/Kit/MenuRow'
import {Tag} from '@/Kit/Tag'
import {Tap} from '@/Kit/Tap'
import {TitleComp} from '@/Kit/TitleComp'
import {Api} from '@/Service/Api'
import {failed} from '@/Service/answer'
import {type FinancingApplication, type FinancingApply, GullScripType} from '@/Service/records/financing'
import {navigator, topScreen} from '@/State/navigator'
import {useCan, useUser} from '@/State/signedIn'
import {Colors} from '@/Theme/Colors'
import {Helpers} from '@/Theme/Helpers'
import {Metrics} from '@/Theme/Metrics'
import {is} from '@/Utils/codes'
import {shown} from '@/Utils/words'
import {applicantOf} from '../applicant'
import {ProjectCard} from './ProjectCard'
import {DatedLine, Figure, LoanFigures, MoneyLink} from './parts'
import {ScripBand} from './pictures'
import {type CardDeed, cardControls, figure, statusTag} from './rules'

type Props = {application: FinancingApplication; totals: FinancingApply; reload: () => unknown}

/**
 * `signRecordInfoDTOList` may be one record or a list: wrapping it and flattening once gives the
 * first record in both cases. For [a, b], `[[a, b]].flat()[0]` is a; for a lone a, `[a].flat()[0]`
 * is a too. A missing value yields undefined, and `?.` passes that on.
 */
async function toSign(applyCode: string) {
  // Taken before the request, so that `isShown` later asks about the screen the tap came from.
  const hub = topScreen()
  const answer = await Api.CZBank.getPersonSignInfo({applyCode})
  // If the member has left the hub while the answer was on its way, the signing page must not open
  // over another screen.
  if (failed(answer) || !hub.isShown()) return
  // The address is the member's own key to the bank's page: it must not reach the outside viewer of documents.
  openDocument([answer.signRecordInfoDTOList].flat()[0]?.signUrl, {title: '签约', allUrl: true})
}

const explainA2 = () => notice({title: 'A2账户余额', message: '待银行清分处理还款和解冻', modal: false})

/** The member's application, and under it the projects of its credit. */
export function FinancingApplyCard({application, totals, reload}: Props) {
  const user = useUser()
  const {buttons, rows, showsProjects} = cardControls(application, user, useCan())
  const {applyCode, gullScripType} = application
  const isPackage = is(gullScripType, GullScripType.assetPackage)
  // Empty when the rules hide the projects or when the totals carry no list, so the mapping below
  // needs no test.
  const projects = showsProjects ? (totals.projectList?.content ?? []) : []
  const applicant = applicantOf(user)
  // The `Record` type makes the compiler demand a handler for a newly added `CardDeed`. `view` and
  // `confirm` open the same detail and differ in `isBtn` alone. Without an applicant for the user,
  // the three navigating deeds do nothing.
  const deeds: Record<CardDeed, () => unknown> = {
    view: () => applicant && navigator.navigate(applicant.detail, {applyCode, isBtn: false}),
    confirm: () => applicant && navigator.navigate(applicant.detail, {applyCode, isBtn: true}),
    edit: () => applicant && navigator.navigate(applicant.wizard, {applyCode, source: false}),
    sign: () => toSign(applyCode),
  }
  const info = (
    <Tap label="A2账户余额说明" onPress={explainA2} hitSlop={15}>
      <Info size={14} color={Colors.gray9} />
    </Tap>
  )

  return (
    <>
      <Card gap={14} role="group" aria-label="鸥券申请">
        <ScripBand kind={isPackage ? 'company' : 'person'} />
        <DatedLine label="起始日: " day={application.putoutDate}>
          <Status application={application} />
        </DatedLine>
        <Row>
          <Figure label="授信额度(元)" value={figure(application.businessSum)} />
          <Figure label="剩余额度(元)" value={figure(application.remainAmount)} />
        </Row>
        {isPackage && (
          <Row align="flex-start" style={styles.owed}>
            <Figure label="待还本金总额(元)" value={shown(totals.totalPrincipal, '--')} stressed />
            <Figure label="A2账户余额(元)" value={figure(totals.a2Amount)} beside={info} />
          </Row>
        )}
        <Actions small actions={buttons.map(({text, deed}) => ({text, run: deeds[deed]}))} />
        {rows.map(({text, deed}) => (
          <View key={text} style={[Helpers.lineAbove, styles.lastRow]}>
            <MenuRow title={text} onPress={deeds[deed]} />
          </View>
        ))}
      </Card>
      {projects.map((project, index) => (
        <ProjectCard key={index} project={project} application={application} reload={reload} />
      ))}
      {is(gullScripType, GullScripType.goodsPurchase) && (
        <Card gap={12} role="group" aria-label="借款合计">
          <TitleComp text="借款合计" />
          <LoanFigures
            owed={application.preRepaySumAmount}
            borrowed={application.loanAmount}
            usable={application.canUserBalance}
            link={<MoneyLink application={application} projectNo={application.projectNo} />}
          />
        </Card>
      )}
    </>
  )
}

function Status({application}: {application: FinancingApplication}) {
  // Tests for undefined and not for emptiness, so a reason of '' still makes the tag tappable.
  // Without a reason the plain tag is returned, with no icon and no dialog.
  const {text, tone, reason} = statusTag(application)
  const tag = <Tag text={shown(text, '--')} tone={tone} />
  if (reason === undefined) return tag
  return (
    <Tap onPress={() => notice({title: '驳回原因', message: reason, modal: false})} hitSlop={13}>
      <Row gap={4}>
        {tag}
        <CircleHelp size={15} color={Colors.deepRed} />
      </Row>
    </Tap>
  )
}

/**
 * In `owed` the margin of -6 and the padding of 6 cancel out sideways: the tinted ground reaches 6
 * further on both sides while the figures keep their line. `lastRow` takes up the padding beneath
 * it by a negative margin.
 */
const styles = StyleSheet.create({
  owed: {marginHorizontal: -6, padding: 6, paddingVertical: 10, borderRadius: 8, backgroundColor: Colors.paleRed},
  lastRow: {marginBottom: -Metrics.padding - 1},
})
