import type { MenuImageCandidate } from './candidate';
import { buildMenuSearchTokens, buildStrictMenuSearchQueries, normalizeMenuSearchKey } from './searchKey';

/** Dishes that a picture search takes for each other. The first that a name holds counts as its dish. */
const CONFUSABLE_DISHES = [
  ['김치찌개', '김치찜', '묵은지찜', '김치전골'],
  ['소갈비찜', '갈비찜', '돼지찌개', '김치찌개'],
  ['막걸리', '소주', '맥주', '백세주', '산사춘', '매취순', '복분자'],
  ['라멘', '우동', '소바', '짬뽕', '짜장면'],
  ['볶음밥', '공기밥', '주먹밥'],
];

/** A picture of this dish says so in one of these words. */
const EVIDENCE: readonly (readonly [dish: string, words: RegExp])[] = [
  ['막걸리', /막걸리/],
  ['소주', /소주/],
  ['맥주', /맥주|beer/],
  ['김치찌개', /김치/],
  ['라멘', /라멘|ramen/],
  ['우동', /우동|udon/],
  ['소바', /소바|soba/],
  ['볶음밥', /볶음밥/],
  ['공기밥', /공기밥|rice/],
];

const SOURCE_POINTS: Readonly<Record<string, number>> = {
  placeholder: -300,
  menu_board: -140,
  menu_crop: -45,
  curated_commons: 45,
};

/** From here on a picture shows the dish rather than something near it. */
const GOOD = 40;

/** Everything that a candidate tells of itself. Addresses often name what they show. */
const buildCandidateComparableText = (candidate: MenuImageCandidate) =>
  normalizeMenuSearchKey(
    [
      candidate.title,
      candidate.name,
      candidate.label,
      candidate.candidateName,
      candidate.description,
      candidate.alt,
      candidate.sourceLabel,
      candidate.providerImageId,
      candidate.imageUrl,
      candidate.thumbnailUrl,
      candidate.thumbUrl,
    ]
      .filter(Boolean)
      .join(' '),
  );

/** 갈비찜 within 소갈비찜 names no other dish. */
const hasStrongMismatch = (key: string, text: string) =>
  CONFUSABLE_DISHES.some((dishes) => {
    const own = dishes.find((dish) => key.includes(dish));
    return own !== undefined && dishes.some((other) => !own.includes(other) && text.includes(other));
  });

export function scoreMenuImageCandidate(menuName: string, candidate: MenuImageCandidate): number {
  const source = (SOURCE_POINTS[candidate.provider] ?? 0) + (candidate.imageUrl ? 10 : 0);
  const text = buildCandidateComparableText(candidate);
  if (!text) return source;
  const key = normalizeMenuSearchKey(menuName);
  const likeness = (wanted: string, whole: number, part: number) => {
    if (text === wanted) return whole;
    return text.includes(wanted) ? part : 0;
  };
  const terms = [
    key && (likeness(key, 260, 130) || (key.includes(text) ? 130 : 0)),
    ...buildStrictMenuSearchQueries(menuName).map((query) => {
      const wanted = normalizeMenuSearchKey(query);
      return wanted && likeness(wanted, 170, 80);
    }),
    ...buildMenuSearchTokens(menuName).map((token) => (text.includes(token) ? 35 : 0)),
    hasStrongMismatch(key, text) ? -180 : 0,
    ...EVIDENCE.map(([dish, words]) => (key.includes(dish) && !words.test(text) ? -45 : 0)),
  ];
  return terms.reduce<number>((sum, term) => sum + (term || 0), source);
}

const scored = (menuName: string, candidates: readonly MenuImageCandidate[]) =>
  candidates
    .map((candidate) => ({ ...candidate, score: scoreMenuImageCandidate(menuName, candidate) }))
    .sort((one, other) => other.score - one.score);

export const rankMenuImageCandidates = (
  menuName: string,
  candidates: readonly MenuImageCandidate[],
): MenuImageCandidate[] => scored(menuName, candidates).map(({ score, ...candidate }) => candidate);

const LOCAL_PROVIDERS = ['curated_commons', 'menu_crop', 'menu_board', 'placeholder'];

export interface Selection {
  /** Pictures that other items show already. */
  excludeUris?: readonly string[];
  /** A photo from the web, however poor, before the device's own candidates. */
  preferExternal?: boolean;
}

/** The best picture for this name; null when no candidate has one. */
export function selectBestMenuImageCandidateDetail(
  menuName: string,
  candidates: readonly MenuImageCandidate[],
  { excludeUris = [], preferExternal = true }: Selection = {},
): (MenuImageCandidate & { score: number }) | null {
  const shown = scored(menuName, candidates).filter(({ imageUrl }) => imageUrl);
  const free = shown.filter(({ imageUrl }) => !excludeUris.includes(imageUrl ?? ''));
  const external = preferExternal ? free.filter(({ provider }) => !LOCAL_PROVIDERS.includes(provider)) : [];
  const ofDish = ({ provider }: MenuImageCandidate) => provider !== 'placeholder' && provider !== 'menu_board';
  const isGood = ({ score }: { score: number }) => score >= GOOD;
  return (
    external.find(isGood) ??
    external[0] ??
    free.filter(ofDish).find(isGood) ??
    free.find(ofDish) ??
    shown.find(ofDish) ??
    free[0] ??
    shown[0] ??
    null
  );
}
