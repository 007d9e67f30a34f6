import { atom, readAtom, writeAtom } from '@/core/atoms/store';
import type { EventId } from '@/core/records/event';
import { isSameData } from '@/core/values/canonicalText';
import { isRow, type Row, readText, textOf } from '@/core/values/read';
import { type EventPageModel, readEvent } from '@/event/eventRecord';
import { readEventReview } from '@/event/reviewStatus';
import { joinWithParts } from '@/eventForm/joinForms';
import type { EventText } from '@/eventForm/textLimits';
import { electionPartOf } from '../election/electionBlock';
import { quizAfter, writtenTextsAfter } from '../election/electionTexts';
import type { EditedPicture } from '../pictures/editedPictures';
import { featureAfter } from '../texts/offerAfterEdit';
import { type EditableEvent, readEditableEvent } from './editableEvent';

export interface Changes {
  saved: EditableEvent;
  /** The same with the changes that nobody has saved yet. */
  changed: EditableEvent;
}

/** The texts about which an advertiser is asked when what they tell has changed. */
export type AskedText = EventText | 'benefit' | 'profileText' | 'pledgeSummary';

export interface EditedEvent extends Changes {
  rmId: EventId;
  /** As the server told it: what can't be changed is drawn from here. */
  loaded: Row;
  /** What went out last, with what it changed: until the event is read again, the server may hold this. */
  sent?: Changes;
  /** The event as it was when its advertiser last left a text as it is, or wrote the summary of the pledges. */
  agreed?: Partial<Record<AskedText, EditableEvent>>;
  /** Its advertiser has said that it isn't for somebody who stands for election. */
  isForNoCandidate?: boolean;
}

/**
 * The event in the editor. It lies apart from the form of a registration, whose draft would be lost to it. An owner who was
 * logged out in its midst, by a login elsewhere, finds their changes again.
 */
export const editedEventState = atom<EditedEvent | null>({
  key: 'editedEventState',
  lasts: 'member',
  default: null,
});

/** Null for what is no event: saving it would empty the one that the server has. */
export function readEditedEvent(rmId: EventId, data: unknown): EditedEvent | null {
  if (!isRow(data) || !readText(data, 'title')) return null;
  const saved = readEditableEvent(data);
  return { rmId, loaded: data, saved, changed: saved };
}

export const hasEditEventChanges = ({ saved, changed }: Changes): boolean => !isSameData(saved, changed);

/** Lays what was changed here over the event as it is by now: it may have been changed elsewhere meanwhile. */
export const changesOver = (present: EditedEvent, { saved, changed }: Changes): EditedEvent => ({
  ...present,
  changed: joinWithParts(['election_meta', 'quiz_json'], changed, saved, present.saved),
});

/** The server leaves out what is empty or said twice. */
const linesOf = (texts: unknown[]) => {
  const lines = texts.map(textOf).join('\n').split('\n');
  return [...new Set(lines.map((line) => line.trim()).filter(Boolean))];
};

/** Whether what was changed is there. Beside it, others may have changed the same record meanwhile. */
function isThere(present: unknown, former: unknown, sent: unknown): boolean {
  if (isSameData(former, sent)) return true;
  if (isRow(present) && isRow(former) && isRow(sent)) {
    return Object.keys(sent).every((name) => isThere(present[name], former[name], sent[name]));
  }
  if (typeof sent === 'string') return present === sent.trim();
  if (Array.isArray(present) && Array.isArray(sent) && !sent.some(isRow)) {
    return isSameData(linesOf(present), linesOf(sent));
  }
  // Pictures get other addresses there, and a place or a price may be written in another way.
  return !isSameData(present, former);
}

/** Whether the server has done what it was sent, which it may have done though no answer came. */
export function hasTaken({ saved: present }: EditedEvent, { saved, changed }: Changes): boolean {
  const { logo, ...sent } = changed;
  const hasLogo = logo === saved.logo || present.logo !== saved.logo;
  return hasLogo && isThere(present, saved, sent) && present.pictures.length === changed.pictures.length;
}

