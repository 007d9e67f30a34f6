import assert from 'node:assert/strict';
import { beforeEach, mock, test } from 'node:test';
import { loadCore, logInCore } from './clientCore.ts';
import { ADVERTISER, MEMBER, openWorld } from './world.ts';

const world = openWorld();
mock.method(console, 'log', () => {});
mock.method(console, 'warn', () => {});

/**
 * Joins the exports of several modules into one object; of two with the same name the later one
 * wins. They are loaded after `loadCore` has been given the server's address.
 */
async function loadAdvertiser() {
  const core = await loadCore(world.url());
  return {
    ...core,
    ...(await import('@/advertiser/card/readCard')),
    ...(await import('@/advertiser/card/cardProfile')),
    ...(await import('@/advertiser/waiting/analyzeCertificate')),
    ...(await import('@/advertiser/card/readingStatus')),
    ...(await import('@/advertiser/profile/profileStore')),
    ...(await import('@/platform/files.memory')),
    ...(await import('@/platform/textReader.memory')),
  };
}
let phone: Awaited<ReturnType<typeof loadAdvertiser>>;

beforeEach(async () => {
  // Loaded once and kept, so what the modules hold outlives a test. The world is reset before the
  // login, so that the session belongs to the fresh world, and the texts for the phone's own
  // reading are cleared.
  phone ??= await loadAdvertiser();
  await world.reset();
  await logInCore(phone, MEMBER);
  phone.photoTexts.clear();
});

/** A photo on the phone, of a card that the server hands out. */
async function photograph(name: string): Promise<string> {
  const picture = await fetch(`${world.url()}/sample-cards/${name}`);
  phone.disk.set(`file:///${name}.svg`, await picture.blob());
  return `file:///${name}.svg`;
}

test('a photographed card becomes the profile of the member who confirms it, and of nobody else', async () => {
  const reading = await phone.extractBusinessCardFromImage(await photograph('company'));
  assert.equal(reading.status, 'OCR_SUCCESS');
  const fields = phone.enrichBusinessCardDisplayFields(reading);
  // The member's entry comes after the spread and so replaces the phone number that was read; the
  // landline below is still the card's.
  const confirmed = { ...fields, phone: '010-2222-3333', lastSource: 'user_confirm' };
  const me = phone.readAtom(phone.idState);
  await phone.saveAdvertiserProfile(confirmed, { userId: me });

  const { businessName, ownerName, email, homepage, address, ...profile } =
    (await phone.loadAdvertiserProfile(me)) ?? assert.fail('no profile');
  assert.deepEqual(
    [businessName, ownerName, profile.phone, profile.landlinePhone, email, homepage, address],
    [
      '(주)한빛커피 / HANBIT',
      '서지안',
      '010-2222-3333',
      '031-555-0177',
      'jian@hanbitcoffee.kr',
      'www.hanbitcoffee.kr',
      '경기도 성남시 분당구 정자일로 95',
    ],
  );

  // Profiles are kept by user: after another login on the same phone, the lookup gives null.
  await logInCore(phone, ADVERTISER);
  assert.equal(await phone.loadAdvertiserProfile(phone.readAtom(phone.idState)), null);
});

test('a certificate gives its number, its date and its trade', async () => {
  const photo = await photograph('certificate');
  const reading = await phone.extractBusinessCardFromImage(photo);
  const { businessName, businessNumber, businessOpenDate } = phone.enrichBusinessCardDisplayFields(reading);
  assert.deepEqual([businessName, businessNumber, businessOpenDate], ['부산어묵', '123-45-67890', '20220401']);

  const trade = { businessNumber, hasBizRegIndustry: true, bizRegType: '음식점업', bizRegItem: '분식' };
  // The name handed in comes back without its outer spaces. Further down, a picture that isn't on
  // the disk gives both flags as false instead of an exception.
  const analysis = await phone.analyzeBizRegImage(photo, { businessName: ' 부산어묵 ' });
  assert.partialDeepStrictEqual(analysis, { ...trade, businessName: '부산어묵' });
  const { hasBizNumber, hasBizRegIndustry } = await phone.analyzeBizRegImage('file:///gone.jpg');
  assert.deepEqual([hasBizNumber, hasBizRegIndustry], [false, false]);
});

/** How the server fails, what the member is told, and whether the phone may read the card itself. */
const FAILURES: [answer: Parameters<typeof world.answer>[1], status: string, error: string, onPhone: boolean][] = [
  [{ status: 413, body: {} }, 'OCR_PARSE_FAILED', 'OCR_DOCUMENT_REVIEW_REQUIRED', false],
  [{ status: 429, body: {} }, 'OCR_RESOURCE_EXHAUSTED', 'OCR_RESOURCE_EXHAUSTED', false],
  [{ status: 403, body: {} }, 'OCR_AUTH_REQUIRED', 'OCR_AUTH_REQUIRED', false],
  [{ status: 500, body: { code: 'VISION_CREDENTIALS' } }, 'OCR_SERVER_CONFIGURATION', 'OCR_SERVER_CONFIGURATION', true],
  [{ status: 502, body: {} }, 'OCR_SERVER_FAILED', 'OCR_SERVER_FAILED', true],
  [{ status: 200, body: { ok: false } }, 'OCR_NETWORK_FAILED', 'OCR_NETWORK_FAILED', true],
  [{ drop: 'before' }, 'OCR_NETWORK_FAILED', 'OCR_NETWORK_FAILED', true],
];

