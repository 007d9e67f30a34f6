import { cpSync } from 'node:fs';

const LIBRARY = 'node_modules/maplibre-gl/dist';

/** Puts what the browser's map loads by itself beside the page: the worker that draws its tiles, and its style sheet. */
export function writeMapFiles(): void {
  cpSync(`${LIBRARY}/maplibre-gl-worker.mjs`, 'public/map/worker.mjs');
  cpSync(`${LIBRARY}/maplibre-gl.css`, 'public/map/map.css');
}
