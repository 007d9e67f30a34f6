import { isRow, textOf } from '@/core/values/read';

/** Notes how many items a menu has at one of its stages, and none of what they say: so a lost dish can be traced. */
export function traceMenuStage({ runId, stage, items }: { runId: unknown; stage: string; items: unknown }): void {
  const rows = Array.isArray(items) ? items : [];
  const isOpen = (row: unknown) => isRow(row) && Boolean(row.requiresReview || row.isNeedsReview);
  console.info('[MENU_LINEAGE]', {
    runId: textOf(runId).slice(0, 80),
    stage,
    itemCount: rows.length,
    itemIndexes: [...rows.keys()],
    reviewCount: rows.filter(isOpen).length,
  });
}
