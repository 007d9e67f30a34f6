import type { EventAddEngine } from '@/eventForm/prefill/eventAddEngine';

/** A menu item that an event could be about. */
export type CatalogueItem = {
  menuId?: string;
  title?: string;
  price?: number | string | null;
  image?: string | null;
  description?: string;
  menuFeature?: string;
  tags?: string[];
  /** Marks the item as chosen where no ids are given. */
  eventSelected?: boolean;
  aiMetrics?: { placementReason?: string };
};

/** All of it may be missing. */
export type AgenticGeneratorInput = {
  profile?: { businessName?: string; phone?: string; email?: string; address?: string };
  menuCatalog?: CatalogueItem[];
  selectedMenuIds?: string[];
  industry?: string;
  selectedIndustry?: string;
  /** Without one a discount is suggested by the price. */
  discountPercent?: number | null;
  locationRange?: string;
  userLockedFields?: Partial<Record<string, boolean>>;
  /** The history so far, the newest at the end. */
  versions?: AgenticDraftVersion[];
  previousDraft?: AgenticEventDraft;
};

export type AgenticRecommendation = {
  id: string;
  engine: string;
  title: string;
  message: string;
  rationale: string;
  applyPatch: Record<string, string | number>;
  cta: string;
};

/** What can be locked: a new draft then keeps it from the former one. */
export type LockableFields = {
  title: string;
  features: string[];
  introduce: string;
  heroMenu: { menuId?: string; title: string; price: number; image: string | null };
  period: { startDate: string; endDate: string };
  hours: { openHour: string; closeHour: string };
  locationRange: { tag: string; label: string };
  contact: { businessName: string; phone: string; email: string; address: string };
  banner: { title: string; subtitle: string; image: string | null; cta: string };
  strategy: { reason: string; target: string; placement: string };
  metrics: { stars: number; clickRatePct: number; orderLiftPct: number; placement: string };
};

export type AgenticEventDraft = LockableFields & {
  recommendations: AgenticRecommendation[];
  eventAddEngine: EventAddEngine;
  /** Why each field is as it is. */
  rationales: Record<keyof LockableFields, string>;
  userLockedFields: Partial<Record<string, boolean>>;
};

export type AgenticDraftVersion = { id: string; label: string; createdAt: string; draft: AgenticEventDraft };

export type AgenticGenerationResult = {
  ok: true;
  success: true;
  versionId: string;
  activeVersionId: string;
  versions: AgenticDraftVersion[];
  draft: AgenticEventDraft;
} & Pick<AgenticEventDraft, 'eventAddEngine' | 'rationales' | 'recommendations'>;
