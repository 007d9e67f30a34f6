import { readAtom } from '@/core/atoms/store';
import { confirm } from '@/core/notice';
import { sameMember } from '@/core/records/member';
import type {
  KioskSourceAnalysis,
  KioskSourceMenu,
  KnownDish,
  OrderboardWorkflowDraft,
} from '@/core/wire/rest/kioskSource';
import { findOwnedKioskMenu } from '@/menu/loadOwnedKioskMenu';
import { KIOSK_DRAFT_MODE } from '../draftMode';
import { newReadingKey } from '../kioskReview';
import { readKioskItems } from '../readKioskItem';
import { codeOf, tellFailure } from './intakeFailure';
import { changeIntake, editDraft, intakeState, type SourceKind, sameBoard, takeUp, tellMerchant } from './intakeState';
import { asSaved } from './joinBoards';
import { type KioskIntakeSource, normalizeKioskIntake } from './kioskIntakeSource';
import { findKnownDishes } from './localDomainDrafts';
import { prepareFirstDomainDraft } from './orderboardWorkflow';
import { photoAnalysisStatusMessage } from './photoAnalysisFailure';
import { finishBoard, hasNews, inTurn, keepEdits, type SaveDraft, setBoardAside } from './saveBoard';

/** What came of a source: menus, a word to the merchant, or nothing when they changed their mind. */
export type SourceResult = (Partial<KioskSourceAnalysis> & { message?: string }) | undefined;

/** Reads a web site or a file. Fails with a code. */
export type ReadSource = (source: KioskIntakeSource) => Promise<KioskSourceAnalysis & { message?: string }>;

/** Lets the merchant give photos; without menus when another screen goes on with them. Fails with a code. */
export type ReadPhotos = (options: typeof DRAFT_ONLY) => Promise<SourceResult>;

/**
 * Opens the registration of an event with a finished board. Where the kiosk sells its dishes from then on, it says what the
 * board knows of them; null when its merchant stays. Fails with a code.
 */
export type OpenEvent = (
  draft: OrderboardWorkflowDraft,
) => Promise<{ message: string; knownDishes?: KnownDish[] } | null>;

/** How photos of menu boards are read: they become a draft, and never an event by themselves. */
export const DRAFT_ONLY = { workflowMode: KIOSK_DRAFT_MODE, autoSubmit: false } as const;

const NOT_CONNECTED =
  'PDF 전단지 이벤트 워크플로우는 등록됐지만 전체 분석·캡처·11단계 생성 실행 어댑터는 아직 연결되지 않았습니다. 완료로 처리하지 않습니다.';

const failureOf = (error: unknown) =>
  codeOf(error) === 'PDF_FLYER_EVENT_NOT_CONFIGURED'
    ? NOT_CONNECTED
    : tellFailure(
        error,
        (code) => `${photoAnalysisStatusMessage(code)} (${code})`,
        '기존 주문판과 저장 기록을 유지했습니다.',
      );

/** Undefined while nobody can tell: its merchant is asked about more. */
const dishesOnSale = (): Promise<KnownDish[] | undefined> =>
  findOwnedKioskMenu().then(
    (kiosk) => readKioskItems(kiosk).map(({ id, name, unitPrice }) => ({ id, name, unitPrice })),
    () => undefined,
  );

async function firstDraft(found: Partial<KioskSourceAnalysis>): Promise<OrderboardWorkflowDraft> {
  const { menuItems = [], ownerId, sourceType } = found;
  if (!sameMember(ownerId, readAtom(intakeState).ownerId)) throw new Error('OWNER_MISMATCH');
  // Each menu says itself that it comes from a photo: the board is kept without its analysis.
  const onPhoto = (menu: KioskSourceMenu) => ({ ...menu, source: { ...menu.source, type: sourceType } });
  const draft = prepareFirstDomainDraft({
    menuItems: sourceType === 'ocr_photo' ? menuItems.map(onPhoto) : menuItems,
  });
  if ('count' in draft) throw new Error('MENU_SELECTION_REQUIRED');
  return asSaved({ ...draft, boardId: newReadingKey(), knownDishes: await dishesOnSale() });
}

/**
 * Does something after which there is another board, or none. A source takes the board off the screen while it is read;
 * without a new one the merchant finds theirs as it was.
 */
async function run(
  source: SourceKind | null,
  act: () => Promise<{ draft?: OrderboardWorkflowDraft | null; message?: string }>,
): Promise<void> {
  if (readAtom(intakeState).isBusy) return;
  const isWanted = sameBoard();
  const returned = { isBusy: false, isAway: false };
  changeIntake({ isBusy: true, isAway: source !== null, source, hasFailedToLoad: false, message: null });
  changeIntake({ isChecked: false, editedMenuId: null });
  try {
    const { draft, message = '' } = await act();
    if (draft) await setBoardAside();
    if (!isWanted()) return;
    if (draft === undefined) changeIntake(returned);
    else takeUp({ draft });
    tellMerchant(message);
    await keepEdits();
  } catch (error) {
    if (!isWanted()) return;
    changeIntake(returned);
    tellMerchant(failureOf(error));
  }
}

