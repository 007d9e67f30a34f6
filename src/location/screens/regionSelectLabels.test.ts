/*
 * Checks the labels, starting selections and drill steps of the region page as plain functions,
 * without rendering anything. The fixtures come from the same functions that the page's code uses,
 * so their labels and modes are not written by hand. The tables hold one case a row; the tests
 * after them follow the start of a tab, the quick towns, and the way into the country and back.
 */
import type { RegionMode } from '@/core/records/place';
import { buildNationwideDrillEntry, type RecentRegionEntry, resolveNationwideSelection } from '../regionChoice';
import { drillBack, drillGrids } from './nationwideDrill';
import {
  CHOSEN_POINT_LABEL,
  confirmLabel,
  describeRegion,
  describeTown,
  firstSelection,
  quickTowns,
  townAround,
} from './regionSelectLabels';

const JEONGJA = { latitude: 37.3661, longitude: 127.1086 };
const jeongja = townAround(JEONGJA, '경기도 성남시 분당구 정자동');
const nameless = townAround(JEONGJA, null, CHOSEN_POINT_LABEL);
const seoul = resolveNationwideSelection('서울');

// A row gives the town, the expected name and the expected lines. A line equal to the name is
// dropped, so a bare '정자동' has none, while a street address keeps its full text below '정자일로 140'.
test.each<[string, RecentRegionEntry | null, string, string[]]>([
  ['a town', jeongja, '정자동', ['성남시 분당구', '경기도 성남시 분당구 정자동']],
  ['a typed name', townAround(JEONGJA, '정자동'), '정자동', []],
  [
    'a street',
    townAround(JEONGJA, '경기도 성남시 분당구 정자일로 140'),
    '정자일로 140',
    ['성남시 분당구', '경기도 성남시 분당구 정자일로 140'],
  ],
  ['a district', townAround(JEONGJA, '서울특별시 강남구'), '강남구', ['서울특별시 강남구']],
  ['a point without an address', nameless, '', ['선택한 동네']],
  ['nothing', null, '', []],
])('the card of %s', (_name, town, name, lines) => expect(describeTown(town)).toEqual({ name, lines }));

// With nothing selected, a wanted address asks for a choice, whereas events fall back to '이 동네'.
test.each<[string, RegionMode, RecentRegionEntry | null, '이벤트' | '소식' | '주소']>([
  ['정자동 이벤트 보기', 'town', jeongja, '이벤트'],
  ['정자동 소식 보기', 'town', jeongja, '소식'],
  ['강남구 이벤트 보기', 'town', townAround(JEONGJA, '서울특별시 강남구'), '이벤트'],
  ['정자일로 140 이벤트 보기', 'town', townAround(JEONGJA, '경기도 성남시 분당구 정자일로 140'), '이벤트'],
  ['이 동네 이벤트 보기', 'town', null, '이벤트'],
  ['서울 이벤트 보기', 'nationwide', seoul, '이벤트'],
  ['강남구 이벤트 보기', 'nationwide', buildNationwideDrillEntry({ sido: '서울', sigungu: '강남구' }), '이벤트'],
  ['전국 이벤트 보기', 'nationwide', resolveNationwideSelection(), '이벤트'],
  ['이 주소 선택', 'town', jeongja, '주소'],
  ['주소를 선택해 주세요', 'town', null, '주소'],
])('the button reads "%s"', (label, tab, region, wanted) => expect(confirmLabel(tab, region, wanted)).toBe(label));

test('a tab starts with the region that the member browses', () => {
  const town = { address: jeongja.address, coordinate: JEONGJA };
  expect(firstSelection('town', { area: null, town })).toEqual(jeongja);
  expect(firstSelection('town', { area: null, town: { ...town, address: '' } })).toMatchObject({
    label: '현재 위치',
    address: '',
  });
  expect(firstSelection('town', { area: null, town: null })).toBeNull();
  // A browsed province leaves the town tab empty although a town is known; the nationwide tab
  // takes the province and ignores the town.
  expect(firstSelection('town', { area: '서울특별시', town })).toBeNull();
  expect(firstSelection('nationwide', { area: '서울특별시', town })).toEqual(seoul);
  expect(firstSelection('nationwide', { area: null, town })?.address).toBe('전국');
});

test('a visited town takes the place of the suggestion of its name', () => {
  // Seoul is no town and drops out. 정자동 then comes from the recent entry and stands first, and the
  // suggestion of that name is skipped, so four names are left instead of five.
  const names = quickTowns([seoul, jeongja], jeongja);
  expect(names.map(({ name }) => name)).toEqual(['정자동', '상현동', '죽전동', '서현동']);
  expect(names.map(({ isSelected }) => isSelected)).toEqual([true, false, false, false]);
});

test('the country opens step by step, and every step can be chosen and taken back', () => {
  const [picks, provinces] = drillGrids({});
  // The ten are the whole country and nine popular regions.
  expect([picks?.steps.length, provinces?.steps.length]).toEqual([10, 17]);

  const intoSeoul = picks?.steps.find(({ label }) => label === '서울');
  expect(intoSeoul).toMatchObject({ selects: seoul, opens: { sido: '서울특별시' } });
  expect(describeRegion(seoul, { sido: '서울특별시' })).toEqual(['서울', '25개 시·군·구']);

  const gangnam = { sido: '서울특별시', sigungu: '강남구' };
  const towns = drillGrids(gangnam)[0]?.steps ?? [];
  expect(towns.map(({ label }) => label)).toHaveLength(11);
  // The whole district stands last and keeps the nationwide mode, while a single town inside it
  // switches to the town mode.
  expect(towns.at(-1)).toMatchObject({
    label: '전체',
    selects: { address: '서울특별시 강남구', regionMode: 'nationwide' },
  });
  expect(towns[0]?.selects).toMatchObject({ address: '서울특별시 강남구 역삼1동', regionMode: 'town' });
  // No single town is listed here, yet the district as a whole can still be chosen.
  expect(drillGrids({ sido: '부산광역시', sigungu: '중구' })[0]?.steps.map(({ label }) => label)).toEqual(['전체']);

  expect(drillBack(gangnam)).toMatchObject({ label: '서울 · 강남구', selects: seoul, opens: { sido: '서울특별시' } });
  expect(drillBack({ sido: '서울특별시' })).toMatchObject({ label: '서울', selects: { address: '전국' }, opens: {} });
  expect(drillBack({})).toBeNull();
});
