/*
 * Gathers what is known of the shop and keeps the stored profile in step with it. The stored
 * profile and the session's advertiser number are loaded while the screen is in front, and
 * `businessFieldsOf` weighs them against the route, the registration and the form. One effect
 * brings the stored logo into the form, another writes a new logo or a first name back through
 * `keep`.
 */
import { useEffect, useState } from 'react';
import { loadAdvertiserSession } from '@/advertiser/access/advertiserSession';
import type { AdvertiserProfile } from '@/advertiser/profile/profileFields';
import { changeAdvertiserProfile, loadAdvertiserProfile } from '@/advertiser/profile/profileStore';
import { idState } from '@/core/atoms/member';
import { readAtom } from '@/core/atoms/store';
import { type MemberId, sameMember } from '@/core/records/member';
import { getRegistration } from '@/eventForm/flowContext';
import { loadShopDetails } from '@/eventForm/prefill/loadShopDetails';
import { useFormField } from '@/eventForm/useForm';
import type { EventAddRouteParams } from '@/ui/navigation/eventAddRouteParams';
import { useWhileInFront } from '@/ui/navigation/useWhileInFront';
import { type BusinessFields, businessFieldsOf } from './businessFields';

interface AdvertiserBusiness {
  /** Undefined until the phone has answered. */
  profile: AdvertiserProfile | null | undefined;
  business: BusinessFields;
  /** Writes to the stored profile. False when the phone didn't keep it. */
  keep: (changes: Partial<AdvertiserProfile>) => Promise<boolean>;
}

/** The advertiser's business and logo, which the stored profile follows. */
export function useAdvertiserBusiness(params: EventAddRouteParams): AdvertiserBusiness {
  const [profile, setProfile] = useState<AdvertiserProfile | null>();
  const [issuedId, setIssuedId] = useState<MemberId | null>(null);
  const [businessName] = useFormField('businessName');
  const [adress] = useFormField('adress');
  const [logo, setLogo] = useFormField('logo');
  const registered = getRegistration().eventAddDraft?.advertiser;
  const form = { businessName, adress };
  const business = businessFieldsOf({ profile: profile ?? null, issuedId, params, registered, form });

  // Other screens change the profile too.
  useWhileInFront(() => {
    let isWanted = true;
    void loadShopDetails();
    // Read once for both loads, so that a session of another member is recognised and ignored.
    const myId = readAtom(idState);
    void loadAdvertiserProfile(myId).then((stored) => isWanted && setProfile(stored));
    void loadAdvertiserSession().then((session) => {
      if (isWanted && session && sameMember(session.userId, myId)) setIssuedId(session.advertiserId);
    });
    return () => {
      isWanted = false;
    };
  });

  const keep = async (changes: Partial<AdvertiserProfile>) => {
    // Empty texts are dropped so that they can't overwrite stored ones; `changes` come last and
    // win.
    const known = Object.fromEntries(Object.entries({ ...business, logoUri: logo }).filter(([, text]) => text !== ''));
    const saved = await changeAdvertiserProfile({ ...known, ...changes }, { userId: readAtom(idState) });
    if (saved) setProfile(saved);
    return saved !== null;
  };

  const storedLogo = profile?.logoUri ?? '';
  const isNewLogo = logo !== '' && logo !== storedLogo;
  // Waits for the phone's answer, since before it any name would look new. Once the saved profile
  // holds the name and logo, this turns false and the writing ends.
  const isNews = profile !== undefined && business.businessName !== '' && (isNewLogo || !profile?.businessName);
  useEffect(() => {
    // Fills only an empty form, so a logo just chosen stays.
    if (!logo && storedLogo) setLogo(storedLogo);
  }, [storedLogo]);
  useEffect(() => {
    if (isNews) void keep({ lastSource: isNewLogo ? 'advertiser_logo_confirm' : params.source || 'EventAdd0Complete' });
  }, [isNews, logo]);

  return { profile, business, keep };
}
