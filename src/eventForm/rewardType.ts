import type { RegistrationForm } from './formFields';

export const isCompanyNews = ({ eventKind, communityType }: Pick<RegistrationForm, 'eventKind' | 'communityType'>) =>
  eventKind === 'community' && communityType === 'company';

/** What members are paid for. A company that introduces itself has no shop that they could visit. */
export const rewardTypeOf = (form: Pick<RegistrationForm, 'rewardType' | 'eventKind' | 'communityType'>): string =>
  isCompanyNews(form) ? 'quiz' : form.rewardType || 'visit';
