/*
 * Checks which rows count as neighbourhood news, and how the home list and the member's own list
 * become one. The first table runs the row test alone; the others replace the server call and run
 * the real loader, so reading, merging and filtering are tested together.
 */
import { APIfetch } from '@/core/http/calls';
import { isRegionCommunicationUserRow } from '@/event/eventKind';
import { formFields } from '@/eventForm/formFields';
import { buildRegionCommunicationSubmitMeta } from '@/registration/submission/regionMeta';
import { loadRegionCommunicationUserEvents } from './regionUserEvents';

jest.mock('@/core/http/calls');

const emptyForm = Object.fromEntries(Object.keys(formFields).map((name) => [name, '']));
/**
 * Built by the code that registration submits with, so the table fails if what is written and what
 * is recognised drift apart.
 */
const meta = buildRegionCommunicationSubmitMeta({ ...emptyForm, title: '책 나눔' } as never);

// An empty rm_submit_source still counts as given, so submitSource isn't looked at. Election meta
// may be an object or its JSON, and JSON that can't be read makes the row no news instead of
// throwing.
test.each([
  [{ rm_submit_source: ' REGION_communication_fab' }, true],
  [{ submitSource: 'region_communication_fab' }, true],
  [{ rm_submit_source: '', submitSource: 'region_communication_fab' }, false],
  [{ rm_submit_source: 'reward_market', election_meta: meta }, true],
  [{ election_meta: JSON.stringify(meta) }, true],
  [{ election_meta: '{' }, false],
  [{ electionMeta: { feedType: 'local_event', source: 'old_region_communication_1' } }, true],
  [{ rm_type: 'region_communication' }, true],
  [{ rm_type: 'reward' }, false],
])('%j is news for the neighbourhood: %s', (row, isNews) => expect(isRegionCommunicationUserRow(row)).toBe(isNews));

const news = (rm_id: number, change: object = {}) => ({
  rm_id,
  rm_title: `소식 ${rm_id}`,
  rm_state: 'run',
  rm_submit_source: 'region_communication_fab',
  ...change,
});

/**
 * An Error stands for a lost connection and is thrown. Anything else is spread over status 200, so
 * { status: 500 } replaces it and becomes a refusal.
 */
function answer(home: object | Error, own: object | Error) {
  jest.mocked(APIfetch).mockImplementation((async (path: string) => {
    const told = path === 'loadHomeEventList' ? home : own;
    if (told instanceof Error) throw told;
    return { status: 200, ...told };
  }) as never);
}

const load = async () => {
  const { ok, events } = await loadRegionCommunicationUserEvents(null, false);
  return [ok, events.map(({ rmId, title }) => `${rmId} ${title}`)];
};

test('members read everybody’s open news, and their own while these wait for their review', async () => {
  answer(
    { data: { eventList: [news(1), news(2, { election_meta: { exposureEnabled: false } }), { rm_id: 3 }] } },
    {
      data: {
        myEventList: [
          news(1, { rm_title: '내 소식' }),
          news(4, { rm_state: 'pending' }),
          news(5, { status: 'rejected', review_status: 'rejected', rm_state: 'judge' }),
          news(6, { rm_state: 'end' }),
        ],
      },
    },
  );
  // Event 1 is in both lists and keeps its first place but takes the title of the own list. Event
  // 2 is hidden by its meta, 3 is no neighbourhood news, 5 was rejected and 6 is over.
  expect(await load()).toEqual([true, ['1 내 소식', '4 소식 4']]);
});

test.each([
  ['no answer', new Error('offline')],
  ['a refusal', { status: 500 }],
  ['something unreadable', { data: { eventList: ['?'], myEventList: ['?'] } }],
])('%s to one list leaves the other, and is no "nothing"', async (_name, failure) => {
  // The failure is tried on either list in turn: ok must turn false both times, while the other
  // list's event still arrives.
  answer(failure, { data: { myEventList: [news(4)] } });
  expect(await load()).toEqual([false, ['4 소식 4']]);
  answer({ data: { eventList: [news(1)] } }, failure);
  expect(await load()).toEqual([false, ['1 소식 1']]);
});
