import { loadAdvertiserProfile, loadShopOnlyHere } from '@/advertiser/profile/profileStore';
import { idState } from '@/core/atoms/member';
import { tokenState } from '@/core/atoms/session';
import { writeAtom } from '@/core/atoms/store';
import { showTokens } from '@/core/http/session';
import { withStoredSession } from '@/core/storage/storedSession';
import { wait } from '@/core/wait';
import { entries } from '@/platform/keyValue.memory';
import { approveAdvertiser, gapsOf } from './approve';
import { summarizeBusinessCardOcrFields } from './cardReading';
import { openingOf } from './entry';
import {
  type RegistrationState,
  resumed,
  START,
  type Topic,
  withAnswer,
  withBusiness,
  withCorrections,
  withReadPhoto,
} from './registrationState';
import { changesSince, editOf, filledOf, movedTo, NO_VALUES, type ReviewValues, readReviewValues } from './review';
import { dropUnfinished, keepUnfinished, loadUnfinished, setUnfinishedAside } from './unfinished';

const ADDRESS = '경기도 성남시 분당구 정자일로 95';
const POINT = { latitude: 37.36, longitude: 127.1 };
const SHOP = { ...NO_VALUES, businessName: '한빛커피', address: ADDRESS, coordinate: POINT };
const AGREED = { agreed: true, signupPhone: '' };

test.each([
  ['an approved advertiser has nothing to do', {}, true, true, 'passed'],
  ['what the phone remembers makes nobody an advertiser', {}, false, true, 'review'],
  ['an advertiser from another phone sees what the server knows', {}, true, false, 'review'],
  ['an advertiser from another phone isn’t asked anew', { forceAdvertiserRegistration: true }, true, false, 'review'],
  ['an explicit edit wins', { openAdvertiserEdit: true, forceAdvertiserRegistration: true }, true, true, 'review'],
  ['another card is read', { allowAdvertiserRescan: true, forceAdvertiserRegistration: true }, true, true, 'capture'],
  ['a new registration begins with the card', { forceAdvertiserRegistration: true }, false, false, 'capture'],
])('%s', (_case, params, isAdvertiser, isApprovedHere, opening) =>
  expect(openingOf(params, { isAdvertiser, isApprovedHere })).toBe(opening),
);

test.each([
  [SHOP, AGREED, ''],
  [SHOP, { ...AGREED, agreed: false }, '광고주 등록 약정을 확인한 후 승인해 주세요.'],
  [NO_VALUES, AGREED, '필수 정보(상호명, 주소)를 확인하고 승인해 주세요.'],
  [{ ...SHOP, businessName: ADDRESS }, AGREED, '필수 정보(상호명)를 확인하고 승인해 주세요.'],
  [{ ...SHOP, businessName: '을지로 88' }, AGREED, ''],
  [
    { ...SHOP, ...movedTo('정자동') },
    AGREED,
    '주소를 번지까지 적어 주세요. 예: 정자일로 95 (매장이 없으면 분당구 정자동)',
  ],
  [{ ...SHOP, ...movedTo('정자동', POINT) }, AGREED, ''],
  [{ ...SHOP, phone: '전화없음 12' }, AGREED, '연락처를 확인해 주세요. 예: 010-0000-0000'],
  [{ ...SHOP, email: '이건메일아님' }, AGREED, '이메일을 확인해 주세요. 예: shop@example.com'],
  [
    { ...SHOP, homepage: 'javascript:alert(1)' },
    AGREED,
    '홈페이지를 확인해 주세요. 예: https://example.com 또는 @채널이름',
  ],
  [{ ...SHOP, phone: '1588-1234', email: 'a@hana.store', homepage: 'instagram.com/hana' }, AGREED, ''],
])('%j with %j lacks "%s"', (values, consent, gaps) => expect(gapsOf(values, consent)).toBe(gaps));

test('an address and its point change together', () => {
  const moved = '서울특별시 중구 세종대로 110';
  expect({ ...SHOP, ...editOf(SHOP, 'address', moved) }.coordinate).toBeNull();
  expect({ ...SHOP, ...editOf(SHOP, 'address', ADDRESS) }.coordinate).toEqual(POINT);
  // The map knows no floors.
  const upstairs = { ...SHOP, ...editOf(SHOP, 'address', `${moved} 1층`) };
  expect(upstairs).toEqual({ ...SHOP, ...movedTo(moved), detailAddress: '1층' });
  expect(editOf({ ...upstairs, coordinate: POINT }, 'address', `${moved}, 한빛빌딩 2층`)).toEqual({
    detailAddress: '한빛빌딩 2층',
  });
  expect(filledOf({ ...NO_VALUES, address: moved })).toEqual(movedTo(moved));
  expect(filledOf({ ...NO_VALUES, email: 'a@b.kr' })).toEqual({ email: 'a@b.kr' });
});

