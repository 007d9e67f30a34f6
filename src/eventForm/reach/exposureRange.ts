import { isEmptyString } from '@/core/values/read';
import { t } from '@/ui/copy/t';
import type { ChosenRow, RegistrationForm } from '../formFields';

/** How far around the shop an event of its town can be shown. */
export const TOWN_RADIUS_OPTIONS_KM = [1, 3, 5, 10] as const;

/** Null until one of the distances on offer is chosen; a draft may hold any other. */
export const radiusOf = (range: ChosenRow | ''): number | null =>
  TOWN_RADIUS_OPTIONS_KM.find((km) => range && km === Number(range.radiusKm)) ?? null;

/** Another distance is another decision. */
export const withRadius = (range: ChosenRow, radiusKm: number): ChosenRow => ({
  ...range,
  radiusKm,
  radiusConfirmed: false,
});

export const isRadiusDecided = (range: ChosenRow | ''): boolean =>
  radiusOf(range) !== null && range !== '' && range.radiusConfirmed === true;

/** What the first step still needs to know; empty once nothing is missing. */
export function reachRefusal({ category, locationShowRange: range }: RegistrationForm): string {
  if (!category || isEmptyString(category.name)) return t('EVENT_ADD1_ALERT_SELECT_CATEGORY');
  if (!range || isEmptyString(range.name)) return t('EVENT_ADD1_ALERT_SELECT_RANGE');
  if (range.tag !== 'town' || isRadiusDecided(range)) return '';
  return '우리 동네에서 홍보할 거리를 선택하고 ‘이 거리로 결정’을 눌러 주세요.';
}
