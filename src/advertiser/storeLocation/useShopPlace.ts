import { useEffect, useRef } from 'react';
import { advertiserAdressState, advertiserCoordinateState } from '@/core/atoms/advertiser';
import { readAtom, resetAtom, writeAtom } from '@/core/atoms/store';
import type { Coordinate } from '@/core/records/place';
import { useNavigation } from '@/ui/navigation/useNavigation';
import { useWhileInFront } from '@/ui/navigation/useWhileInFront';
import type { KnownShop } from './useStorePlace';

/**
 * Opens the map on which the advertiser finds the shop, where it is now. The map writes into the fields of a
 * registration, which gets them back as they were.
 */
export function useShopPlace(
  { address, point }: KnownShop,
  onChoose: (address: string, coordinate: Coordinate) => void,
): () => void {
  const navigation = useNavigation();
  const giveBack = useRef<(() => void) | null>(null);

  useWhileInFront(() => {
    if (!giveBack.current) return;
    const chosen = readAtom(advertiserAdressState);
    const coordinate = readAtom(advertiserCoordinateState);
    giveBack.current();
    if (chosen && coordinate) onChoose(chosen, coordinate);
  });
  useEffect(() => () => giveBack.current?.(), []);

  return () => {
    const adress = readAtom(advertiserAdressState);
    const coordinate = readAtom(advertiserCoordinateState);
    giveBack.current = () => {
      giveBack.current = null;
      writeAtom(advertiserAdressState, adress);
      writeAtom(advertiserCoordinateState, coordinate);
    };
    resetAtom(advertiserAdressState);
    resetAtom(advertiserCoordinateState);
    navigation.navigate('AdvertiserLocation', address ? { shop: { address, point } } : undefined);
  };
}
