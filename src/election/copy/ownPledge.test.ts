/*
 * Checks that emptying the pledge counts as the candidate's own decision: typePledge('') records
 * them as its author, so isPledgeOpen stays false.
 */
import { readForm, resetForm } from '@/eventForm/formFields';
import { forgetElectionPromotion } from '../registration/candidateDraft';
import { isPledgeOpen, typePledge, writePledge } from './ownPledge';

beforeEach(() => {
  resetForm();
  forgetElectionPromotion();
});

test('a pledge that was taken out is not written again', () => {
  expect(isPledgeOpen()).toBe(true);
  writePledge('마을버스를 늘립니다.');
  expect(isPledgeOpen()).toBe(false);
  typePledge('');
  expect([isPledgeOpen(), readForm().productName]).toEqual([false, '']);
});
