import { splitAtAddresses } from '@/core/text/webAddresses';

/** What is no page of the web has no preview either. */
const SITE = /^(?:https?:\/\/|www\.)[-\w@:%.+~#=가-힣]{2,256}\.[a-z]{2,6}\b/i;

/** The first web address in a text. */
export function searchURL(text: string): string | null {
  const found = splitAtAddresses(text).find((part) => SITE.test(part));
  if (!found) return null;
  return found.startsWith('http') ? found : `http://${found}`;
}
