import { tokenState } from '@/core/atoms/session';
import { writeAtom } from '@/core/atoms/store';
import { APIfetch } from '@/core/http/calls';
import { logRmEvent } from './logRmEvent';

jest.mock('@/core/http/calls', () => ({ APIfetch: jest.fn(async () => ({})) }));

let lines: unknown[][] = [];
beforeEach(() => {
  lines = [];
  jest.spyOn(console, 'log').mockImplementation((...line) => lines.push(line));
  jest.mocked(APIfetch).mockClear();
});

const bodyOf = () => JSON.parse(JSON.stringify(jest.mocked(APIfetch).mock.calls[0]?.[1]));

test('an event is posted with the fields that the server keeps', async () => {
  writeAtom(tokenState, 'access');
  await logRmEvent('rm_quiz_open', { myId: 5, rm_id: '17', rank_index: 3, quiz_session_id: 'q' });
  expect(bodyOf()).toEqual({
    myId: 5,
    event_name: 'rm_quiz_open',
    event_id: 17,
    rm_id: 17,
    source_index: 3,
    ...Object.fromEntries(
      ['sales_channel', 'agency_id', 'source_section', 'screen_name', 'cta_label', 'cta_subtext', 'cta_position']
        .concat('distance_m', 'verify_method', 'code')
        .map((field) => [field, null]),
    ),
  });
  expect(lines.map(([tag]) => tag)).toEqual(['[RM_ANALYTICS]', '[QUIZ_MODAL_OPEN]']);
  expect(JSON.parse(String(lines[0]?.[1]))).toMatchObject({ quiz_session_id: 'q', event_id: '17', user_id: 5 });
});

test('without a login, or when the server is left out, only the console hears of it; a failure is nobody’s concern', async () => {
  writeAtom(tokenState, undefined);
  await logRmEvent('rm_quiz_start', { user_id: 5 });
  writeAtom(tokenState, 'access');
  await logRmEvent('rm_quiz_start', { user_id: '' });
  await logRmEvent('rm_quiz_start', { user_id: 5 }, { skipServer: true });
  expect(APIfetch).not.toHaveBeenCalled();
  expect(lines).toHaveLength(3);

  jest.mocked(APIfetch).mockRejectedValueOnce(new Error('offline'));
  await logRmEvent('rm_quiz_start', { user_id: 5, success: false });
  expect(bodyOf()).toMatchObject({ success: false });
});
