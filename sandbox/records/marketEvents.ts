import type { DatabaseSync } from 'node:sqlite';
import { withoutBlanks } from '../../src/core/text/letters.ts';
import { rewardsLeft } from './advertisers.ts';
import { approvedEvents, byApproval, runningEvents, type StoredEvent } from './events.ts';
import { metresBetween, type Point, pointOf } from './places.ts';

/** The running events that members are shown. A shop whose rewards are used up has its place back once it buys more. */
export function marketEvents(db: DatabaseSync): StoredEvent[] {
  const paying = new Map<number, boolean>();
  const canPay = (ownerId: number) => {
    const known = paying.get(ownerId) ?? rewardsLeft(db, ownerId) > 0;
    paying.set(ownerId, known);
    return known;
  };
  return runningEvents(db).filter(({ rewardPoint, ownerId }) => rewardPoint === 0 || canPay(ownerId));
}

/** As the market has it. */
export const NEAR_KM = 3;

interface Surroundings {
  coordinate?: unknown;
  isNationwide?: unknown;
}

/** Those of them that are shown around a place. Candidates have a list of their own. */
export function eventsAround(db: DatabaseSync, place: Surroundings, radiusKm = NEAR_KM): StoredEvent[] {
  const from = pointOf(place.coordinate);
  return marketEvents(db).filter(
    (event) =>
      !event.candidate &&
      (place.isNationwide === true ||
        event.locationShowRange === 'nationwide' ||
        (from !== null && metresBetween(from, event) <= (event.radiusKm ?? radiusKm) * 1000)),
  );
}

/** An owner's pin may stand at another door than the register's. */
export const SAME_SHOP_M = 300;

/**
 * Finds the event that stands for a shop of the register: one that pays before others, and a visit before a quiz, as the
 * shop's page takes both. A shop remains a partner while it has nothing left to pay. Anybody can register under its name:
 * its page stays with the member who first had an event there approved.
 */
export function findShopEvents(db: DatabaseSync): (shop: Point & { name: string }) => StoredEvent | undefined {
  const running = new Map(runningEvents(db).map((event) => [event.rmId, event]));
  const told = approvedEvents(db).filter(({ candidate }) => !candidate);
  const byName = Map.groupBy(told, ({ businessName }) => withoutBlanks(businessName));
  return (shop) => {
    const there = byName.get(withoutBlanks(shop.name))?.filter((event) => metresBetween(event, shop) <= SAME_SHOP_M);
    const own = there
      ?.filter(({ ownerId }) => ownerId === there[0]?.ownerId)
      .flatMap(({ rmId }) => running.get(rmId) ?? [])
      .sort(byApproval);
    const paying = own?.filter(({ rewardPoint }) => rewardPoint > 0);
    return paying?.find(({ rewardType }) => rewardType === 'visit') ?? paying?.[0] ?? own?.[0];
  };
}
