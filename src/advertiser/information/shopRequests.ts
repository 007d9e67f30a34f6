import { USER_CONFIRMED } from '@/advertiser/profile/normalizeProfile';
import { changeAdvertiserProfile, loadAdvertiserProfile } from '@/advertiser/profile/profileStore';
import { readShopRecord } from '@/advertiser/profile/shopRecord';
import { readShopFields, writeShopFields } from '@/core/atoms/advertiser';
import { callServer } from '@/core/http/callServer';
import { LOGIN_EXPIRED } from '@/core/http/failureReason';
import type { MemberId } from '@/core/records/member';
import { loadSignupProfile } from '@/core/storage/signupProfile';
import { messageOf } from '@/core/values/messageOf';
import type { ReplyOf } from '@/core/wire/rules';
import { sendShopChange } from './sendShopChange';
import {
  changesOf,
  composeShop,
  isShopKnown,
  PROMOTION_FIELDS,
  type Shop,
  type ShopInformation,
} from './shopInformation';

/** Why there is no shop to show: the member has registered none, or it couldn't be read. */
export interface NoShop {
  why: 'unregistered' | 'unread';
  message: string;
}

const UNREGISTERED: NoShop = {
  why: 'unregistered',
  message: '가게를 등록하면 여기에서 정보를 확인하고 고칠 수 있어요.',
};

function reasonOf(reply: ReplyOf<'loadAdvertiserInfo'>): string {
  if (reply.is === 'done') return '응답을 해석하지 못했습니다.';
  if (reply.is === 'unknown' && reply.lost) return '네트워크 오류가 발생했습니다. 다시 시도해 주세요.';
  const isLoggedOut = reply.is === 'refused' && reply.why === 'loggedOut';
  return isLoggedOut ? `${LOGIN_EXPIRED}.` : '광고 정보를 불러오지 못했습니다.';
}

/** The member's shop. What this phone knows of it stands in for a server that fails. */
export async function loadShop(myId: MemberId): Promise<Shop | NoShop> {
  const [reply, phone, signup] = await Promise.all([
    callServer('loadAdvertiserInfo', { myId }),
    loadAdvertiserProfile(myId),
    loadSignupProfile(),
  ]);
  if (reply.is === 'refused' && reply.why === 'none') return UNREGISTERED;
  const told = reply.is === 'done' ? readShopRecord(reply.said) : null;
  const shop = composeShop(told, phone, signup);
  // Another phone may have changed the shop since.
  if (shop.source === 'server' && phone && shop.updatedAt > phone.savedAt) await keepOnPhone(myId, shop);
  return isShopKnown(shop) ? shop : { why: 'unread', message: reasonOf(reply) };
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
    lastSource: USER_CONFIRMED,
    confirmedAt: Date.now(),
  };
  await changeAdvertiserProfile(changes, { userId: myId });
}

const FOLLOWING = ['businessName', 'adress', 'detailAdress', 'homepageUrl'] as const;

/** The next event names the shop as it is now; what its form says otherwise was written by the advertiser and stays. */
function followInForm(saved: ShopInformation, current: ShopInformation): void {
  const form = readShopFields();
  if (form.businessName !== saved.businessName) return;
  const changed = FOLLOWING.filter((field) => form[field] === saved[field]);
  writeShopFields({
    ...Object.fromEntries(changed.map((field) => [field, current[field]])),
    ...(form.adress === saved.adress && { coordinate: current.coordinate ?? '' }),
  });
}

const TEXTS = ['businessName', 'adress', 'detailAdress', 'homepageUrl', ...PROMOTION_FIELDS] as const;

/** Whether a text that was to change still stands there as it was. */
const isUnchanged = (told: ShopInformation, { saved, current }: Shop): boolean =>
  TEXTS.some((field) => current[field].trim() !== saved[field].trim() && told[field] === saved[field]);

/** Sends what has changed. Answers the shop as it stands then, or why the server didn't take it. */
export async function saveShop(myId: MemberId, shop: Shop): Promise<Shop | string> {
  const { newLogo, current } = shop;
  const broken = '저장 중 오류가 발생했습니다. 변경한 내용은 그대로 유지됩니다.';
  try {
    const reply = await sendShopChange({ myId, ...changesOf(shop), logo: newLogo?.uri ?? null }, newLogo);
    if (reply.is === 'refused' && reply.why === 'none') {
      return '아직 등록된 가게가 없어 저장하지 못했습니다. 가게를 먼저 등록해 주세요.';
    }
    if (reply.is === 'unknown' && reply.lost) return broken;
    if (reply.is !== 'done') return '저장하지 못했습니다. 네트워크를 확인한 뒤 다시 시도해 주세요.';
  } catch (error) {
    console.warn('[SHOP_INFORMATION_SAVE]', messageOf(error));
    return broken;
  }
  const told = await loadShop(myId);
  const isTold = 'source' in told && told.source === 'server';
  if (isTold) {
    const untold = Object.fromEntries(told.untoldPages.map((page) => [page, current[page]]));
    told.saved = told.current = { ...told.current, ...untold };
  }
  if (isTold && isUnchanged(told.current, shop)) {
    return '저장되지 않았습니다. 변경한 내용은 그대로 있으니 잠시 후 다시 시도해 주세요.';
  }
  const kept = { ...(isTold ? told : { ...shop, saved: current, updatedAt: Date.now() }), newLogo: null };
  if (newLogo) kept.logo = newLogo.uri;
  followInForm(shop.saved, kept.current);
  // What only this phone knew may be outdated: it isn't confirmed by a change to another field.
  if (kept.source === 'server') await keepOnPhone(myId, kept);
  return kept;
}
