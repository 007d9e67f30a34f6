import type { Row } from '@/core/values/read';
import type { RouteName } from '@/ui/navigation/route';

/** A route with the parameters that it is opened with, or was. */
export interface Target {
  name: RouteName;
  params?: Row;
}

/** The last link that came before Home stood: nothing opens ahead of the login and its loading. */
let waiting: Target | null = null;

export const waitingLink = (): Target | null => waiting;

export function keepWaiting(target: Target | null): void {
  waiting = target;
}

/** Whether the member will see another page than Home when everything has loaded. */
export const leadsPastHome = (): boolean => waiting !== null && waiting.name !== 'Home';
