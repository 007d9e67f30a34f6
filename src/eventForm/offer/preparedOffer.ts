import { wonOf } from '@/core/values/money';
import type { RegistrationForm } from '../formFields';
import type { Offer } from './offer';
import { offIn } from './offerOf';
import { writeOffer } from './writeOffer';

type Prepared = Partial<Pick<RegistrationForm, 'productName' | 'originPrice' | 'salePercent' | 'salePrice'>>;

/** What a kiosk, a draft or an assistant names, and for how much. A price that doesn't fit beside the regular one is asked for. */
export function writePreparedOffer(prepared: Prepared, by: Offer['by'] = 'said'): void {
  const { productName = '', originPrice = '', salePercent = '', salePrice = '' } = prepared;
  const offer: Offer = {
    about: { item: productName, regular: wonOf(originPrice) },
    off: offIn({ originPrice, salePercent, salePrice }),
    ...{ who: 'all', words: '', by },
  };
  if (writeOffer(offer)) writeOffer({ ...offer, off: undefined });
}
