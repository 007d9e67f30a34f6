import { atom, readAtom, subscribe, writeAtom } from './atoms/store';
import { currentSession, hasEnded } from './http/session';

export interface NoticeButton {
  text: string;
  style?: 'default' | 'cancel' | 'destructive';
}

export interface Notice {
  id: number;
  title: string;
  message?: string;
  buttons: NoticeButton[];
  /** Whether a press outside, Escape or the back key closes it. */
  dismissible: boolean;
  answer(index: number): void;
}

/** The dialogs that wait to be read; the first one is on the screen. */
export const noticesState = atom<Notice[]>({ key: 'noticesState', lasts: 'app', default: [] });

/** What the answer is when the member closed the dialog without choosing. */
export const DISMISSED = -1;

let lastId = 0;

/**
 * Shows a dialog and resolves with the index of the pressed button. A logout closes it unanswered, and the promise
 * never settles: the next member would otherwise answer for this one. A dialog that is shown while nobody is logged in,
 * such as why the last session ended, stays until it is read.
 */
export function ask(
  title: string,
  message: string | undefined,
  buttons: NoticeButton[],
  { dismissible = buttons.length < 2 || buttons.some((button) => button.style === 'cancel') } = {},
): Promise<number> {
  return new Promise((resolve) => {
    lastId += 1;
    const id = lastId;
    const session = currentSession();
    const close = () => {
      stop();
      writeAtom(noticesState, (open) => open.filter((notice) => notice.id !== id));
    };
    const answer = (index: number) => {
      if (!readAtom(noticesState).some((notice) => notice.id === id)) return;
      close();
      resolve(index);
    };
    const stop = subscribe(() => {
      if (hasEnded(session)) close();
    });
    writeAtom(noticesState, (open) => [...open, { id, title, message, buttons, dismissible, answer }]);
  });
}

export async function tell(title: string, message?: string): Promise<void> {
  await ask(title, message, [{ text: '확인' }]);
}

export async function confirm(
  title: string,
  message?: string,
  { yes = '확인', no = '취소', destructive = false } = {},
): Promise<boolean> {
  const buttons: NoticeButton[] = [
    { text: no, style: 'cancel' },
    { text: yes, style: destructive ? 'destructive' : 'default' },
  ];
  return (await ask(title, message, buttons)) === 1;
}

export interface Toast {
  id: number;
  text: string;
  /** When it came up, in milliseconds. */
  since: number;
}

export const toastState = atom<Toast | null>({ key: 'toastState', lasts: 'app', default: null });

/** A short line that goes away by itself. */
export function toast(text: string): void {
  lastId += 1;
  writeAtom(toastState, { id: lastId, text, since: Date.now() });
}
