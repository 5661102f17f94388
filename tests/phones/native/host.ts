export type Os = 'android' | 'ios'

export type Size = {width: number; height: number}

/** The host has one store for both of the phone's; these are the names of the secure one. */
export const keychain = 'keychain.'
export const inKeychain = (key: string) => keychain + key

/** What the stand-in needs of the place where it runs: a Node process or a page. */
export type Host = {
  os: Os
  screen: Size
  insets: {top: number; bottom: number; left: number; right: number}
  /** The address that opened the app. */
  openedBy?: string
  store: Pick<Storage, 'getItem' | 'setItem' | 'removeItem'> & {keys(): string[]}
  timers: {start(call: () => void, ms: number, repeats: boolean): number; stop(id: number): void}
  /** Where an address of the app really is. */
  locate(url: string): string
  /** The files that the user chooses in a picker. */
  pick(): Promise<File[]>
  /** Something that would crash a phone, or that a phone would not draw. */
  problem(text: string): void
  log(text: string): void
  /** The views have changed. */
  changed(): void
  /** The member lets the app see only chosen photos. */
  limitsPhotos?: boolean
  /** Native modules beyond those of the project's own build. */
  modules?: Record<string, object>
}

/** An exception that reaches the native side ends the app. */
export function guarded<Args extends unknown[]>(host: Host, call: (...args: Args) => unknown) {
  return (...args: Args) => {
    try {
      call(...args)
    } catch (error) {
      host.problem((error as Error | undefined)?.stack ?? String(error))
    }
  }
}
