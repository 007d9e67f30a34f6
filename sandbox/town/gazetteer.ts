import { metresBetween, type Point } from '../records/places.ts';
import { BUSINESSES } from './businesses.ts';
import { SHOPS } from './shops.ts';

interface Place extends Point {
  address: string;
}

/** A district, its middle, then the towns in it that the map knows. */
const DISTRICTS = `
경기도 성남시 37.4201 127.1265|
경기도 성남시 분당구 37.3828 127.1189|정자동 37.3661 127.1086,서현동 37.3838 127.1236,수내동 37.3778 127.1152,분당동 37.3715 127.1290,야탑동 37.4113 127.1287,판교동 37.3905 127.0990,삼평동 37.4021 127.1086,구미동 37.3398 127.1110
경기도 용인시 37.2411 127.1775|
경기도 용인시 수지구 37.3221 127.0977|상현동 37.2975 127.0690,죽전동 37.3247 127.1074,동천동 37.3378 127.1026,풍덕천동 37.3223 127.0953,성복동 37.3133 127.0800
경기도 용인시 기흥구 37.2804 127.1148|기흥동 37.2757 127.1160,보정동 37.3126 127.1083,신갈동 37.2860 127.1110
경기도 수원시 37.2636 127.0286|
경기도 수원시 장안구 37.3040 127.0103|
경기도 수원시 팔달구 37.2826 127.0201|
경기도 수원시 영통구 37.2596 127.0465|영통동 37.2517 127.0713,매탄동 37.2657 127.0447,광교동 37.2886 127.0514
경기도 고양시 37.6584 126.8320|
경기도 고양시 일산서구 37.6780 126.7450|일산동 37.6880 126.7690,주엽동 37.6700 126.7610,대화동 37.6760 126.7470
경기도 고양시 덕양구 37.6374 126.8323|화정동 37.6345 126.8325,행신동 37.6163 126.8340
경기도 화성시 37.1995 126.8312|동탄동 37.2005 127.0980,병점동 37.2070 127.0330,봉담읍 37.2166 126.9530,향남읍 37.1320 126.9210
강원특별자치도 춘천시 37.8813 127.7298|효자동 37.8700 127.7370,석사동 37.8560 127.7500,후평동 37.8820 127.7500,퇴계동 37.8500 127.7240,신북읍 37.9340 127.7510,동면 37.9000 127.7870,동산면 37.7800 127.7900,신동면 37.8130 127.7130,남면 37.7180 127.6300,서면 37.8900 127.6600,북산면 37.9700 127.8700,사북면 37.9800 127.6500
강원특별자치도 강릉시 37.7519 128.8761|교동 37.7660 128.8760
서울특별시 중구 37.5641 126.9979|명동 37.5636 126.9850
서울특별시 강남구 37.5172 127.0473|역삼동 37.5006 127.0364,삼성동 37.5140 127.0565,대치동 37.4995 127.0627,청담동 37.5240 127.0490,논현동 37.5115 127.0290
서울특별시 종로구 37.5735 126.9790|혜화동 37.5860 127.0010
서울특별시 용산구 37.5326 126.9905|이태원동 37.5345 126.9946
서울특별시 마포구 37.5663 126.9019|서교동 37.5530 126.9190,합정동 37.5499 126.9139
서울특별시 서대문구 37.5791 126.9368|신촌동 37.5600 126.9400
서울특별시 성동구 37.5633 127.0371|성수동 37.5446 127.0560
서울특별시 광진구 37.5385 127.0823|화양동 37.5460 127.0710
서울특별시 송파구 37.5145 127.1059|잠실동 37.5110 127.0840,문정동 37.4850 127.1220
서울특별시 강동구 37.5301 127.1238|천호동 37.5430 127.1260
서울특별시 서초구 37.4836 127.0327|서초동 37.4870 127.0150,반포동 37.5040 127.0020
서울특별시 관악구 37.4784 126.9516|신림동 37.4842 126.9296
서울특별시 영등포구 37.5264 126.8962|여의도동 37.5219 126.9245
서울특별시 강서구 37.5509 126.8495|마곡동 37.5602 126.8300
서울특별시 노원구 37.6542 127.0568|상계동 37.6560 127.0640
서울특별시 도봉구 37.6688 127.0471|창동 37.6530 127.0470
서울특별시 은평구 37.6027 126.9291|불광동 37.6105 126.9300
부산광역시 해운대구 35.1631 129.1636|우동 35.1631 129.1586
부산광역시 부산진구 35.1629 129.0532|부전동 35.1577 129.0592
대구광역시 중구 35.8694 128.6062|삼덕동 35.8660 128.6060
인천광역시 연수구 37.4101 126.6783|송도동 37.3820 126.6560
광주광역시 서구 35.1520 126.8900|치평동 35.1510 126.8480
대전광역시 유성구 36.3623 127.3562|봉명동 36.3560 127.3450
울산광역시 남구 35.5437 129.3301|삼산동 35.5390 129.3390
세종특별자치시 36.4801 127.2890|나성동 36.4870 127.2600
충청북도 청주시 36.6424 127.4890|복대동 36.6380 127.4300
충청남도 천안시 36.8151 127.1139|불당동 36.8110 127.1090
전북특별자치도 전주시 35.8242 127.1480|송천동 35.8590 127.1180
전라남도 여수시 34.7604 127.6622|학동 34.7600 127.6620
경상북도 포항시 36.0190 129.3435|장성동 36.0890 129.3800
경상남도 창원시 35.2280 128.6811|상남동 35.2220 128.6820
제주특별자치도 제주시 33.4996 126.5312|노형동 33.4850 126.4810
제주특별자치도 서귀포시 33.2541 126.5601|중문동 33.2520 126.4250
`;

