import {Watch} from '@/Kit/Fields'
import {FormRow} from '@/Kit/Form'
import {customField} from '@/Kit/fieldKinds'
import {Text} from '@/Kit/Text'
import {type Printable, shown} from '@/Utils/words'

/** The sum that has to be paid: only shown, and in red. */
export function sumField<Values>(label: string, sum: (values: NoInfer<Values>) => Printable, placeholder: string) {
  return customField<Values>(form => (
    <FormRow label={label}>
      <Watch form={form} select={values => shown(sum(values))}>
        {text => (
          <Text size="large" color={text ? 'red' : 'gray9'} bold={Boolean(text)}>
            {text || placeholder}
          </Text>
        )}
      </Watch>
    </FormRow>
  ))
}
