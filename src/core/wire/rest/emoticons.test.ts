/*
 * Pairs statuses and bodies of the gift emoticon calls with their expected outcomes. Much turns on
 * telling a "no" from silence: a flag that is missing must not read as false.
 */
import { BY_STATUS, exampleAnswers, PAGE } from '../exampleAnswers';

/**
 * Null stands for a flag that the server left out; rows override the one that it did send.
 */
const UNSAID = { ofGift: null, ofEvent: null };

// For cpsr a 404 means that nothing is left to collect, so the shared rows are taken without
// theirs. A 404 for a route that doesn't exist, or with a web page, must stay 'unknown', or an
// unavailable server would look like a reward already used up. `isPaid` needs status 200 without
// an `ok` of false, while the flags are read under 404 too.
exampleAnswers({
  loadMirvoList: [
    [200, '{"mirvoList":[{"ad_mirvo":"heart"},null]}', [{ ad_mirvo: 'heart' }]],
    [200, '{}', []],
    [500, '', 'unknown'],
  ],
  loadMirvoKeywordList: [
    [200, '{"mirvoKeywordList":[{"keyword":"사랑"}]}', [{ keyword: '사랑', giftIds: [] }]],
    [200, '{"mirvoKeywordList":[{"keyword":"사랑","emoticonIdList":[7]}]}', [{ keyword: '사랑', giftIds: ['7'] }]],
    [200, '{}', []],
  ],
  loadEmoticonListFromData: [
    [200, '{"emoticonObjList":[]}', []],
    // Whoever keeps gifts would lose them by an empty list.
    [200, '{}', 'unknown'],
    [404, '{"emoticonObjList":[]}', 'refused'],
  ],
  cpsr: [
    ...BY_STATUS.filter(([status]) => status !== 404),
    [404, '', 'nothingLeft'],
    [404, 'Not Found', 'nothingLeft'],
    [404, PAGE, 'unknown'],
    [404, 'Cannot POST /cpsr', 'unknown'],
    [404, '{"statusCode":404,"message":"Cannot POST /cpsr"}', 'unknown'],
    [404, '{"code":"ROUTE_NOT_FOUND"}', 'unknown'],
  ],
  cpsrWithGetIsRecvPoint: [
    [200, '{"message":"ok"}', { isPaid: true, ...UNSAID }],
    [404, '{"isRewardableMirvo":0,"isRewardableEvent":"true"}', { isPaid: false, ofGift: false, ofEvent: true }],
    [404, '{"ok":false,"isRewardableMirvo":false}', { isPaid: false, ofGift: false, ofEvent: null }],
    [200, '{"ok":false,"isRewardableMirvo":false}', { isPaid: false, ofGift: false, ofEvent: null }],
    [404, '', 'refused'],
  ],
  isRewardableMirvo: [
    [200, '{"isRewardableMirvo":true}', { ...UNSAID, ofGift: true }],
    [200, '{"isRewardableMirvo":1}', { ...UNSAID, ofGift: true }],
    [200, '{"isRewardableMirvo":"false"}', { ...UNSAID, ofGift: false }],
    [200, '{"ok":false,"isRewardableMirvo":false}', { ...UNSAID, ofGift: false }],
    [200, '{}', UNSAID],
    [404, '{}', 'refused'],
  ],
  isRewardableEvent: [[200, '{"isRewardableEvent":"Y"}', { ...UNSAID, ofEvent: true }]],
  isRewardableMirvoWithEvent: [
    [200, '{"isRewardableMirvo":0,"isRewardableEvent":1}', { ofGift: false, ofEvent: true }],
  ],
});
