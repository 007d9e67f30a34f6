/*
 * Pairs statuses and bodies of the election calls with their expected outcomes. Shared records
 * hold the fields that several rows repeat, so that each row shows just what differs.
 */
import { exampleAnswers } from '../exampleAnswers';

/**
 * Meets each condition for a winner: this source, a flag that is exactly true, and a name. The
 * copy below with the text 'true' is therefore dropped, as is the null.
 */
const winner = {
  ...{ id: '1', name: '한누리', position: '시장', region: '경기도', sgId: '20260603', sgTypecode: '4' },
  ...{ source: 'nec_official_winner', isWinnerVerified: true },
};
/**
 * A list that names nothing: the counts are null, not 0, because the server hasn't counted.
 */
const NOTHING = { rows: [], favourites: [], totalCount: null, categoryCounts: null, hasMore: false };

// A bare array is read as `items`, and loose values are converted: "60" becomes 60, and a
// `hasMore` of 1 becomes true. JSON.stringify around a JSON text gives a body that is itself a
// string, so it has to be parsed twice. A search with `found` false is an answer, not a refusal,
// even when `ok` is false.
exampleAnswers({
  'election/listV2': [
    [200, '[{"rmId":7}]', { ...NOTHING, rows: [{ rmId: 7 }] }],
    [201, '{"items":[{"rm_id":7},null]}', { ...NOTHING, rows: [{ rm_id: 7 }] }],
    [
      200,
      '{"eventList":[],"favorEventIdList":[7],"totalCount":"60","categoryCounts":{"education":2},"hasMore":1}',
      { rows: [], favourites: ['7'], totalCount: 60, categoryCounts: { education: 2 }, hasMore: true },
    ],
    [200, '{}', NOTHING],
    [200, '{"ok":false}', 'refused'],
    [503, '', 'unknown'],
  ],
  'election/candidateSearch': [
    [
      200,
      '{"found":1,"candidate":{"candidateName":"한누리"}}',
      { candidate: { candidateName: '한누리' }, aiReply: '' },
    ],
    [200, '{"aiReply":" 누구를 찾으세요? "}', { candidate: null, aiReply: '누구를 찾으세요?' }],
    [200, '{}', { candidate: null, aiReply: '' }],
    [200, '{"ok":false,"found":false}', { candidate: null, aiReply: '' }],
    [500, '', 'unknown'],
  ],
  'election/smartCropSymbol': [
    [200, '{"imageBase64":"aGk="}', 'aGk='],
    [200, '{}', ''],
    [422, '{}', 'refused'],
  ],
  'election/officialWinners': [
    [
      200,
      JSON.stringify({
        ok: true,
        source: winner.source,
        items: [winner, { ...winner, isWinnerVerified: 'true' }, null],
      }),
      { winners: [winner], total: 0 },
    ],
    [200, '{"ok":true,"items":[]}', 'unknown'],
    [200, '{"source":"nec_official_winner","items":[]}', 'unknown'],
  ],
  'election/necCatalog': [
    [200, '{"items":[{"name":"한누리"}]}', [{ name: '한누리' }]],
    [200, '{}', []],
    [200, '{"ok":false}', 'refused'],
    [400, '{"message":"invalid_election_category"}', 'unknownRace'],
    [400, '{"message":"busy"}', 'refused'],
  ],
  recommendElectionCopyFromGPT: [
    [200, '{"text":"버스를 늘리겠습니다."}', { text: '버스를 늘리겠습니다.' }],
    [200, JSON.stringify('{"text":"버스"}'), { text: '버스' }],
    [200, 'null', {}],
    [500, '', 'unknown'],
  ],
  'election/necAgenticProfile': [
    [200, '{"ok":true,"found":true}', { ok: true, found: true }],
    [200, JSON.stringify('{"ok":1,"found":1}'), { ok: 1, found: 1 }],
    [200, '{"ok":true}', 'nobody'],
    [200, '{"found":true}', 'unknown'],
  ],
});