function placeOf(text: string, district = ''): Place {
  const [, name = '', latitude, longitude] = /^(.*) (\S+) (\S+)$/.exec(text.trim()) ?? [];
  return { address: `${district} ${name}`.trim(), latitude: Number(latitude), longitude: Number(longitude) };
}

const PLACES: Place[] = DISTRICTS.trim()
  .split('\n')
  .flatMap((line) => {
    const [head = '', towns = ''] = line.split('|');
    const district = placeOf(head);
    return [
      district,
      ...towns
        .split(',')
        .filter(Boolean)
        .map((town) => placeOf(town, district.address)),
    ];
  });

/** A building is also found by the business in it. */
interface Building extends Place {
  name: string;
}

const BUILDINGS: Building[] = [
  ...Object.values(BUSINESSES).map(({ adress, ...business }) => ({ ...business, address: adress })),
  ...SHOPS.map(({ roadAddress, ...shop }) => ({ ...shop, address: roadAddress })),
];

const REACH_M = 60_000;

/** The address around a point; nothing beyond the country. */
export function addressAt(point: Point): string {
  const [nearest] = PLACES.map((place) => ({ place, away: metresBetween(point, place) })).sort(
    (one, other) => one.away - other.away,
  );
  return nearest && nearest.away <= REACH_M ? nearest.place.address : '';
}

const SHORT_PROVINCES: Record<string, string> = {
  충북: '충청북도',
  충남: '충청남도',
  전남: '전라남도',
  경북: '경상북도',
  경남: '경상남도',
};

/** 역삼1동 is a part of 역삼동, 서울 is 서울특별시. */
const sameName = (asked: string, known: string) =>
  known === asked.replace(/\d+동$/, '동') || known.startsWith(SHORT_PROVINCES[asked] ?? asked);

/** Where an address is. A street that the map doesn't know leads to the middle of its district. */
export function findPlace(address: string): Point | undefined {
  const text = address.trim().replace(/\s+/g, ' ');
  const building = BUILDINGS.find((place) => text.startsWith(place.address));
  if (building || !text) return building;
  const asked = text.split(' ').filter((word) => !/[로길]$|^[\d-]+$/.test(word));
  const holdsAll = (place: Place) =>
    asked.every((word) => place.address.split(' ').some((name) => sameName(word, name)));
  return asked.length > 0 ? PLACES.find(holdsAll) : undefined;
}

const MOST_ADDRESSES = 30;

/** The addresses that hold every word, or its beginning. A business may be named instead. */
export function searchAddresses(keyword: string): { address: string; building: string }[] {
  const words = keyword.trim().split(/\s+/).filter(Boolean);
  if (words.length === 0) return [];
  const found = new Map<string, string>();
  for (const { address, name } of BUILDINGS) {
    const isMeant = words.every((word) => `${address} ${name}`.split(' ').some((part) => part.startsWith(word)));
    if (isMeant && !found.has(address)) found.set(address, name);
  }
  for (const { address } of PLACES) {
    if (words.every((word) => address.split(' ').some((part) => part.startsWith(word)))) found.set(address, '');
  }
  return [...found].slice(0, MOST_ADDRESSES).map(([address, building]) => ({ address, building }));
}
