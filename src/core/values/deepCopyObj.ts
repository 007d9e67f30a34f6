/** A copy that shares nothing with its source, as far as JSON can carry it. */
export function deepCopyObj<T>(value: T): T {
  return value === undefined ? value : JSON.parse(JSON.stringify(value));
}
