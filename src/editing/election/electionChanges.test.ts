/*
 * Edits one promotion the way the editor does and checks what then goes out. `open` reads a row
 * into the shared atom, `edit` applies a change to its present `changed` half, and `sent` builds
 * the outgoing part from `saved` and `changed`. The atom is the only state between steps, so edits
 * within a test pile up until the next `open`, and `beforeEach` starts every test from the same
 * promotion. Many tests finish by typing the old text back, because following texts are worked out
 * from the saved event and have to return to it exactly.
 */
import { readAtom, writeAtom } from '@/core/atoms/store';
import { structurePledgeSummary } from '@/event/summaries';
import type { EditableEvent } from '../editor/editableEvent';
import {
  changeEditedEvent,
  type EditedEvent,
  editedEventState,
  eventWithChanges,
  hasEditEventChanges,
  readEditedEvent,
} from '../editor/editedEvent';
import { electionPartOf, electionRefusal } from './electionBlock';
import { changeElectionText, changePledges, moveHolder, renameHolder } from './electionChanges';
import { findWithdrawnPledges } from './electionTexts';

/**
 * The block uses the second names `party`, `electionId` and `sgTypecode`, the last as a number. It
 * has no `pledges` list, so the two pledges come from splitting `pledgeFull` at its line break.
 */
const META = {
  ...{ candidateName: '한누리', party: '이웃당', region: '경기도 성남시', sdName: '경기도', sggName: '성남시' },
  ...{ regionLabel: '경기도 성남시', electionId: '20260603', sgTypecode: 4, electionCategory: '구청장 후보' },
  pledgeFull: '마을버스 증편\n도서관 연장',
};
/**
 * The texts overlap on purpose: `copywrite` is the first pledge, the first choice is the title,
 * the second choice is the second pledge, and `host` is the party. Edits elsewhere can therefore
 * be seen to carry over, while `organizer` matches nothing and should stay.
 */
const PROMOTION = {
  ...{ title: '걸어서 10분', businessName: '한누리', name: '한누리', host: '이웃당', organizer: '함께' },
  ...{ target: '경기도 성남시 유권자', adress: '경기도 성남시 분당구 정자일로 95', copywrite: '마을버스 증편' },
  election_mode: 1,
  quiz_json: {
    question: '한누리 후보의 핵심 슬로건은?',
    choices: ['걸어서 10분', '도서관 연장', '달 여행'],
    correctIndex: 7,
  },
};

/** Opens the promotion with these changes, of which those of the candidate's block stand in `meta`. */
const open = (changes: object = {}, meta: object = {}) => {
  // The block travels as JSON text inside the row. Keys in `meta` override those of `META`, and
  // `changes` is spread last, so it wins over everything in the row.
  const election_meta = JSON.stringify({ ...META, ...meta });
  writeAtom(editedEventState, readEditedEvent(7, { ...PROMOTION, election_meta, ...changes }));
};
/**
 * The cast relies on `open` having run, which `beforeEach` sees to.
 */
const edited = (): EditedEvent => readAtom(editedEventState) as EditedEvent;
const edit = (change: (event: EditableEvent) => Partial<EditableEvent>) => changeEditedEvent(change(edited().changed));
const type = (field: Parameters<typeof changeElectionText>[1], text: string) => {
  // Typing "도가람" passes through "", "도", "도가" and "도가람". Each step is an edit of its own, so
  // whatever follows the field must survive an empty and a half-written text in between.
  for (const typed of ['', ...text].map((_, length) => text.slice(0, length))) {
    edit((event) => changeElectionText(event, field, typed));
  }
};
const sent = () => electionPartOf(edited().saved, edited().changed);

beforeEach(() => open());

test('a promotion is read under all names that servers have for its parts', () => {
  // Three choices are filled up to four with an empty text, and the index 7 is cut down to the
  // last place, 3. The numeric type code comes out as the text "4".
  expect(edited().saved).toMatchObject({
    election_meta: {
      partyName: '이웃당',
      sgId: '20260603',
      electionTypeCode: '4',
      pledges: ['마을버스 증편', '도서관 연장'],
    },
    quiz_json: { choices: ['걸어서 10분', '도서관 연장', '달 여행', ''], correctIndex: 3 },
  });
  // A row with neither the mode turned on nor a candidate's name has no block at all, rather than
  // an empty one.
  expect(readEditedEvent(7, { title: '소금빵 반값' })?.saved.election_meta).toBeNull();
});

