import { idState } from '@/core/atoms/member';
import { readAtom } from '@/core/atoms/store';
import { askQuietly } from '@/core/http/askQuietly';
import { readRows } from '@/core/values/read';
import { httpStatusCode } from '@/core/wire/httpStatusCode';
import { type EventPageModel, isEventOver, readEvent } from '@/event/eventRecord';

/** What a member has on without a shop, as candidates do; none where the server doesn't say. */
export async function loadRunningEvents(): Promise<EventPageModel[]> {
  const answer = await askQuietly('loadMyEventList', { tag: 'all', myId: readAtom(idState) }).catch(() => null);
  if (answer?.status !== httpStatusCode.SUCCESS) return [];
  return readRows(answer.data, 'myEventList')
    .map(readEvent)
    .filter((event) => event.rm_state === 'run' && !isEventOver(event));
}