/** Makes a board of what a file or photos hold. Nothing is saved on the server yet. */
export const readFile = (source: 'photos' | 'flyer', read: () => Promise<SourceResult>): Promise<void> =>
  run(source, async () => {
    const { message, ...found } = (await read()) ?? {};
    // Of a flyer that is still being read, the word to its merchant is all.
    const hasMenus = found.menuItems && (found.menuItems.length > 0 || !message);
    return hasMenus ? { message, draft: { ...(await firstDraft(found)), sourceDomain: '' } } : { message };
  });

/** The same for a web site. */
export async function readSite(address: string, read: ReadSource): Promise<void> {
  await run('site', async () => {
    const source = normalizeKioskIntake({ type: 'domain', domain: address });
    const { message, ...found } = await read(source);
    const sourceDomain = source.type === 'domain' ? source.domain : '';
    return { message, draft: { ...(await firstDraft(found)), sourceDomain } };
  });
  await repairNames(read);
}

/** What the merchant has put right is no part of the new board. */
export async function readSiteAgain(read: ReadSource): Promise<void> {
  const { draft } = readAtom(intakeState);
  const warning = '홈페이지의 내용으로 새 초안을 만들어요. 지금까지 고친 메뉴명과 사진은 새 초안에 들어가지 않아요.';
  const isWanted = await confirm('홈페이지를 다시 읽을까요?', warning, { yes: '다시 읽기' });
  if (isWanted && draft?.sourceDomain) await readSite(draft.sourceDomain, read);
}

/** Leads on to an event with the finished board. Once customers see its dishes, it is among the earlier ones. */
export const handOver = (open: OpenEvent, save: SaveDraft): Promise<void> =>
  run(null, () =>
    // A picture that is being saved gives the board another version.
    inTurn(async () => {
      const { draft: shown } = readAtom(intakeState);
      if (shown && (await hasNews(shown, save))) {
        return { message: '다른 곳에서 주문판이 바뀌었어요. 확인한 뒤 다시 눌러 주세요.' };
      }
      const { draft, ownerId } = readAtom(intakeState);
      const opened = draft && (await open({ ...draft, knownDishes: await findKnownDishes(ownerId, draft) }));
      if (!opened) return {};
      if (opened.knownDishes) await finishBoard({ ...draft, knownDishes: opened.knownDishes });
      return { draft: null, message: opened.message };
    }),
  );

const BROKEN = '\uFFFD';
const isBroken = (name: string) => name.includes(BROKEN);

/** Names that were decoded wrongly are read anew on their site. Whatever else the merchant changes meanwhile stays. */
export async function repairNames(read: ReadSource): Promise<void> {
  const { draft } = readAtom(intakeState);
  if (!draft?.sourceDomain || !draft.menus.some(({ name }) => isBroken(name))) return;
  const isWanted = sameBoard();
  try {
    const { menuItems } = await read(normalizeKioskIntake({ type: 'domain', domain: draft.sourceDomain }));
    const repaired = (menu: KioskSourceMenu) => {
      const found = menuItems.find(({ productUrl }) => productUrl && productUrl === menu.productUrl);
      return isBroken(menu.name) && found?.name && !isBroken(found.name)
        ? { ...menu, name: found.name, status: 'pending' }
        : menu;
    };
    const { draft: now, isBusy } = readAtom(intakeState);
    if (!isWanted() || isBusy || now?.menus.every((menu) => repaired(menu) === menu)) return;
    changeIntake({ step: 3 });
    editDraft((board) => ({ ...board, menus: board.menus.map(repaired) }));
    await keepEdits();
    tellMerchant('한글이 깨진 상품명만 원본 상품 페이지와 대조해 보정했습니다. 사진과 다른 수정 내용은 유지됩니다.');
  } catch (error) {
    if (isWanted())
      tellMerchant(tellFailure(error, () => '상품명 원본 재조회 실패.', '기존 메뉴와 사진은 유지됩니다.'));
  }
}

/** Makes sure that the server knows whose board it is. */
export async function checkOwner(check: () => Promise<{ message: string }>): Promise<void> {
  if (readAtom(intakeState).isBusy) return;
  const isWanted = sameBoard();
  changeIntake({ isBusy: true });
  const outcome = await check().then(
    ({ message }) => message,
    (error) => tellFailure(error, (code) => `소유 광고주 확인·복구: ${code}.`, ''),
  );
  if (!isWanted()) return;
  changeIntake({ isBusy: false });
  tellMerchant(outcome);
}
