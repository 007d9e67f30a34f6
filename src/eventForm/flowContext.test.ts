/*
 * Checks that ending a registration clears the form, the route parameters, the scratch data and
 * the autofill log together.
 */
import { endRegistration, getAutofillLog, getRegistration, markAutofill, setRegistration } from './flowContext';
import { readForm, writeForm } from './formFields';
import { readEventAddParams, writeEventAddParams } from './routeParams';

test('a registration that has ended leaves nothing for the next one', () => {
  writeForm({ title: '소금빵 반값' });
  writeEventAddParams({ draftId: 3 });
  setRegistration({ businessName: '해오름 베이커리' });
  // Merges into what the first call stored, so the shop's name has to survive beside the draft's
  // id.
  setRegistration({ draftId: 3 });
  markAutofill('EventAdd2', { filled: 1 });
  expect(getRegistration()).toMatchObject({ businessName: '해오름 베이커리', draftId: 3, heroMenu: null });

  endRegistration();
  expect(readForm().title).toBe('');
  expect(readEventAddParams()).toEqual({ quizData: null });
  expect([getRegistration().businessName, getAutofillLog()]).toEqual(['', {}]);
});
