import type { ComponentType } from 'react';
import type { RouteName } from './routeNames';

/** What the stack hands to every screen. Parameters come from other screens and from links: read them by field. */
export interface ScreenProps {
  route: { key: string; name: string; params?: Record<string, unknown> };
}

/** A feature's own screens, each loaded when it is first opened: see ui/lazy.tsx. */
export type FeatureRoutes = Partial<Record<RouteName, ComponentType<ScreenProps>>>;
