/*
 * Runs the useStrategy hook against the real form and atoms, with only the server mocked, and
 * follows whose pledge stands in the form. The cases are a candidate without a pledge, one who
 * wrote their own, and one with official pledges. Mounting the hook starts the work, so each test
 * fills the form first and waits for isWorking to end before it acts. Form and atoms outlive a
 * test, and what one leaves behind is there for the next.
 */
import { act, renderHook, waitFor } from '@testing-library/react-native';
import { readAtom } from '@/core/atoms/store';
import { APIfetch } from '@/core/http/calls';
import { noticesState } from '@/core/notice';
import { readForm, resetForm, writeForm } from '@/eventForm/formFields';
import { typePledge } from '../copy/ownPledge';
import { addKnown } from '../identity/electionBundle';
import { forgetElectionPromotion } from '../registration/candidateDraft';
import { mergeExecutiveSummariesIntoMeta } from '../registration/electionMeta';
import { useStrategy } from './useStrategy';

jest.mock('@/core/http/calls', () => ({ APIfetch: jest.fn() }));

test('whoever has made no pledge is given none, and the proposals tell the one that they write', async () => {
  jest.mocked(APIfetch).mockResolvedValue({ status: 200, data: {} } as never);
  // With isExceptProduct already false, the hook keeps the choice and goes on to the step that
  // takes over official pledges. There are none here, so originPrice must stay empty.
  writeForm({ businessName: '김이웃', isExceptProduct: false });
  const { result } = await renderHook(() => useStrategy({}));
  await waitFor(() => expect(result.current.isWorking).toBe(false));
  expect(readForm().originPrice).toBe('');

  await act(async () => {
    typePledge('소아과 야간 진료');
  });
  // followPledge returns before the new strategy is there, hence the wait on the next line.
  await act(async () => result.current.followPledge());
  await waitFor(() => expect(result.current.strategy?.coreStrategies[0]?.title).toBe('소아과 야간 진료'));
  expect(result.current.strategy?.abTestCopies[0]?.text).toMatch(/소아과 야간 진료/);
  expect(readForm().originPrice).toBe('소아과 야간 진료');
});

test('a proposed text takes the place of the candidate’s own pledges only once they say so', async () => {
  jest.mocked(APIfetch).mockResolvedValue({ status: 200, data: {} } as never);
  writeForm({ businessName: '김이웃', isExceptProduct: false });
  const { result } = await renderHook(() => useStrategy({}));
  await waitFor(() => expect(result.current.isWorking).toBe(false));
  const written = '소아과 야간 진료\n도서관 연장\n마을버스 증편';
  await act(async () => typePledge(written));
  // Picks the proposal at this place and tells whether it became the pledge. Without an answer,
  // the helper expects that no question is asked.
  const choose = async (place: number, answer?: number) => {
    const copy = result.current.strategy?.abTestCopies[place];
    await act(async () => {
      // Not awaited, since chooseCopy waits for the answer that is given only further down;
      // awaiting it here would never end.
      if (copy) void result.current.chooseCopy(copy);
    });
    expect(readAtom(noticesState)).toHaveLength(answer === undefined ? 0 : 1);
    // 0 keeps the candidate's text and 1 replaces it. Where no notice is open, nothing happens.
    await act(async () => readAtom(noticesState)[0]?.answer(answer ?? 0));
    return readForm().originPrice === copy?.text;
  };
  expect(await choose(1, 0)).toBe(false);
  expect(readForm().originPrice).toBe(written);
  expect(await choose(1, 1)).toBe(true);
  // The pledge is a proposed text by now, so another proposal replaces it without a question.
  expect(await choose(0)).toBe(true);
});

test('official pledges stay the list that they are, until the candidate writes their own', async () => {
  jest.mocked(APIfetch).mockResolvedValue({ status: 200, data: {} } as never);
  // Clears what the tests above left in the form and the atoms; a pledge typed there would
  // otherwise count as the candidate's own.
  resetForm();
  forgetElectionPromotion();
  writeForm({ businessName: '한누리', partyName: '푸른내일당', isExceptProduct: false });
  addKnown({ huboId: '7', pledges: ['도서관 연장', '횡단보도 신설'] });
  const { result } = await renderHook(() => useStrategy({}));
  await waitFor(() => expect(result.current.isWorking).toBe(false));
  expect(result.current).toMatchObject({
    author: 'commission',
    pledge: { full_content: '도서관 연장\n횡단보도 신설' },
  });
  expect(mergeExecutiveSummariesIntoMeta()).toMatchObject({ pledges: ['도서관 연장', '횡단보도 신설'] });
  // The typed text equals one of the official pledges, yet typing alone makes the candidate the
  // author.
  await act(async () => typePledge('도서관 연장'));
  expect(result.current.author).toBe('candidate');
});
