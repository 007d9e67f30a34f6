import { CANDIDATES } from './candidates.ts';
import { OFFICIALS } from './officials.ts';

/** Who stands for election, as the election commission writes it down. Nobody of them exists. */
export interface Standing {
  huboId: string;
  /** The race, by the commission's number. */
  sgTypecode: '3' | '4';
  sdName: string;
  sggName: string;
  giho: number;
  name: string;
  party: string;
  job: string;
  education: string;
  career: string[];
  pledges: string[];
  /** Of their promotion, where they have one. */
  rmId?: number;
}

/** What they stand for, by the number of the race. */
export const RACES = { '3': '시·도지사 후보', '4': '구·시·군의 장 후보' };

/** Beside those of 성남시, for whom members find promotions nearby. A district within a city elects no head. */
const CITIES = ['수원시', '용인시', '고양시', '화성시', '안양시', '부천시'];

const LIVES = [
  {
    job: '정당인',
    education: '한강대학교 행정학과 졸업',
    career: ['전 경기도의회 의원', '전 마을버스 노선 조정위원'],
    pledges: ['출근 시간 광역버스 200대 늘리기', '초등학교 앞 보도 넓히기', '24시간 어린이 병원 운영'],
  },
  {
    job: '변호사',
    education: '푸른대학교 법학과 졸업',
    career: ['전 소비자보호원 상담위원'],
    pledges: ['전세 계약 무료 상담소 설치', '공공 산후조리원 확대', '청년 월세 지원'],
  },
  {
    job: '농업인',
    education: '들녘고등학교 졸업',
    career: ['현 지역 농산물 협동조합 이사장', '전 학교급식 운영위원'],
    // Some hand in their pledges late.
    pledges: [],
  },
];

const PARTIES = ['새봄당', '한빛당', '무소속'];
const NAMES = [
  '강나래',
  '서이든',
  '문하람',
  '유보람',
  '조라온',
  '임새벽',
  '최아라',
  '신온유',
  '안마루',
  '오해솔',
  '송다온',
];

const idOf = (code: string, place: number, giho: number) => `1001${code}${String(place).padStart(2, '0')}${giho}`;

function race(sgTypecode: '3' | '4', sdName: string, sggName: string, place: number): Standing[] {
  const winner = OFFICIALS.find(({ code, region }) => code === sgTypecode && region === `${sdName} ${sggName}`.trim());
  return LIVES.map((life, index) => ({
    ...life,
    ...{ sgTypecode, sdName, sggName, giho: index + 1, huboId: idOf(sgTypecode, place, index + 1) },
    name: (index === 0 && winner?.name) || (NAMES[(place * 3 + index) % NAMES.length] ?? ''),
    party: (index === 0 && winner?.party) || (PARTIES[index] ?? ''),
  }));
}

/** The candidates whose promotions members find nearby, as the commission knows them. */
const promoted = CANDIDATES.map(({ rmId, name, party, pledges }, index): Standing => {
  const life = LIVES[index % LIVES.length];
  const { job = '', education = '', career = [] } = life ?? {};
  const place = { sgTypecode: '4' as const, sdName: '경기도', sggName: '성남시' };
  const giho = index + 1;
  return { ...place, huboId: idOf('4', 99, giho), giho, name, party, job, education, career, pledges, rmId };
});

const provinces = [...new Set(OFFICIALS.filter(({ code }) => code === '3').map(({ region }) => region))];

export const STANDING: Standing[] = [
  ...provinces.flatMap((province, place) => race('3', province, '', place)),
  ...CITIES.flatMap((city, place) => race('4', '경기도', city, place)),
  ...promoted,
];

export const standingOf = (huboId: unknown) => STANDING.find((one) => one.huboId === String(huboId));

/** The candidate whom a promotion is for. */
export const promotedBy = (rmId: number) => promoted.find((one) => one.rmId === rmId);

export const portraitOf = (rmId: number, origin: string) => `${origin}/portraits/${promotedBy(rmId)?.huboId}`;
