import type { RegistrationForm } from '../formFields';
import { buildIncentivePackageIntroduction } from '../offer/incentivePackages';
import { offerKindOf } from '../offer/offerSubject';
import { nameOfNews, newsSubject } from './featureCopy';

/** Who may come, when and how stands on the event's page already. */
function introduceGeneral(form: RegistrationForm): string {
  const name = nameOfNews(form);
  const sentences = [`${name}.`, newsSubject(form), '궁금한 점은 아래 문의방법으로 편하게 물어봐 주세요.'];
  return name && sentences.filter(Boolean).join(' ');
}

/** The service's own, for its packages and for events without a product; empty for all that only the shop knows. */
export function writeIntroduction(form: RegistrationForm, variant = 0): string {
  if (offerKindOf(form) === 'general') return introduceGeneral(form);
  return form.productName.includes('퀼로라') ? buildIncentivePackageIntroduction({ ...form, variant }) : '';
}

/** The prices that packages had before they were sold as Pay. */
export const namesFormerPrices = ({ introduce }: RegistrationForm): boolean =>
  /베이직\s*5,?000원[\s\S]*스탠다드\s*50,?000원/.test(introduce);
