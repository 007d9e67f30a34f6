import {
  buildConfirmedAdvertiserPayload,
  confirmAdvertiserRegistrationField,
  createAdvertiserRegistrationDraft,
  createRegistrationField,
  isConfirmedContactMethod,
  normalizeRegistrationChannel,
  validateAdvertiserRegistrationDraft,
} from './fields';

const SHOP = { businessName: '한빛커피', address: '정자일로 95' };
const CHAT = { kind: 'in_app_chat', consent: true, verificationStatus: 'user_confirmed' };

test.each([
  ['business_card_ocr', '한빛커피', 'needs_review', 0.9],
  ['manual', '한빛커피', 'user_confirmed', null],
  ['account_verified_phone', '한빛커피', 'verified', null],
  ['elsewhere', '한빛커피', 'user_confirmed', null],
  ['manual', ' ', 'required_missing', null],
])('a name from %s, "%s", is %s', (source, text, verificationStatus, confidence) =>
  expect(createRegistrationField('businessName', text, source, 0.9)).toMatchObject({ verificationStatus, confidence }),
);

test('what was read has to be confirmed before it counts', () => {
  const read = createAdvertiserRegistrationDraft({ ...SHOP, phone: '010' }, 'business_card_ocr', 0.9);
  expect(validateAdvertiserRegistrationDraft(read).needsReview).toEqual(['businessName', 'address', 'phone']);
  expect(() => buildConfirmedAdvertiserPayload(read)).toThrow('ADVERTISER_REGISTRATION_REVIEW_REQUIRED');
  const confirmed = (['businessName', 'address', 'phone'] as const).reduce(
    (draft, key) => confirmAdvertiserRegistrationField(draft, key, draft[key].value),
    read,
  );
  expect(buildConfirmedAdvertiserPayload(confirmed)).toMatchObject({
    profile: { ...SHOP, homepageUrl: '' },
    fieldSources: { businessName: 'user_edit', email: 'business_card_ocr' },
  });
});

test.each([
  [CHAT, true],
  [{ ...CHAT, verificationStatus: '' }, false],
  [{ kind: 'verified_signup_phone', consent: true }, true],
  [{ kind: 'verified_signup_phone', consent: 'true' }, false],
  [null, false],
])('the contact %j is confirmed: %s', (contactMethod, isConfirmed) => {
  expect(isConfirmedContactMethod(contactMethod)).toBe(isConfirmed);
  const { missing } = validateAdvertiserRegistrationDraft(
    createAdvertiserRegistrationDraft({ ...SHOP, contactMethod }),
  );
  expect(missing).toEqual(isConfirmed ? [] : ['contact']);
});

test('a page is found in whatever a reader sends', () =>
  expect(normalizeRegistrationChannel([{}, { href: '' }, { name: '인스타  한빛' }])).toBe('인스타 한빛'));
