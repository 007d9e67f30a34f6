/*
 * Runs `checkBeforeSaving` on the shared atoms and answers its notices as an advertiser would,
 * with 0 for the answer that declines. `open` or a direct write puts an event into
 * `editedEventState`, `changeEditedEvent` alters it, and the tests look at which notices turn up.
 * What has been agreed to is kept in that same state, so the order of edits and saves within a
 * test matters.
 */
import { readAtom, writeAtom } from '@/core/atoms/store';
import { noticesState } from '@/core/notice';
import { knownKioskMenu } from '@/menu/loadOwnedKioskMenu';
import { changeElectionText, changePledges } from '../election/electionChanges';
import { checkBeforeSaving } from './checkBeforeSaving';
import type { EditableEvent } from './editableEvent';
import { changeEditedEvent, type EditedEvent, editedEventState, readEditedEvent } from './editedEvent';

// Every function of the module is replaced, so `knownKioskMenu` gives undefined until a test sets
// a menu.
jest.mock('@/menu/loadOwnedKioskMenu');

/**
 * Contains the candidate's name and region, so the rows that rename the candidate also cover a
 * pledge with the old name in it.
 */
const WRITTEN = '한누리 후보가 경기도 성남시의 하루를 바꿉니다.';
/**
 * Tells of the first pledge in other words, so it is found only if the search goes beyond the
 * exact wording.
 */
const INTRODUCTION = '하천의 악취를 없애겠습니다.';
const PLEDGES = ['하천 악취 제거', '도서관 연장', WRITTEN];

/**
 * Read afresh on each call, because a check may note an agreement in the state and an older copy
 * would lack it.
 */
const edited = () => readAtom(editedEventState) as EditedEvent;
/**
 * The change starts from `changed`, not from what was saved, so several edits in a row add up.
 */
const edit = (change: (event: EditableEvent) => Partial<EditableEvent>) => changeEditedEvent(change(edited().changed));

const promise = (...pledges: string[]) => edit((event) => changePledges(event, pledges.join('\n')));
const sumUp = (text: string) => edit((event) => changeElectionText(event, 'pledgeSummary', text));
const rename = (name: string) => edit((event) => changeElectionText(event, 'candidateName', name));
const introduceSelf = (text: string) => edit((event) => changeElectionText(event, 'profileText', text));

function open(texts: { introduce?: string; profile?: string; pledgeSummary?: string } = {}): void {
  // The default summary has no word in common with the pledges. It is asked about because the
  // pledges changed, not for what it says.
  const { introduce = '반갑습니다.', profile = '', pledgeSummary = '깨끗한 내일' } = texts;
  const election_meta = {
    ...{ candidateName: '한누리', partyName: '이웃당', region: '경기도 성남시', pledgeSummary },
    ...{ pledgeFull: PLEDGES.join('\n'), pledges: PLEDGES, writtenPledge: WRITTEN },
    executive_summaries: { profile: { full_content: profile } },
  };
  // Without a coordinate the check ends at its first refusal, and none of the questions about
  // texts would be reached.
  const place = { latitude: 37.36, longitude: 127.1 };
  const event = { title: '걸어서 10분', election_mode: 1, election_meta, introduce, ...place };
  writeAtom(editedEventState, readEditedEvent(7, event));
}

/** What the candidate is asked about their texts when they save; they leave them as they are. */
async function askedOnSaving(): Promise<string[]> {
  const asked: string[] = [];
  // Not awaited yet: the check waits for answers that the loop below has to give first.
  const verdict = checkBeforeSaving(edited());
  for (let isOver = false; !isOver; ) {
    await Promise.resolve();
    const [notice] = readAtom(noticesState);
    if (!notice) continue;
    // Questions about texts share one title. The first notice with another title is the last one
    // to answer, and declining it makes the verdict `stay`.
    isOver = notice.title !== '글도 확인해 주세요';
    if (!isOver) asked.push(notice.message ?? '');
    notice.answer(0);
  }
  expect(await verdict).toBe('stay');
  return asked;
}

const SUMMARY = /^‘공약 요약’에 공약을 고치기 전에 쓴 글이 남아 있어요/;
/**
 * Withdraws the first of the three pledges and keeps the other two.
 */
const withoutStream = () => promise('도서관 연장', WRITTEN);

// The rows differ in when the summary was written. Before the withdrawal it is asked about, after
// it it isn't, and putting all three pledges back settles it too. An emptied summary raises no
// question.
test.each<[string, (() => void)[], RegExp[]]>([
  ['it was written about a pledge that has gone since', [withoutStream], [SUMMARY]],
  ['that is so within one edit', [() => sumUp('악취 없는 하천부터'), withoutStream], [SUMMARY]],
  ['it was written when the pledge had gone', [withoutStream, () => sumUp('밤에도 여는 도서관')], []],
  ['the pledge is back', [() => sumUp('악취 없는 하천부터'), withoutStream, () => promise(...PLEDGES)], []],
  ['the candidate has only corrected their name', [() => rename('한누림')], []],
  ['they have done so after writing it', [() => sumUp('악취 없는 하천부터'), () => rename('한누림')], []],
  ['the service has written it', [() => sumUp(''), withoutStream], []],
])('a summary is asked about only where it may be untrue: %s', async (_when, changes, asked) => {
  open();
  for (const change of changes) change();
  // The lengths have to match as well, so an empty list means that no question came at all.
  expect(await askedOnSaving()).toEqual(asked.map((question) => expect.stringMatching(question)));
});

