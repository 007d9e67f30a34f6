import { readInformationDetail, readInformationRow } from './information';

const event = { rm_title: '한누리 후보', rm_type: 'commercial', rm_copywrite: '걸어서 10분' };
const quiz = { question: '어디일까요?', choices: ['1', '2', '3', '4', '5', '6'] };

test('a row says what the server knows of the entry, and stands in for the rest', () => {
  expect(readInformationRow({ rm_id: 7, ad_adress: '정자동', imageUrls: ['https://a.example/1.png'] })).toMatchObject({
    rmId: '7',
    title: '제목',
    picture: 'https://a.example/1.png',
    info: { subline: '정자동', typeBadge: '' },
  });
  const informationHub = { subline: '분당구', typeBadge: { label: '선거정보' } };
  expect(readInformationRow({ rm_id: 7, ad_adress: '정자동', informationHub }).info).toMatchObject({
    subline: '분당구',
    typeBadge: '선거정보',
  });
});

test('a row about a candidate says for what they stand, and names no reward', () => {
  const election_meta = { candidateName: '한누리', sgTypecode: '2', sgId: '20260603' };
  const informationHub = { rewardPolicy: { label: '참여 시 적립' } };
  expect(readInformationRow({ rm_id: 7, election_mode: true, election_meta, informationHub })).toMatchObject({
    isCandidate: true,
    // That day elects nobody to the national assembly.
    standsFor: ['국회의원 후보'],
    info: { rewardPolicy: '' },
  });
});

test("a shop's event leads to its page, a candidate's entry to the quiz that came with it", () => {
  expect(readInformationDetail({ event, quiz })).toMatchObject({ hasEventPage: true, promotion: null });
  const candidate = readInformationDetail({
    event: { ...event, election_mode: true },
    election_meta: { partyName: '새봄당', pledges: ['도서관', { what: '조명' }], pdfUrl: ' https://a.example/a.pdf ' },
    quiz,
  });
  expect(candidate).toMatchObject({
    hasEventPage: false,
    summary: '걸어서 10분',
    promotion: {
      candidacy: { name: '한누리 후보', party: '새봄당' },
      pdfUrl: 'https://a.example/a.pdf',
      quiz: { question: quiz.question, choices: ['1', '2', '3', '4'] },
    },
  });
});

test('nothing is shown that is no entry, and nothing opened that is no page', () => {
  expect(readInformationDetail({ information: {} })).toBeNull();
  const odd = { event: { ...event, election_mode: true }, quiz: { ...quiz, choices: ['1'] } };
  for (const pdfUrl of ['  ', 'javascript:alert(1)', 'file:///etc/passwd']) {
    expect(readInformationDetail({ ...odd, election_meta: { pdfUrl } })).toMatchObject({
      promotion: { pdfUrl: null, quiz: null },
    });
  }
});
