import { useEffect, useEffectEvent, useState } from 'react';
import {
  advertiserAdressState,
  advertiserBusinessNameState,
  advertiserCoordinateState,
  advertiserDetailAdressState,
  advertiserHomepageUrlState,
  advertiserYoutubeUrlState,
} from '@/core/atoms/advertiser';
import { useAtomValue } from '@/core/atoms/hooks';
import { writeAtom } from '@/core/atoms/store';
import { KEYS } from '@/core/storage/keys';
import { loadText, parseOrForget, saveJson } from '@/core/storage/keyValueStore';
import { isRow, readText, textOf } from '@/core/values/read';
import { readCoordinate } from '@/location/coordinate';

/** Keeps what is typed on the company's pages, for a reload or a phone that closes the app for the camera. */
export function useKeptCompany(): void {
  const company = {
    name: useAtomValue(advertiserBusinessNameState),
    adress: useAtomValue(advertiserAdressState),
    detailAdress: useAtomValue(advertiserDetailAdressState),
    coordinate: useAtomValue(advertiserCoordinateState),
    homepage: useAtomValue(advertiserHomepageUrlState),
    links: useAtomValue(advertiserYoutubeUrlState),
  };
  const isEmpty = Object.values(company).every((value) => value === '' || (Array.isArray(value) && value.length === 0));
  const [isLoaded, setIsLoaded] = useState(false);

  const restore = useEffectEvent((kept: unknown) => {
    setIsLoaded(true);
    if (!isEmpty || !isRow(kept)) return;
    writeAtom(advertiserBusinessNameState, readText(kept, 'name'));
    writeAtom(advertiserAdressState, readText(kept, 'adress'));
    writeAtom(advertiserDetailAdressState, readText(kept, 'detailAdress'));
    writeAtom(advertiserCoordinateState, readCoordinate(kept) ?? '');
    writeAtom(advertiserHomepageUrlState, readText(kept, 'homepage'));
    writeAtom(advertiserYoutubeUrlState, Array.isArray(kept.links) ? kept.links.map(textOf) : []);
  });
  useEffect(() => {
    void loadText(KEYS.companySignup)
      .catch(() => null)
      .then((text) => restore(parseOrForget(text)));
  }, []);

  const keep = useEffectEvent(() => void saveJson(KEYS.companySignup, company).catch(() => {}));
  useEffect(() => {
    if (isLoaded) keep();
  }, [isLoaded, ...Object.values(company)]);
}
