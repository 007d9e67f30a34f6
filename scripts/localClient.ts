/** Keeps the bundler from asking for updates and from sending statistics. */
export const OFFLINE = { EXPO_OFFLINE: '1', EXPO_NO_TELEMETRY: '1' };

/** What a web client is built with that talks to whatever address served it, which counts as the test server. */
export const LOCAL_CLIENT = {
  ...OFFLINE,
  EXPO_PUBLIC_ENV_API_BASE_URL: 'same-origin',
  EXPO_PUBLIC_ENV_E2E_ISOLATION: 'true',
  EXPO_PUBLIC_TEST_API_URL: 'same-origin',
  EXPO_PUBLIC_WEB_DOMAIN: 'same-origin',
  EXPO_PUBLIC_CALLS_ITSELF_TEST: 'true',
  // As members of the real service get them.
  EXPO_PUBLIC_LIVE_EVENT_SOURCE: 'member',
  EXPO_PUBLIC_READS_MENU_BOARDS: 'true',
  EXPO_PUBLIC_MAKES_MENU_IMAGES: 'true',
  // In front of Jeongja station, where the local server's shops stand.
  EXPO_PUBLIC_DEFAULT_POINT: '37.3661,127.1086',
  EXPO_PUBLIC_PAYMENT_MERCHANT_CODE: 'imp00000000',
  EXPO_PUBLIC_FEATURED_BRAND: '정자상인회',
  EXPO_PUBLIC_QZ_COMPANY_WEB_HOST: 'pc.quillora.example',
  EXPO_PUBLIC_QZ_OWNED_SOURCE_DRAFT_ID: `source_${'0'.repeat(39)}1`,
  EXPO_PUBLIC_JOURNEY_DOOR: 'true',
};
