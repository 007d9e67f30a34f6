import { splitPhoneNumbers } from '@/core/text/phoneNumbers';
import { type Row, readRecord, readText } from '@/core/values/read';
import { categoryInfo, locationShowRange } from '../categories';
import {
  type FormFieldName,
  type FormPart,
  formOf,
  proposeForm,
  type RegistrationForm,
  writeForm,
} from '../formFields';
import { fieldsOfKind, offerKindOf } from '../offer/offerSubject';
import { writePreparedOffer } from '../offer/preparedOffer';
import { withRadius } from '../reach/exposureRange';

/** Where the record holds each field. It has a block for every step, named by the step's route. */
const PLACES = {
  eventKind: ['EventAdd1', 'eventKind'],
  communityType: ['EventAdd1', 'communityType'],
  title: ['EventAdd2', 'title'],
  isExceptProduct: ['EventAdd3', 'isExceptProduct'],
  productName: ['EventAdd3', 'productName'],
  originPrice: ['EventAdd3', 'originPrice'],
  salePrice: ['EventAdd3', 'salePrice'],
  salePercent: ['EventAdd3', 'salePercent'],
  benefit: ['EventAdd3', 'benefits'],
  name: ['EventAdd3', 'eventName'],
  target: ['EventAdd3', 'eventTarget'],
  method: ['EventAdd3', 'eventMethod'],
  images: ['EventAdd4', 'images'],
  startDate: ['EventAdd5', 'startDate'],
  endDate: ['EventAdd5', 'endDate'],
  copywrite: ['EventAdd7', 'copywrite'],
  introduce: ['EventAdd8', 'introduce'],
  phoneNumber: ['EventAdd9', 'phone'],
  email: ['EventAdd9', 'email'],
  isInquirePhone: ['EventAdd9', 'isInquirePhone'],
  isInquireEmail: ['EventAdd9', 'isInquireEmail'],
  isInquireChat: ['EventAdd9', 'isInquireChat'],
} satisfies Partial<Record<FormFieldName, [step: string, field: string]>>;

type EngineForm = Pick<RegistrationForm, keyof typeof PLACES>;

/** The form as the record proposes it; what it leaves out is empty. */
export function formOfEngine(engine: Row): EngineForm {
  const found = Object.entries(PLACES).map(([name, [step, field]]) => [name, readRecord(engine, step)?.[field]]);
  const form = formOf(Object.fromEntries(found));
  return Object.fromEntries(Object.keys(PLACES).map((name) => [name, form[name as FormFieldName]])) as EngineForm;
}

/** The channels by which the shop's number can be asked; a landline takes no text messages. */
export function inquiriesBy(phone: unknown): FormPart {
  const { mobile, landline } = splitPhoneNumbers(phone);
  return {
    phoneNumber: mobile,
    isInquirePhone: mobile !== '',
    landlinePhoneNumber: landline,
    isLandlineSelected: landline !== '',
  };
}

/**
 * Puts the event that a kiosk or an assistant has drafted in the place of the one in the form. False when the record
 * holds none, and nothing was touched.
 */
export function applyHybridEventDraftToAtoms(record: Row): boolean {
  const engine = readRecord(record, 'eventAddEngine');
  if (!engine) return false;
  const { productName, originPrice, salePercent, salePrice, ...form } = formOfEngine(engine);
  writePreparedOffer({ productName, originPrice, salePercent, salePrice });
  const { category, locationShowRange: range } = readRecord(engine, 'EventAdd1') ?? {};
  const rowOf = (rows: typeof categoryInfo, chosen: unknown) => rows.find(({ tag }) => tag === readText(chosen, 'tag'));
  const chosenCategory = rowOf(categoryInfo, category);
  const chosenRange = rowOf(locationShowRange, range);
  // Drafts propose a distance by the name of the range, "동네 3km". Its owner has yet to decide on it.
  const radiusKm = Number(/(\d+)km/.exec(readText(range, 'name'))?.[1]) || undefined;
  writeForm({
    ...form,
    ...(chosenCategory && { category: chosenCategory }),
    ...(chosenRange && { locationShowRange: radiusKm ? withRadius(chosenRange, radiusKm) : chosenRange }),
    ...fieldsOfKind(offerKindOf(form)),
    name: form.name || form.title,
    method: form.method || readText(readRecord(record, 'cta'), 'type'),
    ...(form.isInquirePhone && inquiriesBy(form.phoneNumber)),
    kioskId: readText(readRecord(record, 'ownerConfirmed'), 'kioskId') || readText(record, 'kioskId'),
  });
  const shop = readRecord(record, 'advertiserInfo');
  proposeForm({
    businessName: readText(shop, 'businessName', 'name'),
    adress: readText(shop, 'address', 'adress'),
    detailAdress: readText(shop, 'detailAddress', 'detailAdress'),
    homepageUrl: readText(shop, 'homepage', 'homepageUrl'),
  });
  return true;
}
