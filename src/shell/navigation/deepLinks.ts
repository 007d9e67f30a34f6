import { CommonActions, type LinkingOptions, type ParamListBase } from '@react-navigation/native';
import { chatRoomListState } from '@/core/atoms/chat';
import { tokenState } from '@/core/atoms/session';
import { readAtom } from '@/core/atoms/store';
import { EVENT_HOST, WEB_DOMAIN } from '@/core/config/website';
import { APP_SCHEME, parseAiLandingDeepLink, parseEventDeepLink } from '@/core/eventLinks';
import {
  consumePendingAiLandingDeepLink,
  consumePendingEventDeepLink,
  setPendingAiLandingDeepLink,
  setPendingEventDeepLink,
} from '@/core/storage/pendingLinks';
import { wait } from '@/core/wait';
import { forgetOtherPages } from '@/platform/layers';
import { takeLeftStep } from '@/registration/funnel/leftStep';
import { navigateRoot, navigationRef, resetRoot } from '@/ui/navigation/rootNavigation';
import type { AppRoutes, RouteName } from '@/ui/navigation/route';
import { needsLogin, pagesBeneath, pathOf, readPath } from './linkedRoutes';
import { keepWaiting, type Target, waitingLink } from './waitingLink';

const STARTING: RouteName[] = ['Splash', 'Login', 'Load'];

/** Until a waiting link has opened, the browser's address is its own: a reload on the way to Home doesn't lose it. */
function addressOf(pages: Target[]): string {
  const isStarting = STARTING.some((name) => name === pages.at(-1)?.name);
  const waiting = waitingLink();
  return pathOf(waiting && isStarting ? [waiting] : pages);
}

/** The Home that stands at the bottom of the stack, by its key. */
let home: string | undefined;

function findHome(): string | undefined {
  const first = navigationRef.isReady() ? navigationRef.getRootState()?.routes[0] : undefined;
  return first?.name === 'Home' ? first.key : undefined;
}

/** An address in a browser outlives the member's time in a room: it leads to the other rooms then. */
function leadOn(target: Target): Target {
  const rooms = readAtom(chatRoomListState);
  const isRoomGone = target.params?.topic !== undefined && rooms !== undefined && !rooms[String(target.params.topic)];
  return (isRoomGone && pagesBeneath(target).at(-1)) || target;
}

export const linking: LinkingOptions<ParamListBase> = {
  prefixes: [
    ...[APP_SCHEME, APP_SCHEME.toLowerCase()].map((scheme) => `${scheme}://`),
    ...[`*.${WEB_DOMAIN}`, WEB_DOMAIN, EVENT_HOST].map((host) => `https://${host}`),
  ],
  getStateFromPath(path) {
    const linked = readPath(path);
    if (!linked) return undefined;
    const target = leadOn(linked);
    if (!needsLogin(target)) return { routes: [target] };
    if (findHome()) {
      const pages = [...pagesBeneath(target), target].filter(({ name }) => name !== 'Home');
      return { routes: target.name === 'Home' ? [target] : [{ name: 'Home' }, ...pages] };
    }
    keepWaiting(target);
    return undefined;
  },
  getPathFromState: ({ routes, index = routes.length - 1 }) => addressOf(routes.slice(0, index + 1) as Target[]),
  getActionFromState: ({ routes }) => {
    const target = routes.at(-1);
    return target && CommonActions.navigate(target.name, target.params, { pop: true });
  },
};

/** Keeps a link to an event or to the assistant for the next login, which may be days away. */
export async function handleUrl(url: string | null): Promise<void> {
  if (findHome()) return;
  const event = parseEventDeepLink(url);
  if (event) {
    await setPendingEventDeepLink(event.rmId, 2);
    console.log('[DEEPLINK] pending', event);
  } else if (parseAiLandingDeepLink(url)) {
    await setPendingAiLandingDeepLink();
    console.log('[DEEPLINK] pending ai landing');
  }
}

/** A link only carries what its route's list lets through, so its parameters fit. */
const open = ({ name, params }: Target) => navigateRoot(name, params as AppRoutes[RouteName]);

async function openWaitingLink(): Promise<void> {
  const waiting = waitingLink();
  const target = waiting && leadOn(waiting);
  keepWaiting(null);
  for (const page of target ? [...pagesBeneath(target), target] : []) {
    // The browser's history notes changes a moment later, and each page needs an entry of its own to come back to.
    if (page.name !== 'Home') await wait(0);
    open(page);
  }
  // The same link may have been kept as well, for the case that the login took days.
  const [event, isAiWanted] = await Promise.all([consumePendingEventDeepLink(), consumePendingAiLandingDeepLink()]);
  const kept = event.rmId ? readPath(`event/${event.rmId}`) : isAiWanted && readPath('ai');
  if (target) return;
  const leftStep = kept ? null : await takeLeftStep();
  const next = kept || (leftStep && readPath(leftStep));
  if (next) open(next);
}

/** By its key, which only a reset changes. */
let stack: string | undefined;

/** Runs after every change of the stack. */
export function followStack(): void {
  const key = navigationRef.getRootState()?.key;
  if (stack && key !== stack) forgetOtherPages();
  stack = key;
  const previous = home;
  home = findHome();
  // Home opens without a login only when a member leaves a page that a link had opened: they log in first.
  if (home && !readAtom(tokenState)) resetRoot('Login');
  else if (home && home !== previous) void openWaitingLink();
}
