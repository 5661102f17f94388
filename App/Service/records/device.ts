export type DeviceReport = {
  username: string
  /** 3 Android, 4 iOS. */
  deviceType: number
  uniqueCode: string
  macCode: string
  networkType: string
  lon: number | ''
  lat: number | ''
  userDeviceName: string
  userDeviceModel: string
}

/** A device report that goes with a bid or a confirmed action. */
export type ActionReport = DeviceReport & {
  bizCode?: string
  catsName?: string
  goodsName?: string
  projectName?: string
}

export type PushRegistration = {
  /** The user's `userId`, despite its name. */
  entId: number
  userName: string
  /** 0 Android, 1 iOS. */
  registerPlantType: number
  registerId: string
  version?: number
}
