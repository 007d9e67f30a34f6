/*
 * Runs the chat lists' helpers on small literal records, without rendering anything or asking a
 * server. Rooms are filtered by name and unread messages, long names are cut, and the newest
 * message becomes one line. Friends are sorted into titled sections, and raw notice rows are
 * cleaned and freed of duplicates. The expected values also pin down the order of results and how
 * blank queries behave.
 */
import type { ChatRoomInfo, LastChatEntry } from '@/core/records/chat';
import { friendSections } from './friendSections';
import { normalizeOfficialNotices } from './officialNotices';
import { emptyLine, filterRooms, fitRoomName, previewOf } from './roomList';

const room = (roomName: string): ChatRoomInfo => ({ roomName, memberListObj: {}, roomType: 'group' });
/**
 * Key b comes before a on purpose: the expected topics show that filtering keeps the order of the
 * record and doesn't sort.
 */
const rooms = { b: room('Walkers 모임 '), a: room('바다 ') };

test.each([
  [{ query: ' WALK ', unreadOnly: false }, ['b']],
  [{ query: '  ', unreadOnly: false }, ['b', 'a']],
  [{ query: '', unreadOnly: true }, ['a']],
  [{ query: 'walk', unreadOnly: true }, []],
])('%o lists the rooms %s', (filter, topics) => {
  // Room b has an empty unread list, which counts as read. So 'walk' with unreadOnly finds
  // nothing: b has the name but no unread message, a has one but not the name.
  expect(filterRooms(rooms, { a: ['1'], b: [] }, filter).map(([topic]) => topic)).toEqual(topics);
});

test('an empty list says why: the search counts before the unread ones', () => {
  expect(emptyLine({ query: 'x', unreadOnly: true })).toBe('검색 결과가 없어요');
  expect(emptyLine({ query: ' ', unreadOnly: true })).toBe('모두 읽었어요');
});

test('a long name is cut after its eighteenth letter, one without letters is a chat', () => {
  // The name is trimmed before it is measured: 18 letters and a space stay whole, while a
  // nineteenth letter brings the cut and the dots.
  const name = '가'.repeat(18);
  expect([fitRoomName(`${name} `), fitRoomName(`${name}나`), fitRoomName('')]).toEqual([name, `${name}...`, '채팅']);
});

test('only a gift speaks of points: a shared business card shows its text', () => {
  const last = { type: 'friChat', chatting: '명함', mirvoInfo: {} } as LastChatEntry;
  expect(previewOf({ ...last, mirvoInfo: { miniHome: '7' } })).toBe('명함');
  expect(previewOf({ ...last, mirvoInfo: { ad_mirvo: '7' } })).toBe('포인트가 도착했습니다.');
  expect(previewOf({ ...last, type: 'myChat', mirvoInfo: { ad_mirvo: '7' } })).toBe('포인트를 전송했습니다.');
});

test('friends stand in every section they belong to; only the list of all stays when it is empty', () => {
  const [bada, sky] = [
    { mb_id: 1, mb_nick: 'Bada' },
    { mb_id: 2, mb_nick: '하늘' },
  ];
  const found = (query: string) =>
    friendSections({ newFriend: [sky], favor: [bada], friend: [bada, sky] }, query).map(
      ({ title, data }) => `${title} ${data.length}`,
    );
  // Bada is both a favourite and a friend, so she is counted in two sections.
  expect(found(' ')).toEqual(['새로운 친구 1', '즐겨찾기 1', '전체 친구 2']);
  expect(found('bad')).toEqual(['즐겨찾기 1', '전체 친구 1']);
  expect(found('없음')).toEqual(['전체 친구 0']);
});

test('notices without title, text or a real time are left out, and equal ones stand there once', () => {
  const notice = { title: ' 점검 ', contents: '새벽 2시', timestamp: '2027-01-01T00:00:00Z' };
  // Seven rows leave three notices: the first two share one key, the next differs by its
  // timestamp, three lack a usable field, and the numeric timestamp is kept as text.
  const rows = [
    notice,
    notice,
    { ...notice, timestamp: '2027-01-02' },
    { ...notice, title: ' ' },
    { ...notice, contents: null },
    { ...notice, timestamp: 'soon' },
    { ...notice, timestamp: 1_798_848_000 },
  ];
  expect(normalizeOfficialNotices(rows).map(({ title, timestamp }) => [title, timestamp])).toEqual([
    ['점검', notice.timestamp],
    ['점검', '2027-01-02'],
    ['점검', '1798848000'],
  ]);
});
