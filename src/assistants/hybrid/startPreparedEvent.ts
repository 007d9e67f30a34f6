import { findShop } from '@/advertiser/profile/findShop';
import type { ShopRecord } from '@/advertiser/profile/shopRecord';
import { isSameData } from '@/core/values/canonicalText';
import { textOf } from '@/core/values/read';
import { categoryInfo } from '@/eventForm/categories';
import { writeFeatureCopy } from '@/eventForm/copy/featureCopy';
import { recogniseOwnTexts } from '@/eventForm/copy/ownTexts';
import {
  type ChosenRow,
  type FormPart,
  proposeForm,
  type RegistrationForm,
  readForm,
  writeForm,
} from '@/eventForm/formFields';
import { noteMenuPictures, picturesOfMenu } from '@/eventForm/media/menuPicture';
import { chooseKioskMenu } from '@/eventForm/offer/chooseKioskMenu';
import { noteNewProduct } from '@/eventForm/offer/writeOffer';
import { applyHybridEventDraftToAtoms } from '@/eventForm/prefill/applyEventAddEngine';
import { resolveEventCategoryFromMiniHome } from '@/eventForm/prefill/fromMiniHome';
import { HYBRID_EVENT_MODE } from '@/eventForm/prefill/hybridDraft';
import { proposeShop } from '@/eventForm/prefill/loadShopDetails';
import { loadOwnedKioskMenu } from '@/menu/loadOwnedKioskMenu';
import { type MiniHomeMenuItem, type MiniHomePayload, normalizeMiniHomePayload } from '@/menu/miniHome';
import { beginRegistration } from '@/registration/funnel/beginRegistration';
import { findCategory } from '../said/category';
import { createHybridEventDraft, type HybridEventDraft } from './hybridEventDraft';
import type { HybridEventInput } from './hybridInput';
import { locateEvent } from './locateEvent';

interface Offered {
  kiosk: MiniHomePayload | null;
  menu: MiniHomeMenuItem | null;
}

export interface PreparedRegistration {
  input: HybridEventInput;
  draft: HybridEventDraft;
  /** As it was filled in, before anybody corrected it. */
  form: RegistrationForm;
}

const OTHER = categoryInfo.find(({ tag }) => tag === 'etc');

/** Something new may be sold by any shop: its own name counts before what the shop usually sells. */
async function categoryOf(
  { mode, name }: HybridEventInput,
  { kiosk }: Offered,
  shop: ShopRecord | null,
): Promise<ChosenRow | undefined> {
  if (mode === HYBRID_EVENT_MODE.GENERAL) return OTHER;
  const named = mode === HYBRID_EVENT_MODE.MANUAL && findCategory(textOf(name));
  if (named) return named;
  const known = kiosk ?? (await loadOwnedKioskMenu());
  if (known) return resolveEventCategoryFromMiniHome(normalizeMiniHomePayload(known)) || OTHER;
  return findCategory(shop?.businessName ?? '') ?? OTHER;
}

const isSameSubject = (one: HybridEventInput, other: HybridEventInput) =>
  one.mode === other.mode && one.menuId === other.menuId && textOf(one.name) === textOf(other.name);

function fillForm(draft: HybridEventDraft, menu: MiniHomeMenuItem | null, about: FormPart): void {
  const { mode, ownerConfirmed } = draft;
  applyHybridEventDraftToAtoms(draft);
  // By its price on the kiosk the registration knows the menu item again.
  if (mode === HYBRID_EVENT_MODE.KIOSK && menu) {
    chooseKioskMenu({ ...menu, name: ownerConfirmed.subject });
    writeForm({ images: picturesOfMenu(menu) });
    noteMenuPictures();
  }
  if (mode === HYBRID_EVENT_MODE.MANUAL) noteNewProduct();
  writeForm(about);
  const { businessName } = readForm();
  proposeForm({ host: businessName, organizer: businessName });
  writeForm({ isInquireChat: true });
  proposeForm({ copywrite: writeFeatureCopy(readForm()) });
  recogniseOwnTexts();
}

/**
 * Makes the prepared event the registration under way. With `former` it goes on with that one: what was corrected there
 * stays, unless the owner has changed the facts behind it since. A registration that was put aside, or belongs to
 * something else, stays as a draft. Fails when it can't be found out whose shop it is.
 */
export async function startPreparedEvent(
  input: HybridEventInput,
  offered: Offered,
  former: PreparedRegistration | null = null,
): Promise<PreparedRegistration> {
  if (former && former.form.draftId === readForm().draftId && isSameData(former.input, input)) return former;

  const shop = await findShop();
  const category = await categoryOf(input, offered, shop);
  const place = shop ? await locateEvent(textOf(input.place), shop) : {};
  const businessName = input.businessName || shop?.businessName;
  const draft = createHybridEventDraft({ ...input, businessName, industry: category?.name });

  const fill = () => {
    if (shop) proposeShop(shop);
    fillForm(draft, offered.menu, { ...place, ...(category && { category }) });
  };
  const known = former && { form: former.form, isAlike: isSameSubject(former.input, input) };
  return { input, draft, form: beginRegistration(fill, known) };
}
