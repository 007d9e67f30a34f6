import type { EventId } from '@/core/records/event';
import { lazy } from '@/ui/lazy';
import type { FeatureRoutes } from '@/ui/navigation/route';

/** What each of them is opened with. */
interface EditingRoutes {
  MyRewardMarketList: undefined;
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

declare module '@/ui/navigation/route' {
  interface AppRoutes extends EditingRoutes {}
}

const TextScreen = lazy(() => import('./texts/EventEditTextScreen'));

export const routes: FeatureRoutes<EditingRoutes> = {
  MyRewardMarketList: { screen: lazy(() => import('./myEvents/MyRewardMarketListScreen')) },
  AdEventPageEdit: { screen: lazy(() => import('./editor/AdEventPageEditScreen')) },
  EventEditDate: { screen: lazy(() => import('./period/EventEditDateScreen')) },
  EventEditTitle: { screen: TextScreen },
  EventEditProduct: { screen: lazy(() => import('./offer/EventEditProductScreen')) },
  EventEditCopywrite: { screen: TextScreen },
  EventEditIntroduce: { screen: TextScreen },
  EventEditHour: { screen: lazy(() => import('./contact/EventEditHourScreen')) },
  EventEditInquire: { screen: lazy(() => import('./contact/EventEditInquireScreen')) },
  EventEditCommon: { screen: lazy(() => import('./offer/EventEditCommonScreen')) },
  EventEditImage: { screen: lazy(() => import('./pictures/EventEditImageScreen')) },
  EventEditAdvertiser1: { screen: lazy(() => import('./shop/EventEditAdvertiser1Screen')) },
  EventEditAdvertiser2: { screen: lazy(() => import('./shop/EventEditAdvertiser2Screen')) },
  EventDateExtend: { screen: lazy(() => import('./period/EventDateExtendScreen')) },
};
