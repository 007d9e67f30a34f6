import { hasShopToVisit } from '@/event/shopToVisit';
import type { RegistrationForm } from './formFields';
import { offerKindOf } from './offer/offerSubject';

export const isCompanyNews = ({ eventKind, communityType }: Pick<RegistrationForm, 'eventKind' | 'communityType'>) =>
  eventKind === 'community' && communityType === 'company';

/**
 * What members are paid for; empty where it's for nothing. Who reads of a closed day or a job earns nothing by dropping
 * in: without a product, only what its advertiser has chosen is paid. A company that introduces itself has no shop that
 * anybody could visit.
 */
export function rewardTypeOf(form: RegistrationForm): string {
  if (isCompanyNews(form)) return 'quiz';
  if (!form.rewardEnabled) return '';
  const { rewardType, submissionMeta } = form;
  const isChosen = rewardType === 'quiz' || submissionMeta.fieldSources.rewardType === 'owner_confirmed';
  if (!isChosen && offerKindOf(form) !== 'menu') return '';
  const type = rewardType || 'visit';
  return type === 'visit' && !hasShopToVisit(form.adress) ? 'quiz' : type;
}

/** The advertiser's own word on it; empty for nothing. */
export const chooseReward = (
  rewardType: string,
  { submissionMeta: meta }: RegistrationForm,
): Pick<RegistrationForm, 'rewardType' | 'submissionMeta'> => ({
  rewardType: rewardType || 'visit',
  submissionMeta: {
    ...meta,
    fieldSources: { ...meta.fieldSources, rewardType: rewardType ? 'owner_confirmed' : 'default' },
  },
});
