import { isSameForm, readForm } from '@/eventForm/formFields';

const PAUSE_MS = 1000;

/** Calls `save` whenever the form rests after a change, until it is stopped. */
export function watchPauses(save: () => void) {
  let seen = readForm();
  let isChanged = false;

  const isResting = () => {
    const form = readForm();
    const isSame = isSameForm(form, seen);
    isChanged ||= !isSame;
    seen = form;
    return isSame;
  };
  const saveChange = () => {
    if (!isChanged) return;
    isChanged = false;
    save();
  };

  const timer = setInterval(() => isResting() && saveChange(), PAUSE_MS);
  return {
    /** Waits for no pause. */
    saveNow() {
      isResting();
      saveChange();
    },
    stop: () => clearInterval(timer),
  };
}