test('who a candidate is changes wherever the promotion says it, letter by letter, and back again', () => {
  type('candidateName', '도가람');
  type('partyName', '무소속');
  type('region', '부산광역시 해운대구');
  const { businessName, name, title, host, organizer, target, quiz_json } = edited().changed;
  // The title doesn't name the candidate and stays. The host was the party; with "무소속" there is
  // none, so the candidate takes that place.
  expect([businessName, name, title, host, organizer]).toEqual(['도가람', '도가람', '걸어서 10분', '도가람', '함께']);
  expect([target, quiz_json?.question]).toEqual(['부산광역시 해운대구 유권자', '도가람 후보의 핵심 슬로건은?']);
  // `party` and `regionLabel` are rewritten from the main fields on the way out.
  // `electionCategory` would be emptied only by a new type code, which nobody typed here.
  expect(sent().election_meta).toMatchObject({
    ...{ party: '무소속', sggName: '해운대구', regionLabel: '부산광역시 해운대구', electionCategory: '구청장 후보' },
  });
  type('candidateName', '한누리');
  type('partyName', '이웃당');
  type('region', '경기도 성남시');
  // Nothing may drift over all those single letters: one text that had followed wrongly would
  // still count as a change.
  expect(hasEditEventChanges(edited())).toBe(false);
});

test('a candidate without a party holds their meetings themselves, in whatever words they say so', () => {
  // A field that is empty in the saved event is not filled by following, so `organizer` has to
  // stay empty while `host` changes.
  open({ organizer: '' });
  type('partyName', '소속 없음');
  type('candidateName', '도가람');
  expect(edited().changed).toMatchObject({ host: '도가람', organizer: '', title: '걸어서 10분' });
});

test('corrected pledges reach voters, with their summary and the quiz about them', () => {
  // The blank line and the outer spaces stay in the block while it is being edited; they are
  // dropped only when the pledges are read for use or sent.
  edit((event) => changePledges(event, '마을버스 두 배\n\n 도서관 야간 개방 '));
  expect(edited().changed.copywrite).toBe('마을버스 두 배');
  expect(eventWithChanges(edited())).toMatchObject({ pledge: '마을버스 두 배\n도서관 야간 개방' });
  expect(sent().election_meta).toMatchObject({
    pledges: ['마을버스 두 배', '도서관 야간 개방'],
    pledgeImpactLine: '마을버스 두 배',
  });
  // From here the summary differs from the one derived from the pledges and counts as the
  // candidate's own. The next change of pledges must leave it alone, and the impact line repeats
  // it.
  type('pledgeSummary', '더 자주 오는 버스');
  edit((event) => changePledges(event, '마을버스 세 배'));
  expect(sent().election_meta).toMatchObject({
    ...{ pledgeSummary: '더 자주 오는 버스', pledgeImpactLine: '더 자주 오는 버스' },
    executive_summaries: { pledge: { summary_content: '더 자주 오는 버스' } },
  });
  // The first choice quoted the saved title, so it follows the new one, and the title's summary is
  // made anew because the title differs from the saved one.
  changeEditedEvent({ title: '5분마다 버스' });
  expect(sent()).toMatchObject({
    election_meta: { executive_summaries: { title: { summary_content: '5분마다 버스' } } },
    quiz_json: { choices: ['5분마다 버스', '도서관 연장', '달 여행', ''] },
  });
});

