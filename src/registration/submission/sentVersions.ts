import type { EventId } from '@/core/records/event';
import { ownKey } from '@/core/storage/entryKey';
import { changeJson } from '@/core/storage/keyValueStore';
import { byKey, listOf, text } from '@/core/storage/storedShapes';
import { canonicalText } from '@/core/values/canonicalText';
import { type EventPageModel, readEvent } from '@/event/eventRecord';
import { loadEventPage } from '@/event/loadEventPage';
import type { RegistrationForm } from '@/eventForm/formFields';
import { files } from '@/platform/files';
import { pictureAddress, previewOf } from '../preview/previewData';

/**
 * A registration as it went out: a sign for each part that members meet. The signs tell versions apart, and nothing of
 * what is in them.
 */
export type SentVersion = Record<string, string>;

function signOf(value: unknown): string {
  let sign = 0x811c9dc5;
  for (const letter of canonicalText(value).replace(/\s+/g, ' ')) {
    sign = Math.imul(sign ^ (letter.codePointAt(0) ?? 0), 0x01000193);
  }
  return (sign >>> 0).toString(36);
}

const signsOf = (parts: object): SentVersion =>
  Object.fromEntries(Object.entries(parts).map(([name, value]) => [name, signOf(value)]));

/** The addresses of files differ from tab to tab, and the kiosk's menu is no part of the event. */
function toldBy({ pictures, cover, logo, menuItems, category, benefit, ...told }: EventPageModel) {
  return { ...told, benefit: benefit.filter(Boolean), pictureCount: pictures.length };
}

async function contentOf(address: string): Promise<string> {
  // In a browser no address is that of the page.
  if (!address || /^https?:/i.test(address)) return address;
  try {
    return String(new Uint8Array(await files.sha256(address)));
  } catch {
    return '';
  }
}

export async function versionOf(form: RegistrationForm): Promise<SentVersion> {
  const { images, logo, category, partyName } = form;
  const pictures = await Promise.all(images.map((image) => contentOf(pictureAddress(image))));
  const besides = { pictures, logo: await contentOf(logo), filedUnder: category, partyName };
  return signsOf({ ...toldBy(readEvent(previewOf(form))), ...besides });
}

const REMEMBERED = 30;
const readVersions = byKey(listOf(byKey(text)));

/** Notes that this version goes out, and answers those that went out before it, be it from another tab. */
export async function noteSending(traceId: string, version: SentVersion): Promise<SentVersion[]> {
  let earlier: SentVersion[] = [];
  await changeJson(ownKey('quillora:registration:sent'), (stored) => {
    const { [traceId]: known = [], ...others } = readVersions(stored) ?? {};
    earlier = known;
    return Object.fromEntries([...Object.entries(others), [traceId, [...known, version]]].slice(-REMEMBERED));
  }).catch(() => {});
  return earlier;
}

/**
 * Which version the server has taken that has heard several: the first to arrive, whose answer got lost. `unclear` where
 * its event tells of nothing that was changed since, as with another photo.
 */
export async function findTaken(
  rmId: EventId,
  latest: SentVersion,
  earlier: SentVersion[],
): Promise<'latest' | 'former' | 'unclear'> {
  const changed = Object.keys(latest).filter((name) => earlier.some((version) => version[name] !== latest[name]));
  if (changed.length === 0) return 'latest';
  const { event } = await loadEventPage(rmId);
  const held: SentVersion = event ? signsOf(toldBy(event)) : {};
  const isIn = (version: SentVersion) => (name: string) => name in held && held[name] === version[name];
  const differing = changed.filter((name) => !isIn(latest)(name));
  if (earlier.some((version) => differing.some(isIn(version)))) return 'former';
  return differing.length < changed.length ? 'latest' : 'unclear';
}
