import { idState } from '@/core/atoms/member';
import { readAtom, writeAtom } from '@/core/atoms/store';
import { whileOpen } from '@/core/http/session';
import { tell } from '@/core/notice';
import { isSameData } from '@/core/values/canonicalText';
import type { Row } from '@/core/values/read';
import { uniqueBy } from '@/core/values/uniqueBy';
import type { SourceDraftId } from '@/core/wire/rest/kioskSource';
import { joinKiosk, settle } from '@/kiosk/joinKiosk';
import { othersOf, withSent } from '@/kiosk/kioskMenu';
import type { KioskReview } from '@/kiosk/kioskReview';
import { followSale } from '@/kiosk/miniHome/followKiosk';
import { readKioskItems } from '@/kiosk/readKioskItem';
import { kioskChangedAtState, renewOwnedKioskMenu } from '@/menu/loadOwnedKioskMenu';
import { inApprovalOrder } from './approvalTurn';
import { approveMenu, tellUnsaved } from './approveMenu';
import { askForDisputes, askForOthers } from './askAboutKiosk';
import { sentPictures } from './itemPicture';
import { findMerchant, withIndustry } from './merchant';
import { approvalHint } from './reviewedMenu';

/** Whether the menu lacks something, which its owner is told. Dishes of the kiosk may have brought the gap along. */
export function tellIncomplete(review: KioskReview): boolean {
  const hint = approvalHint(review);
  if (hint) void tell('시작 전 확인이 필요해요', hint);
  return hint !== '';
}

/**
 * Asks the owner what only they can settle between the menu and what the kiosk sells by now, and answers how the menu
 * goes on; null when they'd rather leave all as it is, or the kiosk can't be had, which they are told.
 */
export async function settleWithKiosk(review: KioskReview): Promise<((now: KioskReview) => KioskReview) | null> {
  let kioskJson: Row | null;
  try {
    // What another tab is just sending would look like lost.
    kioskJson = await inApprovalOrder(renewOwnedKioskMenu);
  } catch {
    tellUnsaved();
    return null;
  }
  const others = othersOf(review, kioskJson);
  const stay = others.length === 0 || (await askForOthers(others));
  if (stay === null) return null;
  // Taken off, each of them can be brought back.
  const hidden = stay ? [] : others.map((item, place) => ({ item, place, isReplaced: true }));
  const join = (now: KioskReview) =>
    joinKiosk(
      { ...now, hiddenItems: uniqueBy([...(now.hiddenItems ?? []), ...hidden], ({ item }) => item.id) },
      kioskJson,
    );
  const { disputes } = join(review);
  const takesSold = disputes.length > 0 && (await askForDisputes(disputes));
  if (takesSold === null) return null;
  return (now) => {
    const joined = join(now);
    return settle(joined.review, joined.disputes, takesSold);
  };
}

interface SaleOptions {
  draftId?: SourceDraftId;
  /** Waits for what is being sent before; null where a newer menu has taken this one's place. */
  inTurn?: <T>(work: () => Promise<T>) => Promise<T | null>;
  /** Keeps the menu as it is about to be sent, and as it was approved. */
  keep?: (review: KioskReview) => Promise<void>;
  /** Nothing is sent where the kiosk sells all of it already. */
  skipsKnown?: boolean;
}

const isSoldAs = ({ editableMenuItems }: KioskReview, kioskJson: Row | null): boolean => {
  const offered = (items: KioskReview['editableMenuItems']) => items.map(({ name, unitPrice }) => [name, unitPrice]);
  return isSameData(offered(editableMenuItems), offered(readKioskItems(kioskJson)));
};

/**
 * Lays a menu over what its shop's kiosk sells by then, and makes that the kiosk's: the one way there, for whatever
 * carries a menu. Null when the kiosk stays as it is, which the owner knows.
 */
export async function sellMenu(
  review: KioskReview,
  { draftId, inTurn = inApprovalOrder, keep = async () => {}, skipsKnown = false }: SaleOptions = {},
): Promise<KioskReview | null> {
  let menu = review;
  const send = async (): Promise<KioskReview | null | 'open'> => {
    // Made ready first: what changes on the kiosk between reading and sending would be lost.
    const pictures = await whileOpen(sentPictures(menu.editableMenuItems));
    let kioskJson: Row | null;
    try {
      kioskJson = await renewOwnedKioskMenu();
    } catch {
      tellUnsaved();
      return null;
    }
    const { review: whole, disputes } = joinKiosk(menu, kioskJson);
    if (disputes.length > 0 || othersOf(menu, kioskJson).length > 0) return 'open';
    if (skipsKnown && isSoldAs(whole, kioskJson)) return { ...whole, kioskJson };
    if (tellIncomplete(withIndustry(whole, await findMerchant(kioskJson)))) return null;
    await keep(withSent(whole));
    const approved = await approveMenu({ ...whole, kioskJson }, draftId, pictures);
    if (approved === 'refused') {
      // Sold like that from now on, it is a change from elsewhere.
      await keep({ ...whole, sentItems: [] });
      return null;
    }
    if (approved) {
      await keep(approved);
      await followSale(readAtom(idState), approved.kioskJson, kioskJson);
      writeAtom(kioskChangedAtState, Date.now());
    }
    return approved;
  };
  for (;;) {
    const outcome = await inTurn(send);
    if (outcome !== 'open') return outcome;
    // Nothing else waits while its owner thinks about it.
    const join = await settleWithKiosk(menu);
    if (!join) return null;
    menu = join(menu);
    await keep(menu);
  }
}
