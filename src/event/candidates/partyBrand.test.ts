/*
 * Checks how a party is found by code or by name, and how a promotion's own values are laid over
 * it.
 */
import { getPartyBrand, getPartyThumbnail, resolvePartyBranding } from './partyBrand';

// Exact short names are tried before parts of names: 혁신당 is also a part of 개혁신당, which comes
// earlier in the list.
test.each([
  ['국민의힘', '국민의힘'],
  ['더불어 민주당', '더불어민주당'],
  ['민주당', '더불어민주당'],
  ['혁신당', '조국혁신당'],
  ['더불어민주당 경기도당', '더불어민주당'],
  ['reform', '개혁신당'],
  ['무소속', '무소속'],
  ['소속 없음', '무소속'],
  ['', '무소속'],
  ['한 번도 없던 당', '정당 미상'],
  ['default', '정당 미상'],
])('%s is shown as %s', (written, party) => {
  expect(getPartyBrand(written).partyName).toBe(party);
});

// The unknown code falls back to the name and the empty colour to party_color, but version 0 is
// kept.
test('a promotion may bring colours and logos of its own, and still names its party', () => {
  const brand = resolvePartyBranding('진보당', {
    partyCode: 'NOBODY',
    partyColor: '',
    party_color: '#123456',
    logoVersion: 0,
    logo_url: 'https://example.com/own.webp',
  });
  expect(brand).toMatchObject({ label: '진보당', primary: '#123456', logoVersion: 0 });
  expect(brand.logoUrl).toBe('https://example.com/own.webp');
  expect(getPartyThumbnail('진보당', { logo_url_thumbnail: 'own.webp' })).toBe('own.webp');
  expect(getPartyThumbnail('진보당')).toMatch(/party\/progressive_thumb\.webp\?v=1$/);
});
