import { categoryInfo } from '@/registration/form/categories';
import type { ChosenRow } from '@/registration/form/formFields';
import { extractAgentFields } from './extractAgentFields';

/** What an event of such a shop is filed under. */
const TAGS: Record<string, string> = {
  '카페/디저트': 'food',
  음식: 'food',
  '치킨/피자': 'food',
  '미용/네일': 'health',
  '헬스/운동': 'fitness',
  '학원/교육': 'education',
};

/** Shops as their owners call them. */
const SHOPS: Record<string, string> = {
  food: '카페|커피숍|식당|(?:치킨|피자)(?:집|\\s*가게)|[빵떡밥]집|베이커리|제과점|(?:분식|고기|고깃|국수|국밥|김밥|횟|술|맥주|반찬|찻|죽|중국|백반|갈비|곱창|닭갈비|막국수|만두|도넛|도시락|족발|보쌈|떡볶이)집|분식점|호프|포차|주점|이자카야|레스토랑|뷔페|정육점|과일\\s*가게|아이스크림\\s*가게|반찬\\s*가게',
  fashion:
    '옷\\s*(?:가게|집)|신발\\s*(?:가게|집)|구두\\s*(?:가게|집)|가방\\s*가게|양복점|금은방|귀금속|주얼리|안경(?:점|원|집)|화장품\\s*(?:가게|점)',
  life: '꽃\\s*(?:가게|집)|화원|플라워샵|세탁소|빨래방|수선집|철물점|문구점|문방구|편의점|슈퍼(?!푸드)|(?<!스)마트|가구점|이불\\s*가게|열쇠집|소품샵',
  leisure: '여행사|펜션|민박|모텔|게스트하우스|캠핑장|볼링장|당구장|낚시터|스크린\\s*골프|골프\\s*연습장',
  culture: '노래방|(?:피시|피씨|pc)방|영화관|공연장|서점|책방|만화방|만화\\s*카페|방탈출|갤러리',
  health: '병원|의원|치과|약국|미용실|미장원|이발소|헤어샵|네일샵|피부\\s*관리실?|마사지샵?|왁싱샵?',
  transit: '카센터|정비소|세차장|주유소|렌터카|타이어\\s*가게',
  education: '학원|공부방|교습소|어린이집|유치원|독서실|스터디\\s*카페',
  real_estate: '부동산|공인\\s*중개사?',
  professional: '(?:법무사|세무사|노무사|변호사|회계사|법률|세무)\\s*사무소',
  construction: '인테리어|도배|설비\\s*업체',
  creator_freelance: '사진관|공방',
  pet: '(?:애견|반려동물|강아지|고양이|펫)\\s*(?:카페|미용실?|호텔|용품점?|유치원|샵|숍)|동물\\s*병원',
  fitness: '요가원?|필라테스|체육관|태권도장?|수영장|헬스장|복싱장',
};

const ANY_SHOP = new RegExp(
  Object.entries(SHOPS)
    .map(([tag, names]) => `(?<${tag}>${names})`)
    .join('|'),
  'gi',
);

const rowOf = (tag?: string) => categoryInfo.find((row) => row.tag === tag);

/** The category of the kind of shop that a sentence names; undefined where it names none. */
export function findKind(sentence: string): ChosenRow | undefined {
  // "미용실 옆 빵집이에요": what somebody is stands last in Korean.
  const groups = [...sentence.matchAll(ANY_SHOP)].at(-1)?.groups ?? {};
  const tag = Object.keys(SHOPS).find((one) => groups[one]);
  return rowOf(tag ?? TAGS[extractAgentFields(sentence).category ?? '']);
}

/** "병원, 약국, 뷰티샵, 헬스클럽 등" names four kinds of shops. */
const kindsIn = ({ name, desc = '' }: ChosenRow) =>
  `${name},${desc}`.split(/[,&]/).map((kind) => kind.replace(/\s*(?:서비스|관련 광고)?\s*등?\.?\s*$/, '').trim());

/** The category that an answer fits, by its own words or by those of the table; undefined where none does. */
export const findCategory = (answer: string): ChosenRow | undefined =>
  findKind(answer) ?? categoryInfo.find((row) => kindsIn(row).some((kind) => kind.length > 1 && answer.includes(kind)));