test('the quiz follows a numbered pledge that it tells without its number, also where all lines are written anew', () => {
  const right = () => edited().changed.quiz_json?.choices[1];
  const write = (text: string) => edit((event) => changePledges(event, text));
  // The quiz says "도서관 연장" while the pledge line reads "2. 도서관 연장". The choice can follow only
  // because pledges are also compared without their numbers.
  open({}, { pledgeFull: '1. 마을버스 증편\n2. 도서관 연장' });
  write('1. 마을버스 증편\n2. 어린이 응급실');
  expect(right()).toBe('어린이 응급실');
  // The list is emptied and typed again in steps. While a pledge has no successor the choice keeps
  // a fallback text, and each step is compared with what the former step would have given, so the
  // link to the saved pledge isn't lost.
  for (const typed of ['1. 마을버스 증편\n2.', '', '1. 공원', '1. 공원\n', '1. 공원\n2. 달', '1. 공원\n2. 달빛 병원'])
    write(typed);
  expect(right()).toBe('달빛 병원');

  // Both pledges share one line here, so they have to be told apart by their numbers and not by
  // line breaks.
  open({}, { pledgeFull: '1. 마을버스 증편 2. 도서관 연장' });
  write('1. 마을버스 증편 2. 어린이 응급실');
  expect(right()).toBe('어린이 응급실');
});

test('a withdrawn pledge goes from the quiz and from the introduction that the service wrote, however many are left', () => {
  const introduce = '성남시 한누리 후보입니다. 「마을버스 증편」에 대한 계획을 적었습니다.';
  const quiz_json = { ...PROMOTION.quiz_json, choices: ['달', '도서관 연장', '마을버스 증편', '별'], correctIndex: 2 };
  const right = () => edited().changed.quiz_json?.choices[edited().changed.quiz_json?.correctIndex ?? 0];

  // `writtenIntroduction` equals the introduction, which marks it as the service's text and lets
  // it follow the pledges.
  open({ introduce, quiz_json }, { writtenIntroduction: introduce });
  // The right answer is withdrawn and the only pledge left is already a choice, so the answer
  // moves from place 2 to place 1 instead of that pledge appearing twice.
  edit((event) => changePledges(event, '도서관 연장'));
  expect([right(), edited().changed.introduce]).toEqual(['도서관 연장', '성남시 한누리 후보입니다.']);
  // Now a pledge exists that no choice tells yet. It takes the withdrawn one's place, and the
  // answer is at place 2 again.
  edit((event) => changePledges(event, '도서관 연장\n소아과 야간 진료'));
  expect([right(), edited().changed.introduce]).toEqual(['소아과 야간 진료', expect.stringContaining('소아과 야간')]);
  // No pledge is left to ask about, so the quiz keeps its withdrawn answer and the refusal holds
  // the change back.
  edit((event) => changePledges(event, ''));
  expect(electionRefusal(edited().saved, edited().changed)).toMatch(/^퀴즈의 정답이/);
  // Restoring the pledges restores the quiz and the introduction, since both are derived from the
  // saved texts and not from the last edit.
  edit((event) => changePledges(event, META.pledgeFull));
  expect([right(), edited().changed.introduce]).toEqual(['마을버스 증편', introduce]);

  // The candidate's own words stay as they are, and they are asked about them.
  open({ introduce, quiz_json });
  // Without the note the introduction is left untouched and is only reported. `copywrite` told the
  // same pledge but isn't reported, as it was exactly that pledge and went with it.
  edit((event) => changePledges(event, '도서관 연장'));
  expect(edited().changed.introduce).toBe(introduce);
  expect(findWithdrawnPledges(edited().saved, edited().changed)).toEqual([
    { field: 'introduce', pledge: '마을버스 증편' },
  ]);
});

test('a pledge that also stands elsewhere goes with the list, and an empty place takes up none', () => {
  const benefit = ['마을버스 증편', '우천 시 취소'];
  const write = (text: string) => {
    edit((event) => changePledges(event, text));
    return [edited().changed.copywrite, ...edited().changed.benefit.slice(0, 2)];
  };
  // An empty `copywrite` matches no saved pledge, so neither the added blank line nor the new
  // pledge may land in it.
  open({ copywrite: '', benefit });
  write(`${META.pledgeFull}\n`);
  write(`${META.pledgeFull}\n야간 약국`);
  expect(write(META.pledgeFull)).toEqual(['', '마을버스 증편', '우천 시 취소']);
  open({ copywrite: '마을버스 증편', benefit });
  expect(write('도서관 연장')).toEqual(['', '', '우천 시 취소']);
  // Both places are blank by now, yet blank is just what the former list gave for the saved
  // pledge. They count as untouched and take up its successor.
  expect(write('어린이 응급실\n도서관 연장')).toEqual(['어린이 응급실', '어린이 응급실', '우천 시 취소']);
});

