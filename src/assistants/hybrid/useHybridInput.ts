/*
 * Keeps the state behind the page on which an owner describes an event, and hands the screen the
 * actions on it. The mode decides which of two forms is edited; the kiosk mode also loads the menu
 * and selects an item from it. Preparing checks the edited form, starts the registration and opens
 * the last step with its draft. The facts come from useHybridFacts and outlast a reload, while the
 * mode, the menus and the begun registration start empty with each mount.
 */
import { useEffect, useEffectEvent, useState } from 'react';
import { idState } from '@/core/atoms/member';
import { readAtom } from '@/core/atoms/store';
import { useAskAgain, useLoader } from '@/core/loading';
import { tell } from '@/core/notice';
import { messageOf } from '@/core/values/messageOf';
import { localEventDay } from '@/eventForm/period/eventDays';
import { HYBRID_EVENT_MODE, type HybridEventMode } from '@/eventForm/prefill/hybridDraft';
import { buildEventAddNextNavParams, writeEventAddParams } from '@/eventForm/routeParams';
import { useFormField } from '@/eventForm/useForm';
import type { MiniHomeMenuItem, MiniHomePayload } from '@/menu/miniHome';
import type { EventAddRouteParams } from '@/ui/navigation/eventAddRouteParams';
import { useNavigation } from '@/ui/navigation/useNavigation';
import { useOnceAtATime } from '@/ui/useOnce';
import type { HybridEventDraft } from './hybridEventDraft';
import { aboutMenu, type HybridForm, inputOf, missingText } from './hybridForm';
import { HYBRID_GENERAL_EVENT_TYPES, validateHybridEventInput } from './hybridInput';
import { type KioskMenus, loadKioskMenus, representativeMenuOf } from './loadKioskMenus';
import { ownerOfferRefusal } from './ownerOffer';
import { type PreparedRegistration, startPreparedEvent } from './startPreparedEvent';
import { type HybridFacts, useHybridFacts } from './useHybridFacts';

/** What the last step is opened with: it shows the event at once, and only rehearses its approval. */
const stepOf = (params: EventAddRouteParams, draft: HybridEventDraft): EventAddRouteParams => {
  const { eventKind, communityType } = draft.eventAddEngine.EventAdd1 ?? {};
  // The kind goes out under two names, eventKind and event_kind; both must carry the same value.
  return buildEventAddNextNavParams(params, {
    registrationKind: 'shop',
    myId: readAtom(idState),
    resumeKioskSelection: false,
    hybridMode: draft.mode,
    hybridDraft: draft,
    eventKind,
    event_kind: eventKind,
    communityType,
    hybridAutoPreview: true,
    hybridApprovalDryRun: true,
    eventAddNavDirection: 'forward',
  });
};

/** The chosen item on the menu as it is now, unless what was confirmed about it has changed there or is out of date. */
function findAgain({ menu, kiosk: { startDate } }: HybridFacts, { menuItems }: MiniHomePayload) {
  const found = menuItems.find(({ id }) => id === menu?.id);
  // With no item chosen and none found, both comparisons are undefined against undefined and hold.
  // That is why the result below also asks that an item was found.
  const isSame = found?.name === menu?.name && found?.unitPrice === menu?.unitPrice;
  // A start date of today still counts. An earlier one makes the loader select the item anew,
  // which fills the kiosk form again.
  return { found, isSame: found !== undefined && isSame && startDate >= localEventDay() };
}

