import { tell } from '@/core/notice';
import type { Coordinate } from '@/core/records/place';
import { appInfo } from '@/platform/appInfo';
import { canOpenLink, openLink } from '@/platform/links';

export type MapService = 'naver' | 'kakao' | 'tmap' | 'google';

/** One way to show a place: in the service's app, or else on its web page. */
interface MapLink {
  app?: string;
  page: string;
}

/** Where to go: a point, or else what to search for. */
export interface MapPlace {
  coordinate: Coordinate | null;
  address: string;
  name: string;
}

const SITES: Record<MapService, string> = {
  naver: 'https://map.naver.com',
  kakao: 'https://map.kakao.com',
  tmap: 'https://www.tmap.co.kr',
  google: 'https://www.google.com/maps',
};

/** The phone tells only of schemes that app.config.ts asks about. */
const APP_SCHEMES = ['nmap', 'kakaomap', 'tmap', 'google.navigation', 'geo'];

const caller = () => `appname=${appInfo.applicationId ?? ''}`;

/** The way to a point by car, in the order of preference. The services don't agree which of its numbers comes first. */
export function directionsTo({ latitude, longitude }: Coordinate, name: string): Record<MapService, MapLink> {
  const label = encodeURIComponent(name);
  const point = `${latitude},${longitude}`;
  return {
    naver: {
      app: `nmap://route/car?dlat=${latitude}&dlng=${longitude}${label && `&dname=${label}`}&${caller()}`,
      page: `${SITES.naver}/v5/directions/-/-/${longitude},${latitude},${label},PLACE_POI?c=15,0,0,0,dh`,
    },
    kakao: { app: `kakaomap://route?ep=${point}&by=CAR`, page: `${SITES.kakao}/link/to/${label},${point}` },
    tmap: { app: `tmap://route?goalname=${label}&goalx=${longitude}&goaly=${latitude}`, page: SITES.tmap },
    google: { app: `google.navigation:q=${point}`, page: `${SITES.google}/dir/?api=1&destination=${point}` },
  };
}

export function pointAt({ latitude, longitude }: Coordinate, name: string): Partial<Record<MapService, MapLink>> {
  const label = encodeURIComponent(name);
  const point = `${latitude},${longitude}`;
  return {
    naver: {
      app: `nmap://place?lat=${latitude}&lng=${longitude}&name=${label}&${caller()}`,
      page: `${SITES.naver}/v5/search/${label}?c=${longitude},${latitude},15,0,0,0,dh`,
    },
    kakao: { app: `kakaomap://look?p=${point}`, page: `${SITES.kakao}/link/map/${label},${point}` },
    google: { app: `geo:${point}?q=${point}(${label})`, page: `${SITES.google}/search/?api=1&query=${point}` },
  };
}

function searchFor(words: string): Partial<Record<MapService, MapLink>> {
  const query = encodeURIComponent(words);
  return {
    naver: { app: `nmap://search?query=${query}&${caller()}`, page: `${SITES.naver}/v5/search/${query}` },
    kakao: { app: `kakaomap://search?q=${query}`, page: `${SITES.kakao}/link/search/${query}` },
    google: { page: `${SITES.google}/search/?api=1&query=${query}` },
  };
}

export async function openMapLink({ app, page }: MapLink): Promise<boolean> {
  if (app && (await canOpenLink(app)) && (await openLink(app, APP_SCHEMES))) return true;
  return openLink(page, ['https']);
}

export async function openFirst(tag: string, place: MapPlace, linksTo: typeof pointAt): Promise<boolean> {
  const { coordinate, address, name } = place;
  if (!coordinate && !address && !name) {
    void tell('주소', '주소를 찾을 수 없습니다.');
    return false;
  }
  const links = coordinate ? linksTo(coordinate, name || '주소') : searchFor(address || name);
  for (const [provider, link] of Object.entries(links)) {
    if (await openMapLink(link)) {
      console.log(tag, { provider });
      return true;
    }
  }
  void tell('주소', '주소를 열지 못했습니다.');
  return false;
}

/** Shows the way in the first map app that opens; false when the member was told that none did. */
export const openMapDirections = (place: MapPlace) => openFirst('[MAP_DIRECTIONS_OPEN]', place, directionsTo);
