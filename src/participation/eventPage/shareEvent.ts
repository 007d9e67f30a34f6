import { buildEventSnsShareMessage, buildWebEventUrl } from '@/core/eventLinks';
import { toast } from '@/core/notice';
import type { EventId } from '@/core/records/event';
import { shareText } from '@/platform/share';

export async function shareEvent(rmId: EventId, title: string): Promise<void> {
  const result = await shareText(buildEventSnsShareMessage(rmId, title), buildWebEventUrl(rmId));
  if (result === 'copied') toast('공유할 내용을 복사했습니다.');
  if (result === 'failed') toast('공유하지 못했습니다.');
}
