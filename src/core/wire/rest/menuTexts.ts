import { affirms, type RulesOf } from '../reply';
import type { Call } from './call';

interface StoreOfMenu {
  category: string;
  storeName: string;
  businessType: string;
}

/** A photo of one item, with its name where the owner knows it. */
export interface CSEnrichMenuPhoto {
  imageBase64: string;
  name: string;
}

export interface CSEnrichMenuItem extends StoreOfMenu {
  name: string;
  price: number | null;
}

/** What an AI makes out of a photo, or writes of a name and a price. */
export interface SCEnrichMenuItem {
  ok: boolean;
  code: string;
  message: string;
  /** Of a photo. */
  name: string;
  price: number | string;
  description: string;
  updatedFields: string[];
  /** Of a name. */
  menuFeature: string;
  menuDescription: string;
  productType: string;
  promotionType: string;
  promotionValue: number;
  confidence: number;
  /** Of both. */
  features: string[];
  tags: string[];
}

export interface CSEnrichEventSummary extends StoreOfMenu {
  menuItems: { name: string; price: number | null; menuFeature: string }[];
}

/** How an event tells what its shop offers. */
export interface SCEnrichEventSummary {
  ok: boolean;
  message: string;
  eventFeature: string;
  eventDescription: string;
  benefitSummary: string;
  recommendedTitle: string;
  customerCardSummary: string;
  confidence: number;
}

interface MenuTextCalls {
  'ai/enrich/menu-item': Call<CSEnrichMenuItem | CSEnrichMenuPhoto, SCEnrichMenuItem>;
  'ai/enrich/event-summary': Call<CSEnrichEventSummary, SCEnrichEventSummary>;
}

export const menuTextRules = {
  'ai/enrich/menu-item': affirms('ok'),
  'ai/enrich/event-summary': affirms('ok'),
} satisfies RulesOf<MenuTextCalls>;

declare module '@/core/wire/payload' {
  interface RestCalls extends MenuTextCalls {}
}
