/*
 * Walks each registration kind from the start screen to step 9 and back, so that a step reachable
 * in one direction only fails here.
 */
import type { RegistrationKind } from '@/eventForm/routeParams';
import { getEventAddNextRoute, getEventAddPrevRoute } from './stepOrder';

/**
 * Ends when next gives null, so an order that loops would hang it. Plain kinds also hold
 * EventAdd10 and EventAdd11, but these preview stages yield null, hence the 9.
 */
const walk = (first: string, next: (screen: string) => string | null): string => {
  const screens: string[] = [];
  for (let screen: string | null = first; screen; screen = next(screen)) screens.push(screen.replace('EventAdd', ''));
  return screens.join(' ');
};

test.each<[RegistrationKind, string]>([
  ['reward', '0 1 2 3 4 5 6 7 8 9'],
  ['community', '0 1 2 3 4 5 6 7 8 9'],
  ['region', '0 1 2 3 4 5 6 7 8 9'],
  ['election', '0 1 2 7 3 4 5 6 8 9'],
])('a registration of the kind %s goes %s, and back the same way', (kind, order) => {
  expect(walk('EventAdd0', (screen) => getEventAddNextRoute(screen, kind))).toBe(order);
  const back = walk('EventAdd9', (screen) => getEventAddPrevRoute(screen, kind));
  expect(back.split(' ').reverse().join(' ')).toBe(order);
});

test('a screen outside of the order has no neighbours', () => {
  expect(getEventAddNextRoute('EventAdvertiserUpdate1', 'reward')).toBeNull();
  expect(getEventAddPrevRoute('EventAdd0', 'election')).toBeNull();
});
