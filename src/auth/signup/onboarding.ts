/*
 * Keeps the interests a newcomer can choose from and closes their onboarding. `toggleInterest`
 * works out the next choice, and `completeOnboarding` sends it to the server with the address.
 * Once the server answers 'done', the phone stores both, together with the mark that
 * `endOnboarding` can also set alone.
 */
import { callServer } from '@/core/http/callServer';
import type { MemberId } from '@/core/records/member';
import type { Coordinate } from '@/core/records/place';
import { ownKey } from '@/core/storage/entryKey';
import { saveJson, saveText } from '@/core/storage/keyValueStore';

export const MOST_INTERESTS = 3;

export const INTERESTS = [
  { id: 'news', title: '우리동네 소식', icon: '📰', text: '동네 뉴스와 공지사항' },
  { id: 'events', title: '행사', icon: '🎉', text: '문화행사, 축제, 모임' },
  { id: 'rewards', title: '보상마켓', icon: '🎁', text: '포인트 적립과 혜택' },
  { id: 'education', title: '교육', icon: '📚', text: '강의, 세미나, 워크샵' },
  { id: 'welfare', title: '복지', icon: '🏥', text: '복지 정보와 지원 서비스' },
  { id: 'politics', title: '지역정치', icon: '🏛️', text: '구정 소식과 주민 참여' },
] as const;

export const SUGGESTED_INTERESTS = ['news', 'events', 'rewards'];

/** Null when one more would be too many. */
export function toggleInterest(chosen: string[], id: string): string[] | null {
  // Taking one back is looked at before the limit, so a full list can still shrink. Both ways
  // return a new array and leave `chosen` as it was.
  if (chosen.includes(id)) return chosen.filter((other) => other !== id);
  return chosen.length < MOST_INTERESTS ? [...chosen, id] : null;
}

export interface HomeTown {
  address: string;
  /** Where the phone found it. A typed address has none: it would belong to another place. */
  position?: Coordinate;
}

export type SaveOutcome = 'saved' | 'refused' | 'offline';

/** This phone remembers only what the server has taken. */
export async function completeOnboarding(
  userId: MemberId,
  { address, position }: HomeTown,
  interests: string[],
): Promise<SaveOutcome> {
  // A typed address goes out with null for both coordinates.
  const { latitude = null, longitude = null } = position ?? {};
  const body = { userId, address, latitude, longitude, interests };
  const reply = await callServer('complete-onboarding', body);
  // Only a lost reply counts as 'offline'; an unknown one that was not lost is 'refused' like the
  // rest.
  if (reply.is !== 'done') return reply.is === 'unknown' && reply.lost ? 'offline' : 'refused';
  await Promise.all([
    endOnboarding(),
    saveText(ownKey('userAddress'), address),
    saveJson(ownKey('userInterests'), interests),
  ]);
  return 'saved';
}

export const endOnboarding = () => saveText(ownKey('onboardingCompleted'), 'true');
