import { useShopPlace } from '@/advertiser/storeLocation/useShopPlace';
import { confirm, tell } from '@/core/notice';
import type { Coordinate } from '@/core/records/place';
import { writeForm } from '@/eventForm/formFields';
import { useNavigation } from '@/ui/navigation/useNavigation';
import { locateOffice } from './locateOffice';

const NOT_ON_MAP = '지도에서 이 주소를 찾지 못했어요. 선거사무소가 있는 곳을 지도에 표시해 주세요.';
const NOT_LOCATED = '주소의 위치를 확인하지 못했어요. 잠시 후 다시 시도해 주세요.';

const NOWHERE_YET = { address: '', point: null };

/** Calls `goOn` once the campaign's office has its point. The candidate marks it on the map where no address leads there. */
export function useLocatedOffice(goOn: () => Promise<void>): () => Promise<void> {
  const navigation = useNavigation();
  // What the candidate wrote says more than the map's name for the place.
  const takePlace = (_: string, coordinate: Coordinate) => {
    writeForm({ coordinate });
    void goOn();
  };
  const openMap = useShopPlace(NOWHERE_YET, takePlace, { title: '선거사무소 위치' });
  return async () => {
    const place = await locateOffice();
    // The candidate may have left the page meanwhile.
    if (!navigation.isFocused()) return;
    if (place.ok) return goOn();
    if (place.code !== 'coords') return tell('안내', NOT_LOCATED);
    if (await confirm('안내', NOT_ON_MAP, { yes: '지도 열기' })) openMap();
  };
}
