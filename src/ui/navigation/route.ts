import type { ComponentType } from 'react';
import type { TabLabel } from '@/core/constants/tabs';

/**
 * Every route of the app with its parameters. Each feature's routes.ts adds its own, so that a misspelt name or
 * parameter doesn't compile anywhere. Where `undefined` is among them the route opens without any.
 */
// biome-ignore lint/suspicious/noEmptyInterface: the features fill it.
export interface AppRoutes {}

export type RouteName = keyof AppRoutes;

/** What follows the name when a route is opened. */
export type Given<Name extends RouteName> = undefined extends AppRoutes[Name]
  ? [params?: AppRoutes[Name]]
  : [params: AppRoutes[Name]];

/** A route with its parameters, to be opened later. */
export type Destination = { [Name in RouteName]: [name: Name, ...Given<Name>] }[RouteName];

/** What the stack hands to every screen. */
export interface ScreenProps<Name extends RouteName> {
  route: { key: string; name: Name; params: AppRoutes[Name] };
}

/** How a route comes into view; the stack turns these into its own options. */
export type Presentation =
  | 'plain'
  | 'slide'
  | 'funnel'
  | 'locked'
  | 'slideLocked'
  | 'still'
  | 'fromBottom'
  | 'overlay'
  | 'guideOverlay'
  | 'package';

type ParamsOf<Name extends RouteName> = NonNullable<AppRoutes[Name]>;
type ParamOf<Name extends RouteName> = [ParamsOf<Name>] extends [never] ? never : keyof ParamsOf<Name> & string;

/** What links to a route, and a reload of its page, bring back. */
export interface Address<Name extends RouteName> {
  /** The route's name where none is given. */
  path?: string;
  /** Opens without a login. */
  isPublic?: boolean;
  /** What the address may carry: the parameters, and for each the only values that pass. */
  query?: { [Param in ParamOf<Name>]?: readonly string[] | RegExp };
  /** The parameter without which there is nothing to open. */
  needs?: ParamOf<Name>;
  /** What every link to the route carries. */
  params?: Partial<AppRoutes[Name]>;
  /** Where Back leads from a page that its address opened. Home where nothing is named. */
  beneath?: Destination | ((params: AppRoutes[Name]) => Destination);
}

/** A page that can't be opened by itself stands at the address of another: the one beneath it, or the one named. */
type BorrowedAddress<Name extends RouteName> = 'beneath' | ((params: AppRoutes[Name]) => Destination | null);

interface Route<Name extends RouteName> {
  /** Loaded when it is first opened: see ui/lazy.tsx. */
  screen: ComponentType<ScreenProps<Name>>;
  /** "plain" where none is named. */
  presentation?: Presentation;
  /** The tab of Home under which the page stands, with the same bar. */
  underTab?: TabLabel;
  /** Without one a reload leads to Home. */
  address?: Address<Name> | BorrowedAddress<Name>;
}

/** The routes of one feature. */
export type FeatureRoutes<Routes> = { readonly [Name in keyof Routes & RouteName]: Route<Name> };
