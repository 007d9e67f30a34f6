/*
 * Shows the sample boards as a row of chips, whose tags are the boards' positions as text and are
 * turned back into numbers when chosen.
 */
import { ChipRow } from '@/ui/controls/ChipRow';
import { MINI_HOME_SAMPLE_BOARDS } from './sampleBoards';

/**
 * Positions count from 0 but names from 1: a nameless first board has tag "0" and reads "샘플 1".
 */
const CHIPS = MINI_HOME_SAMPLE_BOARDS.map(({ businessName }, place) => ({
  tag: String(place),
  name: businessName ?? `샘플 ${place + 1}`,
}));

/** Chooses among the sample boards. */
export const SampleBoards = ({ shown, onShow }: { shown: number; onShow: (index: number) => void }) => (
  <ChipRow chips={CHIPS} chosen={String(shown)} label="샘플 메뉴판" onChoose={(tag) => onShow(Number(tag))} />
);
