import { useEffect, useEffectEvent, useRef, useState } from 'react';
import { useLoader } from '@/core/loading';
import { tell } from '@/core/notice';
import type { MemberId } from '@/core/records/member';
import { pickShopLogo } from './pickShopLogo';
import { changesOf, findFault, type Shop, type ShopInformation } from './shopInformation';
import { loadShop, saveShop } from './shopRequests';

const hasChanged = (shop: Shop) =>
  shop.newLogo !== null || Object.values(changesOf(shop)).some((value) => value !== null);

/** The advertiser's shop as this screen shows and changes it. */
export function useShop(myId: MemberId) {
  /** A text says why there is none; null while it is on its way. */
  const [shop, setShop] = useState<Shop | string | null>(null);
  /** As it was shown when the advertiser began to change it. */
  const [before, setBefore] = useState<Shop | null>(null);
  const [isSaving, setIsSaving] = useState(false);
  const isSending = useRef(false);
  const loader = useLoader<Shop | string>(setShop);

  const load = () => {
    setShop(null);
    void loader.load('', () => loadShop(myId));
  };
  const loadFirst = useEffectEvent(load);
  useEffect(() => loadFirst(), []);

  const change = (changes: Partial<ShopInformation>) =>
    setShop((now) => (now && typeof now === 'object' ? { ...now, current: { ...now.current, ...changes } } : now));

  const changeLogo = async () => {
    const newLogo = await pickShopLogo();
    if (newLogo) setShop((now) => (now && typeof now === 'object' ? { ...now, newLogo } : now));
  };

  const cancel = () => {
    if (isSending.current) return;
    setShop(before);
    setBefore(null);
  };

  const save = async () => {
    if (!shop || typeof shop === 'string' || isSending.current) return;
    const fault = findFault(shop.current);
    if (fault) return tell(fault.title, fault.message);
    if (!hasChanged(shop)) {
      setBefore(null);
      return tell('저장할 변경사항이 없습니다.', '수정한 항목이 있으면 저장할 수 있습니다.');
    }
    isSending.current = true;
    setIsSaving(true);
    const refusal = await saveShop(myId, shop);
    isSending.current = false;
    setIsSaving(false);
    if (!refusal) {
      const logo = shop.newLogo?.uri ?? shop.logo;
      setShop({ ...shop, saved: shop.current, logo, newLogo: null, updatedAt: Date.now(), source: 'server' });
      setBefore(null);
    }
    return tell('정보 수정', refusal || '광고주 정보가 저장되었습니다.');
  };

  return {
    shop,
    isEditing: before !== null,
    isSaving,
    load,
    edit: () => shop && typeof shop === 'object' && setBefore(shop),
    change,
    changeLogo,
    cancel,
    save,
  };
}
