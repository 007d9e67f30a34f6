import type { RegistrationForm } from '@/eventForm/formFields';
import { eventHoursReview, tellHours } from '@/eventForm/hours/eventHours';
import { offerOf, tellOffer } from '@/eventForm/offer/offerOf';
import { offerKindOf } from '@/eventForm/offer/offerSubject';
import { audienceOf } from '@/eventForm/offer/saleCondition';
import { tellDays } from '@/eventForm/period/saidDays';

/**
 * What customers get, for whom and when, a line for each. Whatever way an event was prepared in, its owner reads it once
 * before it counts: here a misreading comes to light.
 */
export function offerBeforeSending(form: RegistrationForm): string[] {
  if (offerKindOf(form) === 'general') return [];
  const offer = offerOf(form);
  const { limit } = audienceOf(form);
  const isForAll = offer.who === 'all' && offer.words === '';
  return [
    tellOffer(offer),
    limit ? `선착순 ${limit}명` : isForAll ? '조건 없이 모든 손님께' : '',
    tellDays(form),
    eventHoursReview(form).ready ? tellHours(form) : '',
  ].filter(Boolean);
}
