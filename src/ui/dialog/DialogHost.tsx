/*
 * Draws the first waiting notice and hands the index of the pressed button to its `answer`.
 */
import { useAtomValue } from '@/core/atoms/hooks';
import { DISMISSED, noticesState } from '@/core/notice';
import { DialogBox } from './DialogBox';
import { layOutButtons } from './layOutButtons';

/** Shows what core/notice.ts has to tell or ask, one after the other. */
export function DialogHost() {
  const notice = useAtomValue(noticesState)[0];
  if (!notice) return null;
  // The index travels with each button, so the answer doesn't depend on the order in which they
  // are drawn.
  const { buttons, inRow } = layOutButtons(notice.buttons);
  return (
    <DialogBox
      key={notice.id}
      title={notice.title}
      message={notice.message}
      inRow={inRow}
      buttons={buttons.map(({ index, ...button }) => ({ ...button, onPress: () => notice.answer(index) }))}
      onClose={() => {
        // Otherwise the back key and a press outside do nothing.
        if (notice.dismissible) notice.answer(DISMISSED);
      }}
    />
  );
}
