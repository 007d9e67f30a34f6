import type { WebPage } from '@/core/http/readWebPage';
import type { Call } from './call';

interface PageCalls {
  readWebPage: Call<{ address: string }, WebPage>;
}

declare module '@/core/wire/payload' {
  interface RestCalls extends PageCalls {}
}
