/*
 * Puts bundled pictures on those menus of a board that have no photo, batch by batch, and reads
 * the board again at the end to confirm the result. The event found by its title leads to the
 * board, and the board returned by each save supplies the draft id and version for the next batch.
 * Batches therefore have to run one after another. The board from before the first batch is kept
 * as the measure for the final check.
 */
import { idState } from '@/core/atoms/member';
import { tokenState } from '@/core/atoms/session';
import { readAtom } from '@/core/atoms/store';
import { callServer } from '@/core/http/callServer';
import { saidOrFail } from '@/core/http/saidOrFail';
import { whileOpen } from '@/core/http/session';
import type { EventId } from '@/core/records/event';
import type { KioskMenuItem } from '@/core/records/kioskMenuItem';
import { canonicalText } from '@/core/values/canonicalText';
import { readNumber, readRecord, readText, textOf } from '@/core/values/read';
import { loadOpenEvents } from '@/event/liveEvents';
import { bundledFile } from '@/platform/bundledFile';
import { files } from '@/platform/files';
import { type OwnedKioskBoard, readOwnedKioskBoard } from '../ownedKioskBoard';
import type { ExampleShop, MenuExample } from './menuExamples';
import { saleTextOf } from './reviseKiosk';

/**
 * Caps a batch whatever the server offers.
 */
const MOST_AT_ONCE = 4;

export const hasPhoto = (item: object): boolean => readText(item, 'imageKey', 'imageUri', 'photoUrl') !== '';

/** Why the photos could not be put in, as a code. */
const refuse = (code: string): never => {
  // As it returns `never`, a call can stand where a value is expected, as after `??`, without
  // widening the type.
  throw new Error(code);
};

async function findApprovedEvent(eventTitle: string) {
  const events = await loadOpenEvents(10, new AbortController().signal);
  // Taking a second match along shows whether the title is ambiguous: none and two are both
  // refused.
  const [event, another] = events.filter(({ title }) => title.includes(eventTitle));
  return event?.rmId !== undefined && !another ? event.rmId : refuse('APPROVED_EVENT_NOT_UNIQUE');
}

/** The member's board in an answer; null when there is none of theirs. */
function readBoard(answer: unknown): OwnedKioskBoard | null {
  const kiosk = readRecord(answer, 'kiosk');
  const board = kiosk && readOwnedKioskBoard(kiosk);
  // A board without a draft id counts as none, because a batch couldn't say what it belongs to.
  return board && board.ownerId === textOf(readAtom(idState)) && board.draftId ? board : null;
}

/**
 * Returns all matches, so that callers can tell a missing name from one that occurs twice.
 */
const itemsNamed = ({ items }: OwnedKioskBoard, wanted: string) => items.filter(({ name }) => name === wanted);

/** The photos of a batch, each with the menu that it is for. */
async function formOf(batch: readonly MenuExample[], board: OwnedKioskBoard, eventId: EventId) {
  const form = new FormData();
  const photos = [];
  for (const [place, { name, picture }] of batch.entries()) {
    const [item, another] = itemsNamed(board, name);
    // Checked against the latest board, so a menu renamed or doubled since the last batch stops
    // this one before it is sent.
    if (!item || another) return refuse('MENU_NAME_CHANGED');
    // A photo that has turned up since the start is left alone rather than replaced.
    if (hasPhoto(item)) return refuse('EXISTING_PHOTO_PRESERVED');
    // The field name ties the file to its entry in `photos`; places start at 0 again in each
    // batch.
    const field = `photo${place}`;
    const file = `ai-example-${place}.png`;
    form.append(field, await files.formPart(await bundledFile(picture), file, 'image/png'), file);
    photos.push({ menuId: item.id, name, field });
  }
  const { draftId, version: expectedVersion } = board;
  form.append('draft', JSON.stringify({ myId: readAtom(idState), eventId, draftId, expectedVersion, photos }));
  return form;
}

/**
 * Joins the three fields into one text, so a change in any of them counts as another photo.
 */
const photoOf = (item: KioskMenuItem | undefined) =>
  canonicalText([readText(item, 'imageKey'), item?.imageUri, item?.imageSource]);

/** Whether the board is still the same but for the photos that it lacked. */
function isRepaired(board: OwnedKioskBoard | null, before: OwnedKioskBoard, { menuAssets }: ExampleShop): boolean {
  // The sale text of all items has to match as well: a photo repair may not change what is sold.
  if (!board || board.draftId !== before.draftId || saleTextOf(board.items) !== saleTextOf(before.items)) return false;
  const isPictured = menuAssets.every(({ name }) => itemsNamed(board, name).some(hasPhoto));
  // Photos that were there before are looked up by menu id and have to be the same afterwards.
  const kept = before.items.filter(hasPhoto);
  return isPictured && kept.every((item) => photoOf(board.items.find(({ id }) => id === item.id)) === photoOf(item));
}

/**
 * Gives the menus of an approved event the example pictures that are made for them, where they have no photo. Fails with
 * a code; what was saved by then stays, and another try goes on with the rest.
 */
export async function repairKioskPhotos(shop: ExampleShop, onBatch: (numbers: string) => void): Promise<void> {
  const myId = readAtom(idState);
  if (!myId || !readAtom(tokenState)) return refuse('AUTH_REQUIRED');
  const eventId = await findApprovedEvent(shop.eventTitle);
  const recovery = await callServer('merchant/kiosk-menu/recover-approved', { myId, eventId });
  const recovered = recovery.is === 'done' ? recovery.said : null;
  const before = readBoard(recovered);
  // Each example needs exactly one menu of its name; otherwise nothing is uploaded at all.
  const isWhole = before && shop.menuAssets.every(({ name }) => itemsNamed(before, name).length === 1);
  if (!before || !isWhole) return refuse('OWNED_RECOVERY_FAILED');

  const most = readNumber(recovered, 'maximumPhotoBatchSize') ?? 1;
  // A size out of range isn't clipped but becomes 1: an offer of 3 gives 3, an offer of 5 gives 1.
  const size = Number.isInteger(most) && most >= 1 && most <= MOST_AT_ONCE ? most : 1;
  // Settled once from the first board, so the loop's positions stay valid while `latest` moves on.
  const missing = shop.menuAssets.filter(({ name }) => !itemsNamed(before, name).some(hasPhoto));
  let latest = before;
  for (let from = 0; from < missing.length; from += size) {
    const batch = missing.slice(from, from + size);
    const form = await whileOpen(formOf(batch, latest, eventId));
    // Numbers count from 1 among the missing photos: seven in threes are told as 1~3, 4~6 and 7~7,
    // each before its upload.
    onBatch(`${from + 1}~${from + batch.length}`);
    const saved = saidOrFail(await callServer('merchant/kiosk-menu/photo', form), 'PHOTO_SAVE_FAILED');
    // Without the board from this answer the next batch would send an outdated version.
    latest = readBoard(saved) ?? refuse('PHOTO_SAVE_FAILED');
  }

  // Runs even when no photo was missing, and compares with `before`, so that the changes of all
  // batches are covered.
  const answer = saidOrFail(await callServer('merchant/kiosk-menu/load', { myId }), 'PHOTO_READBACK_FAILED');
  if (!isRepaired(readBoard(answer), before, shop)) refuse('PHOTO_READBACK_FAILED');
}