test('a candidate is asked once about all texts that a withdrawn pledge is left in, and again only when these or the pledges change', async () => {
  const left = '지금은 공약에 없는 ‘하천 악취 제거’ 내용이 남아 있어요.';
  open({ introduce: INTRODUCTION, profile: '하천의 악취와 싸워 왔습니다.' });
  withoutStream();
  // Three texts, one question: the summary has a reason of its own, while the other two share
  // theirs and are named together.
  expect(await askedOnSaving()).toEqual([
    `‘공약 요약’에 공약을 고치기 전에 쓴 글이 남아 있어요.\n‘상세내용’, ‘후보자 소개글(프로필)’에 ${left} 함께 고칠까요?`,
  ]);
  // The new profile text no longer tells of the withdrawn pledge, and a corrected name doesn't
  // make the pledges different, so the earlier answers still hold.
  introduceSelf('도서관장이었습니다.');
  rename('한누림');
  expect(await askedOnSaving()).toEqual([]);
  // Only this text differs from what was agreed to, so it alone is asked about again.
  changeEditedEvent({ introduce: `${INTRODUCTION} 도서관도 엽니다.` });
  expect(await askedOnSaving()).toEqual([`‘상세내용’에 ${left} 함께 고칠까요?`]);
  // Now the pledges differ from those agreed to, which reopens the summary and `introduce`. The
  // profile text stays out, as nothing of the pledge is left in it.
  promise('도서관 연장');
  expect(await askedOnSaving()).toEqual([expect.stringMatching(/^‘공약 요약’에 .*\n‘상세내용’에 /)]);
});

test.each([
  ['앙버터 2천원에 팔아요', /^소식으로는 상품을 팔 수 없어요. ‘앙버터 2천원에 팔아요’/],
  ['매장을 새로 꾸몄어요', /심사/],
])('running news that are called "%s" hear of it before they are saved', async (title, message) => {
  // The menu holds the product that the first title offers, at 4,800 won against the title's 2천원.
  const menuItems = [{ id: 'm5', name: '앙버터', price: 4800 }];
  jest.mocked(knownKioskMenu).mockReturnValue({ kioskId: 'K', menuItems });
  const place = { latitude: 37.36, longitude: 127.1, adress: '경기도 성남시 분당구 정자로 5', businessName: '빵집' };
  const news = {
    title: '쉬는 날 안내',
    name: '쉬는 날 안내',
    rm_event_kind: 'community',
    communityType: 'notice',
    ...place,
  };
  writeAtom(editedEventState, readEditedEvent(8, news));
  changeEditedEvent({ title });
  const verdict = checkBeforeSaving(edited());
  // Waiting on a timer lets all pending promises run first, however many steps come before the
  // notice.
  while (!readAtom(noticesState)[0]) await new Promise((done) => setTimeout(done));
  const [notice] = readAtom(noticesState);
  expect(notice?.message).toMatch(message);
  notice?.answer(0);
  expect(await verdict).toBe('stay');
});

// The third row was registered with such words already, and the fourth is news, so neither is
// asked. The second shows that `benefit` is read as well as the title.
test.each([
  ['유세윤 사인회', { title: '소금빵 잔치' }, { title: '개그맨 유세윤 사인회' }, true],
  ['a benefit for coming to a rally', { title: '소금빵 잔치' }, { benefit: ['선거운동 오시면 커피 무료'] }, true],
  ['what was registered so', { title: '개그맨 유세윤 사인회' }, { copywrite: '유세윤이 직접 서명해 드려요.' }, false],
  ['news', { title: '동네 안내', rm_submit_source: 'region_communication_fab' }, { title: '정자역 유세 안내' }, false],
])('a shop is asked once whether %s is for a candidate: %#', async (_what, texts, change, isAsked) => {
  const place = { latitude: 37.36, longitude: 127.1, adress: '경기도 성남시 분당구 정자로 5', businessName: '빵집' };
  writeAtom(editedEventState, readEditedEvent(9, { ...texts, ...place }));
  changeEditedEvent(change);
  // Saves twice: the answer to the first question is noted, so the second save must not ask again.
  for (const asks of [isAsked, false]) {
    const verdict = checkBeforeSaving(edited());
    for (let isAnswered = false; !isAnswered; ) {
      await new Promise((done) => setTimeout(done));
      const [notice] = readAtom(noticesState);
      if (!notice) continue;
      isAnswered = !notice.message?.includes('후보자를 위한');
      if (!isAnswered) expect(asks).toBe(true);
      notice.answer(0);
    }
    expect(await verdict).toBe('stay');
  }
  // The loop fails only on a question too many. One that never came is caught here, since the flag
  // would then be unset.
  expect(edited().isForNoCandidate === true).toBe(isAsked);
});

test('whoever switches the election off is told what voters and neighbours will see', async () => {
  open();
  changeEditedEvent({ election_mode: false });
  const verdict = checkBeforeSaving(edited());
  // No waiting is needed, as this question is put before the check awaits anything.
  const [notice] = readAtom(noticesState);
  expect(notice?.message).toMatch(/어느 목록에도 보이지 않습니다/);
  notice?.answer(0);
  expect(await verdict).toBe('stay');
});
