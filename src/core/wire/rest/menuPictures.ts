import { type Row, readFlag, readRecord, readRows, readText } from '@/core/values/read';
import { httpStatusCode } from '../httpStatusCode';
import { type Answer, affirms, type Reply, type RulesOf } from '../reply';
import type { Call } from './call';

/** What tells a picture search and a picture generator which merchant they work for. */
interface MerchantOfPicture {
  category: string;
  storeName: string;
  businessType: string;
  menuNames: readonly string[];
}

export interface CSMenuImageCandidates extends MerchantOfPicture {
  menuName: string;
  exactMenuName: string;
  normalizedMenuName: string;
  searchQueries: string[];
  exactSearchTokens: string[];
}

export interface SCMenuImageCandidates {
  ok: boolean;
  items: Row[];
  productType: string;
  usePlaceholder: boolean;
  template: Row;
  code: string;
  message: string;
}

export interface CSMenuItemImage extends MerchantOfPicture {
  name: string;
  productType: string;
  /** Only a newly made picture of this size will do. */
  requireGeneratedSquare?: true;
  size?: '1024x1024';
}

/** Either the picture itself or its address. */
export interface SCMenuItemImage {
  ok: boolean;
  imageBase64: string;
  imageUrl: string;
  usePlaceholder: boolean;
  productType: string;
  source: string;
  width: number;
  height: number;
  code: string;
  message: string;
}

interface MenuPictureCalls {
  'merchant/menu-image-candidates': Call<CSMenuImageCandidates, SCMenuImageCandidates>;
  /** The same for whoever isn't logged in. */
  'ai/menu-item/image-candidates': Call<CSMenuImageCandidates, SCMenuImageCandidates>;
  'ai/image/menu-item': Call<CSMenuItemImage, SCMenuItemImage>;
}

/** A search that found nothing out may still bring the template of a picture. */
const readCandidates = (data: unknown) => ({
  isFound: readFlag(data, 'ok'),
  rows: readRows(data, 'items'),
  template: readRecord(data, 'template'),
  productType: readText(data, 'productType'),
  usePlaceholder: readFlag(data, 'usePlaceholder'),
});

const candidates = ({ status, data }: Answer): Reply<ReturnType<typeof readCandidates>> =>
  status === httpStatusCode.SUCCESS
    ? { is: 'done', said: readCandidates(data), told: '' }
    : { is: 'unknown', told: '' };

export const menuPictureRules = {
  'merchant/menu-image-candidates': candidates,
  'ai/menu-item/image-candidates': candidates,
  'ai/image/menu-item': affirms('ok'),
} satisfies RulesOf<MenuPictureCalls>;

declare module '@/core/wire/payload' {
  interface RestCalls extends MenuPictureCalls {}
}
