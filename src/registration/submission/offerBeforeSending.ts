import { tellReward } from '@/eventForm/copy/featureCopy';
import type { RegistrationForm } from '@/eventForm/formFields';
import { eventHoursReview, tellHours } from '@/eventForm/hours/eventHours';
import { offerOf, tellOffer } from '@/eventForm/offer/offerOf';
import { announcesClosedDay, offerKindOf } from '@/eventForm/offer/offerSubject';
import { audienceOf } from '@/eventForm/offer/saleCondition';
import { tellDays } from '@/eventForm/period/saidDays';
import { rewardTypeOf } from '@/eventForm/rewardType';
import type { RegistrationKind } from '@/eventForm/routeParams';

/** For whom an offer is, where its own words don't say it. */
function audienceIn(form: RegistrationForm): string {
  const { limit } = audienceOf(form);
  const { who, words } = offerOf(form);
  if (limit) return `선착순 ${limit}명`;
  return who === 'all' && words === '' ? '조건 없이 모든 손님께' : '';
}

/**
 * What members read of an event, for whom and when it is, and what it pays them, a line for each. Whatever way it was prepared
 * in, its owner reads it once before it counts: here a misreading comes to light.
 */
export function offerBeforeSending(form: RegistrationForm, kind: RegistrationKind): string[] {
  const isNews = offerKindOf(form) === 'general';
  const chosen = kind === 'region' ? '' : rewardTypeOf(form);
  // Owners of a shop know that its visitors are paid.
  const reward = isNews || chosen === 'quiz' ? chosen : '';
  return [
    isNews ? form.title : tellOffer(offerOf(form)),
    isNews ? '' : audienceIn(form),
    tellDays(form),
    eventHoursReview(form).ready && !announcesClosedDay(form) ? tellHours(form) : '',
    reward && tellReward(reward, form.rewardPoint),
  ].filter(Boolean);
}
