interface MenuCategory {
  emoji: string;
  color: string;
}

/** The first row with a word of the name decides. Words as short as 회 or 전 would make sushi of a course of four 회. */
const CATEGORIES: [words: string, emoji: string, color: string][] = [
  ['칼국수 국수 소면 냉면 라면 짜장 짬뽕 우동 비빔면', '🍜', '#F59E0B'],
  ['감자탕 뼈해장국 해장국 설렁탕 곰탕 육개장 부대찌개 찌개 탕 찜 전골', '🍲', '#DC2626'],
  ['부추전 해물전 파전 빈대떡 전병 지짐 부침', '🥞', '#D97706'],
  ['만두 교자 군만두 물만두 찐만두', '🥟', '#7C3AED'],
  ['볶음밥 비빔밥 덮밥 솥밥 돌솥 오므라이스 김밥', '🍚', '#059669'],
  ['삼겹살 항정살 오겹살 목살 갈비 LA갈비 불고기 곱창 막창 대창', '🥩', '#B45309'],
  ['치킨 닭갈비 닭볶음 순살 반마리 한마리 통닭', '🍗', '#D97706'],
  ['피자 파스타 리조또 스파게티 스테이크 햄버거 샐러드', '🍕', '#2563EB'],
  ['두부 순두부 콩국수 된장 청국장 제육 김치', '🥢', '#16A34A'],
  ['소주 맥주 막걸리 동동주 청하 탁주 와인 양주 칵테일', '🍺', '#4338CA'],
  ['음료 주스 커피 아메리카노 라떼 녹차 식혜 수정과 콜라 사이다', '☕', '#0284C7'],
  ['케이크 아이스크림 빙수 디저트 마카롱 와플', '🍰', '#DB2777'],
  ['모둠회 물회 초밥 광어 우럭 연어 참치 사시미', '🍣', '#0891B2'],
];

/** What a menu without a photo is drawn with; no emoji where its name tells nothing. */
export function resolveMenuCategory(name: string): MenuCategory {
  const found = CATEGORIES.find(([words]) => words.split(' ').some((word) => name.includes(word)));
  return found ? { emoji: found[1], color: found[2] } : { emoji: '', color: '#6B7280' };
}
