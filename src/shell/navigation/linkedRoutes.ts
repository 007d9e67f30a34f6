/*
 * Translates between paths and routes by what `ROUTES` states of their addresses. `readPath` turns
 * a path into a target and `pathOf` writes the address for a stack of pages, and both let
 * parameters through `allowed`, so only values that a route lists can enter or leave.
 * `pagesBeneath` builds the way back for a page that was opened without one. Links to events and
 * to the assistant are recognised before the table is asked.
 */
import { WEB_DOMAIN } from '@/core/config/website';
import { contents } from '@/core/constants/tabs';
import { APP_SCHEME, parseAiLandingDeepLink, parseEventDeepLink, readEventId } from '@/core/eventLinks';
import type { Row } from '@/core/values/read';
import type { Destination, RouteName } from '@/ui/navigation/route';
import { ROUTES } from './routes';
import type { Target } from './waitingLink';

/** What the routes say of their addresses, whatever their parameters are. */
interface Address {
  path?: string;
  isPublic?: boolean;
  query?: Record<string, readonly string[] | RegExp>;
  /**
   * The key in `query` without which the path leads nowhere.
   */
  needs?: string;
  params?: Row;
  beneath?: Destination | ((params: Row) => Destination);
}

/**
 * A route without an address of its own: it shows that of the page beneath it, or of the
 * destination that the function names.
 */
type Borrowed = 'beneath' | ((params: Row) => Destination | null) | undefined;

const statedBy = (name: RouteName) => ROUTES[name].address as Address | Borrowed;

function addressOf(name: RouteName): Address | undefined {
  const stated = statedBy(name);
  return typeof stated === 'object' ? stated : undefined;
}

const targetOf = ([name, params]: Destination): Target => ({ name, ...(params && { params: params as Row }) });

const spelled = (path: string) => path.replace(/^\/+|\/+$/g, '').toLowerCase();

function allowed(query: Address['query'] = {}, value: (key: string) => unknown): [string, string][] {
  // A missing value becomes an empty text, which is dropped unless the list or pattern lets an
  // empty text through.
  const pairs = Object.keys(query).map((key): [string, string] => [key, String(value(key) ?? '')]);
  return pairs.filter(([key, text]) => {
    const passes = query[key];
    return passes instanceof RegExp ? passes.test(text) : passes?.includes(text);
  });
}

/** The route that a path leads to, with what it may carry; null for every other path. */
export function readPath(path: string): Target | null {
  const rest = path.replace(/^\/+/, '');
  const event = parseEventDeepLink(`${APP_SCHEME}://${rest}`) ?? parseEventDeepLink(`https://${WEB_DOMAIN}/${rest}`);
  if (event) return { name: 'EventPage', params: { rmId: event.rmId } };
  if (parseAiLandingDeepLink(`${APP_SCHEME}://${rest}`))
    return { name: 'Home', params: { initialTab: contents.aiHelper } };

  const [place = '', search = ''] = rest.replace(/#.*/, '').split('?');
  const name = (Object.keys(ROUTES) as RouteName[]).find((one) => {
    const address = addressOf(one);
    return address && spelled(address.path ?? one) === spelled(place);
  });
  if (!name) return null;
  const { query, needs, params: always } = addressOf(name) ?? {};
  const given = new URLSearchParams(search);
  const asked = allowed(query, (key) => given.get(key));
  if (needs && !asked.some(([key]) => key === needs)) return null;
  // What the route states itself comes last and wins over the link: `EventAdd3?mode=election`
  // gives `mode` plus the fixed `resumeEventAddParams: true`.
  const params = { ...Object.fromEntries(asked), ...always };
  return { name, ...(Object.keys(params).length > 0 && { params }) };
}

/**
 * A route that borrows its address, or states none, needs a login too.
 */
export const needsLogin = ({ name }: Target): boolean => !addressOf(name)?.isPublic;

/** The pages to which Back leads, one after the other, from one that a link opened; the lowest comes first. */
export function pagesBeneath({ name, params = {} }: Target): Target[] {
  // Followed from page to page until one states nothing beneath it, so routes must not name each
  // other in a circle.
  const stated = addressOf(name)?.beneath;
  if (!stated) return [];
  const beneath = targetOf(typeof stated === 'function' ? stated(params) : stated);
  return [...pagesBeneath(beneath), beneath];
}

/** What stands in the browser's address bar while the last of these pages shows. All else that it carries stays out. */
export function pathOf(pages: readonly Target[]): string {
  const shown = pages.at(-1);
  if (!shown || shown.name === 'Splash' || shown.name === 'Load') return '/';
  const { name, params = {} } = shown;
  // False for other routes, previews and unreadable ids, which go on to the general rules below.
  const rmId = name === 'EventPage' && params.preview !== true && readEventId(params.rmId);
  if (rmId) return `/event?rmId=${rmId}`;
  const stated = statedBy(name);
  // Drops the last page and asks again; if none is left, the address is '/'.
  if (stated === 'beneath') return pathOf(pages.slice(0, -1));
  const other = typeof stated === 'function' && stated(params);
  if (other) return pathOf([targetOf(other)]);
  const address = addressOf(name);
  const search = new URLSearchParams(allowed(address?.query, (key) => params[key])).toString();
  return `/${address?.path ?? name}${search && `?${search}`}`;
}
