import { prepareLines } from '../boardText/boardLines';
import { analyzeGroupedMenuPriceLines, type GroupedMenuAnalysis } from '../boardText/groupedPrices';

/** How the text of a board is laid out. */
export function analyzeLocalMenuTextBlocks(rawText: string): Omit<GroupedMenuAnalysis, 'consumedLineIndexes'> {
  const { consumedLineIndexes, ...analysis } = analyzeGroupedMenuPriceLines(prepareLines(rawText));
  return analysis;
}