/** What is changed still, once the server turns out to have taken what went out last. */
export function changesLeft(present: EditedEvent, { saved, changed, sent }: EditedEvent): Changes {
  if (!sent || !hasTaken(present, sent)) return { saved, changed };
  const { pictures, logo } = present.saved;
  const wentOut = sent.changed;
  const asTaken = (picture: EditedPicture) =>
    pictures[wentOut.pictures.findIndex((one) => isSameData(one, picture))] ?? picture;
  return {
    saved: { ...wentOut, pictures, logo },
    changed: {
      ...changed,
      pictures: changed.pictures.map(asTaken),
      logo: changed.logo === wentOut.logo ? logo : changed.logo,
    },
  };
}

/** Whether pictures were changed here and elsewhere: their numbers don't tell any more which of them are meant. */
export const havePicturesMoved = (present: EditedEvent, { saved, changed }: Changes): boolean =>
  !isSameData(saved.pictures, changed.pictures) && !isSameData(saved.pictures, present.saved.pictures);

/** The event as it is by now, with the changes that its owner was logged out of. */
export function withKeptChanges(present: EditedEvent, held: EditedEvent): EditedEvent {
  const left = changesLeft(present, held);
  const pictures = havePicturesMoved(present, left) ? present.saved.pictures : left.changed.pictures;
  const changes = { saved: left.saved, changed: { ...left.changed, pictures } };
  return { ...changesOver(present, changes), agreed: held.agreed };
}

const hasNewPrice = ({ saved, changed }: Changes) =>
  !isSameData([saved.originPrice, saved.salePrice], [changed.originPrice, changed.salePrice]);

/** Such as "1+1". A discount takes its place. */
const promotionOf = (edited: EditedEvent): string =>
  hasNewPrice(edited) ? '' : readText(edited.loaded, 'rm_promotion_label');

/** The event as its page will show it. */
export const eventWithChanges = (edited: EditedEvent): EventPageModel => {
  const { loaded, changed, sent } = edited;
  return {
    ...readEvent({ rm_state: loaded.state, ...loaded, ...changed, ...electionPartOf(edited.saved, changed) }),
    promotionLabel: promotionOf(edited),
    // Its review begins anew with each change that the server takes.
    ...(sent && { review: readEventReview(null) }),
    coordinate: changed.coordinate ?? null,
    youtubeUrl1: changed.youtubeUrl[0] ?? '',
    youtubeUrl2: changed.youtubeUrl[1] ?? '',
    youtubeUrl3: changed.youtubeUrl[2] ?? '',
    pictures: changed.pictures.map(({ uri }) => uri).filter(Boolean),
  };
};

/** What an advertiser has been asked about once, they aren't asked again. */
export function noteAgreed(texts: AskedText[], event: EditableEvent): void {
  const edited = readAtom(editedEventState);
  const agreed = Object.fromEntries(texts.map((field) => [field, event]));
  if (edited) writeAtom(editedEventState, { ...edited, agreed: { ...edited.agreed, ...agreed } });
}

export function noteForNoCandidate(): void {
  const edited = readAtom(editedEventState);
  if (edited) writeAtom(editedEventState, { ...edited, isForNoCandidate: true });
}

/** The event with a change, which all that the service has written of it follows. */
export function withChange(edited: EditedEvent, values: Partial<EditableEvent>): EditedEvent {
  const next = { ...edited, changed: { ...edited.changed, ...values } };
  const copywrite = featureAfter([edited.changed, promotionOf(edited)], [next.changed, promotionOf(next)]);
  const texts = writtenTextsAfter(edited.saved, edited.changed, { ...next.changed, copywrite });
  const changed = { ...next.changed, copywrite, ...texts };
  // The quiz asks about the other texts.
  const quiz_json = quizAfter(edited.saved, edited.changed, changed);
  const hasNewSummary = changed.election_meta?.pledgeSummary !== edited.changed.election_meta?.pledgeSummary;
  const agreed = { ...edited.agreed, ...(hasNewSummary && { pledgeSummary: changed }) };
  return { ...next, agreed, changed: { ...changed, quiz_json } };
}

/** Its advertiser sees at once what else changes with it, before they save. */
export function changeEditedEvent(values: Partial<EditableEvent>): void {
  const edited = readAtom(editedEventState);
  if (edited) writeAtom(editedEventState, withChange(edited, values));
}
