import { industryCalled, industryOfName } from '@/core/industries/findIndustry';
import { getIndustryCategoryDef, type IndustryKey } from '@/core/industries/industryCategories';
import { categoryInfo } from '@/eventForm/categories';
import type { ChosenRow } from '@/eventForm/formFields';

const rowOf = (industry: IndustryKey | null) =>
  categoryInfo.find(({ tag }) => tag === getIndustryCategoryDef(industry)?.eventCategory);

/** The category of the kind of shop that a sentence names; undefined where it names none. */
export const findKind = (sentence: string): ChosenRow | undefined => rowOf(industryCalled(sentence));

/** "병원, 약국, 뷰티샵, 헬스클럽 등" names four kinds of shops. */
const kindsIn = ({ name, desc = '' }: ChosenRow) =>
  `${name},${desc}`.split(/[,&]/).map((kind) => kind.replace(/\s*(?:서비스|관련 광고)?\s*등?\.?\s*$/, '').trim());

/** Whoever registers an advertisement speaks of one: only "광고 회사" names a trade. */
const ABOUT_ADVERTISING = /광고|홍보/g;

/** The category that an answer fits, by its own words or by those of the table; undefined where none does. */
export const findCategory = (answer: string): ChosenRow | undefined =>
  findKind(answer) ??
  rowOf(industryOfName(answer.replace(ABOUT_ADVERTISING, ''))) ??
  categoryInfo.find((row) => kindsIn(row).some((kind) => kind.length > 1 && answer.includes(kind)));
