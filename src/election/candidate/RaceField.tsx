/*
 * Shows the candidate's race in a picker field and lets them change it in a sheet. The choice
 * isn't kept here: it is read from the election bundle's meta and written back there.
 */
import { useRef } from 'react';
import { readText } from '@/core/values/read';
import { labelFromSgTypecode } from '@/event/candidates/raceLabels';
import { CategorySheet } from '@/eventForm/components/CategorySheet';
import { PickerField } from '@/eventForm/components/PickerField';
import type { BottomSheetHandle } from '@/ui/controls/BottomSheet';
import { changeElectionMeta, electionMetaOf, metaOfRace, useElectionBundle } from '../identity/electionBundle';
import { ELECTION_PROMO_FILTER_CHIPS } from '../promotions/promotionRules';

/**
 * Chips with a null code are left out, since they name no race to stand in. Codes become strings
 * because the known code is read as text: 4 has to be '4' for the strict comparison below to
 * match.
 */
const RACES = ELECTION_PROMO_FILTER_CHIPS.flatMap(({ sgTypecode }) =>
  sgTypecode === null ? [] : { tag: String(sgTypecode), name: labelFromSgTypecode(sgTypecode) },
);

/** The race that the candidate stands in: voters find the promotion under it. */
export function RaceField({ label }: { label: string }) {
  const sheet = useRef<Pick<BottomSheetHandle, 'present'>>(null);
  const known = readText(electionMetaOf(useElectionBundle()), 'sgTypecode', 'electionTypeCode');
  const race = RACES.find(({ tag }) => tag === known);
  return (
    <>
      <PickerField label={label} value={race?.name ?? ''} onPress={() => sheet.current?.present()} />
      <CategorySheet
        ref={sheet}
        title="선거 유형"
        categories={RACES}
        category={race ?? ''}
        onChoose={({ tag }) => changeElectionMeta(metaOfRace(tag))}
      />
    </>
  );
}
