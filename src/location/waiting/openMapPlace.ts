/*
 * Shows a place by handing it to `openFirst` together with `pointAt`.
 */
import { type MapPlace, openFirst, pointAt } from '../mapApps';

export const openMapPlace = (place: MapPlace) => openFirst('[MAP_PLACE_OPEN]', place, pointAt);
