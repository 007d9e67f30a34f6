/*
 * Declares the community screens and tabs for navigation: what each route is opened with, which of
 * them can be reached by an address, and what lies beneath them then. A detail has the list of its
 * category beneath it, and a list has the hub. Screens and bodies are imported lazily, so
 * registering them here doesn't load them.
 */
import { isUiRenewalV1Enabled } from '@/core/config/flags';
import { contents } from '@/core/constants/tabs';
import type { EventId } from '@/core/records/event';
import { lazy } from '@/ui/lazy';
import type { Destination, FeatureRoutes } from '@/ui/navigation/route';
import type { FeatureTabs } from '@/ui/navigation/tab';
import type { BenefitCampaignRow } from './benefits/benefitCampaign';
import { INFORMATION_HUB_CATEGORIES } from './information/categories';

/** What each of them is opened with. */
interface CommunityRoutes {
  InformationHubList: { category?: string; title?: string } | undefined;
  InformationHubDetail:
    | {
        rmId?: EventId;
        /** Of the list that it was opened from. */
        category?: string;
      }
    | undefined;
  BenefitCampaign: { campaign: BenefitCampaignRow };
}

/**
 * Merges these routes into the app's own interface, so that navigating to them is type-checked
 * outside this feature too.
 */
declare module '@/ui/navigation/route' {
  interface AppRoutes extends CommunityRoutes {}
}

/**
 * Letters, digits and underscores of ASCII only, 1 to 20 of them. It checks the form alone;
 * whether such a category exists is decided in listOf.
 */
const CATEGORY = /^\w{1,20}$/;

/** The interfaces name the hub's tab differently. */
const hub = (): Destination => [
  'Home',
  { initialTab: isUiRenewalV1Enabled() ? contents.electionBoard : contents.informationHub },
];

/**
 * The title comes from the known category, not from the address. For a missing or unknown category
 * the params are undefined, which the list's type allows, so it opens without a category.
 */
const listOf = (category?: string): Destination => {
  const known = INFORMATION_HUB_CATEGORIES.find((one) => one.category === category);
  return ['InformationHubList', known && { category: known.category, title: known.label }];
};

export const routes: FeatureRoutes<CommunityRoutes> = {
  InformationHubList: {
    screen: lazy(() => import('./information/InformationHubListScreen')),
    address: { query: { category: CATEGORY, title: /^.{1,20}$/ }, beneath: hub },
  },
  InformationHubDetail: {
    screen: lazy(() => import('./information/InformationHubDetailScreen')),
    address: {
      query: { rmId: /^\d{1,12}$/, category: CATEGORY },
      needs: 'rmId',
      // The params can be undefined by their type, hence the optional access; the list then opens
      // without a category.
      beneath: (params) => listOf(params?.category),
    },
  },
  BenefitCampaign: { screen: lazy(() => import('./benefits/BenefitCampaignScreen')) },
};

export const tabs: FeatureTabs<'BenefitTab' | 'ElectionPromoMarketTab' | 'InfoHubTabBody' | 'LocalCommunityTab'> = {
  BenefitTab: { body: lazy(() => import('./benefits/BenefitTab')), header: 'title' },
  ElectionPromoMarketTab: { body: lazy(() => import('./region/ElectionPromoMarketTab')) },
  InfoHubTabBody: { body: lazy(() => import('./information/InformationHubHome')), header: 'shortcut' },
  LocalCommunityTab: {
    body: lazy(() => import('./region/LocalCommunityTab')),
    inBar: { label: '지역소통', shortLabel: '동네', icon: 'how-to-vote', stack: 'local-community' },
  },
};
