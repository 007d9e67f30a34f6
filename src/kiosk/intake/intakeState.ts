import { atom, readAtom, writeAtom } from '@/core/atoms/store';
import type { MemberId } from '@/core/records/member';
import type { OrderboardWorkflowDraft, ReviewStep } from '@/core/wire/rest/kioskSource';

export type ImageFill = 'PREPARING' | 'READY' | 'FAILED' | 'NOT_CONFIGURED';

export type SourceKind = 'photos' | 'site' | 'flyer';

export interface Outcome {
  text: string;
  /** Nothing can be kept for a member without a registered shop. */
  needsShop?: boolean;
}

/** An order board on its way from a source to its end, and the merchant who looks it through. */
export interface Intake {
  ownerId: MemberId | null;
  /** Another number for each board: what was asked for an earlier one comes too late. */
  round: number;
  /** While it isn't known yet whether there is a board to go on with. */
  isLoading: boolean;
  hasFailedToLoad: boolean;
  /** The web site that the merchant has typed. */
  address: string;
  /** What they tried last to make a board from. */
  source: SourceKind | null;
  /** What came of the last thing that was done; told anew each time, though it may be the same text. */
  message: Outcome | null;
  isBusy: boolean;
  /** The board is off the screen while something is done that may bring another one. */
  isAway: boolean;
  draft: OrderboardWorkflowDraft | null;
  step: ReviewStep;
  /** The merchant has said that the menus are right. */
  isChecked: boolean;
  editedMenuId: string | null;
  /** The menus whose new photos are being saved. */
  savesPhotosOf: readonly string[];
  /** What became of the pictures that menus without a photo get, by `fillKey`. */
  imageFills: Partial<Record<string, ImageFill>>;
}

const NO_BOARD = {
  ...{ isLoading: false, hasFailedToLoad: false, isBusy: false, isAway: false, isChecked: false },
  ...{ message: null, draft: null, step: 3, editedMenuId: null, savesPhotosOf: [], imageFills: {} },
} satisfies Partial<Intake>;

export const intakeState = atom<Intake>({
  lasts: 'session',
  default: { ...NO_BOARD, ownerId: null, round: 0, isLoading: true, address: '', source: null },
});

export const changeIntake = (changes: Partial<Intake>): void =>
  writeAtom(intakeState, (intake) => ({ ...intake, ...changes }));

/** Whether the board that is in hand now still is, whenever that is asked. */
export function sameBoard(): () => boolean {
  const { round } = readAtom(intakeState);
  return () => readAtom(intakeState).round === round;
}

/** Takes up another board, or none. Answers whether that is still in hand. */
export function takeUp(changes: Partial<Intake>): () => boolean {
  changeIntake({ ...NO_BOARD, ...changes, round: readAtom(intakeState).round + 1 });
  return sameBoard();
}

export const tellMerchant = (outcome: string | Outcome): void => {
  const { text, ...others } = typeof outcome === 'string' ? { text: outcome } : outcome;
  changeIntake({ message: text ? { text, ...others } : null });
};

/** Every change of the board before it is saved: whatever was confirmed has to be looked at again. */
export function editDraft(change: (draft: OrderboardWorkflowDraft) => OrderboardWorkflowDraft): void {
  const { draft, step } = readAtom(intakeState);
  if (!draft) return;
  const unconfirmed = {
    ...{ serverSaved: false, readbackVerified: false, representativeConfirmed: false },
    ...(step === 3 && { menuReviewConfirmed: false }),
  };
  changeIntake({ isChecked: false, draft: { ...change(draft), reviewStep: step, ...unconfirmed } });
}