describe('while the member goes on writing', () => {
  const review = { ...START, phase: 'review' as const, values: SHOP };
  const asked = (about: Topic, question = 1) => ({ ...review, asking: { [about]: question } });
  const moved = movedTo('서울특별시 중구 세종대로 110', POINT);

  test('an answer changes only what it is about', () => {
    const renamed = withCorrections(asked('place'), { businessName: '바다분식', businessNumber: '1234567890' }, null);
    const answered = withAnswer(renamed, 'place', 1, { changes: moved });
    expect(answered.values).toEqual({ ...SHOP, ...moved, businessName: '바다분식', businessNumber: '1234567890' });
    expect(answered.asking.place).toBeUndefined();
  });

  test.each<[string, RegistrationState, Topic]>([
    ['the address was typed meanwhile', withCorrections(asked('place'), movedTo('정자로 5'), null), 'place'],
    [
      'the number was changed meanwhile',
      withCorrections(asked('business'), { businessNumber: '111' }, null),
      'business',
    ],
    ['the place was asked about again', asked('place', 2), 'place'],
  ])('it comes too late when %s', (_case, now, about) =>
    expect(withAnswer(now, about, 1, { changes: moved, text: '확인' })).toBe(now),
  );

  test('what the server knows comes beneath the corrections', () => {
    const opened = { ...review, ...resumed(SHOP, { ownerName: '김하늘' }) };
    const { values, known } = withBusiness(opened, { ...SHOP, businessName: '새한빛커피', email: 'a@b.kr' });
    expect(values).toEqual({ ...SHOP, businessName: '새한빛커피', email: 'a@b.kr', ownerName: '김하늘' });
    expect(changesSince(known, values)).toEqual({ ownerName: '김하늘' });
  });

  test('where the server knows only the address, the shop stays where this phone has seen it on the map', () => {
    const opened = { ...review, ...resumed({ ...SHOP, detailAddress: '2층' }, null) };
    const told = withBusiness(opened, { ...SHOP, coordinate: null });
    expect(told.values).toEqual({ ...SHOP, detailAddress: '2층' });
    expect(withBusiness(opened, { ...SHOP, address: '정자로 5', coordinate: null }).values.coordinate).toBeNull();
  });

  test('a second photo takes away nothing that the member wrote', () => {
    const read = (values: Partial<ReviewValues>) => ({ message: '', values: { ...NO_VALUES, ...values } });
    const first = withReadPhoto(
      { ...START, phase: 'analyzing' },
      '1',
      read({ businessName: '(주)한빛', email: 'a@b.kr' }),
    );
    const own = { businessName: '한빛커피', businessNumber: '123-45-67890', ...movedTo(ADDRESS, POINT) };
    const second = withReadPhoto(withCorrections(first, own, null), '2', read({ ownerName: '서지안' }));
    expect(second.values).toEqual({ ...NO_VALUES, ...own, ownerName: '서지안' });
  });

  test('a certificate and a card of one shop add up, and another shop’s card begins anew', () => {
    const read = (values: Partial<ReviewValues>) => ({ message: '', values: { ...NO_VALUES, ...values } });
    const certificate = { businessName: '한빛커피', businessNumber: '123-45-67890', rawText: '업태 음식점업' };
    const first = withReadPhoto({ ...START, phase: 'analyzing' }, '1', read(certificate));
    const card = { businessName: '(주)한빛커피', email: 'a@b.kr', rawText: '한빛커피' };
    const second = withReadPhoto(first, '2', read(card));
    expect(second.values).toEqual({ ...NO_VALUES, ...certificate, ...card, rawText: '업태 음식점업\n한빛커피' });
    const other = { businessName: '서울식당', rawText: '서울식당' };
    expect(withReadPhoto(second, '3', read(other)).values).toEqual({ ...NO_VALUES, ...other });
  });
});

test('a name that nobody wrote and a map that nobody moved count for nothing', () =>
  expect(readReviewValues({ businessName: '매장명', address: '지도에서 위치 선택하기', ...POINT })).toEqual(NO_VALUES));

test.each([
  [{ businessName: '한빛커피', address: ADDRESS }, true, 40],
  [{ phone: '010-1000-0001', email: 'a@b.kr' }, false, 40],
  [{ ownerName: '서지안' }, false, 20],
])('%j read from a photo is enough: %s', (fields, passable, coveragePct) =>
  expect(summarizeBusinessCardOcrFields(fields)).toMatchObject({ passable, coveragePct }),
);

