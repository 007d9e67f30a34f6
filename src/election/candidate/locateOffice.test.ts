/*
 * Changes the form's address during the lookup and expects the point of the new one. The mocked
 * map writes 부산 while it is asked for 성남, so the first answer is stale; the second lookup finds
 * the address unchanged and its point is kept.
 */
import { readForm, writeForm } from '@/eventForm/formFields';
import { resolveAddressToCoordinateNaver } from '@/location/geocoding';
import { locateOffice } from './locateOffice';

jest.mock('@/location/geocoding');

test('an address that changes while the map looks for it gets its own point', async () => {
  const points = {
    성남: { ok: true, latitude: 37.4, longitude: 127.1 },
    부산: { ok: true, latitude: 35.2, longitude: 129.2 },
  };
  jest.mocked(resolveAddressToCoordinateNaver).mockImplementation(async (address) => {
    writeForm({ adress: '부산' });
    return points[address as keyof typeof points] as never;
  });
  writeForm({ adress: '성남' });
  await locateOffice();
  expect(readForm().coordinate).toEqual({ latitude: 35.2, longitude: 129.2 });
});