test('what the service wrote of a candidate names them as they are called now, and what they wrote stays', () => {
  const profile = '경기도 성남시 한누리 후보 (이웃당)입니다.';
  const introduce = '경기도 성남시에서 한누리는 이웃과 함께 살아왔습니다.';
  const texts = { executive_summaries: { profile: { full_content: profile } }, writtenProfile: profile };
  const correct = (written: object) => {
    open({ introduce }, { ...texts, ...written });
    type('candidateName', '도가람');
    type('partyName', '무소속');
    type('region', '부산광역시 해운대구');
    return [edited().changed.election_meta?.profileText, edited().changed.introduce];
  };
  // The particle changes with the name: "한누리는" becomes "도가람은", as the new name ends in a
  // consonant.
  expect(correct({ writtenIntroduction: introduce })).toEqual([
    '부산광역시 해운대구 도가람 후보 (무소속)입니다.',
    '부산광역시 해운대구에서 도가람은 이웃과 함께 살아왔습니다.',
  ]);
  // The same introduction without its note is taken for the candidate's own and keeps the former
  // name.
  expect(correct({})[1]).toBe(introduce);
});

test.each([
  ['a pledge', ['경기도 성남시의 하루를 한누리 후보가 바꿉니다.']],
  ['a word in its place', []],
])('the service’s title and %s name the candidate as they are called now', (_what, pledges) => {
  // The title uses the short "성남시" while the block's region is "경기도 성남시", so renaming in slogans
  // has to handle the district alone.
  const [title, pledgeFull] = ['행동하는 한누리, 성남시의 내일', '경기도 성남시의 하루를 한누리 후보가 바꿉니다.'];
  const pledgeSummary = structurePledgeSummary(pledgeFull).summary_content;
  const meta = { pledgeFull, pledges, pledgeSummary, writtenTitle: title, writtenPledge: pledgeFull };
  // `productName` starts equal to the summary, which is the condition for it to follow when the
  // summary changes.
  const event = { title, productName: pledgeSummary, copywrite: '' };
  open({ ...event, quiz_json: { question: '슬로건은?', choices: [title, '가', '나', '다'], correctIndex: 0 } }, meta);
  type('candidateName', '한누림');
  type('region', '경기도 수원시');
  expect(edited().changed.title).toBe('행동하는 한누림, 수원시의 내일');
  expect(sent()).toMatchObject({
    election_meta: {
      pledgeFull: '경기도 수원시의 하루를 한누림 후보가 바꿉니다.',
      pledges: { length: pledges.length },
    },
    quiz_json: { choices: ['행동하는 한누림, 수원시의 내일', '가', '나', '다'] },
  });
  // Searches everything that goes out, not just the expected fields, for a leftover of the former
  // name or district.
  expect(JSON.stringify([sent(), edited().changed.productName])).not.toMatch(/한누리|성남/);
  type('candidateName', '한누리');
  type('region', '경기도 성남시');
  expect(hasEditEventChanges(edited())).toBe(false);

  // This title differs from `writtenTitle`, so it stays although it names the candidate.
  open({ ...event, title: '한누리와 걷는 길' }, meta);
  type('candidateName', '한누림');
  expect(edited().changed.title).toBe('한누리와 걷는 길');
});

