import { WEB_DOMAIN } from '@/core/config/website';
import { contents, type TabLabel } from '@/core/constants/tabs';
import { APP_SCHEME, parseAiLandingDeepLink, parseEventDeepLink, readEventId } from '@/core/eventLinks';
import type { Row } from '@/core/values/read';
import type { RouteName } from '@/ui/navigation/route';

export interface Target {
  name: RouteName;
  params?: Row;
}

interface LinkedRoute {
  path: string;
  /** Whether it opens without a login. */
  open?: boolean;
  /** What a link may ask of the route: the keys, and for each the only values that pass. */
  query?: Record<string, readonly string[] | RegExp>;
  /** The key without which there is nothing to open. */
  needs?: string;
  /** The tab of Home that lies beneath. */
  tab?: TabLabel;
  /** What every link to the route carries. */
  params?: Row;
}

const SOURCES = [
  'reward_market',
  'rewardMarket',
  'rewardMarketFab',
  'reward_market_fab',
  'election_board',
  'election_promo',
  'election_promo_fab',
  'region_communication_fab',
  'regionCommunicationFab',
];

const REGISTRATION = {
  source: SOURCES,
  submitSource: SOURCES,
  rm_submit_source: SOURCES,
  mode: ['reward', 'election', 'region_communication'],
  hybridMode: ['manual', 'general', 'kiosk'],
  entryType: ['regionCommunication'],
};

/** A menu may be made for the shop alone, without an event. */
const MENU = { ...REGISTRATION, returnTo: ['Home'] };

const CHAT_ROOM = { query: { topic: /^[\w.:-]{1,100}$/ }, needs: 'topic', tab: contents.chatting };
const KIND = { mode: REGISTRATION.mode };

/** A step goes on with the member's draft: after a reload nothing else is left of what they filled in. */
const stepAt = (path: string, query: LinkedRoute['query'] = KIND): LinkedRoute => ({
  path,
  query,
  params: { resumeEventAddParams: true },
  tab: contents.rewardMarket,
});

const LINKED_ROUTES: Partial<Record<RouteName, LinkedRoute>> = {
  Login: { path: 'open/login', open: true, query: { forceLoginScreen: ['true'] } },
  PhoneSignUp: { path: 'PhoneSignUp', open: true },
  SignupComplete: { path: 'signup-complete', open: true },
  Home: { path: 'Home', query: { initialTab: Object.values(contents) } },
  Chat: { path: 'Chat', ...CHAT_ROOM },
  OwnChat: { path: 'OwnChat', ...CHAT_ROOM },
  AdEventPageEdit: { path: 'AdEventPageEdit', query: { rmId: /^\d{1,15}$/ }, needs: 'rmId' },
  EventAddHybridInput: { path: 'EventAddHybridInput', query: REGISTRATION },
  EventAdd0: {
    path: 'EventAdd0',
    query: { ...REGISTRATION, forceAdvertiserRegistration: ['true'], openAdvertiserEdit: ['true'] },
  },
  AdvertiserRegistAcceptTerms: { path: 'AdvertiserRegistAcceptTerms' },
  AdvertiserRegist1: { path: 'AdvertiserRegist1' },
  AdvertiserRegist2: { path: 'AdvertiserRegist2' },
  EventAdd0Complete: { path: 'EventAdd0Complete', query: REGISTRATION },
  MerchantKioskPreview: { path: 'MerchantKioskPreview' },
  EventAdd0_5: { path: 'EventAdd0_5', query: MENU },
  EventAdd0_5Analyze: {
    path: 'EventAdd0_5Analyze',
    query: { ...MENU, analysisRunKey: /^menu-[\w-]{1,60}$/ },
  },
  EventAdd1: stepAt('EventAdd1'),
  EventAdd2: stepAt('EventAdd2'),
  EventAdd3: stepAt('EventAdd3'),
  EventAdd4: stepAt('EventAdd4'),
  EventAdd5: stepAt('EventAdd5'),
  EventAdd6: stepAt('EventAdd6'),
  EventAdd7: stepAt('EventAdd7'),
  EventAdd8: stepAt('EventAdd8'),
  EventAdd9: stepAt('EventAdd9', REGISTRATION),
};

const spelled = (path: string) => path.replace(/^\/+|\/+$/g, '').toLowerCase();

function allowed(query: LinkedRoute['query'] = {}, value: (key: string) => unknown): [string, string][] {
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
  const found = Object.entries(LINKED_ROUTES).find(([, route]) => spelled(route.path) === spelled(place));
  if (!found) return null;
  const [name, { query, needs, params: always }] = found;
  const given = new URLSearchParams(search);
  const asked = allowed(query, (key) => given.get(key));
  if (needs && !asked.some(([key]) => key === needs)) return null;
  const params = { ...Object.fromEntries(asked), ...always };
  return { name: name as RouteName, ...(Object.keys(params).length > 0 && { params }) };
}

export const needsLogin = ({ name }: Target): boolean => !LINKED_ROUTES[name]?.open;

/** The tab to which Back leads from a page that a link opened. */
export const tabBeneath = ({ name }: Target): TabLabel | undefined => LINKED_ROUTES[name]?.tab;

/** What stands in the browser's address bar. Whatever else a route carries stays out of it. */
export function pathOf({ name, params = {} }: Target): string {
  if (name === 'Splash' || name === 'Load') return '/';
  // The same market as in the tab, which opens again after a reload.
  if (name === 'RewardMarketEventList') return pathOf({ name: 'Home', params: { initialTab: contents.rewardMarket } });
  // After a reload a shop's board has to be asked for again, by the event that led to it.
  const isOfEvent = name === 'CustomerKioskScreen' || (name === 'EventPage' && params.preview !== true);
  const rmId = isOfEvent && readEventId(params.rmId);
  if (rmId) return `/event?rmId=${rmId}`;
  const linked = LINKED_ROUTES[name];
  const search = new URLSearchParams(allowed(linked?.query, (key) => params[key])).toString();
  return `/${linked?.path ?? name}${search && `?${search}`}`;
}
