import { lazy } from '@/ui/lazy';
import { loadCompanyPart } from '../parts/companyPart';

/** Hardly anybody has a use for these cards: nothing stands in their place until their code has come. */
const UNSEEN = { Frame: () => null };

export const CompanyBeginnings = lazy(async () => ({ default: (await loadCompanyPart()).Beginnings }), UNSEEN);

export const CompanyRecovery = lazy(async () => ({ default: (await loadCompanyPart()).Recovery }), UNSEEN);