describe('an approval', () => {
  type Answer = [status: number, body: object];
  let answers: Record<string, Answer>;
  let asked: string[];
  let sent: Record<string, unknown>;

  beforeEach(async () => {
    jest.spyOn(console, 'log').mockImplementation(() => {});
    entries.clear();
    writeAtom(idState, 7);
    writeAtom(tokenState, 'token');
    asked = [];
    sent = {};
    answers = {
      'verify-business-registration': [200, { verifyStatus: 'PASS' }],
      'save-profile': [200, { ok: true, advertiserId: 5 }],
      isSignAdvertiser: [200, { isAdvertiser: true, advertiserApproved: true, advertiserId: 5 }],
      loadAdvertiserInfo: [200, { name: '한빛커피', adress: ADDRESS }],
    };
    globalThis.fetch = (async (url: string, { body: said }: { body: string }) => {
      const path = url.split('/').at(-1) ?? '';
      asked.push(path);
      sent[path] = JSON.parse(said);
      const [status, body] = answers[path] ?? [404, {}];
      return { status, headers: new Headers(), text: async () => JSON.stringify(body) };
    }) as unknown as typeof fetch;
  });

  test('ends with an advertiser whom the server knows and the phone remembers', async () => {
    const numbers = { businessNumber: '123-45-67890', businessOpenDate: '20200101' };
    const approval = await approveAdvertiser({ ...SHOP, ...numbers }, AGREED);
    expect(approval).toMatchObject({ is: 'registered', advertiserId: 5 });
    expect(await loadAdvertiserProfile(7)).toMatchObject({ businessName: '한빛커피', advertiserId: '5', ...numbers });
  });

  test('keeps the certificate’s text for its trade, and never fills from it what the member emptied', async () => {
    const rawText = '한빛커피\nold@hanbit.kr www.hanbit.kr\n업태 음식점업 종목 커피';
    await approveAdvertiser({ ...SHOP, rawText }, AGREED);
    expect(await loadAdvertiserProfile(7)).toMatchObject({ rawText, email: '', homepage: '' });
  });

  test.each<[string, string, Answer, object]>([
    ['the save fails', 'save-profile', [500, { message: '점검 중' }], { is: 'failed', message: '점검 중' }],
    [
      'the server speaks to engineers',
      'save-profile',
      [500, { message: 'Internal Server Error' }],
      { message: '광고주 정보 저장에 실패했습니다.' },
    ],
    ['the answer is empty', 'save-profile', [200, {}], { message: '저장 응답이 비어 있습니다.' }],
    ['the server knows no advertiser', 'isSignAdvertiser', [200, {}], {}],
  ])('registers nobody when %s', async (_case, path, answer, outcome) => {
    answers[path] = answer;
    expect(await approveAdvertiser(SHOP, AGREED)).toMatchObject({ is: 'failed', ...outcome });
    expect(await loadAdvertiserProfile(7)).toBeNull();
  });

  test('goes on from this phone where the server keeps no shop before its first event', async () => {
    answers['save-profile'] = [404, {}];
    expect(await approveAdvertiser(SHOP, AGREED)).toMatchObject({ is: 'registered', advertiserId: 7 });
    expect(await loadShopOnlyHere(7)).toMatchObject({ businessName: '한빛커피', coordinate: POINT });
    expect(asked).not.toContain('isSignAdvertiser');
    answers['save-profile'] = [200, { ok: true }];
    await approveAdvertiser(SHOP, AGREED);
    expect(await loadShopOnlyHere(7)).toBeNull();
  });

  test('sends nothing of a business that the tax office refuses', async () => {
    answers['verify-business-registration'] = [200, { verifyStatus: 'FAIL', message: '폐업한 사업자등록번호입니다.' }];
    const numbers = { ownerName: '서지안', businessNumber: '111-22-33333', businessOpenDate: '2020.01.01' };
    const approval = await approveAdvertiser({ ...SHOP, ...numbers }, AGREED);
    expect(approval).toEqual({ is: 'refused', message: '폐업한 사업자등록번호입니다.' });
    expect(asked).not.toContain('save-profile');
  });

  test('of a business that the server knows so sends nothing', async () => {
    answers.loadAdvertiserInfo = [200, { name: '한빛커피 정자점', adress: ADDRESS }];
    const renamed = { businessName: '한빛커피 정자점' };
    expect(await approveAdvertiser(SHOP, AGREED, SHOP)).toMatchObject({ is: 'registered', values: renamed });
    expect(await loadAdvertiserProfile(7)).toMatchObject(renamed);
    expect(asked).toEqual(['loadAdvertiserInfo']);
    await approveAdvertiser({ ...SHOP, email: 'a@b.kr' }, AGREED, SHOP);
    expect(asked).toContain('save-profile');
  });

  test('sends what was changed, over what was changed elsewhere meanwhile', async () => {
    answers.loadAdvertiserInfo = [200, { name: '한빛커피 정자점', adress: ADDRESS, phone: '031-555-0101' }];
    expect(await approveAdvertiser({ ...SHOP, email: 'a@b.kr' }, AGREED, SHOP)).toMatchObject({
      is: 'registered',
      values: { businessName: '한빛커피 정자점', email: 'a@b.kr' },
    });
    expect(sent['save-profile']).toMatchObject({ profile: { businessName: '한빛커피 정자점', email: 'a@b.kr' } });
  });

  test('tells the server where the shop was set on the map, also within the same address', async () => {
    const moved = { latitude: 37.3605, longitude: 127.1 };
    answers.loadAdvertiserInfo = [200, { name: '한빛커피', adress: ADDRESS, coordinate: moved }];
    expect(await approveAdvertiser({ ...SHOP, coordinate: moved }, AGREED, SHOP)).toMatchObject({ is: 'registered' });
    expect(sent['save-profile']).toMatchObject({ profile: { coordinate: moved, detailAddress: '' } });
    expect((await loadAdvertiserProfile(7))?.coordinate).toEqual(moved);
  });

  test('goes on from the old place for who has only written the address anew', async () => {
    expect(await approveAdvertiser({ ...SHOP, coordinate: null }, AGREED, SHOP)).toMatchObject({ is: 'registered' });
    expect([asked, (await loadAdvertiserProfile(7))?.coordinate]).toEqual([['loadAdvertiserInfo'], POINT]);
  });

  test('ends after 25 seconds, though each of its calls is answered just in time', async () => {
    // The login has expired: it is renewed in between.
    const expired = { accessToken: 'token', refreshToken: 'old' };
    await withStoredSession((_, save) => save({ ...expired, memberId: 7 }));
    showTokens(expired);
    answers['save-profile'] = [401, {}];
    answers.refresh = [200, { accessToken: 'new', refreshToken: 'new' }];
    jest.useFakeTimers();
    const { fetch } = globalThis;
    globalThis.fetch = async (...asking) => {
      await wait(9000);
      return fetch(...asking);
    };
    const numbers = { ownerName: '서지안', businessNumber: '123-45-67890', businessOpenDate: '20200101' };
    const approval = approveAdvertiser({ ...SHOP, ...numbers }, AGREED);
    await jest.advanceTimersByTimeAsync(9000 + 25_000);
    await expect(approval).resolves.toEqual({ is: 'failed', message: '저장 응답 시간 초과' });
    // Whoever presses again joins the save until it ends.
    await jest.advanceTimersByTimeAsync(10_000);
    jest.useRealTimers();
  });

  test('asks the tax office about a number that an advertiser changed', async () => {
    const known = { ...SHOP, ownerName: '서지안', businessNumber: '123-45-67890', businessOpenDate: '2020.01.01' };
    expect(await approveAdvertiser({ ...known, businessNumber: '1234567890' }, AGREED, known)).toMatchObject({
      is: 'registered',
    });
    expect(asked).toEqual(['loadAdvertiserInfo']);
    answers.loadAdvertiserInfo = [200, { name: '한빛커피', adress: ADDRESS, ownerName: '서지안' }];
    answers['verify-business-registration'] = [200, { verifyStatus: 'FAIL', message: '폐업한 사업자등록번호입니다.' }];
    const approval = await approveAdvertiser({ ...known, businessNumber: '111-22-33333' }, AGREED, known);
    expect(approval).toMatchObject({ is: 'refused' });
  });

  test('saves once however often it is pressed, and corrected values anew', async () => {
    await Promise.all([approveAdvertiser(SHOP, AGREED), approveAdvertiser(SHOP, AGREED)]);
    const saves = () => asked.filter((path) => path === 'save-profile').length;
    expect(saves()).toBe(1);
    await approveAdvertiser({ ...SHOP, email: 'a@b.kr' }, AGREED);
    expect(saves()).toBe(2);
  });
});

test('who gives up finds what they set aside, as it was', async () => {
  entries.clear();
  await keepUnfinished({ businessName: '한빛커피' });
  await dropUnfinished();
  expect(await loadUnfinished()).toBeNull();
  await setUnfinishedAside({ businessName: '한빛커피' });
  await keepUnfinished({ businessName: '셋째분식', phone: '' });
  expect(await loadUnfinished()).toEqual({ businessName: '셋째분식', phone: '' });
  await dropUnfinished();
  expect(await loadUnfinished()).toEqual({ businessName: '한빛커피' });
});
