import { isGeneratedMenuArtUri } from './bestMenuImage';
import { type MenuImageCandidate, sameAddress } from './candidate';
import { BRACKETS } from './dishName';
import { buildSuggestedArtUri, detectCategory, SUGGESTED_ART_STYLES } from './suggestedArt';

export const ORIGINAL_IMAGE_PROVIDERS = ['existing_image', 'menu_crop', 'uploaded_menu_image'];

/** One item, and what is known of its pictures. */
export interface PicturedItem {
  menuId: string;
  menuName: string;
  /** Stands in for a name that couldn't be read. */
  normalizedMenuName?: string;
  category?: string;
  /** Where the item's own picture was taken from. */
  ocrSource?: string;
  existingImageUrl?: string | null;
  existingImageKey?: string;
  /** The photo of the whole board, which is no picture of one item. */
  menuBoardUri?: string | null;
  candidateItems?: readonly MenuImageCandidate[];
}

/** Two candidates of one identity show the same picture. */
export const identityOf = (candidate: MenuImageCandidate): string => {
  const { imageKey, providerImageId, imageUrl, thumbnailUrl, thumbUrl } = candidate;
  return (imageKey || providerImageId || imageUrl || thumbnailUrl || thumbUrl || '').trim();
};

/** One syllable is in too many words to speak for a picture. */
export const tokenizeMenuName = (name: string): string[] =>
  name
    .toLowerCase()
    .replace(BRACKETS, ' ')
    .split(/[^0-9a-z가-힣]+/)
    .filter(({ length }) => length >= 2);

function labelExisting(source: string, key: string): string {
  if (/menu|crop/.test(source) || key.includes('crop')) return '메뉴판 추출 사진';
  return source.includes('upload') || key.includes('upload') ? '사용자 업로드 사진' : '실제 사진';
}

/** The item's own picture. What was drawn because a photo is missing isn't one. */
function buildExistingCandidate(item: PicturedItem, boardUri: string): MenuImageCandidate | null {
  const { menuId, ocrSource = '', existingImageKey = '' } = item;
  const address = item.existingImageUrl?.trim() ?? '';
  if (!address || address === boardUri || isGeneratedMenuArtUri(address)) return null;
  const sourceLabel = labelExisting(ocrSource.toLowerCase(), existingImageKey.toLowerCase());
  const provider = ocrSource.trim();
  const key = existingImageKey || menuId || address;
  return {
    provider: ORIGINAL_IMAGE_PROVIDERS.includes(provider) ? provider : 'existing_image',
    ...sameAddress(address),
    providerImageId: key,
    imageKey: key,
    sourceLabel,
    license: 'local',
    cropSource: sourceLabel === '메뉴판 추출 사진' ? 'menu_board_per_menu_crop' : '',
  };
}

function buildAiSuggestedCandidate(name: string, category: string): MenuImageCandidate | null {
  const art = buildSuggestedArtUri(name, category);
  if (!art) return null;
  const key = `ai-${detectCategory(name, category)}-${tokenizeMenuName(name).join('-') || 'menu'}`;
  return {
    provider: 'ai_generated',
    ...sameAddress(art),
    providerImageId: key,
    imageKey: key,
    sourceLabel: 'AI 추천 후보',
    license: 'ai_generated_review_only',
  };
}

const buildBoardCandidate = (boardUri: string, menuId: string): MenuImageCandidate => ({
  provider: 'menu_board',
  ...sameAddress(boardUri),
  providerImageId: `board-${menuId || 'shared'}`,
  imageKey: `board-${boardUri}`,
  sourceLabel: '사진 확인 필요',
  license: 'local',
});

function buildPlaceholderCandidate(name: string, category: string): MenuImageCandidate {
  const kind = detectCategory(name, category);
  const { emoji, label, color } = SUGGESTED_ART_STYLES[kind];
  return {
    provider: 'placeholder',
    isPlaceholder: true,
    placeholderLabel: label,
    emoji,
    bgColor: color,
    providerImageId: `placeholder-${kind}`,
    sourceLabel: '기본 이미지',
    license: 'template',
  };
}

/** Every picture that the item could get, each once. The placeholder is always there. */
export function listCandidates(name: string, item: PicturedItem): MenuImageCandidate[] {
  const { menuId, category = '', candidateItems = [] } = item;
  const boardUri = item.menuBoardUri?.trim() ?? '';
  const distinct = new Map<string, MenuImageCandidate>();
  for (const candidate of [
    buildExistingCandidate(item, boardUri),
    ...candidateItems,
    buildAiSuggestedCandidate(name, category),
    boardUri ? buildBoardCandidate(boardUri, menuId) : null,
    buildPlaceholderCandidate(name, category),
  ]) {
    if (!candidate) continue;
    const key = `${candidate.provider || 'unknown'}::${identityOf(candidate)}`;
    if (!distinct.has(key)) distinct.set(key, candidate);
  }
  return [...distinct.values()];
}
