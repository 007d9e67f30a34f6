/*
 * Holds the two lists an advertiser's event is described with: its category and the range in which
 * it is seen. Both consist of `ChosenRow` entries with a tag, a name and a description. The
 * category rows are written without a caution, and the `map` at the end of their list adds the
 * same one to each; the range rows have none. The lists are built once, when the module loads, so
 * all readers share the same row objects.
 */
import type { ChosenRow } from './formFields';

/**
 * Spread in after a row's own fields, so a `caution` written into a single category would be
 * replaced by this one.
 */
const CAUTION =
  '허위 또는 오해를 불러일으키는 정보의 게재는 금지되어 있습니다. 광고 내용 검토 후 적합하지 않다고 판단될 경우, 등록이 거부될 수 있습니다.';

/** What an event can be filed under. The market's chips find each of these tags. */
export const categoryInfo: readonly ChosenRow[] = [
  { tag: 'food', name: '음식 & 음료', desc: '음식점, 카페, 배달 서비스 등' },
  { tag: 'fashion', name: '패션 & 액세서리', desc: '의류, 신발, 액세서리, 뷰티 상품 등' },
  { tag: 'life', name: '가정 & 생활', desc: '가구, 가전, 생활용품 등' },
  { tag: 'leisure', name: '여행 & 레저', desc: '여행사, 호텔, 레저 스포츠 등' },
  { tag: 'culture', name: '문화 & 엔터테인먼트', desc: '영화, 콘서트, 뮤지컬, 전시회 등' },
  { tag: 'health', name: '건강 & 뷰티', desc: '병원, 약국, 뷰티샵, 헬스클럽 등' },
  { tag: 'transit', name: '자동차 & 운송', desc: '자동차 딜러, 수리 서비스, 대중교통 광고 등' },
  { tag: 'it', name: 'IT & 기술 서비스', desc: '웹 개발, 앱 개발, IT 컨설팅, 소프트웨어 개발 등' },
  { tag: 'education', name: '교육 & 학습', desc: '학원, 온라인 강좌, 직업 훈련 프로그램 등' },
  { tag: 'real_estate', name: '부동산', desc: '부동산 중개업, 주택 관리 서비스, 임대 및 매매 관련 광고' },
  { tag: 'eco', name: '환경 & 친환경 서비스', desc: '친환경 제품, 재활용 서비스, 에너지 절약 솔루션 등' },
  { tag: 'professional', name: '전문 서비스', desc: '법률 서비스, 회계, 세무 서비스, 컨설팅 서비스 등' },
  { tag: 'creator_freelance', name: '프리랜서 & 창작자', desc: '디자이너, 작가, 번역가, 사진작가 등.' },
  { tag: 'construction', name: '공사 & 건설', desc: '인테리어, 리모델링, 공사 관련 서비스' },
  { tag: 'pet', name: '반려동물 서비스', desc: '반려동물 용품, 미용, 돌봄 서비스 등' },
  { tag: 'fitness', name: '운동 & 피트니스', desc: '퍼스널 트레이닝, 요가, 필라테스 스튜디오 등' },
  { tag: 'etc', name: '기타', desc: '위 카테고리에 속하지 않는 다양한 광고' },
].map((category) => ({ ...category, caution: CAUTION }));

/** Who can see an event. */
export const locationShowRange: readonly ChosenRow[] = [
  { tag: 'nationwide', name: '전국', desc: '사용자가 전국 어디서든 광고 이벤트를 볼 수 있습니다.' },
  { tag: 'town', name: '동네', desc: '사용자가 설정한 동네에서만 광고 이벤트를 볼 수 있습니다.' },
];
