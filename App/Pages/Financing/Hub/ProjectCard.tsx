/*
 * Shows one project of an application, with its payment status, its figures and the buttons that
 * `projectButtons` allows. An asset package gets dates, a repayment tag and possibly a stamp;
 * another scrip type gets the shared `LoanFigures`. Buttons carry the name of a deed, which is
 * looked up here and run. After a repayment the hub is reloaded through the `reload` it was given.
 */
import {Actions} from '@/Kit/Button'
import {Card, Divider, Row} from '@/Kit/Layout'
import {Tag} from '@/Kit/Tag'
import {Text} from '@/Kit/Text'
import {type AssetPackageProject, type FinancingApplication, GullScripType} from '@/Service/records/financing'
import {navigator} from '@/State/navigator'
import {is} from '@/Utils/codes'
import {shown} from '@/Utils/words'
import {readOnlyType} from '../Loans/paymentRules'
import {openRepayment} from '../Loans/RepaymentPop'
import {DatedLine, Figure, LoanFigures, MoneyLink} from './parts'
import {PaidStamp} from './pictures'
import {figure, payBackTone, payStatusColor, projectButtons} from './rules'

type Props = {project: AssetPackageProject; application: FinancingApplication; reload: () => unknown}

export function ProjectCard({project, application, reload}: Props) {
  const {projectNo, projectPrincipal, projectAmount, canUserBalance, payBackStatusStr} = project
  const {applyCode, gullScripType} = application
  const link = <MoneyLink application={application} projectNo={projectNo} />
  // A falsy tone means there is no repayment tag to show beside the principal.
  const tone = payBackTone(project)
  // `view` and `pay` open the same screen for the same project; the extra `type: readOnlyType` is
  // what sets viewing apart. A name that `projectButtons` may return needs its entry here.
  const deeds = {
    view: () => navigator.navigate('EntrustPay', {applyCode, projectNo, type: readOnlyType}),
    pay: () => navigator.navigate('EntrustPay', {applyCode, projectNo}),
    // The reload waits for the promise of `openRepayment`, so the figures are fetched after that
    // flow has ended and not while it is open. If the promise rejects, no reload happens.
    repay: () => openRepayment(projectNo).then(() => reload()),
  }

  return (
    <Card gap={12} role="listitem">
      <Row>
        <Text size="large" color="word" bold fill lines={1}>
          {project.projectName}
        </Text>
        <Text size="note" color={payStatusColor(project)}>
          {project.payStatusStr}
        </Text>
      </Row>
      <Divider />
      {is(gullScripType, GullScripType.assetPackage) ? (
        <>
          <DatedLine label="借款时间: " day={project.projectStartTime}>
            {link}
          </DatedLine>
          <Row>
            <Figure label="项目可用鸥券(元)" value={figure(canUserBalance)} />
            <Figure label="借款总额(元)" value={figure(projectAmount)} />
          </Row>
          <Row align="flex-end">
            <Figure
              label="待还本金(元)"
              value={figure(projectPrincipal)}
              beside={tone && <Tag text={shown(payBackStatusStr)} tone={tone} />}
            />
            <Figure label="借款到期日" value={figure(project.projectEndTime)} />
          </Row>
          {payBackStatusStr === '已还款' && <PaidStamp />}
        </>
      ) : (
        <LoanFigures owed={projectPrincipal} borrowed={projectAmount} usable={canUserBalance} link={link} />
      )}
      <Actions small actions={projectButtons(project, application).map(({text, deed}) => ({text, run: deeds[deed]}))} />
    </Card>
  )
}
