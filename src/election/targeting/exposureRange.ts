import type { ChosenRow } from '@/eventForm/formFields';
import { t } from '@/ui/copy/t';

/** A candidate's town is a district by name, not a distance around a shop. */
export const TOWN_RANGE: ChosenRow = {
  name: '동네',
  desc: '등록한 내 동네(시·군·구·읍·면·동) 유권자에게 우선 노출됩니다.',
  tag: 'town',
};

export const ELECTION_LOCATION_SHOW_RANGE: readonly ChosenRow[] = [
  { name: '전국', desc: '전국 유권자에게 홍보가 노출됩니다.', tag: 'nationwide' },
  TOWN_RANGE,
];

/** Why it isn't clear yet what the promotion is about and who sees it; empty once it is. */
export function votersRefusal(category: ChosenRow | '', range: ChosenRow | '', town: string): string {
  if (!category) return t('EVENT_ADD1_ALERT_SELECT_CATEGORY');
  if (!range) return t('EVENT_ADD1_ALERT_SELECT_RANGE');
  return range.tag === 'town' && !town.trim() ? '동네 홍보를 위해 시·군·구 → 읍·면·동을 등록해 주세요.' : '';
}
