import { useChosenPlace } from '@/advertiser/storeLocation/useShopPlace';
import type { KnownShop } from '@/advertiser/storeLocation/useStorePlace';
import { confirm, tell } from '@/core/notice';
import type { Coordinate } from '@/core/records/place';
import { readForm, writeForm } from '@/eventForm/formFields';
import { regionIn, regionOfAddress } from '@/location/address';
import { pointOfAddress } from '@/location/geocoding';
import { SIDO_CENTER_BY_NAME } from '@/location/koreaRegions';
import { useNavigation } from '@/ui/navigation/useNavigation';
import { regionOfRace } from '../identity/candidateIdentity';
import { locateOffice } from './locateOffice';

const NOT_ON_MAP = '지도에서 이 주소를 찾지 못했어요. 선거사무소가 있는 곳을 지도에 표시해 주세요.';
const NOT_LOCATED = '주소의 위치를 확인하지 못했어요. 잠시 후 다시 시도해 주세요.';

const IS_THERE = { yes: '이곳이 맞아요', no: '지도 다시 열기' };

/** Why a place on the map may not be where the office is; empty where nothing speaks against it. */
function doubtAbout(found: string): string {
  if (!regionIn(found).sdName) return '';
  const [marked, written] = [regionOfAddress(found), regionOfAddress(readForm().adress)];
  if (marked === found) return `지도를 움직이지 않아 ‘${found}’의 한가운데가 표시되어 있어요.`;
  return marked !== written ? `지도에 표시한 곳은 ‘${marked}’인데, 적어 주신 주소는 ‘${written}’예요.` : '';
}

/**
 * Where the map begins: in the city of the office or its province, or else where the race is. Only for somebody who has
 * named neither does it begin where the phone is.
 */
async function findStart(): Promise<KnownShop | null> {
  const { adress, detailAdress } = readForm();
  const office = regionOfAddress(adress);
  const { sdName, region } = regionIn(office).sdName
    ? { ...regionIn(office), region: office }
    : regionOfRace(detailAdress, adress);
  const point = sdName ? await pointOfAddress(region) : null;
  if (point) return { address: region, point };
  const centre = SIDO_CENTER_BY_NAME[sdName];
  return centre ? { address: sdName, point: centre } : null;
}

/** Calls `goOn` once the campaign's office has its point. The candidate marks it on the map where no address leads there. */
export function useLocatedOffice(goOn: () => Promise<void>): () => Promise<void> {
  const navigation = useNavigation();
  const openMap = async () => {
    const shop = await findStart();
    if (navigation.isFocused())
      navigation.navigate('AdvertiserLocation', { title: '선거사무소 위치', ...(shop && { shop }) });
  };
  // What the candidate wrote says more than the map's name for the place.
  const takePlace = async (found: string, coordinate: Coordinate) => {
    const doubt = doubtAbout(found);
    if (doubt && !(await confirm('위치 확인', `${doubt} 선거사무소가 그곳에 있나요?`, IS_THERE))) return openMap();
    writeForm({ coordinate });
    await goOn();
  };
  useChosenPlace((found, coordinate) => void takePlace(found, coordinate));
  return async () => {
    const place = await locateOffice();
    // The candidate may have left the page meanwhile.
    if (!navigation.isFocused()) return;
    if (place.ok) return goOn();
    if (place.code !== 'coords') return tell('안내', NOT_LOCATED);
    if (await confirm('안내', NOT_ON_MAP, { yes: '지도 열기' })) await openMap();
  };
}
