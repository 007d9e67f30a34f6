import { wonOf } from '@/core/values/money';
import { textOf } from '@/core/values/read';
import type { AIEventResult } from '@/core/wire/rest/aiCopy';
import { ensureBenefitFive, type RegistrationForm } from '@/eventForm/formFields';
import { rateOfSale } from '@/eventForm/offer/eventPricing';
import { proposedPeriod } from '@/eventForm/period/proposedPeriod';

const NAMELESS = '(AI 생성 이벤트)';

/**
 * The event that the server has written, as the registration's form holds it. Nothing of it is certain to be there. What
 * its advertiser has `told` of its days counts before, and its hours only they know.
 */
export function mapAIResultToEventStore(
  answer: Partial<AIEventResult>,
  told: Pick<Partial<AIEventResult>, 'startDate' | 'endDate'> = {},
) {
  const event = { ...answer, ...told };
  const text = (name: keyof AIEventResult) => textOf(event[name]).trim();
  // A price that hasn't been named isn't one of 0 won.
  const originPrice = wonOf(event.originPrice) || null;
  const salePrice = wonOf(event.salePrice) || originPrice;
  const salePercent = originPrice && salePrice ? String(rateOfSale(originPrice, salePrice) || '') : '';
  const title = text('title') || NAMELESS;
  // Named days that nobody can read are asked for, and never proposed.
  const isOpen = told.startDate === '' && told.endDate === '';
  return {
    title,
    copywrite: text('copywrite'),
    introduce: text('introduce'),
    isExceptProduct: Boolean(event.isExceptProduct),
    productName: text('productName'),
    originPrice: textOf(originPrice),
    salePrice: textOf(salePrice),
    salePercent,
    name: text('name') || title,
    target: text('target'),
    method: text('method'),
    host: text('host'),
    organizer: text('organizer'),
    benefit: ensureBenefitFive(event.benefit),
    ...(isOpen ? { startDate: '', endDate: '' } : proposedPeriod(event)),
  } satisfies Partial<RegistrationForm>;
}

export type GeneratedEvent = ReturnType<typeof mapAIResultToEventStore>;
