/*
 * Follows a registration from the form to what its advertiser reads in the end. Most tests fill a
 * form through `registrationOf`, which takes the same road as a real submission for each kind, and
 * compare the outgoing fields, sometimes by reading them back as the event page does. Others turn
 * a server's answer into the text of the completion screen. The last two watch spies on the
 * console and on the file hash, since there the calls themselves are what counts.
 */
import { idState } from '@/core/atoms/member';
import { writeAtom } from '@/core/atoms/store';
import { readEvent } from '@/event/eventRecord';
import { formOf } from '@/eventForm/formFields';
import { buildEventAddSubmissionContract, contractInputOf } from '@/eventForm/offer/submissionContract';
import { files } from '@/platform/files';
import { previewOf } from '../preview/previewData';
import { completionSummary } from './completionSummary';
import { sanitizedRegistrationLog } from './registrationLog';
import { acceptedEvent } from './registrationOutcome';
import { buildRegistration, promotionDetails } from './registrationPayload';
import { versionOf } from './sentVersions';

const shop = { businessName: '정자동빵집', adress: '경기도 성남시 분당구 정자동 95', logo: 'https://s3.kr/1003logo' };
const coordinate = { latitude: 37.36, longitude: 127.1 };

/**
 * Sets the member first, because the registration takes its `id` from `idState`. An election
 * leaves before any contract is built, as its details come from `promotionDetails` alone; news of
 * a region goes on with a null contract, and only the other two kinds have one made from the form.
 */
function registrationOf(kind: 'reward' | 'community' | 'region' | 'election', fields: object) {
  writeAtom(idState, 1003);
  const form = formOf({ ...shop, coordinate, title: '가을 잔치', ...fields });
  if (kind === 'election') return promotionDetails(form);
  const contract = kind === 'region' ? null : buildEventAddSubmissionContract(contractInputOf(form));
  return buildRegistration({ form, kind, contract });
}

test('an offer goes out with its one menu, its price and its reward', () => {
  // Holds leftovers on purpose: a topic in `name`, which an offer with a menu must send as null,
  // and blanks around the landline, which must be gone. The price follows from 3000 at 50 percent,
  // so 1500 goes out, and a `rewardPoint` of 0 still ends as 40 points.
  const offer = {
    isExceptProduct: false,
    productName: '소금빵',
    name: '남은 주제',
    canonicalSubject: { subjectType: 'menu', subjectId: 'm1', normalizedMenuIds: ['m1'] },
    kioskConfirmedRegularPrice: 3000,
    salePercent: '50',
    rewardPoint: 0,
    isInquireChat: true,
    phoneNumber: '01010000003',
    landlinePhoneNumber: ' 031-555-0101 ',
  };
  const line = { isLandlineSelected: true };
  expect(registrationOf('reward', { ...offer, ...line })).toMatchObject({
    id: 1003,
    coordinate,
    detailAdress: null,
    menuId: 'm1',
    productName: '소금빵',
    name: null,
    originPrice: 3000,
    salePrice: 1500,
    isSetLogo: true,
    inquiryChannels: ['chat', 'landline'],
    landlineNumber: '031-555-0101',
    phoneNumber: '031-555-0101',
    isInquirePhone: true,
    rm_submit_source: 'reward_market',
    election_meta: { quillora_reward: { reward_enabled: true, reward_type: 'visit', reward_point: 40 } },
  });
  // With the reward switched off the whole `election_meta` is absent, not merely marked as
  // disabled.
  expect(registrationOf('reward', { ...offer, rewardEnabled: false })).not.toHaveProperty('election_meta');
  // With the landline alone, its number also fills `phoneNumber`. Once the mobile is offered too,
  // each has to keep its own field, or readers would see one number twice.
  const both = registrationOf('reward', { ...offer, ...line, isInquirePhone: true });
  expect(readEvent({ ...both, coordinate })).toMatchObject({ phoneNumber: '01010000003', landline: '031-555-0101' });
  // The owner's own number and address are in the form, and nobody has offered them to customers.
  const kept = registrationOf('reward', { ...offer, email: 'owner@example.com' });
  expect(kept).toMatchObject({ phoneNumber: null, isInquirePhone: false, email: null, landlineNumber: null });
  // Even a chosen landline stays behind here, so a promotion can't carry a number over from an
  // offer.
  expect(registrationOf('election', { ...offer, ...line })).toMatchObject({ phoneNumber: null, landlineNumber: null });
});

test('a gathering has a topic and no price, and news for the neighbourhood says where it belongs', () => {
  // The price of 9000 is left in the form to show that the kind of event decides, not whether a
  // field is filled.
  const gathering = { eventKind: 'community', communityType: 'meeting', name: '독서 모임', originPrice: '9000' };
  expect(registrationOf('community', gathering)).toMatchObject({
    event_kind: 'community',
    community_type: 'meeting',
    subjectType: 'general',
    name: '독서 모임',
    productName: null,
    originPrice: null,
    salePrice: null,
  });
  // Its readers have no shop to visit.
  expect(registrationOf('community', { ...gathering, communityType: 'company' })).toMatchObject({
    reward_type: 'quiz',
  });
  const news = registrationOf('region', { host: '주민회', communityType: 'meeting' });
  expect(news).toMatchObject({
    community_type: 'meeting',
    election_mode: 0,
    rmType: 'public',
    election_meta: { sggName: '성남시', summary: '가을 잔치', organizer: '주민회', feedType: 'local_event' },
  });
  // Searching the serialized text finds the key at any depth, which a look at the top level would
  // miss.
  expect(JSON.stringify(news)).not.toContain('reward_enabled');
});

