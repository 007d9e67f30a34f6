import { canonicalText } from '@/core/values/canonicalText';
import { isRow, numberOf, type Row, readList, readRecord, readText, textOf } from '@/core/values/read';

/** What a draft says itself; the copies of it in older previews are outdated. */
const SAID_BY_FORM = [
  'title',
  'isExceptProduct',
  'productName',
  'originPrice',
  'salePrice',
  'copywrite',
  'introduce',
  'startDate',
  'endDate',
  'businessName',
  'adress',
  'detailAdress',
  'coordinate',
  'category',
  'locationShowRange',
  'isAllday',
  'openHour',
  'closeHour',
  'isHolidayWeekend',
  'weekendOpenHour',
  'weekendCloseHour',
  'isInquireChat',
  'isInquirePhone',
];

/** Drafts keep the menu under one of several names; the first that holds any counts. */
export function menuIn({ menuItems, menus, editableMenuItems, eventAddRouteParams, previewData }: Row): unknown[] {
  const copies = [readList(eventAddRouteParams, 'menus'), readList(previewData, 'menuItems')];
  const lists = [menuItems, menus, editableMenuItems, ...copies];
  return lists.find((list): list is unknown[] => Array.isArray(list) && list.length > 0) ?? [];
}

/** The draft with one menu and one preview, however its parameters came to hold them. */
export function normalizeSavedEventDraft<Draft>(draft: Draft): Draft {
  const flowParams = readRecord(draft, 'flowParams');
  if (!isRow(draft) || !flowParams) return draft;
  const menuItems = menuIn(flowParams);
  const price = numberOf(draft.originPrice);
  const selectedMainItem = menuItems.find(
    (item) =>
      price !== null &&
      readText(item, 'name') === textOf(draft.productName) &&
      numberOf(readText(item, 'price', 'unitPrice')) === price,
  );
  const said = Object.fromEntries(SAID_BY_FORM.filter((name) => name in draft).map((name) => [name, draft[name]]));
  const derived = {
    previewData: { ...readRecord(flowParams, 'previewData'), ...said, menuItems },
    menuItems,
    menus: menuItems,
    ...(selectedMainItem !== undefined && { selectedMainItem }),
  };
  const eventAddRouteParams = { ...readRecord(flowParams, 'eventAddRouteParams'), ...derived };
  return { ...draft, flowParams: { ...flowParams, ...derived, eventAddRouteParams } };
}

export const savedEventDraftMatches = (one: unknown, other: unknown): boolean =>
  Boolean(one && other) &&
  canonicalText(normalizeSavedEventDraft(one)) === canonicalText(normalizeSavedEventDraft(other));
