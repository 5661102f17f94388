import type {Field, Table} from '@/Kit/Fields'
import {FormRow} from '@/Kit/Form'
import {pickField, textField} from '@/Kit/fieldKinds'
import {Row} from '@/Kit/Layout'
import {rowField} from '@/Kit/rowField'
import {UploadBiz} from '@/Service/records/files'
import {PhotoField} from '../Upload/PhotoField'
import {toStorage} from '../Upload/roads'
import type {Driver} from './loadRules'
import {askPlate} from './Plate/askPlate'

/** A bill holds only the photo's address. */
const driverPhoto = rowField<Driver, {url: Driver['driverImage']}>(
  '上传司机图片',
  {},
  {
    watch: driver => ({url: driver.driverImage}),
    print: () => undefined,
    draw: ({url}, {head, change}) => (
      <FormRow {...head}>
        <Row style={{paddingVertical: 12}}>
          <PhotoField
            label="添加图片"
            name="司机图片"
            url={url}
            height={68}
            road={toStorage(UploadBiz.driverPhoto)}
            onStored={({fileUrl}) => change({driverImage: fileUrl})}
            onRemove={() => change({driverImage: ''})}
          />
        </Row>
      </FormRow>
    ),
  },
)

/** Who drives a truck, as given by the side that sends it. */
export const driverFields: Table<Driver> = [
  driverPhoto,
  textField('driverName', '司机姓名', {placeholder: '请输入', maxLength: 10}),
  textField('driverTele', '司机联系电话', {placeholder: '请输入', inputMode: 'numeric'}),
]

export const plateField = (label: string, placeholder: string): Field<{driverCar: string}> =>
  pickField(label, {
    required: true,
    placeholder,
    text: truck => truck.driverCar,
    async pick(truck) {
      const driverCar = await askPlate(truck.driverCar)
      return driverCar ? {driverCar} : undefined
    },
  })
