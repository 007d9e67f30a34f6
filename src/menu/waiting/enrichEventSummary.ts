/*
 * Asks the server to sum up a menu for an event and fills in whatever the reply leaves out. Both
 * outcomes pass through readSummary: a finished reply with its own fields, a failed one as null,
 * so that every text comes from this device. `aiGenerated` is true in both cases; the default
 * confidence is what differs, 0.7 against 0.5.
 */
import { callServer } from '@/core/http/callServer';
import type { KioskMenuItem } from '@/core/records/kioskMenuItem';
import { readNumber, readText } from '@/core/values/read';
import type { StoreOfTexts } from '../enrichment/enrichMenuItem';
import { generateFallbackEventDescription, generateFallbackEventFeature } from './eventFallbackTexts';

/** How an event tells what its shop offers; of this device's own texts, with a confidence of 0.5. */
export interface EventSummaryEnrichment {
  eventFeature: string;
  eventDescription: string;
  benefitSummary: string;
  recommendedTitle: string;
  customerCardSummary: string;
  confidence: number;
  aiGenerated: true;
}

/**
 * `||` lets an empty text or a confidence of 0 give way to the default, which `??` would keep.
 * `confidence` is that default, not a lower bound: a reply with 0.2 stays at 0.2.
 */
function readSummary(answer: unknown, storeName: string, confidence: number): EventSummaryEnrichment {
  const feature = generateFallbackEventFeature(storeName);
  return {
    eventFeature: readText(answer, 'eventFeature') || feature,
    eventDescription: readText(answer, 'eventDescription') || generateFallbackEventDescription(storeName),
    benefitSummary: readText(answer, 'benefitSummary') || '다양한 혜택을 확인하세요',
    recommendedTitle: readText(answer, 'recommendedTitle') || feature,
    customerCardSummary: readText(answer, 'customerCardSummary') || '이벤트 참여로 특별 혜택을 받아보세요',
    confidence: readNumber(answer, 'confidence') || confidence,
    aiGenerated: true,
  };
}

type Told = Pick<KioskMenuItem, 'name' | 'unitPrice' | 'introLine'>;

/** Lets the server's AI sum up a menu for an event. Never fails. */
export async function enrichEventSummary(
  items: readonly Told[],
  { storeName = '', category = '', businessType = '' }: StoreOfTexts = {},
): Promise<EventSummaryEnrichment> {
  // The request has its own field names: `unitPrice` goes out as `price` and `introLine` as
  // `menuFeature`, empty where the item has none.
  const menuItems = items.map(({ name, unitPrice, introLine = '' }) => ({
    name,
    price: unitPrice,
    menuFeature: introLine,
  }));
  const body = { menuItems, storeName, category, businessType };
  // After 15 seconds the wait ends and the local texts take over.
  const reply = await callServer('ai/enrich/event-summary', body, { tellsLoss: true, timeoutMs: 15_000 });
  if (reply.is === 'done') return readSummary(reply.said, storeName, 0.7);
  console.log('[enrichEventSummary] 보강 실패, fallback 사용:', reply.is);
  return readSummary(null, storeName, 0.5);
}
