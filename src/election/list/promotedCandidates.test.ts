/*
 * Checks the three pure steps around the server calls: building the list's request, reading a row
 * of the list, and reading a candidate's whole promotion. No case touches the network.
 */
import { DEFAULT_COORDINATE } from '@/location/browsedPlace';
import { candidateListRequest, readCandidatePromotion, readPromotedCandidate } from './promotedCandidates';

test('a blank filter is none, and whoever has no place looks where all begin', () => {
  // Zero counts as no coordinate, just as null does, so both parts fall back to the default.
  const nowhere = { isNationwide: false, coordinate: { latitude: 0, longitude: 0 } };
  expect(candidateListRequest(nowhere, '  ')).toEqual({
    coordinate: DEFAULT_COORDINATE,
    isNationwide: false,
    useLocalElectionListBox: true,
  });
  // Nationwide turns the local box off, and the spaces around the filter are trimmed away.
  expect(candidateListRequest({ isNationwide: true, coordinate: null }, ' 성남시 ')).toMatchObject({
    useLocalElectionListBox: false,
    region: '성남시',
  });
});

// In the first case a blank first image gives way to the thumbnail, and a missing name and title
// to the general word. In the second the title serves as name, and the missing party is filled in
// before the region.
test.each([
  [
    { imageUrls: [''], thumbnailUrl: 'https://img.kr/a.jpg' },
    { picture: 'https://img.kr/a.jpg', name: '후보' },
  ],
  [
    { rm_title: '공약', region: '경기도' },
    { picture: null, name: '공약', subtitle: '정당 · 경기도' },
  ],
])('%j is listed as %j', (row, shown) => expect(readPromotedCandidate({ ...row })).toMatchObject(shown));

// An event in the answer replaces the default one titled 한누리. In the case told only once, the line
// loses its closing ellipsis and becomes "버스를 늘리고", with which the first pledge begins, so the
// slogan is emptied. In the meeting's case, the event's name differs from the candidate's, which
// is what makes it a meeting.
test.each<[string, object, object]>([
  ['one choice is no quiz', { quiz: { question: '무엇?', choices: ['가'] } }, { quiz: null }],
  [
    'at most four choices',
    { quiz: { question: '무엇?', choices: [1, 2, 3, 4, 5] } },
    { quiz: { choices: ['1', '2', '3', '4'] } },
  ],
  ['a blank booklet is none', { election_meta: { pdfUrl: ' ' } }, { pdfUrl: null }],
  [
    'addresses as people write them',
    {
      event: { rm_title: '한누리', ad_youtube_url1: 'youtube.com/@quillora' },
      election_meta: { pdfUrl: 'www.a.kr/b.pdf' },
    },
    { videoUrl: 'https://youtube.com/@quillora', pdfUrl: 'https://www.a.kr/b.pdf' },
  ],
  [
    'a sentence instead of its keywords',
    { election_meta: { pledgeSummary: '버스 · 늘리고 — 버스를 늘리고', pledgeImpactLine: '버스를 늘리고…' } },
    { slogan: { text: '버스를 늘리고…', author: 'candidate' } },
  ],
  [
    'what the pledges say only once',
    { election_meta: { pledgeImpactLine: '버스를 늘리고…', pledges: ['1. 버스를 늘리고 공원을 엽니다.'] } },
    { slogan: { text: '' }, pledges: ['버스를 늘리고 공원을 엽니다.'] },
  ],
  [
    'what a meeting is called, when and where, not for how long it is promoted from which office',
    {
      event: {
        rm_title: '골목에서 만나요',
        rm_name: '정자동 유세',
        rm_method: '5월 9일 3시, 정자역 광장',
        ad_adress: '경기도 성남시 불정로 90',
        rm_sdate: '2027-05-01',
        rm_edate: '2027-05-01',
      },
      election_meta: { candidateName: '한누리' },
    },
    {
      slogan: { text: '골목에서 만나요' },
      meeting: { name: '정자동 유세', about: [{ name: '참여 방법', text: '5월 9일 3시, 정자역 광장' }] },
    },
  ],
  ['no address that could run something', { election_meta: { pdfUrl: 'javascript:alert(1)' } }, { pdfUrl: null }],
])('%s', (_name, answer, expected) =>
  expect(readCandidatePromotion({ event: { rm_title: '한누리' }, ...answer })).toMatchObject(expected),
);
