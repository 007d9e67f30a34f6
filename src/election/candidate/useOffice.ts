import { useEffect, useState } from 'react';
import { useShopPlace } from '@/advertiser/storeLocation/useShopPlace';
import type { Coordinate } from '@/core/records/place';
import { isEmptyString } from '@/core/values/read';
import { readForm, writeForm } from '@/eventForm/formFields';
import { useFormField } from '@/eventForm/useForm';
import { readCoordinate } from '@/location/coordinate';
import { pointOfAddress } from '@/location/geocoding';
import { locateOffice } from './locateOffice';
import { officeLine, partsOfOffice } from './officeAddress';

/** The campaign's office in the form, and the ways to put another address there. */
export function useOffice() {
  const [line] = useFormField('adress');
  const [coordinate] = useFormField('coordinate');
  const { address, detail } = partsOfOffice(line);
  const point = readCoordinate(coordinate);
  const [busy, setBusy] = useState<'searching' | 'checking' | null>(null);

  const take = (found: string, place: Coordinate | null) => {
    const known = partsOfOffice(readForm().adress);
    writeForm({ adress: officeLine(found, known.detail), coordinate: place ?? '' });
  };

  // A draft or an assistant may have brought the address without its point.
  useEffect(() => {
    const { adress, coordinate: known } = readForm();
    if (isEmptyString(adress) || readCoordinate(known)) return;
    setBusy('checking');
    void locateOffice().finally(() => setBusy(null));
  }, []);

  return {
    address,
    detail,
    /** Whether no map knows the address that stands there. */
    isLost: !isEmptyString(address) && !point,
    busy,
    openMap: useShopPlace({ address, point }, take, { title: '선거사무소 위치' }),
    /** False where no map knows the address; nothing changes then. */
    locate: async (wanted: string): Promise<boolean> => {
      setBusy('searching');
      const place = await pointOfAddress(wanted).finally(() => setBusy(null));
      if (place) take(wanted, place);
      return place !== null;
    },
  };
}
