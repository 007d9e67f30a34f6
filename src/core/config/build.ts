/** What is fixed when the app is built. Every value is trimmed text; an unset one is empty. */
export interface BuildVariables {
  ENV_API_BASE_URL: string;
  ENV_ANDROID_API_BASE_URL: string;
  ENV_CHAT_URL: string;
  ENV_STT_URL: string;
  ENV_BUSINESS_CARD_OCR_BASE_URL: string;
  ENV_S3_URL_PROFILE: string;
  ENV_S3_URL_BACKGROUND: string;
  ENV_S3_URL_INCHAT_IMAGE: string;
  ENV_S3_URL_MIRVO: string;
  ENV_REWARD_S3_BASE: string;
  ENV_COMPANY_MEDIA_BASE: string;
  ENV_AWS_TEST_API_BASE_URL: string;
  ENV_E2E_ISOLATION: string;
  ENV_E2E_TARGET_ENV: string;
  ENV_PLATFORM: string;
  ENV_RUNTIME_SAFE_MODE: string;
  FEATURE_F1_F5_LOGGING: string;
  PRODUCTION_API_URL: string;
  PRODUCTION_CHAT_URL: string;
  TEST_API_URL: string;
  TEST_ACCESS_MARKER: string;
  PRODUCTION_S3_URL_PROFILE: string;
  PRODUCTION_S3_URL_BACKGROUND: string;
  PRODUCTION_S3_URL_INCHAT_IMAGE: string;
  NEC_SERVICE_URL: string;
  NEC_API_KEY: string;
}

export interface Runtime {
  /** True in the phone's own runtime, false in a browser page. */
  native: boolean;
  /** Address of the page in a browser, absent on the phone. */
  pageUrl?: string;
}

export interface ServiceAddresses {
  API_URL: string;
  PRODUCTION_API_URL: string;
  TEST_API_URL: string;
  BUSINESS_CARD_OCR_URL: string;
  CHAT_URL: string;
  STT_URL: string;
  S3_URL_PROFILE: string;
  S3_URL_BACKGROUND: string;
  S3_URL_INCHAT_IMAGE: string;
  S3_URL_MIRVO: string;
  S3_URL_EVENT_IMAGE: string;
  /** Where pictures lie that an event names by key only; ends in a slash. */
  REWARD_S3_BASE: string;
  /** Where the pictures lie that are made for companies; ends in a slash. */
  COMPANY_MEDIA_BASE: string;
  /** The public repository of freely licensed photographs; ends in a slash. */
  PUBLIC_PHOTO_BASE: string;
  /** Where the election commission's open service says who stands for election. */
  NEC_SERVICE_URL: string;
}

/** A build with this base talks to whatever address served the page, so that one build runs on any port. */
const SAME_ORIGIN = 'same-origin';
const LOCAL_FALLBACK = 'http://127.0.0.1:9090';
const LOOPBACK_HOST = /^(127\.0\.0\.1|localhost|\[?::1\]?)$/;
const PRIVATE_HOST = /^(10\.|192\.168\.|172\.(1[6-9]|2\d|3[01])\.)/;

const NEC_SERVICE_PATH = '/9760000/PofelcddInfoInqireService/getPofelcddInfoInqire';

const dropTrailingSlash = (url: string) => url.replace(/\/$/, '');
const withTrailingSlash = (url: string) => (url === '' || url.endsWith('/') ? url : `${url}/`);

function parseUrl(text: string): URL | null {
  try {
    return new URL(text);
  } catch {
    return null;
  }
}

/** Whether a service runs on the machine itself. */
export const isLoopbackUrl = (text: string): boolean => LOOPBACK_HOST.test(parseUrl(text)?.hostname ?? '');

function isLocalBase(base: string, phone: boolean): boolean {
  const url = parseUrl(base);
  if (!url || !/^https?:$/.test(url.protocol)) return false;
  return LOOPBACK_HOST.test(url.hostname) || (phone && url.protocol === 'http:' && PRIVATE_HOST.test(url.hostname));
}

