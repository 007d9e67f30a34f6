const plain = (text: unknown) =>
  String(text ?? '')
    .trim()
    .toLocaleLowerCase();

/** Whether a name holds what the member typed; nothing typed is in every name. */
export const holds = (name: unknown, query: string): boolean => plain(name).includes(plain(query));