test.each([
  ['above', (written: string) => `마을버스 두 배 증편\n${written}`],
  ['below', (written: string) => `${written}\n마을버스 두 배 증편`],
])('the service’s pledge follows a corrected name with a pledge %s it, also in the next edit', (_where, listed) => {
  const pledgeOf = (name: string) => `${name} 후보가 만드는 내일, 경기도 성남시의 하루가 달라집니다.`;
  const written = pledgeOf('한누리');
  const quiz_json = { question: '공약은?', choices: ['달', '별', '해', written], correctIndex: 3 };
  const openWith = (pledgeFull: string) => {
    // The summary is derived with the same function as in the editor; any other text would count
    // as the candidate's own and stop following.
    const { summary_content: pledgeSummary } = structurePledgeSummary(pledgeFull);
    const meta = { pledgeFull, pledges: pledgeFull.split('\n'), pledgeSummary, writtenPledge: written };
    open({ copywrite: written, quiz_json }, meta);
  };
  openWith(written);
  // The candidate adds a pledge beside the service's. The service's line must still be recognised
  // by its text, wherever it stands in the list.
  edit((event) => changePledges(event, listed(written)));
  type('candidateName', '한누림');
  const followed = pledgeOf('한누림');
  expect(sent().election_meta).toMatchObject({ pledgeFull: listed(followed), writtenPledge: followed });
  expect(edited().changed).toMatchObject({ copywrite: followed, quiz_json: { choices: ['달', '별', '해', followed] } });
  type('candidateName', '한누리');
  // The name is typed back first and the added pledge removed after it; nothing may remain
  // changed.
  edit((event) => changePledges(event, written));
  expect(hasEditEventChanges(edited())).toBe(false);

  openWith(listed(written));
  type('candidateName', '한누림');
  expect(edited().changed.election_meta?.pledges).toEqual(listed(followed).split('\n'));
  // The service's line gives way to the candidate's own words, which name "한누림". The later change
  // of name must not touch them, as they no longer match the written line.
  edit((event) => changePledges(event, listed('한누림과 걷는 길')));
  type('candidateName', '한누리');
  expect(edited().changed.election_meta?.pledges).toEqual(listed('한누림과 걷는 길').split('\n'));
});

test('nothing that goes out beside the corrected texts still tells the former name or a withdrawn pledge', () => {
  const introduce = '한누리 후보는 마을버스 증편을 약속합니다.';
  const pledgeSummary = structurePledgeSummary(META.pledgeFull).summary_content;
  const executive_summaries = { introduce: { full_content: introduce, summary_content: introduce } };
  open({ introduce, productName: pledgeSummary }, { pledgeSummary, executive_summaries });
  // With an empty list the summary is derived from `pledgeFull`, which still holds the saved
  // pledges. It therefore doesn't pass for the candidate's own and follows the next pledge.
  edit((event) => changePledges(event, ''));
  edit((event) => changePledges(event, '도서관 연장'));
  changeEditedEvent({ introduce: '도가람 후보는 도서관 연장을 약속합니다.' });
  expect(edited().changed.productName).toBe(structurePledgeSummary('도서관 연장').summary_content);
  expect(sent().election_meta).toMatchObject({
    executive_summaries: { introduce: { full_content: '도가람 후보는 도서관 연장을 약속합니다.' } },
  });
  type('pledgeSummary', '늦게까지 여는 도서관');
  expect(edited().changed.productName).toBe('늦게까지 여는 도서관');

  // A product name that isn't the summary is left as it is when the pledges change.
  open({ productName: '이웃의 약속' }, { pledgeSummary, executive_summaries });
  edit((event) => changePledges(event, '도서관 연장'));
  expect(edited().changed.productName).toBe('이웃의 약속');
});

test('who a candidate is reads anew on their page', () => {
  type('profileText', '마을 도서관장입니다.');
  expect(eventWithChanges(edited()).profile).toBe('마을 도서관장입니다.');
});

test('a promotion that is turned into a plain event keeps what it said, and sends none of it', () => {
  // Turning the mode off sends null for both parts but leaves them in `changed`, so turning it on
  // again shows no change at all.
  changeEditedEvent({ election_mode: false });
  expect(sent()).toEqual({ election_mode: false, election_meta: null, quiz_json: null });
  changeEditedEvent({ election_mode: true });
  expect(hasEditEventChanges(edited())).toBe(false);
});

