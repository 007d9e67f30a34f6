/*
 * Requests one event with the member id and token that the atoms hold at the time of the call, and
 * turns the answer into a value: the page's model, or a message with a flag for a gone event.
 * Errors thrown while asking or reading become such a value too.
 */
import { idState } from '@/core/atoms/member';
import { tokenState } from '@/core/atoms/session';
import { readAtom } from '@/core/atoms/store';
import { APIfetch } from '@/core/http/calls';
import type { EventId } from '@/core/records/event';
import { isRow } from '@/core/values/read';
import { type EventPageModel, readEventPage } from './eventRecord';

export type LoadedEventPage =
  | { event: EventPageModel }
  /** Only an event that is gone is gone for sure; any other failure may pass. */
  | { event: null; isGone: boolean; message: string };

const failed = (message: string, isGone = false): LoadedEventPage => ({ event: null, isGone, message });

export async function loadEventPage(rmId: EventId): Promise<LoadedEventPage> {
  try {
    const answer = await APIfetch('loadEvent', { rmId, myId: readAtom(idState) }, readAtom(tokenState));
    // Stands before the general status check, which would report a deleted event as a failure that
    // may pass.
    if (answer.status === 404) return failed('존재하지 않거나 삭제된 이벤트입니다.', true);
    if (answer.status !== 200 || !isRow(answer.data)) return failed('이벤트 정보를 불러올 수 없습니다.');
    return { event: readEventPage(answer.data) };
  } catch {
    return failed('일시적인 오류가 발생했습니다.');
  }
}
