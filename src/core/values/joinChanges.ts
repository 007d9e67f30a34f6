import { isSameData } from './canonicalText';

/** The record with some fields as they are in another one, which may lack them. */
export function withFieldsOf<Value extends object>(
  record: Value,
  other: Value,
  isTaken: (name: string) => boolean,
): Value {
  const own = Object.entries(record).filter(([name]) => !isTaken(name));
  return Object.fromEntries([...own, ...Object.entries(other).filter(([name]) => isTaken(name))]) as Value;
}

/**
 * The newer record, with what was changed here since `known`, which both began with. Fields that describe one
 * another, such as a picture and its source, stand `together`: where one of them was changed, all are taken from here.
 */
export function joinFields<Value extends object>(
  here: Value,
  known: Value,
  newer: Value,
  together: readonly (readonly string[])[] = [],
): Value {
  const isChanged = (name: string) => !isSameData(here[name as keyof Value], known[name as keyof Value]);
  return withFieldsOf(newer, here, (name) =>
    (together.find((fields) => fields.includes(name)) ?? [name]).some(isChanged),
  );
}

/**
 * The newer record as the next join has to know it: where a field was changed in both places, to something else, it stays
 * as both once had it, or the one that was kept here would count as the only change.
 */
export function knownAfter<Value extends object>(
  here: Value,
  known: Value,
  newer: Value,
  together: readonly (readonly string[])[] = [],
): Value {
  const differs = (one: Value, other: Value) => (name: string) =>
    !isSameData(one[name as keyof Value], other[name as keyof Value]);
  return withFieldsOf(newer, known, (name) => {
    const fields = together.find((group) => group.includes(name)) ?? [name];
    return [differs(here, known), differs(known, newer), differs(here, newer)].every((isOther) => fields.some(isOther));
  });
}

const byId = <Item extends { id: string }>(items: readonly Item[]) => new Map(items.map((item) => [item.id, item]));

/** The same for a list: each item as it was left where it was changed. */
export function joinItems<Item extends { id: string }>(
  here: readonly Item[],
  known: readonly Item[],
  newer: readonly Item[],
  together?: readonly (readonly string[])[],
): Item[] {
  const [ours, before, theirs] = [byId(here), byId(known), byId(newer)];
  const stayed = newer.flatMap((item) => {
    const [own, old] = [ours.get(item.id), before.get(item.id)];
    if (!old) return item;
    return own ? joinFields(own, old, item, together) : [];
  });
  return [...stayed, ...here.filter(({ id }) => !before.has(id) && !theirs.has(id))];
}
