import { type Row, readFlag, readText } from '@/core/values/read';

/** A picture that an item of a menu could get. */
export interface MenuImageCandidate {
  /** Where it comes from; web photos go by the name of their service. */
  provider: string;
  imageUrl?: string | null;
  thumbnailUrl?: string | null;
  thumbUrl?: string | null;
  providerImageId?: string;
  license?: string;
  licenseStatus?: string;
  /** The source has to be named beside it. */
  attributionRequired?: boolean;
  sourceLabel?: string;
  /** What it was found by. */
  searchQuery?: string;
  /** Tells whether two items show the same picture. */
  imageKey?: string;
  cropSource?: string;
  title?: string;
  name?: string;
  label?: string;
  candidateName?: string;
  description?: string;
  alt?: string;
  /** A tile of the category, without a picture. */
  isPlaceholder?: boolean;
  placeholderLabel?: string;
  emoji?: string;
  bgColor?: string;
  /** How well it fits, on the one that was selected. */
  score?: number;
}

const TEXTS = [
  'provider',
  'imageUrl',
  'thumbnailUrl',
  'thumbUrl',
  'providerImageId',
  'license',
  'licenseStatus',
  'sourceLabel',
  'searchQuery',
  'title',
  'name',
  'label',
  'candidateName',
  'description',
  'alt',
  'placeholderLabel',
  'emoji',
  'bgColor',
] as const satisfies readonly (keyof MenuImageCandidate)[];

export function readCandidate(row: Row): MenuImageCandidate {
  const candidate: MenuImageCandidate = { provider: '' };
  for (const name of TEXTS) {
    const text = readText(row, name);
    if (text) candidate[name] = text;
  }
  if (readFlag(row, 'attributionRequired')) candidate.attributionRequired = true;
  if (readFlag(row, 'isPlaceholder')) candidate.isPlaceholder = true;
  return candidate;
}

/** A picture that has one size only. */
export const sameAddress = (address: string) => ({ imageUrl: address, thumbnailUrl: address, thumbUrl: address });

/** The smallest form of the picture, for a tile. */
export const thumbOf = ({ thumbUrl, thumbnailUrl, imageUrl }: MenuImageCandidate): string =>
  thumbUrl || thumbnailUrl || imageUrl || '';
