/** Somebody who stands for an office of a real place, and doesn't exist. */
export interface Candidate {
  rmId: number;
  name: string;
  party: string;
  region: string;
  /** Of the campaign. */
  office: string;
  slogan: string;
  pledges: string[];
  quiz: { question: string; choices: string[]; answer: number };
}

export const CANDIDATES: Candidate[] = [
  {
    rmId: 8001,
    name: '한누리',
    party: '푸른내일당',
    region: '경기도 성남시',
    office: '경기도 성남시 분당구 정자일로 140',
    slogan: '걸어서 10분, 다 되는 동네',
    pledges: ['탄천 산책로 야간 조명 200곳 설치', '정자역 5번 출구 앞 횡단보도 신설', '동네 도서관 밤 10시까지 운영'],
    quiz: {
      question: '한누리 후보가 밤 10시까지 열겠다고 한 곳은 어디일까요?',
      choices: ['동네 도서관', '주민센터', '공영 주차장', '보건소'],
      answer: 0,
    },
  },
  {
    rmId: 8002,
    name: '도가람',
    party: '무소속',
    region: '경기도 성남시',
    office: '경기도 성남시 분당구 불정로 90',
    slogan: '골목 가게가 웃는 성남',
    pledges: ['골목 상권 임대료 상담소 운영', '주말 차 없는 거리 확대'],
    quiz: {
      question: '도가람 후보가 넓히겠다고 한 것은 무엇일까요?',
      choices: ['고가 도로', '주말 차 없는 거리', '지하 주차장'],
      answer: 1,
    },
  },
];

export const candidateOf = (rmId: unknown) => CANDIDATES.find((candidate) => candidate.rmId === Number(rmId));
