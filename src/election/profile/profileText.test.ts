/*
 * Checks who may overwrite a candidate's profile text: the app's proposals replace each other
 * until the candidate writes something. The form and the remembered promotion outlive a single
 * test, so both are reset before each.
 */
import { readForm, resetForm } from '@/eventForm/formFields';
import { forgetElectionPromotion } from '../registration/candidateDraft';
import { changeIntroduction } from './introduction';
import { changeProfile, profileText, proposeProfile } from './profileText';

beforeEach(() => {
  resetForm();
  forgetElectionPromotion();
});

test('the app may rewrite its own introduction of a candidate, and never the candidate’s', () => {
  proposeProfile('분당구 김이웃 후보입니다.');
  proposeProfile('성남시 김이웃 후보입니다.');
  expect(profileText()).toBe('성남시 김이웃 후보입니다.');
  changeProfile('안녕하세요, 이웃입니다.');
  // Dropped, because changeProfile left a text that isn't noted as the app's own.
  proposeProfile('분당구 김이웃 후보입니다.');
  expect(profileText()).toBe('안녕하세요, 이웃입니다.');
});

test('who a candidate is and what they promote are two texts', () => {
  changeProfile('마을 도서관장 김이웃입니다.');
  changeIntroduction('걸어서 10분이면 도서관에 닿습니다.');
  expect([profileText(), readForm().introduce]).toEqual([
    '마을 도서관장 김이웃입니다.',
    '걸어서 10분이면 도서관에 닿습니다.',
  ]);
});
