import { isSameData } from './canonicalText';

/** The newer record, with what was changed here since `known`, which both began with. */
export const joinFields = <Value extends object>(here: Value, known: Value, newer: Value): Value => ({
  ...newer,
  ...Object.fromEntries(Object.entries(here).filter(([name, value]) => !isSameData(value, known[name as keyof Value]))),
});

const byId = <Item extends { id: string }>(items: readonly Item[]) => new Map(items.map((item) => [item.id, item]));

/** The same for a list: each item as it was left where it was changed. */
export function joinItems<Item extends { id: string }>(
  here: readonly Item[],
  known: readonly Item[],
  newer: readonly Item[],
): Item[] {
  const [ours, before, theirs] = [byId(here), byId(known), byId(newer)];
  const stayed = newer.flatMap((item) => {
    const [own, old] = [ours.get(item.id), before.get(item.id)];
    if (!old) return item;
    return own ? joinFields(own, old, item) : [];
  });
  return [...stayed, ...here.filter(({ id }) => !before.has(id) && !theirs.has(id))];
}