/** What the owner has said so far of the event that is to be prepared, and what they can do about it. */
export function useHybridInput(params: EventAddRouteParams) {
  const navigation = useNavigation<'EventAddHybridInput'>();
  const [mode, setMode] = useState<HybridEventMode | null>(null);
  const { facts, change: changeFacts, forgetKept } = useHybridFacts();
  const [menus, setMenus] = useState<KioskMenus | null>(null);
  const [isLoading, setIsLoading] = useState(false);
  /** The registration that this page has begun. */
  const [prepared, setPrepared] = useState<PreparedRegistration | null>(null);
  const [draftId] = useFormField('draftId');
  const kiosk = menus?.draft ?? null;
  // Looked up by id in the menu that is loaded, so it stays null until then, even if the facts
  // already hold an item.
  const menu = kiosk?.menuItems.find(({ id }) => id === facts.menu?.id) ?? null;
  // Before a mode is chosen this is the typed form as well; only the kiosk mode has a form of its
  // own.
  const filled = mode === HYBRID_EVENT_MODE.KIOSK ? 'kiosk' : 'typed';
  const form = facts[filled];

  // The changes are merged into the former facts, not into those of this render, so two calls in a
  // row don't undo each other.
  const change = (changes: Partial<HybridForm>) =>
    changeFacts((former) => ({ [filled]: { ...former[filled], ...changes } }));

  const selectMenu = (item: MiniHomeMenuItem, shop: MiniHomePayload) => {
    // What aboutMenu gives replaces the same fields of the kiosk form. Its other fields and the
    // whole typed form stay.
    changeFacts((former) => ({ menu: item, kiosk: { ...former.kiosk, ...aboutMenu(item, shop) } }));
    console.log('[HYBRID_MENU_SELECTED]', { menuId: item.id });
  };

  const loader = useLoader<KioskMenus>((loaded) => {
    // Where the menu couldn't be loaded this time, the one that was loaded before stays.
    const known = !loaded.draft && loaded.source === 'cache' && menus ? menus : loaded;
    setMenus(known);
    const { source, draft } = known;
    console.log('[HYBRID_KIOSK_MENU_LOADED]', { source, count: draft?.menuItems.length ?? 0 });
    if (!draft) return;
    // An item confirmed at 3,000 won that now costs 3,500 is found by its id but isn't the same,
    // so it is selected again with the new price. One that has left the menu gives way to the
    // representative item. An unchanged one isn't selected again, which keeps the owner's own
    // edits of the kiosk form.
    const { found, isSame } = findAgain(facts, draft);
    const item = found ?? representativeMenuOf(draft);
    if (item && !isSame) selectMenu(item, draft);
  });

  // Failures end here in a warning, so enterKiosk can clear its loading flag after a failed load
  // too.
  const loadMenus = () =>
    loader
      .load('kiosk menu', () => loadKioskMenus(params))
      .catch((error) => console.warn('[HYBRID_KIOSK_MENU]', messageOf(error)));
  const enterKiosk = () => {
    setMode(HYBRID_EVENT_MODE.KIOSK);
    setIsLoading(true);
    void loadMenus().then(() => setIsLoading(false));
  };
  // The menu is unknown when the answer came from the cache and held no draft. Asking again goes
  // through loadMenus rather than enterKiosk, so the loading flag isn't raised for it.
  const isUnknown = mode === HYBRID_EVENT_MODE.KIOSK && menus?.source === 'cache' && !menus.draft;
  useAskAgain(isUnknown, () => void loadMenus());

  const selectMode = (chosen: HybridEventMode) => {
    console.log('[HYBRID_MODE_SELECTED]', { mode: chosen });
    if (chosen === HYBRID_EVENT_MODE.KIOSK) return enterKiosk();
    setMode(chosen);
    // A type that is already chosen stays; only an empty one takes the first of the list.
    if (chosen === HYBRID_EVENT_MODE.GENERAL && !form.eventType) change({ eventType: HYBRID_GENERAL_EVENT_TYPES[0] });
  };

  // As an effect event it can be called from the effect without being a dependency. The effect
  // thus runs on new params, not on each render that creates another enterKiosk.
  const resume = useEffectEvent(enterKiosk);
  useEffect(() => {
    if (params.resumeKioskSelection) resume();
  }, [params]);

  /** To the choice of the way, where everything typed stays, and from there out of the page. */
  const goBack = () => {
    if (!mode) return navigation.leave();
    console.log('[HYBRID_MODE_SELECTION_RETURN]');
    loader.forget();
    setIsLoading(false);
    setMode(null);
  };

  /** The registration has been given up: nothing of it waits for the owner any more. */
  const leaveGivenUp = () => {
    // This removes the stored entry, not the facts in memory: a later change would save them
    // again.
    forgetKept();
    goBack();
  };

  const [prepare, isPreparing] = useOnceAtATime(async () => {
    if (!mode) return;
    const input = inputOf(mode, form, { kiosk, menu });
    // Missing fields are told before a refused offer, so the owner gets one notice at a time and
    // nothing has been started yet.
    const { missing } = validateHybridEventInput(input);
    if (missing.length > 0) return void tell('필수 입력 확인', missingText(missing, mode));
    const refusal = ownerOfferRefusal(input);
    if (refusal) return void tell('혜택 확인', refusal);
    // The preview goes on to the board, which shows the whole menu.
    const origin = mode === HYBRID_EVENT_MODE.KIOSK ? { ...params, kioskDraft: { ...kiosk } } : params;
    try {
      // An earlier registration of this page is passed along. The stored facts are forgotten only
      // once this call has succeeded; after a failure they are still there, as the notice
      // promises.
      const registration = await startPreparedEvent(input, { kiosk, menu }, prepared);
      setPrepared(registration);
      forgetKept();
      const next = stepOf(origin, registration.draft);
      writeEventAddParams(next);
      console.log('[HYBRID_DRAFT_READY]', { mode, menuId: registration.draft.ownerConfirmed.menuId });
      // The owner may have left while the registration was being made; the step is then not pushed
      // over another page.
      if (navigation.isFocused()) navigation.push('EventAdd9', next);
    } catch (error) {
      console.warn('[HYBRID_DRAFT]', messageOf(error));
      void tell('매장 정보 확인', '매장 정보를 불러오지 못했어요. 적은 내용은 그대로 있으니 잠시 후 다시 눌러 주세요.');
    }
  });

  // hasBegun holds only while the form's draftId is still that of the registration begun here.
  return {
    ...{ mode, form, kiosk, menu, isLoading, isPreparing },
    source: menus?.source ?? null,
    hasBegun: prepared !== null && prepared.form.draftId === draftId,
    ...{ change, selectMode, goBack, leaveGivenUp, prepare },
    loadMenus: enterKiosk,
    // Does nothing until a menu is loaded.
    selectMenu: (item: MiniHomeMenuItem) => kiosk && selectMenu(item, kiosk),
  };
}

export type HybridInput = ReturnType<typeof useHybridInput>;
