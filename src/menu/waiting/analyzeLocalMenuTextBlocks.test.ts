/*
 * Checks that a block of names and prices that can't be matched with certainty yields no pairs.
 */
import { analyzeLocalMenuTextBlocks } from './analyzeLocalMenuTextBlocks';

test('a column that lost a price takes no other dish’s', () => {
  const { blocks, ...analysis } = analyzeLocalMenuTextBlocks('김치찌개\n된장찌개\n비빔밥\n8000\n7000');
  expect(blocks).toMatchObject([{ valid: false, nameCount: 3, priceCount: 2, pairs: [] }]);
  expect(analysis).toMatchObject({ requiresReview: true, recoveredCount: 0, unmatchedNameCount: 3 });
  // Two names and two prices would match by count, but the repeated name still makes the block
  // invalid.
  expect(analyzeLocalMenuTextBlocks('김밥\n김밥\n3000\n4000').blocks).toMatchObject([{ valid: false }]);
});
