/*
 * Gives menus without a picture a generated square one. A plan first sorts the loaded menus into
 * those to fill, to keep and to look at. Each menu to fill then goes through generating, loading
 * again, uploading, attaching and reading back, in that order; if its name, version or picture is
 * found changed at the second loading, it is refused before the upload. The outside work is done
 * by the steps that the caller passes in. A failure within one menu becomes a pending result,
 * while one in the first loading or the planning rejects the whole run.
 */
import { isRow, type Row, textOf } from '@/core/values/read';
import type { KioskSourceMenu } from '@/core/wire/rest/kioskSource';
import { MAX_MENU_ITEMS } from '@/menu/miniHome';

const SIDE = 1024;

/** Pictures for menus that have none. A photo that is there always stays. */
export const kioskSquareImageDefinition = Object.freeze({
  skill: 'skills/kiosk-menu-square-image-fill/SKILL.md',
  aspectRatio: '1:1',
  width: SIDE,
  height: SIDE,
  missingOnly: true,
  preserveExisting: true,
  triggers: ['menu_analysis_complete', 'menu_review_enter', 'menu_review_exit', 'event_step4_enter'],
  liveAdaptersStatus: 'NOT_CONFIGURED',
} as const);

type Trigger = (typeof kioskSquareImageDefinition.triggers)[number];

/** Changes whenever the menu does. */
export type FillableMenu = KioskSourceMenu & { version?: string };

interface PlannedImage {
  menuId: string;
  status: 'pending';
  aspectRatio: '1:1';
  width: number;
  height: number;
}

export interface SquareImageFillPlan {
  status: 'PLAN_ONLY';
  trigger: Trigger;
  generate: PlannedImage[];
  /** The ids of menus that have a picture. */
  preserve: string[];
  /** Of those whose name has to be looked at first. */
  review: string[];
  externalWrites: false;
}

const PICTURE_FIELDS = ['imageKey', 'imageUrl', 'photoUrl', 'imageUri', 'image_url', 'photo_url', 'image', 'photo'];

function hasImage(menu: Row): boolean {
  // An object counts as a picture as much as text does, and one filled field is enough.
  const isPictured = PICTURE_FIELDS.some((field) => isRow(menu[field]) || textOf(menu[field]) !== '');
  return isPictured || (Array.isArray(menu.images) && menu.images.length > 0);
}

/** Says which menus get a picture, and writes nothing. Fails with a code. */
export function buildSquareImageFillPlan(menus: readonly FillableMenu[], trigger: Trigger): SquareImageFillPlan {
  const { triggers, aspectRatio, width, height } = kioskSquareImageDefinition;
  if (menus.length > MAX_MENU_ITEMS || !triggers.includes(trigger)) throw new Error('INVALID_MENU_FILL_INPUT');
  const ids = menus.map(({ id }) => id);
  // Plans and outcomes are matched to menus by id, so a blank or repeated one would mix them up:
  // ["a", "a"] makes a set of 1 for 2 ids.
  if (ids.some((id) => !textOf(id)) || new Set(ids).size < ids.length) throw new Error('UNIQUE_MENU_ID_REQUIRED');
  const fateOf = (menu: FillableMenu) => {
    // Asked first, so a menu that has a picture is kept even when its name is blank or needs
    // review.
    if (hasImage(menu)) return 'preserve';
    return !menu.name?.trim() || menu.requiresNameReview === true ? 'review' : 'generate';
  };
  const idsFor = (fate: string) => menus.filter((menu) => fateOf(menu) === fate).map(({ id }) => id);
  return {
    status: 'PLAN_ONLY',
    trigger,
    generate: idsFor('generate').map((menuId) => ({ menuId, status: 'pending', aspectRatio, width, height })),
    preserve: idsFor('preserve'),
    review: idsFor('review'),
    externalWrites: false,
  };
}

/** A picture as it was made; the server says more of one that it keeps. */
export interface SquareImage {
  width: number;
  height: number;
  imageKey?: string;
  imageUrl?: string;
  imageSource?: { type?: string };
  imageVerified?: boolean;
  uploadReadbackVerified?: boolean;
}

/** The menu as it was when its picture was asked for. */
interface ImageSubject {
  menuId: string;
  sourceName: string;
  sourceVersion?: string;
}

export type ImageAttachment = SquareImage & ImageSubject;

/** A menu that was changed meanwhile, or got a photo, keeps what it has. */
export const canAttachSquareImage = (menu: FillableMenu | undefined, image: ImageAttachment | null): boolean =>
  Boolean(
    menu &&
      image?.sourceName.trim() &&
      image.sourceVersion &&
      menu.id === image.menuId &&
      menu.name === image.sourceName &&
      menu.version === image.sourceVersion &&
      !hasImage(menu) &&
      Number.isInteger(image.width) &&
      image.width > 0 &&
      image.width === image.height &&
      image.uploadReadbackVerified === true,
  );

