import type { RegistrationForm } from '../formFields';
import { buildIncentivePackageIntroduction } from '../offer/incentivePackages';
import { offerKindOf } from '../offer/offerSubject';
import { nameOfNews, newsSubject } from './featureCopy';

/** What its author has said of a notice or a gathering, line by line. */
function introduceGeneral(form: RegistrationForm): string {
  const { target, method, host, startDate, endDate, benefit } = form;
  const name = nameOfNews(form);
  const subject = newsSubject(form);
  const facts = [
    ['대상', target],
    ['방법', method],
    ['기간', startDate && endDate && `${startDate} ~ ${endDate}`],
    ['혜택', benefit.filter((line) => line.trim()).join(', ')],
    ['주최', host],
  ];
  const lines = facts.flatMap(([label, fact = '']) => (fact.trim() ? `${label}: ${fact.trim()}` : []));
  return name && lines.length > 0 ? [`${name}${subject && `. ${subject}`}`, '', ...lines].join('\n') : '';
}

/** Known beforehand for the service's own packages, and for what was described in words. Other offers only their shop knows. */
export function writeIntroduction(form: RegistrationForm, variant = 0): string {
  if (offerKindOf(form) === 'general') return introduceGeneral(form);
  return form.productName.includes('퀼로라') ? buildIncentivePackageIntroduction({ ...form, variant }) : '';
}

/** The prices that packages had before they were sold as Pay. */
export const namesFormerPrices = ({ introduce }: RegistrationForm): boolean =>
  /베이직\s*5,?000원[\s\S]*스탠다드\s*50,?000원/.test(introduce);
