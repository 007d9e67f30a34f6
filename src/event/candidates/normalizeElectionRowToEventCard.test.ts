/*
 * Turns raw election rows into event cards and checks which source wins where the row and its
 * election record disagree, and what stands in where both are silent.
 */
import { normalizeElectionRowToEventCard } from './normalizeElectionRowToEventCard';

const card = (row: Record<string, unknown>) => normalizeElectionRowToEventCard(row);

test('a candidate’s row becomes an event: the person as its title, the party as its shop, no price', () => {
  const election_meta = {
    candidateName: '김이웃',
    partyName: '이웃당',
    sgTypecode: '06',
    sdName: '경기도',
    sggName: '성남시',
    giho: 3,
    electionStart: '2026-05-21',
    electionEnd: '2026-06-02',
    representativeImageUrl: 'https://img.kr/nec_default.jpg',
  };
  // The shop's name here is the candidate's own, so the card takes the party instead. The dates
  // come from the record, as the row has none.
  const row = {
    rm_title: '옛 제목',
    candidateName: '박아무개',
    imageUrl: 'https://img.kr/kim.jpg',
    rm_sale_price: 0,
    ad_business_name: '김이웃',
  };
  expect(card({ ...row, election_meta: JSON.stringify(election_meta) })).toMatchObject({
    title: '김이웃',
    businessName: '이웃당',
    copywrite: '구·시·군의회의원 후보 · 경기도 성남시 · 기호 3번',
    isExceptProduct: true,
    startDate: '2026-05-21',
    cover: { address: 'https://img.kr/kim.jpg' },
  });
});

// A known category goes before the type code, an unknown one gives way to it. The number 0 is
// still printed.
test.each([
  [{ electionCategory: '교육감 후보', sgTypecode: 2 }, '교육감 후보 · 전국'],
  [{ electionCategory: '모르는 선거', sgTypecode: 2 }, '국회의원 후보 · 전국'],
  [{ sgTypecode: 7, electionTypeLabel: '비례대표', number: 0 }, '비례대표 · 전국 · 기호 0번'],
  [{}, '전국'],
])('%j reads "%s"', (election_meta, line) => expect(card({ election_meta }).copywrite).toBe(line));

test('a row that names nobody still has a title and a party', () =>
  expect(card({ title: '우리 동네 선거' })).toMatchObject({
    title: '우리 동네 선거',
    businessName: '선거홍보',
  }));

// The row lists 박아무개 but the record names 김이웃, so the party is read from the record first;
// otherwise 옛당 would stay on the card.
test('the party is that of whom the record names, not of whom the row named before', () => {
  const row = {
    candidateName: '박아무개',
    partyName: '옛당',
    election_meta: { candidateName: '김이웃', partyName: '이웃당' },
  };
  expect(card(row)).toMatchObject({ title: '김이웃', businessName: '이웃당' });
});
