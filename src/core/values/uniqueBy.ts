/** The first row of every key, in order. */
export function uniqueBy<Row>(rows: readonly Row[], keyOf: (row: Row) => string): Row[] {
  const seen = new Set<string>();
  return rows.filter((row) => {
    const key = keyOf(row);
    const first = !seen.has(key);
    seen.add(key);
    return first;
  });
}
