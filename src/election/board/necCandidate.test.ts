/*
 * Checks how rows with varying field names turn into candidates: first single rows, for numbers,
 * ids, pledges, links, districts and careers, then whole lists, for their order and for who is
 * left out. The shared context plays the question that was asked, so its province and district
 * turn up where a row names none.
 */
import { mapRawItemsToCandidates, normalizeNecCareerOnly, normalizeNecItem } from './necCandidate';
import { mapRawItemsToNecCandidates } from './necRegistrationCandidate';

const context = { apiSource: 'registered', sidoFallback: '경기도', sigunguFallback: '성남시 분당구' } as const;
const read = (row: object, category: 'governor' | 'district_head' = 'district_head') =>
  normalizeNecItem({ ...row }, { ...context, category });

/**
 * All sixty differ, because repeated entries would be merged before the list is cut to fifty.
 */
const sixty = Array.from({ length: 60 }, (_, place) => `공원 ${place}호`);

test.each<[string, object, object]>([
  ['the party’s number where the candidate has none', { giho: '0', jdOrder: '4' }, { partyOrder: 4 }],
  ['an id for who has none', { huboNm: '한누리' }, { partyOrder: 0, candidateId: 'anon_0_한누리' }],
  ['pledges in one text', { prmsCont: '도서관; 공원／버스' }, { pledges: ['도서관', '공원', '버스'] }],
  ['the first 50 pledges of a list', { prmsList: sixty }, { pledges: sixty.slice(0, 50) }],
  ['no link that leads nowhere', { pdfUrl: '공약집', gongboUrl: 'https://a.kr' }, { externalPledgeUrl: null }],
  ['the chosen district for who names none', {}, { district: { sido: '경기도', sigungu: '성남시 분당구' } }],
])('%s', (_name, row, expected) => expect(read(row)).toMatchObject(expected));

test('a governor stands for the whole province', () =>
  expect(read({ sggName: '성남시' }, 'governor').district.sigungu).toBeNull());

test.each([
  [{ career1: '시의원', career: '교사' }, ['시의원']],
  [{ career: ['교사', ' '] }, ['교사']],
  [{ careers: '교사\n시의원' }, ['교사', '시의원']],
])('%j is a career of %j', (row, career) => expect(normalizeNecCareerOnly(row)).toEqual(career));

test('candidates stand by their numbers; who registers needs a name and a party', () => {
  // Number 3 comes first and number 1 twice, so sorting has to move 'c' to the end and still leave
  // 'a' before 'b'.
  const rows = [
    { huboId: 'c', huboNm: '셋', giho: 3, jdName: '새봄당' },
    { huboId: 'a', huboNm: '하나', giho: 1 },
    { huboId: 'b', huboNm: '또 하나', giho: 1, jdName: '무소속' },
  ];
  const ids = mapRawItemsToCandidates(rows, { ...context, category: 'governor' }, { careersById: {} });
  expect(ids.map(({ candidateId }) => candidateId)).toEqual(['a', 'b', 'c']);
  // Having no party, 'a' is missing here, though the board's list above keeps them.
  expect(mapRawItemsToNecCandidates(rows).map(({ huboId }) => huboId)).toEqual(['b', 'c']);
});
