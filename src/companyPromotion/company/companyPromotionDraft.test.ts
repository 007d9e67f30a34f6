/*
 * Builds drafts from one valid source and from copies with a single field spoiled, so that each
 * error code can be traced to its cause.
 */
import { buildCompanyPromotionDraft } from './companyPromotionDraft';

const menu = { id: 1, name: '조립 PC', source: 'page 1' };
/**
 * The spaces around the name are trimmed. `URL` drops port 443 as the default of https, so this
 * address passes, while 8443 below is refused.
 */
const SOURCE = {
  companyName: ' 한빛전자 ',
  domain: 'https://hanbit.example:443/pc?a=1',
  menuItems: [menu],
  ownerId: 7,
};

test('a company introduces itself with its own address, and sells nothing', () => {
  const { title, introduction, routeParams } = buildCompanyPromotionDraft(SOURCE);
  expect(title).toBe('한빛전자 · OEM·ODM 제조 파트너');
  expect(introduction).toContain('제품·제조 상담: https://hanbit.example\n');
  expect(routeParams.companyPromotionDraft).toMatchObject({ products: [{ name: '조립 PC', price: null }] });
});

test.each([
  [{ domain: 'http://hanbit.example' }, 'PUBLIC_HTTPS_DOMAIN_REQUIRED'],
  [{ domain: 'https://hanbit.example:8443' }, 'PUBLIC_HTTPS_DOMAIN_REQUIRED'],
  [{ domain: 'https://me@hanbit.example' }, 'PUBLIC_HTTPS_DOMAIN_REQUIRED'],
  [{ companyName: ' ' }, 'COMPANY_SOURCE_REQUIRED'],
  [{ menuItems: Array(31).fill(menu) }, 'COMPANY_SOURCE_REQUIRED'],
  [{ menuItems: [menu, { ...menu, source: '' }] }, 'SOURCE_EVIDENCE_REQUIRED'],
])('with %j nothing is written: %s', (change, code) => {
  // One bad product refuses the whole draft, and 31 products exceed the limit of 30.
  expect(() => buildCompanyPromotionDraft({ ...SOURCE, ...change })).toThrow(code);
});
