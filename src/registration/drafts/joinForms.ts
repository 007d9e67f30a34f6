import { canonicalText } from '@/core/values/canonicalText';
import type { FormFieldName, RegistrationForm } from '../form/formFields';

/** Values that are only true of each other: the price of one menu is wrong beside the name of another. */
const TOGETHER: FormFieldName[][] = [
  [
    'isExceptProduct',
    'eventKind',
    'productName',
    'kioskConfirmedRegularPrice',
    'originPrice',
    'salePercent',
    'salePrice',
    'canonicalSubject',
    'submissionMeta',
  ],
  ['adress', 'detailAdress', 'coordinate'],
  ['startDate', 'endDate'],
  ['isAllday', 'openHour', 'closeHour', 'isHolidayWeekend', 'weekendOpenHour', 'weekendCloseHour'],
];

/** The newer form, with what was changed here since `known`, which both began with. */
export function joinForms(here: RegistrationForm, known: RegistrationForm, newer: RegistrationForm): RegistrationForm {
  const isChanged = (name: FormFieldName) => here[name] !== known[name];
  const names = (Object.keys(here) as FormFieldName[]).filter((name) =>
    (TOGETHER.find((part) => part.includes(name)) ?? [name]).some(isChanged),
  );
  return { ...newer, ...Object.fromEntries(names.map((name) => [name, here[name]])) };
}

/** Whether an advertiser would see a difference: each tab has its own addresses for the same pictures. */
export const readsTheSame = (one: RegistrationForm, other: RegistrationForm): boolean =>
  textOfForm(one) === textOfForm(other);

const textOfForm = (form: RegistrationForm) => canonicalText(form).replace(/"blob:[^"]*"/g, '""');
