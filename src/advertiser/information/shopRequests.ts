import { USER_CONFIRMED } from '@/advertiser/profile/normalizeProfile';
import { changeAdvertiserProfile, loadAdvertiserProfile } from '@/advertiser/profile/profileStore';
import {
  advertiserAdressState,
  advertiserBusinessNameState,
  advertiserCoordinateState,
  advertiserDetailAdressState,
  advertiserHomepageUrlState,
} from '@/core/atoms/advertiser';
import { readAtom, writeAtom } from '@/core/atoms/store';
import { APIfetchAbort } from '@/core/http/calls';
import { isDone } from '@/core/http/isDone';
import { APIfetchMedia } from '@/core/http/upload';
import type { MemberId } from '@/core/records/member';
import { loadSignupProfile } from '@/core/storage/signupProfile';
import { messageOf } from '@/core/values/messageOf';
import { isRow, readRecord } from '@/core/values/read';
import { httpStatusCode } from '@/core/wire/httpStatusCode';
import { formWith } from '@/core/wire/payload';
import { files } from '@/platform/files';
import { changesOf, composeShop, isShopKnown, type Shop } from './shopInformation';

type Answer = Awaited<ReturnType<typeof askServer>>;

const askServer = (myId: MemberId) => APIfetchAbort('loadAdvertiserInfo', { myId }, null);

function reasonOf(answer: Answer | null): string {
  if (!answer) return '네트워크 오류가 발생했습니다. 다시 시도해 주세요.';
  return answer.status === httpStatusCode.UNAUTHORIZED
    ? '로그인 세션이 만료되었습니다. 다시 로그인해 주세요.'
    : '광고 정보를 불러오지 못했습니다.';
}

/** The member's shop, or why it can't be shown. What this phone knows of it stands in for a server that fails. */
export async function loadShop(myId: MemberId): Promise<Shop | string> {
  const [answer, phone, signup] = await Promise.all([
    askServer(myId).catch(() => null),
    loadAdvertiserProfile(myId),
    loadSignupProfile(),
  ]);
  if (answer?.status === httpStatusCode.SUCCESS) {
    const { data } = answer;
    const isReadable = isRow(data) && data.ok !== false;
    return isReadable
      ? composeShop(readRecord(data, 'advertiserInfo') ?? data, phone, signup)
      : '응답을 해석하지 못했습니다.';
  }
  const known = composeShop(null, phone, signup);
  return isShopKnown(known) ? known : reasonOf(answer);
}

/** The phone's own copy serves the registrations, and this screen while the server can't be reached. */
async function keepOnPhone(myId: MemberId, { current }: Shop): Promise<void> {
  const { businessName, adress, detailAdress, coordinate, homepageUrl } = current;
  const changes = {
    businessName,
    address: adress,
    roadAddress: adress,
    detailAddress: detailAdress,
    coordinate,
    homepage: homepageUrl,
    // A page that was taken out would be found again in the text of the business card.
    rawText: '',
    lastSource: USER_CONFIRMED,
    confirmedAt: Date.now(),
  };
  await changeAdvertiserProfile(changes, { userId: myId });
}

/** The form of a registration that was filled from this shop, field by field. */
const FORM = {
  businessName: advertiserBusinessNameState,
  adress: advertiserAdressState,
  detailAdress: advertiserDetailAdressState,
  homepageUrl: advertiserHomepageUrlState,
};

/** The next event names the shop as it is now; what its form says otherwise was written by the advertiser and stays. */
function followInForm({ saved, current }: Shop): void {
  if (readAtom(FORM.businessName) !== saved.businessName) return;
  const place = readAtom(FORM.adress);
  for (const field of Object.keys(FORM) as (keyof typeof FORM)[]) {
    if (readAtom(FORM[field]) === saved[field]) writeAtom(FORM[field], current[field]);
  }
  if (place === saved.adress) writeAtom(advertiserCoordinateState, current.coordinate ?? '');
}

/** Sends what has changed. Answers why the server didn't take it, or nothing when it did. */
export async function saveShop(myId: MemberId, shop: Shop): Promise<string> {
  const { newLogo } = shop;
  try {
    const form = formWith('CSEditAdvertiserInfo', { myId, ...changesOf(shop), logo: newLogo?.uri ?? null });
    if (newLogo) {
      const name = `${myId}logo.${newLogo.extension}`;
      const type = newLogo.extension === 'png' ? 'image/png' : 'image/jpeg';
      form.append('logo', await files.formPart(newLogo.uri, name, type), name);
    }
    if (!isDone(await APIfetchMedia('editAdvertiserInfo', form))) {
      return '저장하지 못했습니다. 네트워크를 확인한 뒤 다시 시도해 주세요.';
    }
  } catch (error) {
    console.warn('[SHOP_INFORMATION_SAVE]', messageOf(error));
    return '저장 중 오류가 발생했습니다. 변경한 내용은 그대로 유지됩니다.';
  }
  followInForm(shop);
  await keepOnPhone(myId, shop);
  return '';
}
