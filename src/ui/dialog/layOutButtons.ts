import type { NoticeButton } from '@/core/notice';
import type { DialogButtonLook } from './DialogBox';

export interface PlacedButton {
  text: string;
  look: DialogButtonLook;
  /** The button's place in the question, by which the asker knows it. */
  index: number;
}

/** Two labels longer than this don't fit side by side on a narrow phone. */
const LONGEST_IN_ROW = 8;

/**
 * One or two buttons answer a question: the one that goes on is filled and comes last.
 * More of them are a menu of equals, with the way out below.
 */
export function layOutButtons(asked: readonly NoticeButton[]): { buttons: PlacedButton[]; inRow: boolean } {
  const isMenu = asked.length > 2;
  const numbered = asked.map((button, index) => ({ ...button, index }));
  const cancel = numbered.filter((button) => button.style === 'cancel');
  const others = numbered.filter((button) => button.style !== 'cancel');
  const ordered = isMenu ? [...others, ...cancel] : [...cancel, ...others];

  const lookOf = (button: NoticeButton, isLast: boolean): DialogButtonLook => {
    if (isMenu) return button.style === 'cancel' ? 'plain' : 'outlined';
    if (!isLast) return 'outlined';
    return button.style === 'destructive' ? 'danger' : 'filled';
  };
  return {
    buttons: ordered.map((button, place) => ({
      text: button.text,
      index: button.index,
      look: lookOf(button, place === ordered.length - 1),
    })),
    inRow: asked.length === 2 && asked.every((button) => button.text.length <= LONGEST_IN_ROW),
  };
}