/** Decides once, from what was built in and where it runs, which services the client talks to. */
export function resolveConfig(variables: BuildVariables, runtime: Runtime): ServiceAddresses {
  const page = runtime.pageUrl ? parseUrl(runtime.pageUrl) : null;
  const origin = (base: string) => (base === SAME_ORIGIN ? (page?.origin ?? '') : base);
  const apiBase = origin(variables.ENV_API_BASE_URL);
  const phone = runtime.native || variables.ENV_PLATFORM === 'android';
  const isolated = variables.ENV_E2E_ISOLATION === 'true';
  const testTarget = ['test', 'aws-test'].includes(variables.ENV_E2E_TARGET_ENV);
  const production = dropTrailingSlash(variables.PRODUCTION_API_URL);

  const candidate = (phone && origin(variables.ENV_ANDROID_API_BASE_URL)) || apiBase || LOCAL_FALLBACK;
  if (isolated && !isLocalBase(candidate, phone)) throw new Error('E2E_LOOPBACK_API_REQUIRED');

  const testPage =
    page && LOOPBACK_HOST.test(page.hostname) && variables.TEST_ACCESS_MARKER
      ? page.search.includes(variables.TEST_ACCESS_MARKER)
      : false;

  const pickApi = () => {
    if (isolated) return candidate;
    if (testTarget) return variables.ENV_AWS_TEST_API_BASE_URL || apiBase;
    if (page && testPage) return `http://${page.hostname}:8113`;
    return phone ? production : apiBase || production;
  };
  const api = dropTrailingSlash(pickApi());
  const service = (own: string, builtIn: string) =>
    isolated ? api : dropTrailingSlash(own || (testTarget ? api : builtIn));
  const media = (folder: string, own: string, builtIn: string) =>
    isolated ? `${api}/uploads/${folder}/` : withTrailingSlash(own || (testTarget ? '' : builtIn));

  return {
    API_URL: api,
    PRODUCTION_API_URL: production,
    TEST_API_URL: dropTrailingSlash(origin(variables.TEST_API_URL)) || (testTarget ? api : ''),
    BUSINESS_CARD_OCR_URL: dropTrailingSlash(variables.ENV_BUSINESS_CARD_OCR_BASE_URL || api),
    CHAT_URL: service(variables.ENV_CHAT_URL, variables.PRODUCTION_CHAT_URL),
    STT_URL: service(variables.ENV_STT_URL, production),
    S3_URL_PROFILE: media('userimage', variables.ENV_S3_URL_PROFILE, variables.PRODUCTION_S3_URL_PROFILE),
    S3_URL_BACKGROUND: media(
      'userbackgroundimage',
      variables.ENV_S3_URL_BACKGROUND,
      variables.PRODUCTION_S3_URL_BACKGROUND,
    ),
    S3_URL_INCHAT_IMAGE: media(
      'inchatimage',
      variables.ENV_S3_URL_INCHAT_IMAGE,
      variables.PRODUCTION_S3_URL_INCHAT_IMAGE,
    ),
    S3_URL_MIRVO: media('mirvo', variables.ENV_S3_URL_MIRVO, ''),
    // Event images are stored with their whole address.
    S3_URL_EVENT_IMAGE: '',
    REWARD_S3_BASE: media('eventimg', variables.ENV_REWARD_S3_BASE, ''),
    COMPANY_MEDIA_BASE: media('company', variables.ENV_COMPANY_MEDIA_BASE, ''),
    PUBLIC_PHOTO_BASE: isolated ? `${api}/uploads/dishes/` : 'https://commons.wikimedia.org/wiki/Special:FilePath/',
    NEC_SERVICE_URL: isolated
      ? `${api}${NEC_SERVICE_PATH}`
      : variables.NEC_SERVICE_URL || `https://apis.data.go.kr${NEC_SERVICE_PATH}`,
  };
}

export type EventEnvironment = 'production' | 'test' | null;

const hostOf = (address: string) =>
  address
    .trim()
    .toLowerCase()
    .replace(/^https?:\/\//, '')
    .split('/')[0] ?? '';

/** Whether an address leads to the host of another, or to one beneath it. */
export function namesHost(address: string, other: string): boolean {
  const host = hostOf(other);
  return host !== '' && hostOf(address).endsWith(host);
}

export function environmentOf(base: string | null | undefined, addresses: ServiceAddresses): EventEnvironment {
  const url = dropTrailingSlash(base ?? '');
  if (url && url === addresses.PRODUCTION_API_URL) return 'production';
  return url && url === addresses.TEST_API_URL ? 'test' : null;
}
