import { isShopOwner } from '@/advertiser/access/isOwnRecord';
import { preparesCompanyPromotions } from '@/core/config/abilities';
import type { MemberId } from '@/core/records/member';
import type { ReplyOf } from '@/core/wire/rules';
import type { ChosenRow } from '@/eventForm/formFields';
import type { EventAddRouteParams } from '@/ui/navigation/eventAddRouteParams';
import { COMPANY_NEWS } from '../company/companyPromotionDraft';
import { isQzCompanyPromotion } from '../company/firmPromotion';

/** What the first step asks, answered for a company that introduces itself. */
export type CompanyStep1Choice = typeof COMPANY_NEWS & {
  eventCategory: ChosenRow;
  eventLocationShowRange: ChosenRow;
  companyStep1AutoAdvanced: true;
  autoSubmit: false;
};

interface CompanyStep1 {
  params: EventAddRouteParams;
  ownerId: MemberId | null;
  token: string | undefined;
  category: ChosenRow | undefined;
  range: ChosenRow | undefined;
  /** Asks the server whose shop is registered. */
  readProfile: () => Promise<ReplyOf<'isSignAdvertiser'>>;
  apply: (choice: CompanyStep1Choice) => void;
  advance: (choice: CompanyStep1Choice) => Promise<unknown>;
  /** False once the advertiser has gone on by themself. */
  isCurrent?: () => boolean;
}

/** The step decides by itself once, and never for who came back to it or wants to choose. */
export const decidesStep1 = (params: EventAddRouteParams): boolean =>
  isQzCompanyPromotion(params) &&
  !params.companyStep1AutoAdvanced &&
  !params.companyStep1Manual &&
  params.eventAddNavDirection !== 'back';

/** Fills the first step for the firm's registered owner and goes on. Fails with a code. */
export async function runCompanyStep1Assistant(step: CompanyStep1): Promise<{ skipped: true } | { advanced: true }> {
  const { params, ownerId, token, category, range, isCurrent = () => true } = step;
  if (!decidesStep1(params)) return { skipped: true };
  if (!preparesCompanyPromotions) throw new Error('TEST_REQUIRED');
  if (!ownerId || !token) throw new Error('AUTH_REQUIRED');
  if (category?.tag !== 'it' || range?.tag !== 'nationwide') throw new Error('COMPANY_SELECTION_REQUIRED');
  if (!isShopOwner(await step.readProfile(), ownerId)) throw new Error('OWNED_ADVERTISER_REQUIRED');
  if (!isCurrent()) return { skipped: true };
  const choice: CompanyStep1Choice = {
    ...COMPANY_NEWS,
    eventCategory: category,
    eventLocationShowRange: range,
    companyStep1AutoAdvanced: true,
    autoSubmit: false,
  };
  step.apply(choice);
  if (!isCurrent()) return { skipped: true };
  await step.advance(choice);
  return { advanced: true };
}
