import { idState } from '@/core/atoms/member';
import { readAtom } from '@/core/atoms/store';
import { callServer } from '@/core/http/callServer';
import type { EventId } from '@/core/records/event';
import { messageOf } from '@/core/values/messageOf';
import { formWith } from '@/core/wire/payload';
import type { Reply } from '@/core/wire/reply';
import { readImage, readLogo } from '@/registration/submission/registrationUploads';
import { electionPartOf } from '../election/electionBlock';
import { placePictures } from '../pictures/editedPictures';
import type { EditableEvent } from './editableEvent';
import { type EditedEvent, hasTaken, readEditedEvent } from './editedEvent';

export type Outcome = Reply['is'];

/** The event, or why there is none: the server has no such event of this member, or nobody could tell. */
export async function fetchEditEvent(rmId: EventId): Promise<EditedEvent | 'none' | 'unknown'> {
  const reply = await callServer('loadAdvertiserEditEvent', { rmId });
  if (reply.is === 'refused' && reply.why === 'gone') return 'none';
  return (reply.is === 'done' && readEditedEvent(rmId, reply.said)) || 'unknown';
}

/** The second number of a shop goes where its registration has put it, also to take it away. */
const contactPartOf = (saved: EditableEvent, { election_mode, landline }: EditableEvent) =>
  !election_mode && (saved.landline || landline) && { election_meta: { quillora_contact: { landline } } };

/** Where a shop takes no calls, its numbers stay with it. */
const withoutUnoffered = (event: EditableEvent): EditableEvent =>
  event.isInquirePhone ? event : { ...event, phoneNumber: '', landline: '' };

/**
 * Answers "unread", and sends nothing, where one of the pictures can't be had. Where the answer got lost, the event
 * itself may tell that it was changed.
 */
export async function submitEditEvent(edited: EditedEvent): Promise<Outcome | 'unread'> {
  const { rmId, saved } = edited;
  const changed = withoutUnoffered(edited.changed);
  const { pictures, logo, landline: _sentApart, ...event } = changed;
  const form = formWith('CSEditEvent', {
    ...{ rmId, ...event, ...electionPartOf(saved, changed), ...contactPartOf(saved, changed) },
    ...{ id: readAtom(idState), imageNum: pictures.length },
    imageDisclosures: pictures.map(({ disclosure = '' }) => disclosure),
  });
  try {
    const uploads = logo === saved.logo || !logo ? [] : [await readLogo(logo)];
    for (const { uri, slot } of placePictures(pictures)) uploads.push(await readImage(uri, slot));
    for (const { field, name, part } of uploads) form.append(field, part, name);
  } catch (error) {
    console.log('[EDIT_EVENT][ERROR]', messageOf(error));
    return 'unread';
  }
  const { is: outcome } = await callServer('editEvent', form);
  if (outcome !== 'unknown') return outcome;
  const present = await fetchEditEvent(rmId);
  return typeof present === 'object' && hasTaken(present, { saved, changed }) ? 'done' : outcome;
}

/** Where the answer got lost or a repeated call finds nothing to delete, the event itself tells what became of it. */
export async function deleteEditEvent(rmId: EventId): Promise<Outcome> {
  const body = { myId: readAtom(idState), rmId };
  const { is: outcome } = await callServer('deleteEvent', body);
  if (outcome === 'done') return outcome;
  return (await fetchEditEvent(rmId)) === 'none' ? 'done' : outcome;
}

export const extendEvent = async (rmId: EventId, startDate: string, endDate: string): Promise<Outcome> =>
  (await callServer('extendEventDate', { rmId, startDate, endDate })).is;
