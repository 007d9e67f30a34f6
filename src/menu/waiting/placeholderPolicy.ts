/*
 * Both answers are read from the verdict that verdictOn gives on the shop and the item's class.
 */
import type { MenuProductClassification } from '../industry/menuProduct';
import type { ContextSource } from '../industry/merchantImageContext';
import { verdictOn } from '../industry/templatePlaceholder';

export const isFoodImageAllowed = (source: ContextSource, productResult?: MenuProductClassification): boolean =>
  verdictOn(source, productResult).foodImageAllowed;

/** So little is known that any picture would be a guess. */
export function shouldUsePlaceholderOnly(source: ContextSource, productResult?: MenuProductClassification): boolean {
  const { productDomain, confidence } = verdictOn(source, productResult);
  // Both bounds are exclusive. A domain other than these two gives false, however low its
  // confidence.
  return (productDomain === 'non_food' && confidence < 0.5) || (productDomain === 'unknown' && confidence < 0.45);
}
