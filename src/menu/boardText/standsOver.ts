import { industrySelling } from '@/core/industries/findIndustry';
import { mayBeHeading, namesKind } from './headings';

/** So many dishes show what a heading has in common with them. */
const COMPARED = 2;

const inOneSpelling = (name: string) => name.replace(/컷/g, '커트').replace(/파마/g, '펌');

/**
 * Whether a typed name without a price is the heading of the priced `dishes` beneath it: "치킨" over "후라이드", "커트" over
 * "남성" and "여성". Over dishes of another kind its price is missing: "순대" over "라면", "김밥" over "참치김밥" and "라면".
 */
export function standsOver(name: string, dishes: readonly string[]): boolean {
  const compared = dishes.slice(0, COMPARED);
  const [first] = compared;
  if (first === undefined) return false;
  const isNamedAfterIt = (dish: string) => dish !== name && inOneSpelling(dish).includes(inOneSpelling(name));
  const saysNoKind = (dish: string) => industrySelling(dish) === null;
  // Nobody sells just "빵".
  if (mayBeHeading(name) || name === '빵')
    return isNamedAfterIt(first) || saysNoKind(first) || industrySelling(first) === industrySelling(name);
  return (
    namesKind(name) &&
    compared.every((dish) => isNamedAfterIt(dish) || saysNoKind(dish)) &&
    (compared.length === COMPARED || isNamedAfterIt(first))
  );
}