test('each failure of the server is told apart, and the phone steps in where that helps', async () => {
  for (const [answer, status, error, onPhone] of FAILURES) {
    const photo = await photograph('shop');
    // Each round takes the same photo path, so a text left from the round before would let the
    // phone step in where the server's failure is to be seen by itself.
    phone.photoTexts.clear();
    await world.answer('ocr/business-card', answer);
    const reading = await phone.extractBusinessCardFromImage(photo);
    assert.deepEqual([reading.status, reading.error, reading.source], [status, error, 'failed']);
    assert.match(
      phone.cardDiagnosticReference(reading.originalData?.diagnostic),
      /^\n문의 번호: [\w-]+ · 서버: local$/,
    );

    phone.photoTexts.set(photo, '서울식당\n대표 박도윤\n031-555-0188');
    // Planted anew because the first reading used it up. Now the phone has a text: after a 502 it
    // steps in as `mlkit`, while after a 413 the reading stays `failed`.
    await world.answer('ocr/business-card', answer);
    const second = await phone.extractBusinessCardFromImage(photo);
    assert.equal(second.source, onPhone ? 'mlkit' : 'failed');
    // A reading holds the number as bare digits, so 031-555-0188 becomes 0315550188.
    if (onPhone) assert.deepEqual([second.businessName, second.phone], ['서울식당', '0315550188']);
  }
  assert.equal((await phone.extractBusinessCardFromImage('')).error, 'EMPTY_URI');
  // The failures are told through the returned readings, and no notice was put up beside them.
  assert.deepEqual(phone.readAtom(phone.noticesState), []);
});

test('a member whose session ended is asked to log in, with the photo still there', async () => {
  await world.expire(MEMBER, 'refresh');
  const reading = await phone.extractBusinessCardFromImage(await photograph('shop'));
  // The ended session arrives as a status of the reading, not as an exception.
  assert.deepEqual([reading.status, reading.source], ['OCR_AUTH_REQUIRED', 'failed']);
});

test('a build for the test server has it read without a login, and the phone after any failure', async () => {
  process.env.EXPO_PUBLIC_TEST_API_URL = world.url();
  // Node keeps one module per full address, query included, so the mark gives copies that load
  // after the variable is set and have not logged in. Disk and texts are loaded under the same
  // mark, to be the ones this copy reads.
  const load = (path: string) => import(`@/${path}?phone=900`);
  const { extractBusinessCardFromImage }: typeof import('@/advertiser/card/readCard') =
    await load('advertiser/card/readCard');
  const { disk }: typeof import('@/platform/files.memory') = await load('platform/files.memory');
  const { photoTexts }: typeof import('@/platform/textReader.memory') = await load('platform/textReader.memory');
  const photo = await photograph('company');
  // `photograph` wrote to the disk of the other copy, so the picture is carried over.
  disk.set(photo, phone.disk.get(photo) ?? assert.fail());

  const reading = await extractBusinessCardFromImage(photo);
  assert.deepEqual(
    [reading.source, reading.status, reading.businessName, reading.phone, reading.address],
    ['aws_test_document_ocr', 'OCR_SUCCESS', '(주)한빛커피', '01010000001', '경기도 성남시 분당구 정자일로 95'],
  );
  await world.answer('auth/business-card-ocr', { status: 413, body: {} });
  assert.equal((await extractBusinessCardFromImage(photo)).status, 'OCR_PARSE_FAILED');
  const usedUp = { status: 429, body: { ok: false, grpcCode: 8 } };
  // Two answers for two readings: the first finds no text on the phone and ends in the error, the
  // second finds one and the phone reads it.
  await world.answer('auth/business-card-ocr', { ...usedUp, times: 2 });
  assert.equal((await extractBusinessCardFromImage(photo)).error, 'GOOGLE_VISION_RESOURCE_EXHAUSTED');
  photoTexts.set(photo, '하나상회');
  const onPhone = await extractBusinessCardFromImage(photo);
  assert.deepEqual([onPhone.businessName, onPhone.originalData?.fallbackUsed], ['하나상회', true]);
  // Even `ok: true` counts as a failed reading when the profile is empty, and the phone's text is
  // taken.
  const nothing = { status: 200, body: { ok: true, source: 'aws_test_document_ocr', profile: {} } };
  await world.answer('auth/business-card-ocr', nothing);
  assert.equal((await extractBusinessCardFromImage(photo)).businessName, '하나상회');
});

test('the stand-in of test runs reads without a login and knows its port', async () => {
  const { askLocalStub } = await import('@/advertiser/card/cardRequest');
  const { mapped, confidence } = await askLocalStub(await photograph('company'));
  assert.deepEqual([mapped.ownerName, confidence], ['서지안', 0.8]);
  const addresses = ['http://127.0.0.1:8092', 'http://localhost:8093/', 'http://127.0.0.1:8080', 'https://a.kr:8092'];
  // Host and port both count: 8092 and 8093 on the own machine pass, while 8080 there and 8092 on
  // another host do not.
  assert.deepEqual(addresses.map(phone.isIsolatedBusinessCardOcrStubEnabled), [true, true, false, false]);
});
