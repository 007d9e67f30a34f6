import { type Family, ok, post } from '../family.ts';
import { metresBetween, type Point, pointOf } from '../places.ts';

/** A few places of the country, dense only around Jeongja, where the demonstration shops stand. */
const NEIGHBOURHOODS = `
37.3661 127.1086 경기도 성남시 분당구 정자동
37.3783 127.1144 경기도 성남시 분당구 수내동
37.3849 127.1233 경기도 성남시 분당구 서현동
37.3507 127.1090 경기도 성남시 분당구 금곡동
37.3399 127.1096 경기도 성남시 분당구 구미동
37.4019 127.1087 경기도 성남시 분당구 삼평동
37.4113 127.1287 경기도 성남시 분당구 야탑동
37.3236 127.0956 경기도 용인시 수지구 풍덕천동
37.2515 127.0710 경기도 수원시 영통구 영통동
37.5665 126.9780 서울특별시 중구 태평로1가
37.5007 127.0365 서울특별시 강남구 역삼동
37.5133 127.1001 서울특별시 송파구 잠실동
37.5563 126.9237 서울특별시 마포구 서교동
37.5219 126.9245 서울특별시 영등포구 여의도동
37.4497 126.7310 인천광역시 남동구 구월동
37.8630 127.7290 강원특별자치도 춘천시 퇴계동
36.4870 127.2590 세종특별자치시 나성동
36.3515 127.3785 대전광역시 서구 둔산동
35.8694 128.5945 대구광역시 중구 동성로2가
35.1532 126.8515 광주광역시 서구 치평동
35.5384 129.3383 울산광역시 남구 삼산동
35.1631 129.1636 부산광역시 해운대구 우동
33.4890 126.4983 제주특별자치도 제주시 연동
`
  .trim()
  .split('\n')
  .map((line) => {
    const [latitude, longitude, ...names] = line.split(' ');
    return { latitude: Number(latitude), longitude: Number(longitude), adress: names.join(' ') };
  });

/** Further away than this lies the sea, or another country. */
const REACH_METRES = 80_000;

function addressOf(point: Point): string {
  const [nearest] = NEIGHBOURHOODS.map((place) => ({ ...place, metres: metresBetween(point, place) })).sort(
    (one, other) => one.metres - other.metres,
  );
  return nearest && nearest.metres <= REACH_METRES ? nearest.adress : '';
}

export const family: Family = {
  endpoints: [
    post('reverseGeocodingNaver', ({ body }) => {
      const point = pointOf(body);
      return ok({ adress: point ? addressOf(point) : '' });
    }),
  ],
};
