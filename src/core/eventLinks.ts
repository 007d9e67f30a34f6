import { EVENT_HOST, WEB_DOMAIN, WEB_EVENT_BASE } from './config/website';

export const APP_SCHEME = 'QUILLORA';

export interface EventDeepLink {
  rmId: number;
  source: 'app' | 'web';
}

const idText = (rmId: unknown) => String(rmId ?? '').trim();

export const buildWebEventUrl = (rmId: unknown): string => `${WEB_EVENT_BASE}?rmId=${encodeURIComponent(idText(rmId))}`;

export const buildAppEventUrl = (rmId: unknown): string => `${APP_SCHEME.toLowerCase()}://event/${idText(rmId)}`;

/** What members send to friends: the page opens for everybody, the second address for those who have the app. */
export const buildEventSnsShareMessage = (rmId: unknown, title?: string | null): string =>
  [
    title?.trim() || '퀼로라 이벤트',
    '',
    '이 이벤트 열어보기',
    buildWebEventUrl(rmId),
    '',
    `(앱 설치 시) ${buildAppEventUrl(rmId)}`,
  ].join('\n');

/** The address when it lies on the product's own web site. */
export function ownPage(url: string): URL | null {
  try {
    const page = new URL(url);
    const host = page.hostname.toLowerCase();
    return [WEB_DOMAIN, EVENT_HOST].includes(host) || host.endsWith(`.${WEB_DOMAIN}`) ? page : null;
  } catch {
    return null;
  }
}

const pathOf = (page: URL | null) => page?.pathname.replace(/\/+$/, '');

export function readEventId(value: unknown): number | null {
  const id = Number(value);
  return Number.isFinite(id) && id > 0 ? id : null;
}

export function parseEventDeepLink(url: unknown): EventDeepLink | null {
  if (typeof url !== 'string') return null;
  const appId = readEventId(/^[a-z]+:\/\/event\/(\d+)/i.exec(url.trim())?.[1]);
  if (appId) return { rmId: appId, source: 'app' };
  const page = ownPage(url.trim());
  const webId = pathOf(page) === '/event' && readEventId(page?.searchParams.get('rmId'));
  return webId ? { rmId: webId, source: 'web' } : null;
}

export function parseAiLandingDeepLink(url: unknown): boolean {
  if (typeof url !== 'string') return false;
  return /^[a-z]+:\/\/ai\/?$/i.test(url.trim()) || pathOf(ownPage(url.trim())) === '/ai';
}
