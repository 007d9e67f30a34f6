import { useEffect, useEffectEvent, useState } from 'react';
import { useAtomValue } from '@/core/atoms/hooks';
import { KEYS } from '@/core/storage/keys';
import { loadText, parseOrForget, saveJson } from '@/core/storage/keyValueStore';
import { isRow, readList, readText, textOf } from '@/core/values/read';
import { readCoordinate } from '@/location/coordinate';
import { changeCompany, companyState } from './companyFields';

/** Keeps what is typed on the company's pages, for a reload or a phone that closes the app for the camera. */
export function useKeptCompany(): void {
  const company = useAtomValue(companyState);
  const [isLoaded, setIsLoaded] = useState(false);

  const restore = useEffectEvent((kept: unknown) => {
    setIsLoaded(true);
    if (company !== companyState.default || !isRow(kept)) return;
    changeCompany({
      businessName: readText(kept, 'businessName'),
      address: readText(kept, 'address'),
      detailAddress: readText(kept, 'detailAddress'),
      point: readCoordinate(kept.point),
      homepage: readText(kept, 'homepage'),
      links: readList(kept, 'links').map(textOf),
    });
  });
  useEffect(() => {
    void loadText(KEYS.companySignup)
      .catch(() => null)
      .then((text) => restore(parseOrForget(text)));
  }, []);

  useEffect(() => {
    // The addresses of its pictures die with the page.
    const { logo: _, product: __, ...texts } = company;
    if (isLoaded) void saveJson(KEYS.companySignup, texts).catch(() => {});
  }, [isLoaded, company]);
}
