import type { KioskMenuItem } from '@/core/records/kioskMenuItem';
import { clamp } from '@/core/values/clamp';
import {
  identityOf,
  listCandidates,
  ORIGINAL_IMAGE_PROVIDERS,
  type PicturedItem,
  tokenizeMenuName,
} from './assignmentCandidates';
import type { MenuImageCandidate } from './candidate';
import type { ItemImages } from './sharedBoardPhoto';

export const MENU_IMAGE_SOURCE_TYPES = {
  /** A picture of this very item. */
  ORIGINAL: 'original',
  WEB_SEARCH_CANDIDATE: 'web_search_candidate',
  AI_SUGGESTED: 'ai_suggested',
  CATEGORY_FALLBACK: 'category_fallback',
  MISSING: 'missing',
} as const;

export type MenuImageSourceType = (typeof MENU_IMAGE_SOURCE_TYPES)[keyof typeof MENU_IMAGE_SOURCE_TYPES];

/** Which picture an item gets, and whether its owner has to look at it. */
export interface MenuImageAssignment {
  selectedImage: string | null;
  imageUrl: string | null;
  imageSourceType: MenuImageSourceType;
  /** 0 to 1. */
  confidence: number;
  /** To the owner. */
  reason: string;
  needsReview: boolean;
  imageKey: string;
  provider: string;
  sourceLabel: string;
  providerImageId?: string;
  score?: number;
  licenseStatus: string;
  searchQuery: string;
  cropSource: string;
}

/** How many items of one review show a picture already, by its identity. */
type SessionUsage = Map<string, number>;

interface Usage {
  /** A map counts the pictures given out from now on; a record only tells of earlier ones. */
  sessionUsedImageKeys?: SessionUsage | Readonly<Record<string, number>>;
}

const normalizeSessionUsage = ({ sessionUsedImageKeys: given }: Usage): SessionUsage =>
  given instanceof Map ? given : new Map(Object.entries(given ?? {}));

const WEB_IMAGE_PROVIDERS = ['pexels', 'pixabay', 'curated_commons', 'wikimedia_commons', 'unsplash'];

const normalizeLicenseStatus = ({ licenseStatus, license }: MenuImageCandidate): string =>
  (licenseStatus || license || '').trim() || 'unknown';

interface Source {
  type: MenuImageSourceType;
  points: number;
}

const STAND_INS: Readonly<Record<string, Source>> = {
  ai_generated: { type: 'ai_suggested', points: 110 },
  placeholder: { type: 'category_fallback', points: -280 },
  menu_board: { type: 'missing', points: -240 },
};

function inferSource(candidate: MenuImageCandidate): Source {
  const provider = candidate.provider.trim();
  if (ORIGINAL_IMAGE_PROVIDERS.includes(provider)) return { type: 'original', points: 500 };
  if (WEB_IMAGE_PROVIDERS.includes(provider)) return { type: 'web_search_candidate', points: 180 };
  const isOwn = candidate.imageUrl && normalizeLicenseStatus(candidate) === 'local';
  return STAND_INS[provider] ?? { type: isOwn ? 'original' : 'missing', points: 0 };
}

interface Scored {
  candidate: MenuImageCandidate;
  type: MenuImageSourceType;
  score: number;
  /** How many items before this one got the same picture. */
  duplicates: number;
}

function scoreAssignmentCandidate(candidate: MenuImageCandidate, tokens: string[], usage: SessionUsage): Scored {
  const { providerImageId, sourceLabel, searchQuery, imageUrl, placeholderLabel } = candidate;
  const told = [providerImageId, sourceLabel, searchQuery, imageUrl, placeholderLabel];
  const text = told.filter(Boolean).join(' ').toLowerCase();
  const matches = tokens.filter((token) => text.includes(token)).length;
  const duplicates = usage.get(identityOf(candidate)) ?? 0;
  const { type, points } = inferSource(candidate);
  return { candidate, type, score: points + 30 * matches - 180 * duplicates, duplicates };
}

const UNSURE = '사진 확인 필요';
const REPEATED = '실제 사진이지만 같은 세션에서 반복 사용 여부를 다시 확인하세요.';

/** What an item with a picture of each type starts from, and what its owner reads. */
const TYPES: Readonly<Record<MenuImageSourceType, { base: number; label: string; reason: string }>> = {
  original: { base: 0.95, label: '실제 사진', reason: '업로드 원본 또는 메뉴 근처 실제 사진입니다.' },
  web_search_candidate: {
    base: 0.62,
    label: '웹 검색 후보',
    reason: '웹 검색 후보이며 출처와 라이선스 확인 후 실제 사진으로 확정해야 합니다.',
  },
  ai_suggested: {
    base: 0.56,
    label: 'AI 추천 후보',
    reason: '메뉴명 기준 AI 추천 후보이며 실제 사진 확인이 필요합니다.',
  },
  category_fallback: { base: 0.32, label: UNSURE, reason: '카테고리 기본 이미지라 사진 교체를 권장합니다.' },
  missing: { base: 0.32, label: UNSURE, reason: '카테고리 기본 이미지라 사진 교체를 권장합니다.' },
};

