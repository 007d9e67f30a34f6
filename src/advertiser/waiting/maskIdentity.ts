/** Shows whose account it is without showing the name. Never more than four stars: they don't tell its length. */
export function maskIdentity(value: unknown): string {
  const letters = [...String(value ?? '').trim()];
  const [first, ...rest] = letters;
  if (!first) return '확인되지 않음';
  if (rest.length < 2) return `${first}*`;
  return first + '*'.repeat(Math.min(4, letters.length - 2)) + rest.at(-1);
}
