const listeners: (() => boolean)[] = [];

function press(event: KeyboardEvent): void {
  // An open dialog closes by the same key. It hears the key, and has its role, only once it has faded in.
  if (event.key !== 'Escape' || document.querySelector('[aria-modal=true][role=dialog]')) return;
  for (const listener of [...listeners].reverse()) if (listener()) return;
}

/** Escape takes the place of the phone's back key. */
export function onBackButton(listener: () => boolean): () => void {
  // Heard before the dialog, which is gone once it has heard the key itself.
  if (listeners.length === 0) addEventListener('keyup', press, true);
  listeners.push(listener);
  return () => {
    listeners.splice(listeners.indexOf(listener), 1);
    if (listeners.length === 0) removeEventListener('keyup', press, true);
  };
}

/** A page can't close itself. */
export function closeApp(): void {}
