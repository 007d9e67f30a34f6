/*
 * Reduces a request to the one subject that its event is about, or throws. Scalar ids, id lists
 * and topics are gathered from both the body and its `final_event_payload`, and repeats of one
 * value count once. Ids are compared within a field, across fields and against the lists before a
 * topic is weighed against them, so what remains at the end is either one id or one topic.
 */
import { isRow, type Row, textOf } from '@/core/values/read';
import { EventAddContractError } from './contractError';

/** The one thing that an event is about: a menu item of the shop's kiosk, or a general topic. */
export interface CanonicalSubject {
  subjectType: 'menu' | 'product' | 'service' | 'general';
  subjectId: string | null;
  noticeTopic: string | null;
  /** "menu:1203" or "general:" and the topic. */
  canonicalSubjectKey: string;
  /**
   * Holds the id of a menu item, or of any subject that was also sent in a list; empty for a topic
   * and for a product or service named by its scalar field alone.
   */
  normalizedMenuIds: string[];
}

const ID_FIELDS = [
  ['menu', 'menuId'],
  ['product', 'productId'],
  ['service', 'serviceId'],
] as const;
const LIST_FIELDS = ['menuIds', 'selectedMenuIds'];
const TOPIC_FIELDS = ['noticeTopic', 'generalSubject', 'canonicalGeneralSubject'];

/** An id as text; null for what is none, such as a number that went wrong on its way. */
export function normalizeMenuId(value: unknown): string | null {
  // `Number.isFinite` is false for NaN and the infinities, which therefore end as null, while 0
  // becomes the valid id "0". The numbers and strings 12, "12" and " 12 " all give "12", so they
  // never contradict each other.
  const isNumber = typeof value === 'bigint' || Number.isFinite(value);
  const id = isNumber || typeof value === 'string' ? String(value).trim() : '';
  return id && !/^nan$/i.test(id) ? id : null;
}

const distinct = (values: string[]) => [...new Set(values)];

/**
 * Every refusal here has the same code; only the message and the details tell which rule was
 * broken.
 */
const refusal = (message: string, details?: Row) =>
  new EventAddContractError('M2_EVENT_SINGLE_SUBJECT_REQUIRED', message, details, 400);

function readSingleIds(requests: Row[]) {
  return ID_FIELDS.flatMap(([subjectType, field]) => {
    // An unusable scalar id is dropped as if it were absent, unlike one in a list, which is
    // refused.
    const values = distinct(requests.flatMap((request) => normalizeMenuId(request[field]) ?? []));
    if (values.length > 1) throw refusal(`Conflicting ${field} values were submitted.`, { subjectType, values });
    return values.map((id) => ({ subjectType, id }));
  });
}

function readListedId(containerName: string, key: string, list: unknown): string {
  if (!Array.isArray(list)) throw refusal(`${key} must be an array when provided.`, { containerName, key });
  // The length is checked before repeats are removed, so even ["7", "7"] is refused.
  const id = list.length === 1 ? normalizeMenuId(list[0]) : null;
  if (id === null) throw refusal(`${key} must contain exactly one valid subject ID.`, { containerName, key });
  return id;
}

/** Finds the one subject among all the names under which a request may state it, and refuses any contradiction. */
function findSubject(body: Row): CanonicalSubject {
  // A payload that isn't a row counts as empty and causes no refusal by itself.
  const payload = isRow(body.final_event_payload) ? body.final_event_payload : {};
  const singles = readSingleIds([body, payload]);
  if (singles.length > 1) {
    const subjectTypes = singles.map(({ subjectType }) => subjectType);
    throw refusal('Exactly one of menuId, productId, or serviceId is allowed.', { subjectTypes });
  }
  const [single] = singles;

  const containers = Object.entries({ body, final_event_payload: payload });
  const listedIds = distinct(
    containers.flatMap(([name, container]) =>
      LIST_FIELDS.filter((key) => key in container).map((key) => readListedId(name, key, container[key])),
    ),
  );
  if (listedIds.length > 1) {
    throw refusal('menuIds and selectedMenuIds must identify the same subject.', { values: listedIds });
  }
  const [listedId] = listedIds;
  // Only the ids are compared. `productId` 5 with `menuIds` ["5"] passes, stays a product and
  // keeps "5" in `normalizedMenuIds`.
  if (single && listedId !== undefined && single.id !== listedId) {
    const ids = { scalarSubjectId: single.id, arraySubjectId: listedId };
    throw refusal('The scalar subject ID and array subject ID do not match.', ids);
  }

  const topics = distinct([body, payload].flatMap((request) => TOPIC_FIELDS.map((field) => textOf(request[field]))));
  const [topic, ...otherTopics] = topics.filter(Boolean);
  if (otherTopics.length > 0) {
    throw refusal('Conflicting general event subjects were submitted.', { values: [topic, ...otherTopics] });
  }

  const subjectId = single?.id ?? listedId;
  if (subjectId !== undefined && topic) {
    throw refusal('Product and general event subjects cannot be submitted together.');
  }
  if (topic) return generalSubject(topic);
  if (subjectId === undefined) throw refusal('Exactly one product or general event subject is required.');
  // A list doesn't say what kind of thing it names, so an id that came only in a list is a menu
  // item's.
  const subjectType = single?.subjectType ?? 'menu';
  return {
    subjectType,
    subjectId,
    noticeTopic: null,
    canonicalSubjectKey: `${subjectType}:${subjectId}`,
    normalizedMenuIds: listedId !== undefined || subjectType === 'menu' ? [subjectId] : [],
  };
}

/**
 * Takes the id as it is: whoever calls this has to normalize it first, or its spaces end up in the
 * key.
 */
export const menuSubject = (id: string): CanonicalSubject => ({
  subjectType: 'menu',
  subjectId: id,
  noticeTopic: null,
  canonicalSubjectKey: `menu:${id}`,
  normalizedMenuIds: [id],
});

export const generalSubject = (topic: string): CanonicalSubject => ({
  subjectType: 'general',
  subjectId: null,
  noticeTopic: topic,
  canonicalSubjectKey: `general:${topic}`,
  normalizedMenuIds: [],
});

/** Fails with an `EventAddContractError` unless the request is about exactly one subject. */
export function validateSingleEventSubject(request: Row = {}): CanonicalSubject & {
  canonicalSubject: CanonicalSubject;
} {
  const subject = findSubject(request);
  // The nested subject gets its own array, so that changing one list leaves the other as it was.
  return { ...subject, canonicalSubject: { ...subject, normalizedMenuIds: [...subject.normalizedMenuIds] } };
}
