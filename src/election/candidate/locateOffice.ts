import { readForm, writeForm } from '@/eventForm/formFields';
import { type GeocodeResult, resolveAddressToCoordinateNaver } from '@/location/geocoding';
import { streetOfOffice } from './officeAddress';

/** A promotion goes out from a point on the map: finds that of the office in the form, unless it is known. */
export async function locateOffice(): Promise<GeocodeResult> {
  const { adress, coordinate } = readForm();
  if (coordinate) return { ok: true, ...coordinate };
  const place = await resolveAddressToCoordinateNaver(streetOfOffice(adress));
  // The address can still be changed while the map looks for it.
  if (readForm().adress !== adress) return locateOffice();
  if (place.ok) writeForm({ coordinate: { latitude: place.latitude, longitude: place.longitude } });
  return place;
}
