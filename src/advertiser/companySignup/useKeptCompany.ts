import { useEffect, useEffectEvent, useState } from 'react';
import { useAtomValue } from '@/core/atoms/hooks';
import { loadText, parseOrForget, saveJson } from '@/core/storage/keyValueStore';
import { isRow, type Row, readList, readText, textOf } from '@/core/values/read';
import { readCoordinate } from '@/location/coordinate';
import { pointOfAddress } from '@/location/geocoding';
import { loadUnfinished } from '../shopSignup/unfinished';
import { changeCompany, companyEntry, companyState, readCompany } from './companyFields';

/** What was typed here before, or else what the member has said of their shop elsewhere, such as to the assistant. */
async function findCompany(): Promise<Row | null> {
  const kept = parseOrForget(await loadText(companyEntry()).catch(() => null));
  if (isRow(kept) && readText(kept, 'businessName', 'address')) return kept;
  const said = await loadUnfinished();
  return said && { ...said, point: said.coordinate };
}

/** Finds the point of an address that was typed, so that the member needn't set it on the map. */
async function locate(address: string): Promise<void> {
  const point = await pointOfAddress(address);
  const company = readCompany();
  if (point && !company.point && company.address === address) changeCompany({ point });
}

/** Keeps what is typed on the company's pages, for a reload or a phone that closes the app for the camera. */
export function useKeptCompany(): void {
  const company = useAtomValue(companyState);
  const [isLoaded, setIsLoaded] = useState(false);

  const restore = useEffectEvent((found: Row | null) => {
    setIsLoaded(true);
    if (company !== companyState.default || !found) return;
    const [address, point] = [readText(found, 'address'), readCoordinate(found.point)];
    changeCompany({
      ...{ address, point },
      businessName: readText(found, 'businessName'),
      detailAddress: readText(found, 'detailAddress'),
      homepage: readText(found, 'homepage'),
      links: readList(found, 'links').map(textOf),
    });
    if (address && !point) void locate(address);
  });
  useEffect(() => void findCompany().then(restore), []);

  useEffect(() => {
    // The addresses of its pictures die with the page.
    const { logo: _, product: __, ...texts } = company;
    if (isLoaded) void saveJson(companyEntry(), texts).catch(() => {});
  }, [isLoaded, company]);
}
