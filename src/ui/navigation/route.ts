import type { ComponentType } from 'react';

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

interface Route<Name extends RouteName> {
  /** Loaded when it is first opened: see ui/lazy.tsx. Without one the route opens the plain "not yet" screen. */
  screen?: ComponentType<ScreenProps<Name>>;
  /** "plain" where none is named. */
  presentation?: Presentation;
}

/** The routes of one feature. */
export type FeatureRoutes<Routes> = { readonly [Name in keyof Routes & RouteName]: Route<Name> };
