/*
 * Checks made before a step may go on. Both guards tell the member what is missing and return
 * whether the caller may proceed.
 */
import { confirm, tell } from '@/core/notice';
import { readText } from '@/core/values/read';
import type { EventAddRouteParams } from '@/ui/navigation/eventAddRouteParams';
import type { Navigation } from '@/ui/navigation/useNavigation';
import { readForm } from './formFields';

/** Sends the member to choose a candidate while none is chosen. */
export async function guardElectionCandidateOrAlert(
  navigation: Navigation,
  candidate: unknown,
  params: EventAddRouteParams,
): Promise<boolean> {
  if (readText(candidate, 'huboId')) return true;
  const question = '후보를 먼저 선택해 주세요. NEC 후보 선택 화면으로 이동합니다.';
  if (await confirm('후보 정보 필요', question, { yes: '선택하기' })) {
    navigation.replace('EventAdd0', { ...params, source: 'election_board' });
  }
  // False even after a yes, since the member is then on the way to another screen.
  return false;
}

/**
 * The message for the first gap, null without one. With name and category both empty, only the
 * name is asked for. A candidate needs a name or a title, and no category.
 */
function missingCoreField(isElectionMode: boolean): string | null {
  const { title, businessName, category } = readForm();
  const hasName = businessName.trim() !== '';
  if (isElectionMode) return hasName || title.trim() ? null : '후보자명 또는 홍보 제목을 입력해 주세요.';
  if (!hasName) return '광고주(상호)명을 입력해 주세요.';
  return category ? null : '이벤트 카테고리를 선택해 주세요.';
}

export function guardEventAddCoreFieldsOrAlert(isElectionMode: boolean): boolean {
  const missing = missingCoreField(isElectionMode);
  if (missing) void tell('입력 확인', missing);
  return !missing;
}
