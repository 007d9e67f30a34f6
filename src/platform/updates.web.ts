import type { UpdateService } from './updates';

/** A page of another site, such as a network's login, also answers in place of ours. */
const OWN_PAGE = '<div id="root">';

/** A page is the newest one that its server had when it was opened, and phones keep pages open for days. */
export const updates: UpdateService = {
  status: { enabled: false, channel: null, runtimeVersion: null, embedded: true, updateId: null },
  isAvailable: async () => {
    const answer = await fetch('/', { cache: 'no-cache', signal: AbortSignal.timeout(5000) });
    const page = answer.ok ? await answer.text() : '';
    const scripts = [...document.querySelectorAll('body > script[src]')].map((script) => script.getAttribute('src'));
    return page.includes(OWN_PAGE) && !scripts.every((script) => script && page.includes(script));
  },
  download: async () => {},
  restart: async () => window.location.reload(),
};
