import { useChosenPlace } from '@/advertiser/storeLocation/useShopPlace';
import { confirm, tell } from '@/core/notice';
import { readForm, writeForm } from '@/eventForm/formFields';
import { regionOfAddress } from '@/location/address';
import { pointOfAddress } from '@/location/geocoding';
import { useNavigation } from '@/ui/navigation/useNavigation';
import { locateOffice } from './locateOffice';

const NOT_ON_MAP = '지도에서 이 주소를 찾지 못했어요. 선거사무소가 있는 곳을 지도에 표시해 주세요.';
const NOT_LOCATED = '주소의 위치를 확인하지 못했어요. 잠시 후 다시 시도해 주세요.';

/** Calls `goOn` once the campaign's office has its point. The candidate marks it on the map where no address leads there. */
export function useLocatedOffice(goOn: () => Promise<void>): () => Promise<void> {
  const navigation = useNavigation();
  // What the candidate wrote says more than the map's name for the place.
  useChosenPlace((_, coordinate) => {
    writeForm({ coordinate });
    void goOn();
  });
  const openMap = async () => {
    const address = regionOfAddress(readForm().adress);
    const point = await pointOfAddress(address);
    if (!navigation.isFocused()) return;
    // The map begins in the city of the office, as far as it knows that.
    navigation.navigate('AdvertiserLocation', { title: '선거사무소 위치', ...(point && { shop: { address, point } }) });
  };
  return async () => {
    const place = await locateOffice();
    // The candidate may have left the page meanwhile.
    if (!navigation.isFocused()) return;
    if (place.ok) return goOn();
    if (place.code !== 'coords') return tell('안내', NOT_LOCATED);
    if (await confirm('안내', NOT_ON_MAP, { yes: '지도 열기' })) await openMap();
  };
}
