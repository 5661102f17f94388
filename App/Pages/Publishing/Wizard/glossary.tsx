/*
 * Shows a titled sheet with each term in bold above its lines of explanation. The terms appear in
 * the order of the object's keys. A line's text serves as its key, so the lines of one term must
 * differ in it.
 */
import {SheetBody} from '@/Kit/dialogs'
import {Column} from '@/Kit/Layout'
import {sheet} from '@/Kit/popups'
import {Text} from '@/Kit/Text'

/** A line may begin with a bold lead. */
export type Glossary = Record<string, (string | [lead: string, text: string])[]>

/** A sheet that explains some terms. */
export function showGlossary(title: string, glossary: Glossary) {
  const entries = Object.entries(glossary).map(([term, lines]) => (
    <Column key={term} gap={6}>
      <Text size="large" color="word" bold>
        {term}
      </Text>
      {lines.map(line => {
        // A plain line gets an empty lead, which is falsy and renders nothing.
        const [lead, text] = typeof line === 'string' ? ['', line] : line
        return (
          <Text key={text} color="gray6">
            {lead ? (
              <Text color="word" bold>
                {lead}
              </Text>
            ) : null}
            {text}
          </Text>
        )
      })}
    </Column>
  ))
  return sheet(() => <SheetBody>{entries}</SheetBody>, {title})
}