test('nothing goes out of the kind of event that its owner has given up', () => {
  const menu = { subjectType: 'menu', subjectId: 'm1', normalizedMenuIds: ['m1'] };
  const sale = { productName: '소금빵', canonicalSubject: menu, kioskConfirmedRegularPrice: 3000, salePercent: '50' };
  const gathering = { name: '독서 모임', communityType: 'meeting' };
  const ownerConfirmedFields = { promotionType: 'one_plus_one', benefitAudienceLimit: 30, salePrice: '9000' };
  // One form carries the fields of both kinds, as after a change of mind. The confirmed sale price
  // of 9000 is stale as well: an offer must replace it with the 1500 worked out from the menu's
  // price, yet keep the audience limit of 30.
  const both = { ...sale, ...gathering, submissionMeta: { ownerConfirmedFields } };

  expect(registrationOf('reward', { ...both, isExceptProduct: false, eventKind: 'commerce' })).toMatchObject({
    ...{ event_kind: 'commerce', community_type: undefined, name: null },
    salePrice: 1500,
    ownerConfirmedFields: { benefitAudienceLimit: 30, originPrice: 3000, salePrice: 1500 },
  });

  const invitation = { ...both, isExceptProduct: true, eventKind: 'community' };
  expect(registrationOf('community', invitation)).not.toHaveProperty('ownerConfirmedFields.promotionType');
  // The preview has to drop the same leftovers as the registration, or the advertiser would
  // approve a limit of 30 that is never sent.
  expect(readEvent(previewOf(formOf(invitation)))).toMatchObject({ audienceLimit: null, promotionLabel: '' });
});

// Each row gives an answer, then the title, body and notice expected of it; `/^$/` demands that
// there be no notice. A review can be recognized by the code, by a place in the queue or by the
// state. Where the answer names 2 saved pictures but no total, the text shows "2/?" rather than a
// made-up number.
test.each([
  [{ code: 'MULTIPART_IMAGE_SUCCESS_PENDING' }, '신청이 접수되었습니다.', /운영 심사 후/, /심사 승인 후 모든 사용자/],
  [{ reviewQueuePosition: 1 }, '신청이 접수되었습니다.', /운영 심사 후/, /^$/],
  [{ rm_state: 'review', message: '내일 봅니다.' }, '신청이 접수되었습니다.', /내일 봅니다/, /^$/],
  [{ code: 'PARTIAL_IMAGE_SUCCESS', savedImageCount: 2 }, '짝짝짝 👏', /일부만 반영되었습니다. \(2\/\?장\)/, /^$/],
  [{ code: 'MULTIPART_IMAGE_SUCCESS', imageNum: 0 }, '짝짝짝 👏', /이미지 없이 텍스트만/, /^$/],
  [{}, '짝짝짝 👏', /보상마켓에 노출 중/, /^$/],
])('%j is told as it is', (answer, title, body, notice) => {
  const summary = completionSummary(acceptedEvent({ rmId: 7, ...answer }, 2));
  expect(summary.title).toContain(title);
  expect(summary.body).toMatch(body);
  expect(summary.notice).toMatch(notice);
});

test('a candidate is offered no participants, and voters no points', () => {
  // Both the waiting and the published text are tried, since each has wording of its own to keep
  // free of these words.
  for (const pendingReview of [true, false]) {
    const registered = { ...acceptedEvent({ rmId: 7 }, 0), pendingReview, submitSource: 'election_promo' };
    expect(completionSummary({ ...registered, electionPromoRegistration: true }).body).not.toMatch(/패키지|포인트/);
  }
});

test('news are found in 지역소통, where they came from', () => {
  const news = { ...acceptedEvent({ rmId: 7 }, 0), pendingReview: true, mode: 'region_communication' };
  expect(completionSummary(news)).toMatchObject({ place: '지역소통', body: expect.stringContaining('지역소통에') });
});

test('the log says where a registration stands and nothing of what is in it', () => {
  const log = jest.spyOn(console, 'log').mockImplementation(() => {});
  sanitizedRegistrationLog('[EVENT_REGISTER][REQUEST]', { phone: '01010000003' });
  // A stage with a phone number in it is replaced by a general name, so a careless caller can't
  // leak through the first argument either.
  sanitizedRegistrationLog('[EVENT_REGISTER] 01010000003');
  expect(log.mock.calls).toEqual([
    ['[EVENT_REGISTER_SAFE]', { stage: '[EVENT_REGISTER][REQUEST]', detailCount: 1 }],
    ['[EVENT_REGISTER_SAFE]', { stage: 'REGISTRATION_STAGE', detailCount: 0 }],
  ]);
});

test('a version reads the pictures that there are, and no page where there is none', async () => {
  const read = jest.spyOn(files, 'sha256').mockResolvedValue(new ArrayBuffer(1));
  // The empty logo must not reach the hash, so exactly one call is expected, for the picture.
  await versionOf(formOf({ ...shop, logo: '', images: [{ uri: 'blob:photo' }] }));
  expect(read.mock.calls).toEqual([['blob:photo']]);
});
