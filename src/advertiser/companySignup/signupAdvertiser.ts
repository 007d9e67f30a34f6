import { confirmAdvertiser } from '@/advertiser/access/confirmAdvertiser';
import {
  advertiserAdressState,
  advertiserBusinessNameState,
  advertiserCoordinateState,
  advertiserDetailAdressState,
  advertiserHomepageUrlState,
  advertiserLogoState,
  advertiserProductImageState,
  advertiserYoutubeUrlState,
} from '@/core/atoms/advertiser';
import { idState } from '@/core/atoms/member';
import { readAtom } from '@/core/atoms/store';
import { toldReason } from '@/core/http/toldReason';
import { APIfetchMedia } from '@/core/http/upload';
import type { MemberId } from '@/core/records/member';
import { messageOf } from '@/core/values/messageOf';
import { isRow } from '@/core/values/read';
import { httpStatusCode } from '@/core/wire/httpStatusCode';
import { formWith } from '@/core/wire/payload';
import { readCoordinate } from '@/location/coordinate';
import { files } from '@/platform/files';
import { resetAdvertiserInfo } from './companyFields';

async function addPicture(form: FormData, field: string, name: string, uri: string): Promise<void> {
  if (!uri) return;
  const extension = uri.match(/\.(\w+)$/)?.[1]?.toLowerCase() ?? 'jpg';
  const fileName = `${readAtom(idState)}${name}.${extension}`;
  const type = extension === 'png' ? 'image/png' : 'image/jpeg';
  form.append(field, await files.formPart(uri, fileName, type), fileName);
}

async function buildForm(): Promise<FormData> {
  const point = readCoordinate(readAtom(advertiserCoordinateState));
  if (!point) throw new Error('NO_COORDINATE');
  const form = formWith('CSSignupAdvertiser', {
    myId: readAtom(idState),
    businessName: readAtom(advertiserBusinessNameState),
    ...point,
    adress: readAtom(advertiserAdressState),
    detailAdress: readAtom(advertiserDetailAdressState) || null,
    homepageUrl: readAtom(advertiserHomepageUrlState) || null,
    youtubeUrl: readAtom(advertiserYoutubeUrlState).map((link) => link || null),
  });
  await addPicture(form, 'logo', 'logo', readAtom(advertiserLogoState));
  await addPicture(form, 'productImage', 'product', readAtom(advertiserProductImageState));
  return form;
}

export type CompanySignup = { is: 'registered'; advertiserId: MemberId } | { is: 'refused'; message: string };

/** Registers the company with what its pages hold, and empties them. Never fails. */
export async function signupAdvertiser(): Promise<CompanySignup> {
  try {
    const { status, data } = await APIfetchMedia('signupAdvertiser', await buildForm());
    if (status !== httpStatusCode.SUCCESS || !isRow(data) || data.ok !== true) {
      const invalid = '입력한 정보가 올바르지 않습니다. 확인한 뒤 다시 시도해 주세요.';
      const broken = '서버 오류로 광고주 등록에 실패했습니다. 다시 시도해 주세요.';
      const message = toldReason(data) || (status === httpStatusCode.NOTFOUND ? invalid : broken);
      return { is: 'refused', message };
    }
    const [businessName, address] = [readAtom(advertiserBusinessNameState), readAtom(advertiserAdressState)];
    const advertiserId = await confirmAdvertiser({ businessName, address });
    resetAdvertiserInfo();
    return { is: 'registered', advertiserId };
  } catch (error) {
    console.warn('[signupAdvertiser] error', messageOf(error));
    const message = '통신 중 오류가 발생했습니다. 네트워크를 확인하거나 잠시 후 다시 시도해 주세요.';
    return { is: 'refused', message };
  }
}
