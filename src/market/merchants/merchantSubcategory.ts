/*
 * Finds a short name for a shop's narrower trade. A label that the record already carries wins;
 * otherwise its trade and shop names are searched for the keywords of the given category. The
 * category must be settled beforehand, since it decides which table is used, and the order within
 * a table decides between several matches.
 */
import { readText } from '@/core/values/read';
import type { MerchantCategory } from './merchantCategories';

/** The narrower trade behind a category, told by its words: first match wins. */
const SMALL_MERCHANT_SUBCATEGORY_KEYWORDS: Partial<Record<MerchantCategory, [label: string, words: RegExp][]>> = {
  food: [
    ['국밥/탕', /국밥|순대|해장국|설렁탕|곰탕|감자탕|추어탕|삼계탕/],
    ['분식', /김밥|떡볶이|분식|라볶이|튀김/],
    ['일식', /초밥|스시|라멘|돈카츠|돈까스|우동|소바/],
    ['중식', /짬뽕|짜장|자장|마라|탕수육|중화|양꼬치/],
    ['치킨', /치킨|닭강정|통닭/],
    ['고기/구이', /갈비|고기|삼겹|한우|구이|숯불|곱창/],
    ['카페', /커피|카페|음료|브런치/],
    ['베이커리', /베이커리|제과|빵|디저트|케이크/],
    ['주점', /호프|포차|주점|맥주|와인|막걸리/],
    ['패스트푸드', /버거|피자|샌드위치|핫도그|패스트/],
    ['한식', /한식|백반|식당|비빔밥|칼국수|냉면|두부|보쌈/],
  ],
  shopping: [
    ['의류', /의류|옷|패션|웨어/],
    ['신발', /신발|슈즈/],
    ['가방', /가방|백/],
    ['안경', /안경|렌즈/],
    ['잡화', /잡화|액세|악세|주얼|귀금속/],
    ['수선', /수선|리폼/],
    ['미용소품', /미용소품|화장품|뷰티소품/],
  ],
  life: [
    ['편의점', /편의점/],
    ['마트', /마트|슈퍼|식료품/],
    ['세탁', /세탁|크리닝/],
    ['수리', /수리|수선|철물/],
    ['꽃집', /꽃|화원/],
    ['인테리어', /인테리어|도배|장판|가구/],
    ['부동산', /부동산|공인중개/],
    ['문구/인쇄', /문구|인쇄|프린트/],
    ['생활서비스', /생활|편의|서비스/],
  ],
  leisure_culture: [
    ['숙박', /숙박|호텔|펜션|스테이/],
    ['여행사', /여행사|여행상담/],
    ['헬스/요가', /헬스|요가|필라테스|피트니스/],
    ['골프', /골프/],
    ['스포츠용품', /스포츠용품|레저용품/],
    ['레저시설', /레저|캠핑|체험/],
    ['노래방', /노래방|코인노래/],
    ['PC방', /PC방|피시방/],
    ['영화/공연', /영화|공연|극장/],
    ['서점', /서점|책/],
    ['공방', /공방|공예/],
    ['키즈/놀이', /키즈|놀이|보드게임/],
    ['문화시설', /문화|전시|갤러리/],
  ],
  health: [
    ['병원', /병원|의원|치과|한의/],
    ['약국', /약국/],
    ['피부/미용', /피부|미용|뷰티|왁싱/],
    ['네일', /네일/],
    ['헤어', /헤어|미용실/],
    ['마사지', /마사지|테라피/],
    ['헬스케어', /헬스케어|건강|의료/],
  ],
  mobility: [
    ['주유소', /주유|충전소/],
    ['정비', /정비|카센터|수리/],
    ['세차', /세차/],
    ['타이어', /타이어/],
    ['렌터카', /렌터카|렌트/],
    ['택배/물류', /택배|물류|운송/],
    ['주차장', /주차/],
  ],
};

/** Some sources call every restaurant this. */
const SAYS_NOTHING = '맛집';

export function inferSmallMerchantSubcategory(record: unknown, category: MerchantCategory): string {
  const label = readText(
    record,
    'businessCategoryLabel',
    'foodSubcategory',
    'cuisineSubcategory',
    'industrySmallName',
    'industryMinorName',
    'sourceIndustryName',
  );
  // Only the exact word is passed over; a longer label that contains it is kept.
  if (label && label !== SAYS_NOTHING) return label;
  // The spaces keep the end of one field and the start of the next from forming a keyword
  // together. A food shop labelled 맛집 and named 정자김밥 becomes 분식 here.
  const text = [
    'industrySmall',
    'indsSclsNm',
    'standardIndustryName',
    'ksicNm',
    'businessName',
    'merchantName',
    'shopName',
  ]
    .map((name) => readText(record, name))
    .join(' ');
  // Not every category has a table; pet, for one, goes straight to the fallback.
  const rules = SMALL_MERCHANT_SUBCATEGORY_KEYWORDS[category] ?? [];
  // 치킨버거 gives 치킨, whose rule stands before that of 패스트푸드. The patterns carry no g flag, which
  // would make test() remember its position between shops.
  return rules.find(([, words]) => words.test(text))?.[0] ?? '업종 확인 필요';
}
