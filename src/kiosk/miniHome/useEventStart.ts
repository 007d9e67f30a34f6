import { isAdvertiserState } from '@/core/atoms/advertiser';
import { idState } from '@/core/atoms/member';
import { readAtom } from '@/core/atoms/store';
import { tell } from '@/core/notice';
import { messageOf } from '@/core/values/messageOf';
import type { MiniHomeMenuItem } from '@/menu/miniHome';
import { t } from '@/ui/copy/t';
import { useNavigation } from '@/ui/navigation/useNavigation';
import { useOnceAtATime } from '@/ui/useOnce';
import { loadEventPart } from '../eventPart';
import type { WayBack } from '../routeParams';
import { type ShopPage, saveShopPage } from './shopPage';

/** The ways from the merchant's page into the registration of an event. */
export function useEventStart(page: ShopPage, { returnTo, returnParams }: WayBack) {
  const navigation = useNavigation();
  const [orTell, isGoingOn] = useOnceAtATime(async (work: () => Promise<void>) => {
    try {
      await work();
    } catch (error) {
      console.warn('[KIOSK_EVENT_ADD_RETURN] failed', messageOf(error));
      void tell('', t('KIOSK_APPLY_DRAFT_FAIL'));
    }
  });

  /** Back to the step that wanted the menu, perhaps for one item of it. */
  const goOn = (item?: MiniHomeMenuItem) =>
    orTell(async () => {
      if (!returnTo) return;
      await saveShopPage(readAtom(idState), page);
      const { takeMiniHome } = await loadEventPart();
      const params = await takeMiniHome(page, { item, returnParams });
      console.log('[KIOSK_EVENT_ADD_RETURN]', { returnTo });
      if (params && navigation.isFocused()) navigation.popTo(returnTo, params);
    });

  const startWithItem = (item: MiniHomeMenuItem) =>
    orTell(async () => {
      const { takeMiniHomeItem } = await loadEventPart();
      if (!(await takeMiniHomeItem(page, item)) || !navigation.isFocused()) return;
      const mode = readAtom(isAdvertiserState) === true ? 'existing_advertiser_ai' : 'new_advertiser';
      navigation.push('OneClickOnboarding', { from: 'MiniHomepage', mode });
    });

  return {
    isGoingOn,
    goOn: () => goOn(),
    /** The registration that is under way goes on with the item; without one a new one begins. */
    startWithItem: returnTo ? goOn : startWithItem,
  };
}
