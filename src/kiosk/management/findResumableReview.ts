import { ensureOwnedAdvertiser, OWNER_REASONS } from '@/advertiser/access/ensureOwnedAdvertiser';
import { idState } from '@/core/atoms/member';
import { tokenState } from '@/core/atoms/session';
import { readAtom } from '@/core/atoms/store';
import { managesKiosks } from '@/core/config/abilities';
import { failureCode, failureReason } from '@/core/http/failureReason';
import { messageOf } from '@/core/values/messageOf';
import { textOf } from '@/core/values/read';
import { findOwnedKioskMenu } from '@/menu/loadOwnedKioskMenu';
import { MAX_MENU_ITEMS } from '@/menu/miniHome';
import type { EventAddRouteParams } from '@/ui/navigation/eventAddRouteParams';
import { isAhead } from '../kioskMenu';
import { findOwnedReview, loadPwaKioskReviewSession, ownMenuKey } from '../kioskReview';
import { readOwnedKioskBoard } from '../ownedKioskBoard';

/** Whether the server has a board of the member's that can be looked through. Fails with a code when it isn't whole. */
async function hasOwnBoard(): Promise<boolean> {
  const kiosk = await findOwnedKioskMenu().catch(() => {
    throw new Error('SERVER_REVIEW_READ_FAILED');
  });
  if (!kiosk) return false;
  const { ownerId, draftId, version, items } = readOwnedKioskBoard(kiosk);
  if (ownerId !== textOf(readAtom(idState))) throw new Error('SERVER_REVIEW_OWNER_MISMATCH');
  if (!draftId) throw new Error('SERVER_REVIEW_DRAFT_ID_MISSING');
  if (!Number.isSafeInteger(version)) throw new Error('SERVER_REVIEW_VERSION_MISSING');
  if (items.length < 1 || items.length > MAX_MENU_ITEMS) throw new Error('SERVER_REVIEW_SCOPE_REQUIRED');
  const ids = new Set(items.map(({ id }) => id));
  if (ids.size < items.length || ids.has('')) throw new Error('SERVER_REVIEW_MENU_IDS_REQUIRED');
  return true;
}

const INCOMPLETE = '서버에 있는 주문판 기록이 완전하지 않아요';

/** What the codes tell the merchant. */
const REASONS = {
  ...OWNER_REASONS,
  SERVER_REVIEW_READ_FAILED: '서버의 주문판을 불러오지 못했어요',
  SERVER_REVIEW_OWNER_MISMATCH: '다른 계정의 기록이에요',
  SERVER_REVIEW_SCOPE_REQUIRED: '주문판의 메뉴는 1개에서 30개까지여야 해요',
  SERVER_REVIEW_MENU_IDS_REQUIRED: INCOMPLETE,
  SERVER_REVIEW_DRAFT_ID_MISSING: INCOMPLETE,
  SERVER_REVIEW_VERSION_MISSING: INCOMPLETE,
};

const LOGGED_OUT = '로그인 세션이 필요합니다. 기존 초안은 유지됩니다.';
const NOT_HERE =
  '운영 주문판 복원 경로가 아직 연결되지 않았어요. 로그인이나 저장 기록이 없다는 뜻은 아닙니다. 테스트 계정·기록으로 바꾸지 않아요.';
const NOTHING =
  '서버 소유 광고주는 확인했지만, 현재 주문판·검수 초안 연결은 조회되지 않았습니다. 다른 메뉴로 대체하지 않습니다.';

/** What the review page goes on with, or a sentence that says why there is nothing to go on with. */
export async function findResumableReview(): Promise<EventAddRouteParams | string> {
  if (!readAtom(idState) || !readAtom(tokenState)) return LOGGED_OUT;
  if (!managesKiosks) return NOT_HERE;
  const resumed = { returnTo: 'Home', manageKiosk: true } as const;
  const source = 'owned_kiosk_review_resume';
  try {
    await ensureOwnedAdvertiser();
    const [begun, own] = await Promise.all([findOwnedReview(), loadPwaKioskReviewSession(ownMenuKey())]);
    // Changes of the shop's menu wait like a menu that was begun: what its merchant did last goes on.
    const isOwnLater = own?.kioskJson && isAhead(own) && own.savedAt > (begun?.review.savedAt ?? 0);
    if (begun && !isOwnLater) return { ...resumed, source, analysisRunKey: begun.key };
    if (!(await hasOwnBoard())) return NOTHING;
    return { ...resumed, source };
  } catch (error) {
    console.warn('[KIOSK_REVIEW_RESUME]', messageOf(error));
    const code = failureCode(error, Object.keys(REASONS), 'OWNED_REVIEW_LOAD_FAILED');
    return `소유 검수 초안 확인 실패 · ${failureReason(error, REASONS)} · ${code}. 기존 메뉴와 사진은 유지됩니다.`;
  }
}
