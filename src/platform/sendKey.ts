/** On a phone the keyboard's Enter begins a new line. */
export const isSendKey = (_event: object): boolean => false;
