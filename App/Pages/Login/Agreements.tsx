/*
 * Renders two agreements with one layout. Each exported page passes its titles and a provider name
 * to `Terms`, which gets the wording for that provider from `termsOf`.
 */
import {Card, Column} from '@/Kit/Layout'
import {Page} from '@/Kit/Page'
import {Text} from '@/Kit/Text'
import {termsOf} from './terms'

export const Disclaimer = () => <Terms title="免责声明" heading="澄屿企业注册服务条款及免责声明" provider="澄屿" />

export const UserDis = () => <Terms title="用户协议" heading="用户协议" provider="渡鸥网" />

const prose = {lineHeight: 24}

function Terms({title, heading, provider}: {title: string; heading: string; provider: string}) {
  // Sections come as pairs of name and text. The number shown is the index plus one, so reordering
  // sections renumbers them, and the name serves as React key, so it must be unique within an
  // agreement.
  const {opening, sections} = termsOf(provider)
  return (
    <Page title={title} scroll>
      <Card gap={16} style={{paddingVertical: 20}}>
        <Text size="regular" color="word" align="center" bold>
          {heading}
        </Text>
        <Text color="gray6" style={prose}>
          {opening}
        </Text>
        {sections.map(([name, text], index) => (
          <Column key={name} gap={4}>
            <Text role="heading" size="large" color="word" bold>
              {index + 1}.{name}。
            </Text>
            <Text color="gray6" style={prose}>
              {text}
            </Text>
          </Column>
        ))}
      </Card>
    </Page>
  )
}
