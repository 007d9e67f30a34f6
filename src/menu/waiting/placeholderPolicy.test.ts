/*
 * Tries a clinic on both sides of the bound: a confidence of exactly 0.5 is still enough, while
 * 0.49 leaves the placeholder alone.
 */
import { classifyMenuProductType } from '../industry/menuProduct';
import { buildMerchantImageContext } from '../industry/merchantImageContext';
import { shouldUsePlaceholderOnly } from './placeholderPolicy';

test('an unsure service gets a placeholder alone', () => {
  const clinic = buildMerchantImageContext({ confirmedIndustryKey: 'medical' });
  const unsure = { ...classifyMenuProductType('', clinic), confidence: 0.5 };
  expect(shouldUsePlaceholderOnly(clinic, unsure)).toBe(false);
  expect(shouldUsePlaceholderOnly(clinic, { ...unsure, confidence: 0.49 })).toBe(true);
});
