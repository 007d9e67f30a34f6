import type { WebPage } from '@/core/http/readWebPage';
import { readText } from '@/core/values/read';
import { type RulesOf, says } from '../reply';
import type { Call } from './call';

interface PageCalls {
  readWebPage: Call<{ address: string }, WebPage>;
}

export const pageRules = {
  readWebPage: says(({ html, ...page }): (Partial<WebPage> & Pick<WebPage, 'html'>) | undefined =>
    typeof html === 'string' ? { html, address: readText(page, 'address') || undefined } : undefined,
  ),
} satisfies RulesOf<PageCalls>;

declare module '@/core/wire/payload' {
  interface RestCalls extends PageCalls {}
}