export interface FillSteps {
  loadMenus(): Promise<FillableMenu[]>;
  generateImage(planned: PlannedImage & ImageSubject & { description: string }): Promise<SquareImage>;
  /**
   * What comes back has to carry imageKey and uploadReadbackVerified, since those of the generated
   * picture are not carried over.
   */
  uploadImage(image: SquareImage, subject: ImageSubject): Promise<Partial<SquareImage>>;
  attachImage(image: ImageAttachment): Promise<unknown>;
  /** The menu as it was stored. */
  readback(menuId: string): Promise<KioskSourceMenu | undefined>;
}

type FillOutcome =
  { menuId: string; status: 'saved_readback_verified' } | { menuId: string; status: 'pending'; code: string };

export interface SquareImageFillResult {
  /** "PARTIAL" while any menu still waits for its picture or its name. */
  status: 'COMPLETE' | 'PARTIAL';
  results: FillOutcome[];
  preserved: string[];
  needsReview: string[];
}

/**
 * The codes that a result passes on; any other error is reported as IMAGE_FILL_FAILED.
 */
const CODES = ['SQUARE_IMAGE_REQUIRED', 'MENU_CHANGED', 'UPLOAD_READBACK_REQUIRED', 'ATTACH_READBACK_FAILED'];

async function fill(planned: PlannedImage, menu: FillableMenu, steps: FillSteps): Promise<void> {
  const { menuId } = planned;
  const { name: sourceName, version: sourceVersion, description = '' } = menu;
  const subject = { menuId, sourceName, sourceVersion };
  const image = await steps.generateImage({ ...planned, ...subject, description });
  const { width, height } = image;
  // Equal sides are not enough: 512 by 512 is refused as well as 1024 by 768.
  if (width !== SIDE || height !== SIDE) throw new Error('SQUARE_IMAGE_REQUIRED');
  // Loaded again because the menu may have been renamed or given a photo while its picture was
  // made. A menu that is gone by now fails the same test.
  const now = (await steps.loadMenus()).find(({ id }) => id === menuId);
  const isUnchanged = now?.name === sourceName && now.version === sourceVersion && !hasImage(now);
  if (!isUnchanged) throw new Error('MENU_CHANGED');
  // The subject and size come last, so the upload's answer can't point the picture at another menu
  // or change its size.
  const attachment = { ...(await steps.uploadImage(image, subject)), ...subject, width, height };
  // Name and picture were just checked, so what this adds is that the upload was confirmed and
  // that the menu has a version; two missing versions count as equal in the test above.
  if (!canAttachSquareImage(now, attachment)) throw new Error('UPLOAD_READBACK_REQUIRED');
  await steps.attachImage(attachment);
  const stored = await steps.readback(menuId);
  // Attaching counts only if the stored menu still has the name, says that its picture is a
  // generated example and, below, holds the very key that was uploaded.
  const isExample = stored?.name === sourceName && stored.imageSource?.type === 'ai_generated_example';
  const isAttached = isExample && Boolean(stored.imageKey) && stored.imageKey === attachment.imageKey;
  if (!isAttached) throw new Error('ATTACH_READBACK_FAILED');
}

/** Gives each menu without a picture one, one after the other. What fails for one menu keeps no other waiting. */
export async function executeSquareImageFill({
  trigger,
  ...steps
}: FillSteps & { trigger: Trigger }): Promise<SquareImageFillResult> {
  const menus = await steps.loadMenus();
  const { generate, preserve, review } = buildSquareImageFillPlan(menus, trigger);
  const results: FillOutcome[] = [];
  for (const menu of menus) {
    const menuId = menu.id;
    const planned = generate.find((one) => one.menuId === menuId);
    if (!planned) continue;
    try {
      await fill(planned, menu, steps);
      results.push({ menuId, status: 'saved_readback_verified' });
    } catch (error) {
      const code = error instanceof Error && CODES.includes(error.message) ? error.message : 'IMAGE_FILL_FAILED';
      results.push({ menuId, status: 'pending', code });
    }
  }
  // Kept pictures don't matter here. With nothing to fill the results are empty, for which every()
  // is true, so such a run is COMPLETE unless a name waits for review.
  const isComplete = review.length === 0 && results.every(({ status }) => status !== 'pending');
  return { status: isComplete ? 'COMPLETE' : 'PARTIAL', results, preserved: preserve, needsReview: review };
}

export const runStep3MenuImageFill = (steps: FillSteps): Promise<SquareImageFillResult> =>
  executeSquareImageFill({ ...steps, trigger: 'menu_review_enter' });
