import { useEffect, useEffectEvent, useState } from 'react';
import { idState } from '@/core/atoms/member';
import { readAtom } from '@/core/atoms/store';
import { useLoader } from '@/core/loading';
import { tell } from '@/core/notice';
import { messageOf } from '@/core/values/messageOf';
import type { MiniHomeMenuItem, MiniHomePayload } from '@/menu/miniHome';
import { HYBRID_EVENT_MODE, type HybridEventMode } from '@/registration/form/hybridDraft';
import { buildEventAddNextNavParams, writeEventAddParams } from '@/registration/funnel/routeParams';
import type { EventAddRouteParams } from '@/ui/navigation/eventAddRouteParams';
import { useNavigation } from '@/ui/navigation/useNavigation';
import { createHybridEventDraft, type HybridEventDraft, MissingFieldsError } from './hybridEventDraft';
import { aboutMenu, EMPTY_HYBRID_FORM, type HybridForm, inputOf, missingText } from './hybridForm';
import { HYBRID_GENERAL_EVENT_TYPES } from './hybridInput';
import { type KioskMenus, loadKioskMenus, representativeOf } from './loadKioskMenus';
import { startPreparedEvent } from './startPreparedEvent';

/** What the last step is opened with: it shows the event at once, and only rehearses its approval. */
const stepOf = (params: EventAddRouteParams, draft: HybridEventDraft): EventAddRouteParams => {
  const { eventKind, communityType } = draft.eventAddEngine.EventAdd1 ?? {};
  return buildEventAddNextNavParams(params, {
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

/** What the owner has said so far of the event that is to be prepared, and what they can do about it. */
export function useHybridInput(params: EventAddRouteParams) {
  const navigation = useNavigation<'EventAddHybridInput'>();
  const [mode, setMode] = useState<HybridEventMode | null>(null);
  const [form, setForm] = useState(EMPTY_HYBRID_FORM);
  const [menus, setMenus] = useState<KioskMenus | null>(null);
  const [menu, setMenu] = useState<MiniHomeMenuItem | null>(null);
  const [isLoading, setIsLoading] = useState(false);
  const [isPreparing, setIsPreparing] = useState(false);
  /** The registration that this page has begun. */
  const [draftId, setDraftId] = useState('');
  const kiosk = menus?.draft ?? null;

  const change = (changes: Partial<HybridForm>) => setForm((former) => ({ ...former, ...changes }));

  const selectMenu = (item: MiniHomeMenuItem, shop: MiniHomePayload) => {
    setMenu(item);
    change(aboutMenu(item, shop));
    console.log('[HYBRID_MENU_SELECTED]', { menuId: item.id });
  };

  const loader = useLoader<KioskMenus>((found) => {
    // A menu that couldn't be had this time is still the shop's menu.
    const known = !found.draft && found.source === 'cache' && menus ? menus : found;
    setMenus(known);
    const { source, draft } = known;
    console.log('[HYBRID_KIOSK_MENU_LOADED]', { source, count: draft?.menuItems.length ?? 0 });
    const representative = draft && representativeOf(draft);
    if (representative) selectMenu(representative, draft);
  });

  const enterKiosk = () => {
    setMode(HYBRID_EVENT_MODE.KIOSK);
    setIsLoading(true);
    void loader
      .load('kiosk menu', () => loadKioskMenus(params))
      .catch((error) => console.warn('[HYBRID_KIOSK_MENU]', messageOf(error)))
      .then(() => setIsLoading(false));
  };

  const selectMode = (chosen: HybridEventMode) => {
    console.log('[HYBRID_MODE_SELECTED]', { mode: chosen });
    if (chosen === HYBRID_EVENT_MODE.KIOSK) return enterKiosk();
    setMode(chosen);
    if (chosen === HYBRID_EVENT_MODE.GENERAL) change({ eventType: HYBRID_GENERAL_EVENT_TYPES[0] });
  };

  const resume = useEffectEvent(enterKiosk);
  useEffect(() => {
    if (params.resumeKioskSelection) resume();
  }, [params]);

  /** To the choice of the way, where everything typed stays, and from there out of the page. */
  const goBack = () => {
    if (!mode) return navigation.leave();
    console.log('[HYBRID_MODE_SELECTION_RETURN]');
    // A menu that comes now would write over what is typed for another way.
    loader.forget();
    setIsLoading(false);
    setMode(null);
    setMenu(null);
  };

  const prepare = async () => {
    if (!mode || isPreparing) return;
    setIsPreparing(true);
    // The preview goes on to the board, which shows the whole menu.
    const origin = menu ? { ...params, kioskDraft: { ...kiosk } } : params;
    try {
      const draft = createHybridEventDraft(inputOf(mode, form, { kiosk, menu }));
      setDraftId(await startPreparedEvent(draft, { kiosk, menu }, draftId));
      const next = stepOf(origin, draft);
      writeEventAddParams(next);
      console.log('[HYBRID_DRAFT_READY]', { mode, menuId: draft.ownerConfirmed.menuId });
      if (navigation.isFocused()) navigation.push('EventAdd9', next);
    } catch (error) {
      const isIncomplete = error instanceof MissingFieldsError;
      void tell('필수 입력 확인', isIncomplete ? missingText(error.missing, mode) : '입력을 확인해주세요.');
    }
    setIsPreparing(false);
  };

  return {
    ...{ mode, form, kiosk, menu, isLoading, isPreparing },
    source: menus?.source ?? null,
    hasBegun: draftId !== '',
    ...{ change, selectMode, goBack, prepare },
    loadMenus: enterKiosk,
    selectMenu: (item: MiniHomeMenuItem) => kiosk && selectMenu(item, kiosk),
  };
}

export type HybridInput = ReturnType<typeof useHybridInput>;
