import type { RegistrationForm } from '../formFields';
import { buildIncentivePackageIntroduction } from '../offer/incentivePackages';
import { textRefusal } from '../textLimits';

export const introductionRefusal = ({ introduce }: RegistrationForm): string =>
  textRefusal('introduce', introduce, 'registration');

/** Only the service's own packages have an introduction that is known beforehand; all others are written by the shop. */
export const writeIntroduction = (form: RegistrationForm, variant = 0): string =>
  form.productName.includes('퀼로라') ? buildIncentivePackageIntroduction({ ...form, variant }) : '';

/** The prices that packages had before they were sold as Pay. */
export const namesFormerPrices = ({ introduce }: RegistrationForm): boolean =>
  /베이직\s*5,?000원[\s\S]*스탠다드\s*50,?000원/.test(introduce);
