import { confirm } from '@/core/notice';
import type { EventPageModel } from '@/event/eventRecord';
import type { Navigation } from '@/ui/navigation/useNavigation';
import { loadOpenEvents } from '../runningEvents';
import type { Shop } from './shopInformation';

/** An event keeps the address that it was registered with, and goes on paying people for coming to where its shop was. */
export async function findLeftBehind({ saved, current }: Shop): Promise<EventPageModel[]> {
  if (saved.adress === '' || saved.adress === current.adress) return [];
  return (await loadOpenEvents()).filter(({ adress, electionMode }) => !electionMode && adress === saved.adress);
}

const MOST_NAMED = 3;

/** Names the events that a shop has left behind by moving, and leads to them. */
export async function offerToMove(navigation: Navigation, events: readonly EventPageModel[]): Promise<void> {
  const names = events.slice(0, MOST_NAMED).map(({ title }) => `‘${title}’`);
  const rest = events.length > MOST_NAMED ? ` 외 ${events.length - MOST_NAMED}개` : '';
  const message = `광고주 정보가 저장되었습니다.\n\n아직 옛 주소로 손님을 부르는 이벤트가 있어요: ${names.join(', ')}${rest}`;
  if (!(await confirm('이벤트 주소도 고쳐 주세요', message, { yes: '이벤트 고치기', no: '나중에' }))) return;
  const [only, ...others] = events;
  if (only?.rmId !== undefined && others.length === 0) navigation.push('AdEventPageEdit', { rmId: only.rmId });
  else navigation.push('MyRewardMarketList');
}
