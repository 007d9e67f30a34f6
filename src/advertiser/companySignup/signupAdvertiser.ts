import { confirmAdvertiser } from '@/advertiser/access/confirmAdvertiser';
import { idState } from '@/core/atoms/member';
import { readAtom } from '@/core/atoms/store';
import { callServer } from '@/core/http/callServer';
import { CHECK_CONNECTION } from '@/core/http/failureReason';
import { perSession, whileOpen } from '@/core/http/session';
import { extensionOf, typeOfPicture } from '@/core/images/pictureFile';
import type { MemberId } from '@/core/records/member';
import { messageOf } from '@/core/values/messageOf';
import { formWith } from '@/core/wire/payload';
import { files } from '@/platform/files';
import { forgetUnfinished } from '../shopSignup/unfinished';
import { type Company, companyRefusal, readCompany, resetAdvertiserInfo } from './companyFields';

async function addPicture(form: FormData, field: string, name: string, uri: string): Promise<void> {
  if (!uri) return;
  const fileName = `${readAtom(idState)}${name}.${extensionOf(uri)}`;
  form.append(field, await files.formPart(uri, fileName, typeOfPicture(uri)), fileName);
}

async function buildForm(company: Company, myId: MemberId): Promise<FormData> {
  if (!company.point) throw new Error('NO_COORDINATE');
  const form = formWith('CSSignupAdvertiser', {
    myId,
    businessName: company.businessName,
    ...company.point,
    adress: company.address,
    detailAdress: company.detailAddress || null,
    homepageUrl: company.homepage || null,
    youtubeUrl: company.links.map((link) => link || null),
  });
  await addPicture(form, 'logo', 'logo', company.logo);
  await addPicture(form, 'productImage', 'product', company.product);
  return form;
}

export type CompanySignup =
  | { is: 'registered'; advertiserId: MemberId }
  | { is: 'refused'; message: string }
  /** Its page says what is missing. */
  | { is: 'unfinished' };

const INVALID = '입력한 정보가 올바르지 않습니다. 확인한 뒤 다시 시도해 주세요.';
const BROKEN = '서버 오류로 광고주 등록에 실패했습니다. 다시 시도해 주세요.';

async function send(company: Company, myId: MemberId): Promise<CompanySignup> {
  try {
    const reply = await callServer('signupAdvertiser', await whileOpen(buildForm(company, myId)));
    if (reply.is === 'unknown' && reply.lost) return { is: 'refused', message: `${CHECK_CONNECTION}.` };
    if (reply.is !== 'done') {
      const isInvalid = reply.is === 'refused' && reply.why === 'invalid';
      return { is: 'refused', message: reply.told || (isInvalid ? INVALID : BROKEN) };
    }
    const advertiserId = await confirmAdvertiser(reply.said);
    // What was begun of the shop elsewhere must not come over it later.
    await forgetUnfinished();
    // The pages can be changed while it is on its way.
    if (JSON.stringify(readCompany()) === JSON.stringify(company)) resetAdvertiserInfo();
    return { is: 'registered', advertiserId };
  } catch (error) {
    console.warn('[signupAdvertiser] error', messageOf(error));
    return { is: 'refused', message: BROKEN };
  }
}

/** The registrations under way, by what they send: who didn't wait and presses again joins the first. */
const underWay = perSession(() => new Map<string, Promise<CompanySignup>>());

/** Registers the company with what its pages hold, and empties them. Never fails. */
export function signupAdvertiser(): Promise<CompanySignup> {
  const company = readCompany();
  if (companyRefusal(company)) return Promise.resolve({ is: 'unfinished' });
  const myId = readAtom(idState);
  const running = underWay();
  const key = JSON.stringify(company);
  const joined = running.get(key);
  if (joined) return joined;
  const sending = send(company, myId).finally(() => running.delete(key));
  running.set(key, sending);
  return sending;
}
