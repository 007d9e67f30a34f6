import { useRef, useState } from 'react';
import { useAtomValue } from '@/core/atoms/hooks';
import { idState } from '@/core/atoms/member';
import { useAskOnReturn, useLoader } from '@/core/loading';

type Loaded<Content> = { status: 'loading' | 'error'; content?: undefined } | { status: 'ready'; content: Content };

export type Card<Content> = Loaded<Content> & { reload: () => void };

/**
 * What one card of the wallet shows. It is asked for anew whenever the member comes back to the wallet, which may have
 * changed by what they did meanwhile; until then the last answer stays.
 */
export function useCard<Content>(ask: () => Promise<Content>): Card<Content> {
  const memberId = String(useAtomValue(idState));
  const [card, setCard] = useState<Loaded<Content>>({ status: 'loading' });
  const loader = useLoader<Content>((content) => setCard({ status: 'ready', content }));
  const asked = useRef(0);

  // Each time is a question of its own: an answer from before a withdrawal doesn't count after it.
  const load = (isSeen = true) => {
    asked.current += 1;
    loader.load(String(asked.current), ask).catch(() => isSeen && setCard({ status: 'error' }));
  };
  useAskOnReturn(memberId, (isSeen) => {
    if (memberId) load(isSeen);
  });
  const reload = () => {
    setCard({ status: 'loading' });
    load();
  };
  return { ...card, reload };
}
