/** A browser tells nothing that identifies the device. */
export const deviceInfo = async () => ({
  uniqueCode: '',
  macCode: '',
  networkType: '',
  userDeviceName: 'browser',
  userDeviceModel: navigator.userAgent,
})
