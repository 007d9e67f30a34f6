import type { EventAddRouteParams } from '@/ui/navigation/eventAddRouteParams';
import type { RouteName } from '@/ui/navigation/route';
import type { Navigation } from '@/ui/navigation/useNavigation';
import { getIsElectionModeFromParams, readEventAddParams } from '../funnel/routeParams';
import { flushRegistrationDraftBeforeNav } from '../funnel/stepMoves';

export interface PreviewEditField {
  id: string;
  label: string;
  screen: RouteName;
  description?: string;
}

const REWARD_FIELDS: PreviewEditField[] = [
  { id: 'logo', label: '매장 로고', screen: 'EventAdvertiserUpdate2' },
  { id: 'advertiser', label: '매장·주소', screen: 'EventAdvertiserUpdate1' },
  { id: 'category', label: '카테고리·공개 범위', screen: 'EventAdd1' },
  { id: 'title', label: '이벤트 제목', screen: 'EventAdd2' },
  { id: 'eventType', label: '이벤트 유형', screen: 'EventAdd3' },
  { id: 'images', label: '이미지', screen: 'EventAdd4' },
  { id: 'product', label: '상품·가격', screen: 'EventAdd3' },
  { id: 'schedule', label: '일정', screen: 'EventAdd5' },
  { id: 'hours', label: '운영 시간', screen: 'EventAdd6' },
  { id: 'copywrite', label: '홍보 문구', screen: 'EventAdd7' },
  { id: 'links', label: '홈페이지·SNS', screen: 'EventAdvertiserUpdate1' },
  { id: 'contact', label: '문의 설정', screen: 'EventAdd9' },
];

const ELECTION_FIELDS: PreviewEditField[] = [
  { id: 'logo', label: '후보자 심볼(로고)', screen: 'ElectionCandidateUpdate2', description: '2단계 심볼' },
  { id: 'name', label: '후보자·선거구 정보', screen: 'ElectionCandidateUpdate1' },
  { id: 'category', label: '홍보 카테고리·지역', screen: 'EventAdd1' },
  { id: 'title', label: '홍보 제목', screen: 'EventAdd2' },
  { id: 'eventType', label: '홍보 유형', screen: 'EventAdd3' },
  { id: 'images', label: '홍보 이미지', screen: 'EventAdd4' },
  { id: 'product', label: '핵심 공약', screen: 'EventAdd3' },
  { id: 'schedule', label: '일정', screen: 'EventAdd5' },
  { id: 'hours', label: '운영 시간', screen: 'EventAdd6' },
  { id: 'copywrite', label: '홍보 문구', screen: 'EventAdd8' },
  { id: 'links', label: '홈페이지·SNS', screen: 'ElectionCandidateUpdate1' },
  { id: 'contact', label: '문의·연락처', screen: 'EventAdd9' },
];

/** What can be changed from the preview, and the step that changes it. */
export const getPreviewEditFields = (isElectionMode: boolean): PreviewEditField[] =>
  isElectionMode ? ELECTION_FIELDS : REWARD_FIELDS;

/** The step that the preview belongs to, from wherever it was opened. */
const LAST_STEP = 'EventAdd9';

/** The part of the preview that was asked for has been seen. */
const SEEN = { eventAddStage: undefined };

/** Opens the step that changes the field; from there every way leads back to the preview. */
export async function navigatePreviewToEditStep(
  navigation: Navigation,
  fieldId: string,
  params: EventAddRouteParams,
): Promise<void> {
  const isElectionMode = getIsElectionModeFromParams(readEventAddParams(params));
  const field = getPreviewEditFields(isElectionMode).find(({ id }) => id === fieldId);
  const kept = field && (await flushRegistrationDraftBeforeNav(params, `preview_edit_${fieldId}`));
  // A second tap while the first one was being kept.
  if (!kept || !navigation.isFocused()) return;
  const edit = { ...kept, ...SEEN, editFromPreview: true };
  // The step from which the preview was opened lies beneath it already.
  if (field.screen === LAST_STEP) navigation.popTo(field.screen, edit);
  else navigation.push(field.screen, edit);
}

export async function navigatePreviewBackToRegistration(
  navigation: Navigation,
  params: EventAddRouteParams,
): Promise<void> {
  const kept = await flushRegistrationDraftBeforeNav(params, 'preview_back_step9');
  if (kept) navigation.popTo(LAST_STEP, { ...kept, ...SEEN, isGoback: false, editFromPreview: true });
}

/** Back to the registration with the word that the advertiser has seen, or tried, the preview. */
export function returnFromPreview(navigation: Navigation, params: EventAddRouteParams): void {
  const merged = readEventAddParams(params);
  navigation.popTo(LAST_STEP, { ...merged, ...SEEN, isGoback: true, eventAdd9PreviewCompleted: true });
}