function buildAssignmentResult(name: string, { candidate, type, score, duplicates }: Scored): MenuImageAssignment {
  const known = {
    imageKey: identityOf(candidate),
    provider: candidate.provider.trim(),
    providerImageId: candidate.providerImageId ?? '',
    licenseStatus: normalizeLicenseStatus(candidate),
    searchQuery: candidate.searchQuery || name,
    cropSource: candidate.cropSource ?? '',
  };
  const address = candidate.imageUrl || candidate.thumbnailUrl || candidate.thumbUrl;
  const isStandIn = known.provider === 'menu_board' || known.provider === 'placeholder';
  if (!address || isStandIn || (!candidate.imageUrl && type !== 'original')) {
    return {
      ...known,
      selectedImage: null,
      imageUrl: null,
      imageSourceType: 'missing',
      confidence: 0.12,
      reason: '실제 사진 근거가 없어 사진 확인이 필요합니다.',
      needsReview: true,
      sourceLabel: UNSURE,
    };
  }
  const { base, label, reason } = TYPES[type];
  const certainty = base + clamp(score / 1000, -0.2, 0.15) - 0.18 * duplicates;
  const confidence = clamp(Math.round(certainty * 1000) / 1000, 0, 1);
  const isOriginal = type === 'original';
  return {
    ...known,
    selectedImage: address,
    imageUrl: address,
    imageSourceType: type,
    confidence,
    reason: isOriginal && duplicates > 0 ? REPEATED : reason,
    needsReview: !isOriginal || confidence < 0.8 || duplicates > 0,
    sourceLabel: (isOriginal && candidate.sourceLabel) || label,
    score,
  };
}

const NAMELESS: MenuImageAssignment = {
  selectedImage: null,
  imageUrl: null,
  imageSourceType: 'missing',
  confidence: 0.05,
  reason: '메뉴명이 없어 사진 추천이 어렵습니다.',
  needsReview: true,
  imageKey: '',
  provider: '',
  sourceLabel: UNSURE,
  licenseStatus: 'missing',
  searchQuery: '',
  cropSource: '',
};

/** Decides at once, without network: an own picture, else one from the web, else a drawn one, else none. */
export function resolveMenuImageAssignment(item: PicturedItem & Usage): MenuImageAssignment {
  const name = (item.menuName || item.normalizedMenuName || '').trim();
  if (!name) return NAMELESS;
  const usage = normalizeSessionUsage(item);
  const tokens = tokenizeMenuName(name);
  const scored = listCandidates(name, item)
    .map((candidate) => scoreAssignmentCandidate(candidate, tokens, usage))
    .sort((one, other) => other.score - one.score);
  const chosen =
    scored.find(({ type, score }) => type === 'original' && score > -120) ??
    scored.find(({ type, score }) => type === 'web_search_candidate' && score >= 100) ??
    scored.find(({ type, score }) => type === 'ai_suggested' && score >= 120) ??
    scored[0];
  if (!chosen) return NAMELESS;
  const result = buildAssignmentResult(name, chosen);
  const { imageKey, imageSourceType } = result;
  if (imageKey && imageSourceType === 'original') usage.set(imageKey, (usage.get(imageKey) ?? 0) + 1);
  return result;
}

/** An item of a menu under review, with what a reading or a search noted on it. */
interface ReviewedItem extends Pick<KioskMenuItem, 'id' | 'name' | 'category' | 'imageUri'> {
  normalizedMenuName?: string;
  ocrSource?: string;
  imageKey?: string;
  providerImageId?: string;
  imageCandidates?: readonly MenuImageCandidate[];
  preferredImageCandidate?: MenuImageCandidate | null;
}

interface AssignmentOptions extends Usage, Pick<PicturedItem, 'menuBoardUri'> {
  itemImages?: ItemImages;
  /** Found for an item, by its id. */
  candidateMap?: Readonly<Record<string, readonly MenuImageCandidate[] | undefined>>;
}

/** The pictures of a whole menu, by the ids of its items. A picture counts as repeated from its second item on. */
export function resolveMenuImageAssignments(
  items: readonly ReviewedItem[],
  { itemImages = {}, candidateMap = {}, menuBoardUri, ...used }: AssignmentOptions = {},
): Record<string, MenuImageAssignment> {
  const sessionUsedImageKeys = normalizeSessionUsage(used);
  return Object.fromEntries(
    items.map((item) => {
      const { id, preferredImageCandidate: preferred } = item;
      const assignment = resolveMenuImageAssignment({
        menuId: id,
        menuName: item.name,
        normalizedMenuName: item.normalizedMenuName,
        category: item.category,
        ocrSource: item.ocrSource,
        existingImageUrl: itemImages[id] || item.imageUri,
        existingImageKey: item.imageKey || item.providerImageId,
        menuBoardUri,
        candidateItems: candidateMap[id] ?? item.imageCandidates ?? (preferred ? [preferred] : []),
        sessionUsedImageKeys,
      });
      return [id, assignment];
    }),
  );
}
