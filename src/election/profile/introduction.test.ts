/*
 * Passes proposals and an edit through one form in turn, and compares the form's introduction and
 * the stored profile text with the wording expected to remain.
 */
import { readForm, resetForm } from '@/eventForm/formFields';
import { getExecutiveContent } from '../copy/executiveContent';
import { changeIntroduction, proposeIntroduction } from './introduction';

test('the app may rewrite its own introduction, and never the candidate’s', () => {
  resetForm();
  proposeIntroduction('profile', '분당구 김이웃 후보입니다.');
  proposeIntroduction('profile', '성남시 김이웃 후보입니다.');
  expect(readForm().introduce).toBe('성남시 김이웃 후보입니다.');
  expect(getExecutiveContent().profile.full_content).toBe('성남시 김이웃 후보입니다.');

  changeIntroduction('profile', '안녕하세요, 이웃입니다.');
  proposeIntroduction('profile', '분당구 김이웃 후보입니다.');
  expect(readForm().introduce).toBe('안녕하세요, 이웃입니다.');
});
