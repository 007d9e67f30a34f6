import { isRow, type Row, textOf } from '@/core/values/read';

/**
 * One picture or animation of a registration. It has an address, a picture that came with the app, or both.
 * The first of a list is the one that stands for the event.
 */
export interface EventImageEntry {
  uri?: string;
  /** A picture that came with the app, as the bundler knows it. */
  asset?: unknown;
  /** Its MIME type; slides of a candidate carry their role here instead. */
  type?: string;
  mediaType?: string;
  fileName?: string;
  /** Where it came from when the advertiser didn't pick it. */
  kind?: string;
  /** "pending" for generated media that wait for their review. */
  reviewStatus?: string;
  /** Counted from 1, like `slide`. */
  page?: number;
  mediaRole?: 'card' | 'media';
  aspectRatio?: '1:1' | '16:9';
  generationKey?: string;
  requestId?: string;
  aiDisclosure?: unknown;
  /** What customers are told of it, where it is no photo of what is offered. */
  imageDisclosure?: string;
  width?: number;
  height?: number;
  gifUri?: string;
  gifWidth?: number;
  gifHeight?: number;
  gifFrames?: number;
  gifDurationMs?: number;
  companyContextKey?: string;
  workflowJobId?: string;
  assetKey?: string;
  serverReadbackVerified?: boolean;
  slide?: number;
  /** The app has cut pictures out of it already: who removed those doesn't get them again. */
  isCut?: boolean;
  /** The kiosk shows it of the dish that the event is about: it leaves with that. */
  isOfMenu?: boolean;
  /** What a picture was cut out of. No draft keeps it. */
  sourceUri?: string;
}

/** Of pictures that the app has cut out of the advertiser's own. They make room for others. */
export const MADE_HERE = 'local_template';

/** Whether it shows what a machine has imagined, and nothing of the advertiser's. */
export const isMadeByAi = ({ kind = '' }: EventImageEntry): boolean =>
  ['ai_generated', 'company_ai_generated'].includes(kind);

/** An empty value of these says nothing. */
const FILLED_FIELDS = ['type', 'mediaType', 'fileName', 'kind', 'reviewStatus', 'imageDisclosure'];
/** Here 0 and false are values too. */
const GIVEN_FIELDS = [
  'page',
  'mediaRole',
  'aspectRatio',
  'generationKey',
  'requestId',
  'aiDisclosure',
  'width',
  'height',
  'gifUri',
  'gifWidth',
  'gifHeight',
  'gifFrames',
  'gifDurationMs',
  'companyContextKey',
  'workflowJobId',
  'assetKey',
  'serverReadbackVerified',
  'slide',
  'isCut',
  'isOfMenu',
];

const pick = (row: Row, names: string[], isKept: (value: unknown) => boolean) =>
  Object.fromEntries(names.filter((name) => isKept(row[name])).map((name) => [name, row[name]]));

export function normalizeEventImageEntry(value: unknown): EventImageEntry | null {
  if (typeof value === 'string') return value.trim() ? { uri: value.trim() } : null;
  if (!isRow(value)) return null;
  const uri = textOf(value.uri ?? value.url ?? value.path);
  const { asset } = value;
  if (!uri && !asset) return null;
  return {
    ...(uri && { uri }),
    ...(asset != null && { asset }),
    ...pick(value, FILLED_FIELDS, Boolean),
    ...pick(value, GIVEN_FIELDS, (part) => part != null),
  };
}

export const normalizeEventImagesArray = (value: unknown): EventImageEntry[] =>
  Array.isArray(value) ? value.flatMap((item) => normalizeEventImageEntry(item) ?? []) : [];

/** Counts the media of a candidate's promotion, and says so in the log. */
export function logElectionImageCount(value: unknown, tag = 'ELECTION_IMAGE'): number {
  const count = normalizeEventImagesArray(value).length;
  console.log(`[${tag}_COUNT]`, count);
  return count;
}
