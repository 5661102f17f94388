import {
  addresses,
  chooseEnvironment,
  type Environment,
  type Hosts,
  localHosts,
  remoteHosts,
  unset,
} from '@/Utils/addresses'
import {Storage} from './Storage'

// Expo fills in `process.env.EXPO_PUBLIC_…` only where the whole name is written out. See `.env.example`.
const hostSettings = {
  '3': process.env.EXPO_PUBLIC_HOSTS_TEST,
  '4': process.env.EXPO_PUBLIC_HOSTS_PRERELEASE,
  '5': process.env.EXPO_PUBLIC_HOSTS_PRODUCTION,
}

function hostsOf(environment: Environment): Hosts {
  if (environment === '1' || environment === '2') return localHosts(process.env.EXPO_PUBLIC_LOCAL_HOST || 'localhost')
  return remoteHosts(JSON.parse(hostSettings[environment] || '{}'))
}

function configure(stored?: unknown) {
  const environment = chooseEnvironment(stored, process.env.EXPO_PUBLIC_ENVIRONMENT)
  const localHost = Number(environment) <= 2 ? hostsOf(environment).web : undefined
  return {
    environment,
    /** The origin of the local platform, while that is in use. */
    localHost,
    ...addresses(environment, hostsOf(environment)),
    /** The production H5 site, whatever the environment; the local platform plays it too. */
    productionH5Url: addresses('5', hostsOf(localHost ? environment : '5')).h5HttpsUrl,
    obsServerUrl: localHost ?? (process.env.EXPO_PUBLIC_OBS_SERVER_URL || unset),
    officeViewerUrl: localHost ?? (process.env.EXPO_PUBLIC_OFFICE_VIEWER_URL || unset),
    /** Serves the photo guides and the templates. */
    documentHost: localHost ?? (process.env.EXPO_PUBLIC_DOCUMENT_HOST || hostsOf(environment).web),
    letterTemplatePath: process.env.EXPO_PUBLIC_LETTER_TEMPLATE_PATH || 'agreement/authorizationLetter.pdf',
    /** The platform operator's registered name. */
    operatorName: process.env.EXPO_PUBLIC_OPERATOR_NAME ?? '',
    /** Only the local platform has a page that plays the payment apps. */
    payStandInUrl: localHost && `${localHost}/pay-app`,
    postalAddress: process.env.EXPO_PUBLIC_POSTAL_ADDRESS ?? '',
    /** What the code field of the account-opening forms holds until the account record has come. */
    defaultVerifyCode: process.env.EXPO_PUBLIC_DEFAULT_VERIFY_CODE || undefined,
    isDebug: process.env.EXPO_PUBLIC_DEBUG === '1',
    isSandbox: false,
    phone: process.env.EXPO_PUBLIC_SERVICE_PHONE ?? '',
    /** User names for which some screens behave differently; see `.env.example`. */
    specialAccounts: String(process.env.EXPO_PUBLIC_SPECIAL_ACCOUNTS ?? '')
      .split(',')
      .map(name => name.trim()),
    uploadFileSIze: 10,
  }
}

/** Settled before the first screen is drawn: read it inside functions, not while a module loads. */
export const Config = configure()

export async function loadConfig() {
  Object.assign(Config, configure(await Storage.get('environment')))
}
