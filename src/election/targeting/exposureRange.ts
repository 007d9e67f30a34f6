import type { ChosenRow } from '@/registration/form/formFields';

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
