/*
 * Changes the promotion while a request for an introduction is on its way, then checks which text
 * ends up in the form. The mocked server holds its answers back until the test releases them one
 * by one.
 */
import { APIfetch } from '@/core/http/calls';
import { readForm, resetForm, writeForm } from '@/eventForm/formFields';
import { typePledge } from '../copy/ownPledge';
import { renewIntroduction } from './introduction';
import { writeCandidateIntroduction } from './writeCandidateIntroduction';

jest.mock('@/core/http/calls', () => ({ APIfetch: jest.fn() }));

test.each([
  ['their pledges', () => typePledge('마을버스 두 배 증편'), '김이웃: 마을버스 두 배 증편'],
  ['their name', () => writeForm({ businessName: '김이옥' }), '김이옥: 소아과 야간 진료'],
  [
    'their name, and the app has corrected it in the text,',
    () => {
      writeForm({ businessName: '김이옥' });
      // The text now differs from the one at the start, yet it is noted as the app's own, so it
      // may still be replaced.
      renewIntroduction('김이옥 후보입니다.');
    },
    '김이옥: 소아과 야간 진료',
  ],
  ['nothing', () => {}, '김이웃: 소아과 야간 진료'],
  ['the introduction itself', () => writeForm({ introduce: '제가 쓴 글' }), '제가 쓴 글'],
])(
  'an introduction that comes after the candidate has changed %s tells what is true by then',
  async (_, change, text) => {
    resetForm();
    writeForm({ businessName: '김이웃', partyName: '이웃당' });
    typePledge('소아과 야간 진료');
    renewIntroduction('김이웃 후보입니다.');
    const answers: (() => void)[] = [];
    jest.mocked(APIfetch).mockImplementation(((_path: string, { context }: { context: Record<string, string> }) => {
      // Echoes the context, so the text shows which state it was written from.
      const data = { ok: true, text: `${context.candidateName}: ${context.pledges}` };
      return new Promise((resolve) => answers.push(() => resolve({ status: 200, data })));
    }) as never);
    const written = writeCandidateIntroduction({});
    change();
    answers.shift()?.();
    // Gives the writer time to compare contexts and ask again; without a second request, the next
    // shift finds nothing to release.
    await new Promise((resolve) => setTimeout(resolve));
    answers.shift()?.();
    await written;
    expect(readForm().introduce).toBe(text);
  },
);
