import { addMessageFavorite, messageFavoritesKey, normalizeMessageFavorites } from './favourites';
import { buildFriendInvite } from './invitation';
import { buildMessageDraft, campaignTypeOf, canAdvanceMessageStep, subjectOf } from './messageDraft';

const NEWS = '오늘 새 메뉴가 나왔어요';

test('an advertisement says what it is, and an invitation speaks in its tone', () => {
  expect(buildMessageDraft()).toBe(buildFriendInvite());
  expect(buildMessageDraft({ tone: 'event' }).split('\n')).toHaveLength(3);
  expect(buildMessageDraft({ tone: 'short', details: NEWS })).toBe(`퀼로라 초대장\n\n${NEWS}`);
  expect(buildMessageDraft({ purpose: 'notice', details: ` ${NEWS} `, link: ' https://Quillora.example ' })).toBe(
    `(광고) 매장 소식을 전해드려요\n\n${NEWS}\n\n자세히 보기: https://quillora.example/`,
  );
  expect(buildMessageDraft({ details: NEWS, link: ' quillora.kr/news' })).toContain(': https://quillora.kr/news');
  const inKorean = 'https://정자빵집.com/메뉴';
  expect(buildMessageDraft({ details: NEWS, link: '정자빵집.com/메뉴' })).toContain(inKorean);
  expect(buildMessageDraft({ purpose: 'live', details: 'x'.repeat(1200) })).toContain('xx');
});

test.each([
  ['MESSAGE_DETAILS_REQUIRED', { link: 'https://quillora.example' }],
  ['MESSAGE_DETAILS_REQUIRED', { purpose: 'event', details: '  ' }],
  ['MESSAGE_TOO_LONG', { details: `${'x'.repeat(1200)} ` }],
  ['MESSAGE_LINK_INVALID', { details: NEWS, link: 'http://quillora.example' }],
  ['MESSAGE_LINK_INVALID', { details: NEWS, link: 'https://me@quillora.example' }],
  ['MESSAGE_PURPOSE_INVALID', { purpose: 'all' }],
  ['INVITE_TONE_INVALID', { tone: 'loud' }],
])('refuses with %s', (code, options) => {
  expect(() => buildMessageDraft(options as object)).toThrow(code);
});

test('a saved advertisement stays one when it is loaded for an invitation', () => {
  const saved = buildMessageDraft({ purpose: 'event', details: NEWS });
  expect(campaignTypeOf('invite', saved)).toBe('event');
  expect(campaignTypeOf('invite', '(광고) 오늘만 반값!')).toBe('notice');
  expect(campaignTypeOf('invite', NEWS)).toBeNull();
  expect(campaignTypeOf('live', NEWS)).toBe('live');
});

test('the subject of an e-mail says whether it is an advertisement', () => {
  const saved = buildMessageDraft({ purpose: 'event', details: NEWS });
  expect(subjectOf('invite', buildFriendInvite())).toBe('퀼로라에 초대해요');
  expect(subjectOf('invite', saved)).toBe('(광고) 새 이벤트를 알려드려요');
  expect(subjectOf('notice', `${NEWS}\n빵집`)).toBe(`(광고) ${NEWS}`);
});

test('each step is left once it is done', () => {
  const facts = { body: NEWS, mode: 'member', selectedCount: 0 } as const;
  expect(canAdvanceMessageStep(1, facts)).toBe(true);
  expect(canAdvanceMessageStep(1, { ...facts, body: 'x'.repeat(2001) })).toBe(false);
  expect(canAdvanceMessageStep(2, facts)).toBe(false);
  expect(canAdvanceMessageStep(2, { ...facts, mode: 'share' })).toBe(true);
  expect(canAdvanceMessageStep(2, { ...facts, selectedCount: 1, busy: true })).toBe(false);
});

test('twelve sentences are kept, the newest first and none twice', () => {
  const twelve = Array.from({ length: 12 }, (_, place) => ({ body: `문장 ${place}` }));
  expect(normalizeMessageFavorites([null, ...twelve, { body: ' 문장 3 ' }, { body: '문장 13' }])).toHaveLength(12);
  expect(normalizeMessageFavorites({ body: NEWS })).toEqual([]);
  const added = addMessageFavorite(twelve, ` ${NEWS}\n내일까지 `);
  expect(added).toHaveLength(12);
  expect(added[0]).toMatchObject({ label: NEWS, body: `${NEWS}\n내일까지` });
  expect(added.map(({ body }) => body)).not.toContain('문장 11');
  expect(
    addMessageFavorite(added, '문장 4')
      .map(({ body }) => body)
      .indexOf('문장 4'),
  ).toBe(0);
  expect(() => addMessageFavorite(added, ' ')).toThrow('EMPTY_FAVORITE');
  expect(messageFavoritesKey('')).toBe('quillora:message-favorites:guest');
});
