import { Chips } from './Chips';
import { MINI_HOME_SAMPLE_BOARDS } from './sampleBoards';

const CHIPS = MINI_HOME_SAMPLE_BOARDS.map(({ businessName }, place) => ({
  key: String(place),
  label: businessName ?? `샘플 ${place + 1}`,
}));

/** Chooses among the sample boards. */
export const SampleBoards = ({ shown, onShow }: { shown: number; onShow: (index: number) => void }) => (
  <Chips chips={CHIPS} chosen={String(shown)} onChoose={(key) => onShow(Number(key))} />
);
