/** How often the phone was asked to stay upright; a test may keep it from answering. */
export const frame = { locks: 0, answers: true };

export function lockPortrait(): Promise<void> {
  frame.locks += 1;
  return frame.answers ? Promise.resolve() : new Promise(() => {});
}