// A text of blanks counts as missing, "공약집" is no web address, and `wiwName` is neither required
// nor an address, so it passes.
test.each([
  ['candidateName', ' ', '후보 이름을 입력해 주세요.'],
  // The service's texts would have a gap in its place.
  ['region', '', '지역을 입력해 주세요. 예: 경기도 성남시'],
  ['electionTypeCode', '', '선거 종류 코드를 입력해 주세요. 예: 4'],
  ['pdfUrl', '공약집', '공약 PDF URL을 확인해 주세요. 예: https://example.com/pledges.pdf'],
  ['wiwName', '정자동', ''],
] as const)('%s as "%s" is refused with "%s"', (field, text, refusal) => {
  edit((event) => changeElectionText(event, field, text));
  expect(electionRefusal(edited().saved, edited().changed)).toBe(refusal);
});

test('a quiz that has an answer too few holds up only who changes it', () => {
  // The saved quiz has only three filled choices, but it is unchanged and so doesn't block other
  // edits. A new `correctIndex` alone makes it differ, and then it has to be complete.
  expect(electionRefusal(edited().saved, edited().changed)).toBe('');
  edit(({ quiz_json }) => ({ quiz_json: quiz_json && { ...quiz_json, correctIndex: 0 } }));
  expect(electionRefusal(edited().saved, edited().changed)).toBe('퀴즈의 질문과 보기 4개를 모두 입력해 주세요.');
  // All four places are filled, but two choices differ only in their spaces and count as the same.
  const choices = ['공원', '도서관 연장', '달 여행', '도서관  연장 '];
  edit(({ quiz_json }) => ({ quiz_json: quiz_json && { ...quiz_json, choices } }));
  expect(electionRefusal(edited().saved, edited().changed)).toMatch(/^퀴즈에 같은 보기가/);
});

test('a candidate’s new name is the one that voters find, and a campaign’s own name stays apart from it', () => {
  // The holder's name equals the candidate's, so both change together. In the second case "누리 캠프"
  // differs from it, and only `businessName` changes.
  edit((event) => renameHolder(event, '한누림'));
  expect(edited().changed).toMatchObject({
    ...{ businessName: '한누림', name: '한누림', election_meta: { candidateName: '한누림', party: '이웃당' } },
  });
  open({ businessName: '누리 캠프' });
  edit((event) => renameHolder(event, '가람 캠프'));
  expect(edited().changed).toMatchObject({
    ...{ businessName: '가람 캠프', name: '한누리', election_meta: { candidateName: '한누리' } },
  });
});

test('voters find a candidate where their office has moved, unless the race was never there', () => {
  const { saved } = edited();
  const office = '부산 해운대구 중동2로 11';
  // The address says just "부산", while the region has to be the full "부산광역시 해운대구". `sggName`
  // follows because it matched the former region.
  expect(moveHolder(saved, office)).toMatchObject({
    election_meta: { region: '부산광역시 해운대구', sggName: '해운대구', necAddr: office },
  });
  // The race is for "경기도", not the office's "경기도 성남시", so the result holds the address and nothing
  // else.
  const elsewhere = { ...saved, election_meta: saved.election_meta && { ...saved.election_meta, region: '경기도' } };
  expect(moveHolder(elsewhere as EditableEvent, office)).toEqual({ adress: office });
});

test('what a candidate says without a pledge doesn’t become one in the editor, and a pledge takes its place', () => {
  const word = '한누리 후보의 제안을 살펴봐 주세요.';
  const pledgeSummary = structurePledgeSummary(word).summary_content;
  // A filled `pledgeFull` beside an explicit empty list is a word in place of a pledge. If the
  // list were absent, the same text would be read as a pledge.
  open({}, { pledgeFull: word, pledgeSummary, pledges: [] });
  edit((event) => changeElectionText(event, 'posterUrl', ''));
  expect(sent().election_meta).toMatchObject({ pledgeFull: word, pledges: [] });
  edit((event) => changePledges(event, '야간 진료'));
  expect(sent().election_meta).toMatchObject({ pledgeFull: '야간 진료', pledges: ['야간 진료'] });
  // The word must also be gone from the summary, which was derived from it and so is replaced
  // along with it.
  expect(JSON.stringify(sent().election_meta)).not.toContain('살펴봐');
});
