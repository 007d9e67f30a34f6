import { toast } from '@/core/notice';
import { canonicalText } from '@/core/values/canonicalText';
import { joinFields } from '@/core/values/joinChanges';
import { isRow } from '@/core/values/read';

/** Values that are only true of each other: the price of one menu is wrong beside the name of another. */
const TOGETHER: string[][] = [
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
  ['region', 'sdName', 'sggName', 'wiwName', 'necAddr'],
  ['choices', 'correctIndex'],
  ['pledge', 'pledgeNote'],
  ['introduce', 'followedPledges'],
];

/**
 * The newer form, with what was changed here since `known`, which both began with. It does for whatever holds some of
 * a registration's fields, such as an event that is edited.
 */
export const joinForms = <Form extends object>(here: Form, known: Form, newer: Form): Form =>
  joinFields(here, known, newer, TOGETHER);

/** The same where some fields are records themselves, such as what an event says of a candidate: they are joined alike. */
export function joinWithParts<Form extends object>(
  parts: readonly (keyof Form & string)[],
  here: Form,
  known: Form,
  newer: Form,
): Form {
  const joined = parts.flatMap((name) => {
    const [own, former, other] = [here[name], known[name], newer[name]];
    return isRow(own) && isRow(former) && isRow(other) ? [[name, joinForms(own, former, other)]] : [];
  });
  return { ...joinForms(here, known, newer), ...Object.fromEntries(joined) };
}

/** Says so where another tab has changed something that is shown here. */
export function tellJoined(here: object, joined: object): void {
  if (!readsTheSame(here, joined)) toast('다른 탭에서 고친 내용을 불러왔어요.');
}

/** Whether an advertiser would see a difference: each tab has its own addresses for the same pictures. */
export const readsTheSame = (one: object, other: object): boolean => textOfForm(one) === textOfForm(other);

const textOfForm = (form: object) => canonicalText(form).replace(/"blob:[^"]*"/g, '""');
