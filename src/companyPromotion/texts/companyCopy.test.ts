import { endRegistration } from '@/eventForm/flowContext';
import { readForm, writeForm } from '@/eventForm/formFields';
import type { CompanyMediaSubject } from '../media/companyMedia';
import { companyFeatureDraft, companyReviewCopy, correctCompanyTexts } from './companyCopy';

beforeEach(endRegistration);

const PC = { name: '게이밍 PC', description: '', sourceDomain: 'https://maker.example' };

test.each([
  ['인센티브 광고 패키지로 시작하세요', false],
  ['베이직 5,000원부터', false],
  ['베이직 요금제 안내', true],
  ['게이밍 PC 상품을 소개합니다. 좋아요', false],
  ['게이밍 PC 추천', true],
  ['  ', false],
])('in the promotion of a computer "%s" stays: %s', (text, stays) => {
  expect(companyReviewCopy(PC, { copywrite: text, introduce: text })).toEqual(
    stays
      ? { copywrite: text, introduce: text }
      : {
          copywrite: companyFeatureDraft(PC),
          introduce: '게이밍 PC 제품을 소개합니다. 구매 조건은 회사와 확인하세요.',
        },
  );
});

test('a late answer about the company leaves alone what was written meanwhile', () => {
  const product = { ...PC, description: '조용한 컴퓨터' } as CompanyMediaSubject;
  const asked = readForm();
  writeForm({ introduce: '제가 직접 쓴 소개입니다.' });
  expect(correctCompanyTexts(product, asked)).toBe('corrected');
  const { productName, copywrite, introduce } = readForm();
  expect([productName, copywrite, introduce]).toEqual(['게이밍 PC', '조용한 컴퓨터', '제가 직접 쓴 소개입니다.']);
  expect(correctCompanyTexts(product, asked)).toBe('failed');
  expect(correctCompanyTexts(product, readForm())).toBe('right');
});
