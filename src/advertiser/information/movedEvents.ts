import { confirm } from '@/core/notice';
import type { EventPageModel } from '@/event/eventRecord';
import type { Navigation } from '@/ui/navigation/useNavigation';
import { findOpenEvents, isRunning } from '../runningEvents';
import type { Shop } from './shopInformation';

/**
 * An event keeps the address that it was registered with, and goes on paying people for coming to where its shop was: those
 * that run come first. Null where the server doesn't say which there are.
 */
export async function findLeftBehind({ saved, current }: Shop): Promise<EventPageModel[] | null> {
  if (saved.adress === '' || saved.adress === current.adress) return [];
  const events = await findOpenEvents();
  const left = events?.filter(({ adress, electionMode }) => !electionMode && adress === saved.adress);
  return left?.sort((one, other) => Number(isRunning(other)) - Number(isRunning(one))) ?? null;
}

const MOST_NAMED = 3;

function warningOf(events: readonly EventPageModel[] | null): string {
  if (!events) return '이벤트를 불러오지 못했어요. 옛 주소로 손님을 부르는 이벤트가 없는지 살펴봐 주세요.';
  const names = events.slice(0, MOST_NAMED).map(({ title }) => `‘${title}’`);
  const rest = events.length > MOST_NAMED ? ` 외 ${events.length - MOST_NAMED}개` : '';
  return `아직 옛 주소로 손님을 부르는 이벤트가 있어요: ${names.join(', ')}${rest}`;
}

/** Names the events that a shop has left behind by moving, and leads to them. */
export async function offerToMove(navigation: Navigation, events: readonly EventPageModel[] | null): Promise<void> {
  const message = `광고주 정보가 저장되었습니다.\n\n${warningOf(events)}`;
  if (!(await confirm('이벤트 주소도 고쳐 주세요', message, { yes: '이벤트 고치기', no: '나중에' }))) return;
  const [only, ...others] = events ?? [];
  if (only?.rmId !== undefined && others.length === 0) navigation.push('AdEventPageEdit', { rmId: only.rmId });
  else navigation.push('MyRewardMarketList');
}
