import { readAtom } from '@/core/atoms/store';
import { noticesState } from '@/core/notice';
import { checkBeforeSaving } from './checkBeforeSaving';
import {
  changesLeft,
  changesOver,
  eventWithChanges,
  hasEditEventChanges,
  hasTaken,
  havePicturesMoved,
  readEditedEvent,
} from './editedEvent';

const ANSWER = {
  title: '소금빵 반값',
  originPrice: 4000,
  salePrice: null,
  images: 'event7',
  imageNum: 2,
  state: 'run',
};

test('what nobody told is not made up: saving would write it into the event', () => {
  const edited = readEditedEvent(7, ANSWER);
  expect(edited?.saved).toMatchObject({ originPrice: 4000, salePrice: null, imageKey: 'event7' });
  expect(edited?.saved.pictures.map(({ slot }) => slot)).toEqual([1, 2]);
  expect(edited?.saved.coordinate).toBeUndefined();
  for (const unreadable of [null, '', '<html>', {}, { title: ' ' }]) expect(readEditedEvent(7, unreadable)).toBeNull();
});

test('a change shows at once, and taking it back leaves nothing to save', () => {
  const edited = readEditedEvent(7, ANSWER);
  if (!edited) throw new Error('unreadable');
  const changed = { ...edited, changed: { ...edited.saved, title: '주말 소금빵' } };
  expect(eventWithChanges(changed).title).toBe('주말 소금빵');
  expect(hasEditEventChanges(changed)).toBe(true);
  expect(hasEditEventChanges({ ...changed, changed: { ...edited.saved } })).toBe(false);
});

test('an event that is moved into a closed weekend leads to its hours before it is saved', async () => {
  const shop = { businessName: '정자동빵집', adress: '정자동 95', coordinate: { latitude: 37.36, longitude: 127.1 } };
  const days = { startDate: '2027-03-05', endDate: '2027-03-07', isHolidayWeekend: false };
  const edited = readEditedEvent(7, { ...ANSWER, ...shop, ...days });
  if (!edited) throw new Error('unreadable');
  const verdict = checkBeforeSaving({ ...edited, changed: { ...edited.saved, startDate: '2027-03-06' } });
  const [notice] = readAtom(noticesState);
  expect(notice?.message).toMatch(/주말에만 열려요/);
  notice?.answer(1);
  expect(await verdict).toBe('EventEditHour');
});

test('what was changed elsewhere meanwhile stays, but no offer is made up of two', () => {
  const opened = readEditedEvent(7, { ...ANSWER, salePrice: '3000' });
  const present = readEditedEvent(7, { ...ANSWER, title: '새 제목', originPrice: 9000, salePrice: 8000 });
  if (!opened || !present) throw new Error('unreadable');
  expect(opened.saved.salePrice).toBe(3000);
  const changed = { ...opened.saved, copywrite: '갓 구운 빵', salePrice: 2000 };
  const merged = changesOver(present, { ...opened, changed }).changed;
  expect(merged).toMatchObject({ title: '새 제목', copywrite: '갓 구운 빵', originPrice: 4000, salePrice: 2000 });
  const pictures = opened.saved.pictures.slice(1);
  expect(havePicturesMoved(present, { ...opened, changed: { ...changed, pictures } })).toBe(false);
  const fewer = readEditedEvent(7, { ...ANSWER, imageNum: 1 });
  expect(fewer && havePicturesMoved(fewer, { ...opened, changed: { ...changed, pictures } })).toBe(true);
});

const promotion = (meta: object, choice: string) =>
  readEditedEvent(7, {
    ...{ ...ANSWER, election_mode: 1, election_meta: { candidateName: '한누리', pledgeFull: '도서관', ...meta } },
    quiz_json: { question: '한누리의 공약은?', choices: [choice, '달', '별', '해'], correctIndex: 0 },
  });

test('a pledge that was saved elsewhere outlasts a change to another part of the promotion', () => {
  const opened = promotion({}, '도서관');
  const present = promotion({ pledgeFull: '마을버스' }, '마을버스');
  if (!opened?.saved.election_meta || !opened.saved.quiz_json || !present) throw new Error('unreadable');
  const election_meta = { ...opened.saved.election_meta, profileText: '스무 해를 이 동네에서' };
  const quiz_json = { ...opened.saved.quiz_json, question: '무엇을 약속했나요?' };
  const merged = changesOver(present, { ...opened, changed: { ...opened.saved, election_meta, quiz_json } }).changed;
  expect(merged.election_meta).toMatchObject({ profileText: '스무 해를 이 동네에서', pledges: ['마을버스'] });
  expect(merged.quiz_json).toMatchObject({ question: '무엇을 약속했나요?', choices: ['마을버스', '달', '별', '해'] });
});

test('a save whose answer was lost is recognised, with the pictures that were added in it', () => {
  const opened = readEditedEvent(7, ANSWER);
  const urls = (version: number) => [1, 2, 3].map((place) => `https://quillora.example/${place}.jpg?v=${version}`);
  const taken = readEditedEvent(7, { ...ANSWER, copywrite: '갓 구운 빵', imageNum: 3, imageUrls: urls(2) });
  if (!opened || !taken) throw new Error('unreadable');
  const added = { uri: 'blob:new', slot: null };
  const changed = { ...opened.saved, copywrite: '갓 구운 빵 ', pictures: [...opened.saved.pictures, added] };
  const edited = { ...opened, changed, sent: { saved: opened.saved, changed } };
  expect(hasEditEventChanges(changesOver(taken, changesLeft(taken, edited)))).toBe(false);

  // What was changed since is all that is left.
  const fewer = { ...edited, changed: { ...changed, pictures: [added] } };
  const left = changesLeft(taken, fewer);
  expect(havePicturesMoved(taken, left)).toBe(false);
  expect(changesOver(taken, left).changed.pictures).toEqual([taken.saved.pictures[2]]);

  // The server never got it: all of it is sent again.
  expect(changesLeft(opened, edited).changed).toBe(changed);
});

test.each([
  ['party', { partyName: '새봄당 ' }, { partyName: '새봄당' }],
  ['pledges', { pledges: ['도서관', ' 마을버스'] }, { pledgeFull: '도서관\n마을버스' }],
])(
  'a save of the %s that never arrived is not taken for done when other details were saved elsewhere',
  (_name, own, there) => {
    const opened = promotion({}, '도서관');
    const elsewhere = { candidateId: '77' };
    const [lost, taken] = [promotion(elsewhere, '도서관'), promotion({ ...elsewhere, ...there }, '도서관')];
    if (!opened?.saved.election_meta || !lost || !taken) throw new Error('unreadable');
    const changed = { ...opened.saved, election_meta: { ...opened.saved.election_meta, ...own } };
    expect([lost, taken].map((present) => hasTaken(present, { saved: opened.saved, changed }))).toEqual([false, true]);
  },
);
