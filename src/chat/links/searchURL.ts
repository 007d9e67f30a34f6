const ADDRESS = /(?:https?:\/\/|www\.)[-\w@:%.+~#=]{2,256}\.[a-z]{2,6}\b[-\w@:%+.~#?&/=]*/i;

/** The first web address in a text. */
export function searchURL(text: string): string | null {
  const found = ADDRESS.exec(text)?.[0];
  if (!found) return null;
  return found.startsWith('http') ? found : `http://${found}`;
}
