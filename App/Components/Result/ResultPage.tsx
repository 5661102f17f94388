/*
 * Lays out a closing screen: the picture with an optional figure, the headline, a note, whatever
 * the caller adds, and a button that goes back. `of` and `failed` pass straight to
 * `ResultPicture`; the wording is left to the caller, so a failure needs its own `title` and
 * `headline`.
 */
import type {ComponentProps, ReactNode} from 'react'
import {Button} from '@/Kit/Button'
import {Column} from '@/Kit/Layout'
import {Page} from '@/Kit/Page'
import {Text} from '@/Kit/Text'
import {navigator} from '@/State/navigator'
import {Outcome} from './Outcome'
import {ResultPicture} from './ResultPicture'

type Props = Pick<ComponentProps<typeof ResultPicture>, 'of' | 'failed'> & {
  title: string
  /** Between the picture and the headline: a sum. */
  figure?: ReactNode
  headline: string
  note?: string
  children?: ReactNode
}

/** A screen that only says how something ended, and leads back. */
export function ResultPage({title, of, failed, figure, headline, note, children}: Props) {
  // `Outcome` has a single slot above its headline, so the figure travels in it together with the
  // picture.
  const picture = (
    <Column align="center" gap={12}>
      <ResultPicture of={of} failed={failed} width={160} />
      {figure}
    </Column>
  )
  return (
    <Page title={title} white scroll>
      <Column gap={32} style={{padding: 12, paddingTop: 32}}>
        <Outcome picture={picture} headline={headline}>
          <Text size="note" color="gray9" align="center">
            {note}
          </Text>
        </Outcome>
        {children}
        <Button text="返回" onPress={navigator.goBack} />
      </Column>
    </Page>
  )
}
