import { atom, readAtom, resetAtom } from '@/core/atoms/store';
import type { Coordinate } from '@/core/records/place';
import { useNavigation } from '@/ui/navigation/useNavigation';
import { useWhileInFront } from '@/ui/navigation/useWhileInFront';
import type { KnownShop } from './useStorePlace';

/** What was confirmed on the map, until the screen beneath it takes it. */
export const chosenShopPlaceState = atom<{ address: string; point: Coordinate } | null>({
  key: 'chosenShopPlaceState',
  lasts: 'session',
  default: null,
});

type OnChoose = (address: string, point: Coordinate) => void;

/** Brings back what was chosen on the map that this screen has opened. */
export function useChosenPlace(onChoose: OnChoose): void {
  useWhileInFront(() => {
    const chosen = readAtom(chosenShopPlaceState);
    if (!chosen) return;
    resetAtom(chosenShopPlaceState);
    onChoose(chosen.address, chosen.point);
  });
}

/** Opens the map on which the advertiser finds the shop, where it is now, and brings back what they choose there. */
export function useShopPlace(
  { address, point }: KnownShop,
  onChoose: OnChoose,
  options: { title?: string; isCompanyStep?: boolean } = {},
): () => void {
  const navigation = useNavigation();
  useChosenPlace(onChoose);
  return () => navigation.navigate('AdvertiserLocation', { ...options, ...(address && { shop: { address, point } }) });
}
