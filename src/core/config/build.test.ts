/*
 * Checks which addresses resolveConfig picks for a build and the place it runs in, and which
 * environment environmentOf sees in them. Builds are proxies that answer unset variables with
 * empty text, so a case names just what matters to it. One test takes its variable names from the
 * settings script, which ties that script's list to the addresses resolved here.
 */
import { missingPictures } from '../../../scripts/serviceSettings';
import { type BuildVariables, environmentOf, type Runtime, resolveConfig } from './build';

const PRODUCTION = 'https://api.example.com';
/**
 * Even the production address is empty here, unlike in what `build` returns.
 */
const NONE = new Proxy({} as BuildVariables, { get: () => '' });
const build = (set: Partial<BuildVariables>): BuildVariables =>
  new Proxy({ PRODUCTION_API_URL: PRODUCTION, ...set } as BuildVariables, {
    get: (target, name) => target[name as keyof BuildVariables] ?? '',
  });
const phone: Runtime = { native: true };
/**
 * A loopback page would switch to port 8113 if its query held TEST_ACCESS_MARKER; that is empty in
 * these builds, so it doesn't.
 */
const page: Runtime = { native: false, pageUrl: 'http://localhost:4010/home' };

test.each<[string, Partial<BuildVariables>, Runtime, string]>([
  ['a phone ignores the browser base', { ENV_API_BASE_URL: 'https://other.example' }, phone, PRODUCTION],
  ['a browser build takes it', { ENV_API_BASE_URL: 'https://other.example' }, page, 'https://other.example'],
  ['a test target without a base has none', { ENV_E2E_TARGET_ENV: 'test' }, phone, ''],
  [
    'only one slash is dropped',
    { ENV_E2E_ISOLATION: 'true', ENV_API_BASE_URL: 'http://127.0.0.1:1//' },
    page,
    'http://127.0.0.1:1/',
  ],
  [
    'one build serves any port',
    { ENV_E2E_ISOLATION: 'true', ENV_API_BASE_URL: 'same-origin' },
    page,
    'http://localhost:4010',
  ],
  [
    'a phone reaches the desk over the local network',
    { ENV_E2E_ISOLATION: 'true', ENV_ANDROID_API_BASE_URL: 'http://192.168.0.7:8080' },
    phone,
    'http://192.168.0.7:8080',
  ],
])('%s', (_name, variables, runtime, expected) => {
  expect(resolveConfig(build(variables), runtime).API_URL).toBe(expected);
});

// A private host counts as local only over plain http and on a phone, so the first is refused for
// its https.
test.each(['https://192.168.0.7', 'https://api.example.com', 'not a url'])('an isolated run refuses %s', (base) => {
  const variables = build({ ENV_E2E_ISOLATION: 'true', ENV_ANDROID_API_BASE_URL: base });
  expect(() => resolveConfig(variables, phone)).toThrow('E2E_LOOPBACK_API_REQUIRED');
});

test('an isolated run points every service at one address', () => {
  // The chat address is set to show that isolation outranks a service's own address.
  const all = resolveConfig(
    build({ ENV_E2E_ISOLATION: 'true', ENV_API_BASE_URL: 'same-origin', ENV_CHAT_URL: 'https://chat' }),
    page,
  );
  expect(all).toMatchObject({
    CHAT_URL: all.API_URL,
    STT_URL: all.API_URL,
    S3_URL_PROFILE: `${all.API_URL}/uploads/userimage/`,
  });
});

test('a slash too many in an address, or one too few in that of pictures, does no harm', () => {
  const addresses = resolveConfig(
    build({
      PRODUCTION_API_URL: `${PRODUCTION}/`,
      PRODUCTION_CHAT_URL: 'https://chat.example.com/',
      PRODUCTION_S3_URL_PROFILE: 'https://pictures.example.com/faces',
    }),
    phone,
  );
  expect(addresses).toMatchObject({
    API_URL: PRODUCTION,
    STT_URL: PRODUCTION,
    CHAT_URL: 'https://chat.example.com',
    S3_URL_PROFILE: 'https://pictures.example.com/faces/',
    S3_URL_BACKGROUND: '',
  });
  expect(environmentOf(addresses.API_URL, addresses)).toBe('production');
});

test('a build for the service is told of every place of pictures that it lacks', () => {
  // Without the prefix these must be names of BuildVariables; any other would leave its place
  // empty and show up below.
  const named = missingPictures({ NODE_ENV: 'production' }).map((name) => [
    name.replace('EXPO_PUBLIC_', ''),
    'https://pictures.example',
  ]);
  const places = Object.entries(resolveConfig(build(Object.fromEntries(named)), page));
  const empty = places.filter(([name, address]) => /^S3_|_BASE$/.test(name) && address === '').map(([name]) => name);
  // Events hold whole addresses, and no company's pictures are made without a place for them.
  expect(empty).toEqual(['S3_URL_EVENT_IMAGE', 'COMPANY_MEDIA_BASE']);
});

test('an empty base belongs to no environment, not even to one that is not configured', () => {
  const addresses = resolveConfig(build({ TEST_API_URL: 'https://test.example' }), phone);
  // The slash is dropped before comparing.
  expect(environmentOf(`${PRODUCTION}/`, addresses)).toBe('production');
  expect(environmentOf('https://test.example', addresses)).toBe('test');
  // Both known addresses are empty here too, so a bare comparison would call this production.
  expect(environmentOf('', resolveConfig(NONE, phone))).toBeNull();
  // With a test target and no TEST_API_URL, the resolved API address stands in as the test
  // server's, so staging counts as test.
  const staging = resolveConfig(
    build({ ENV_E2E_TARGET_ENV: 'test', ENV_API_BASE_URL: 'https://staging.example/' }),
    page,
  );
  expect(environmentOf(staging.API_URL, staging)).toBe('test');
});
