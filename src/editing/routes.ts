/*
 * Ties the routes for editing an event to their screens and to the way each is addressed. The list
 * of events lies on Home, opened at the setting tab, and the editor lies on that list and can't be
 * addressed without an rmId. The routes for the separate steps have no query of their own: their
 * address is 'beneath'. Every screen is loaded lazily, and the type of the table demands an entry
 * for each route declared here.
 */
import { contents } from '@/core/constants/tabs';
import type { EventId } from '@/core/records/event';
import { lazy } from '@/ui/lazy';
import type { FeatureRoutes } from '@/ui/navigation/route';

/** What each of them is opened with. */
interface EditingRoutes {
  MyRewardMarketList: undefined;
  /**
   * Optional for a caller within the app, though an address must carry it as 1 to 15 digits: "123"
   * matches the pattern, "12a" and a number of 16 digits don't.
   */
  AdEventPageEdit: { rmId?: EventId };
  EventEditDate: undefined;
  EventEditTitle: undefined;
  EventEditProduct: undefined;
  EventEditCopywrite: undefined;
  EventEditIntroduce: undefined;
  EventEditHour: undefined;
  EventEditInquire: undefined;
  EventEditCommon: undefined;
  EventEditImage: undefined;
  EventEditAdvertiser1: undefined;
  EventEditAdvertiser2: undefined;
  EventDateExtend: { rmId?: EventId };
}

/**
 * Merges these routes into the app's own list of routes. The body stays empty because extends
 * brings in every member.
 */
declare module '@/ui/navigation/route' {
  interface AppRoutes extends EditingRoutes {}
}

/**
 * Shared by three routes; the screen tells by route.name which text it is to change.
 */
const TextScreen = lazy(() => import('./texts/EventEditTextScreen'));

export const routes: FeatureRoutes<EditingRoutes> = {
  MyRewardMarketList: {
    screen: lazy(() => import('./myEvents/MyRewardMarketListScreen')),
    address: { beneath: ['Home', { initialTab: contents.setting }] },
  },
  AdEventPageEdit: {
    screen: lazy(() => import('./editor/AdEventPageEditScreen')),
    address: { query: { rmId: /^\d{1,15}$/ }, needs: 'rmId', beneath: ['MyRewardMarketList'] },
  },
  // Each of these changes what the editor beneath it holds.
  EventEditDate: { screen: lazy(() => import('./period/EventEditDateScreen')), address: 'beneath' },
  EventEditTitle: { screen: TextScreen, address: 'beneath' },
  EventEditProduct: { screen: lazy(() => import('./offer/EventEditProductScreen')), address: 'beneath' },
  EventEditCopywrite: { screen: TextScreen, address: 'beneath' },
  EventEditIntroduce: { screen: TextScreen, address: 'beneath' },
  EventEditHour: { screen: lazy(() => import('./contact/EventEditHourScreen')), address: 'beneath' },
  EventEditInquire: { screen: lazy(() => import('./contact/EventEditInquireScreen')), address: 'beneath' },
  EventEditCommon: { screen: lazy(() => import('./offer/EventEditCommonScreen')), address: 'beneath' },
  EventEditImage: { screen: lazy(() => import('./pictures/EventEditImageScreen')), address: 'beneath' },
  EventEditAdvertiser1: { screen: lazy(() => import('./shop/EventEditAdvertiser1Screen')), address: 'beneath' },
  EventEditAdvertiser2: { screen: lazy(() => import('./shop/EventEditAdvertiser2Screen')), address: 'beneath' },
  EventDateExtend: { screen: lazy(() => import('./period/EventDateExtendScreen')), address: 'beneath' },
};
