import type { RegistrationForm } from '../formFields';
import { buildIncentivePackageIntroduction } from '../offer/incentivePackages';
import { offerKindOf } from '../offer/offerSubject';

/**
 * Known beforehand for the service's own packages. Other offers only their shop knows, and news only their author: what
 * the form asks of those stands on the event's page already.
 */
export function writeIntroduction(form: RegistrationForm, variant = 0): string {
  const isPackage = offerKindOf(form) === 'menu' && form.productName.includes('퀼로라');
  return isPackage ? buildIncentivePackageIntroduction({ ...form, variant }) : '';
}

/** The prices that packages had before they were sold as Pay. */
export const namesFormerPrices = ({ introduce }: RegistrationForm): boolean =>
  /베이직\s*5,?000원[\s\S]*스탠다드\s*50,?000원/.test(introduce);
