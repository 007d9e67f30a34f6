import { idState } from '@/core/atoms/member';
import { notePaid } from '@/core/atoms/paidEvents';
import { readAtom } from '@/core/atoms/store';
import { type AskOptions, callServer } from '@/core/http/callServer';
import type { EventId } from '@/core/records/event';
import { type EventPageModel, readEvent } from '@/event/eventRecord';

export type LoadedEventPage =
  | { event: EventPageModel }
  /** Only an event that is gone is gone for sure; any other failure may pass. */
  | { event: null; reason: 'gone' | 'refused' | 'unanswered'; message: string };

export const hasEvent = ({ event }: LoadedEventPage): boolean => event !== null;

export async function loadEventPage(rmId: EventId, options?: AskOptions): Promise<LoadedEventPage> {
  const reply = await callServer('loadEvent', { rmId, myId: readAtom(idState) }, options);
  if (reply.is === 'refused' && reply.why === 'gone')
    return { event: null, reason: 'gone', message: '존재하지 않거나 삭제된 이벤트입니다.' };
  if (reply.is === 'unknown' && reply.lost)
    return { event: null, reason: 'unanswered', message: '일시적인 오류가 발생했습니다.' };
  const event = reply.is === 'done' ? readEvent(reply.said) : null;
  // Every event has a title: without one the answer tells of none.
  if (!event?.title) return { event: null, reason: 'refused', message: '이벤트 정보를 불러올 수 없습니다.' };
  notePaid(rmId, event.isRecvPoint);
  return { event };
}
