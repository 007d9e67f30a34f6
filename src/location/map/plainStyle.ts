import type { Coordinate } from '@/core/records/place';
import type { MapStyle } from '@/platform/mapView';
import { getSidoShortLabel, SIDO_CENTER_BY_NAME } from '../koreaRegions';
import coastlines from './coastlines.json';

const SEA = '#CFE6F5';
const LAND = '#F4F1EA';
/** Degrees between two streets, and how far they reach from where the map was opened. */
const GRID = { step: 0.0025, reach: 0.25 };
/** Every so many streets a wide one gives the eye something to hold on to. */
const AVENUE = 4;

/** Each coast is stored as one row of numbers, longitude and latitude in turn. */
const pairs = (row: number[]) => row.flatMap((value, index) => (index % 2 === 0 ? [[value, row[index + 1] ?? 0]] : []));

const provinces = Object.entries(SIDO_CENTER_BY_NAME).map(([name, { latitude, longitude }]) => ({
  type: 'Feature' as const,
  properties: { name: getSidoShortLabel(name) },
  geometry: { type: 'Point' as const, coordinates: [longitude, latitude] },
}));

/** Lines that move with the map, so that a drag can be seen where nothing else is drawn. */
function gridAround({ latitude, longitude }: Coordinate, step: number): [number, number][][] {
  const { reach } = GRID;
  const count = Math.round(reach / step);
  const steps = Array.from({ length: 2 * count + 1 }, (_, index) => (index - count) * step);
  const [x, y] = [longitude, latitude].map((value) => Math.round(value / step) * step) as [number, number];
  return steps.flatMap((away): [number, number][][] => [
    [
      [x + away, y - reach],
      [x + away, y + reach],
    ],
    [
      [x - reach, y + away],
      [x + reach, y + away],
    ],
  ]);
}

const lines = (coordinates: [number, number][][]) => ({
  type: 'geojson' as const,
  data: { type: 'MultiLineString' as const, coordinates },
});

type Layer = Exclude<MapStyle, string>['layers'][number];

const streets = (source: string, width: number): Layer => ({
  id: source,
  type: 'line',
  source,
  minzoom: 12,
  paint: {
    'line-color': '#FFFFFF',
    'line-width': ['interpolate', ['exponential', 2], ['zoom'], 12, width / 16, 16, width],
  },
});

/** A map without any service: coasts and provinces from afar, quiet blocks from near, where the coasts would be too coarse. */
export const plainStyle = (center: Coordinate): MapStyle => ({
  version: 8,
  sources: {
    land: { type: 'geojson', data: { type: 'MultiPolygon', coordinates: coastlines.map((row) => [pairs(row)]) } },
    provinces: { type: 'geojson', data: { type: 'FeatureCollection', features: provinces } },
    streets: lines(gridAround(center, GRID.step)),
    avenues: lines(gridAround(center, GRID.step * AVENUE)),
  },
  layers: [
    {
      id: 'ground',
      type: 'background',
      paint: { 'background-color': ['interpolate', ['linear'], ['zoom'], 8, SEA, 10, LAND] },
    },
    { id: 'land', type: 'fill', source: 'land', maxzoom: 11, paint: { 'fill-color': LAND } },
    {
      id: 'provinces',
      type: 'symbol',
      source: 'provinces',
      maxzoom: 10,
      layout: { 'text-field': ['get', 'name'], 'text-font': ['Noto Sans KR'], 'text-size': 13 },
      paint: { 'text-color': '#737A92', 'text-halo-color': '#FFFFFF', 'text-halo-width': 1.5 },
    },
    streets('streets', 8),
    streets('avenues', 24),
  ],
});
