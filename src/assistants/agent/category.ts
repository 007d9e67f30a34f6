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

/** "병원, 약국, 뷰티샵, 헬스클럽 등" names four kinds of shops. */
const kindsIn = ({ name, desc = '' }: ChosenRow) =>
  `${name},${desc}`.split(/[,&]/).map((kind) => kind.replace(/\s*(?:서비스|관련 광고)?\s*등?\.?\s*$/, '').trim());

/** The category that a shop's own words fit; undefined where none does. */
export function findCategory(words: string): ChosenRow | undefined {
  const tag = TAGS[extractAgentFields(words).category ?? ''];
  return categoryInfo.find((row) =>
    tag ? row.tag === tag : kindsIn(row).some((kind) => kind.length > 1 && words.includes(kind)),
  );
}
