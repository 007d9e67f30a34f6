import { thousandsSeparator } from '@/core/values/money';
import { textOf } from '@/core/values/read';
import {
  getFirstDisplayableImageUri,
  resolveRewardMarketEventThumbnailUri,
  resolveRewardMarketImageCandidates,
} from '@/event/eventImages';
import { readEventPrice } from '@/event/eventPrice';
import type { AdvertisedEvent } from './sheetInput';

const VIDEO_IDS = [/youtu\.be\/([\w-]{6,})/i, /[?&]v=([\w-]{6,})/i, /youtube\.com\/embed\/([\w-]{6,})/i];

export const pickVideoUrl = ({ youtubeUrl1, youtubeUrl2, youtubeUrl3 }: AdvertisedEvent): string =>
  [youtubeUrl1, youtubeUrl2, youtubeUrl3].map(textOf).find(Boolean) ?? '';

export function extractYouTubeId(link: string): string | null {
  for (const pattern of VIDEO_IDS) {
    const id = pattern.exec(link)?.[1];
    if (id) return id;
  }
  return null;
}

export function heroImageUri(event: AdvertisedEvent): string | null {
  const row = {
    rm_images: event.images,
    rm_image_num: event.imageNum,
    imageUrls: event.imageUrls,
    image_candidates: event.imageCandidates,
    image_url: event.imageUrlPrimary,
    thumbnailUrl: event.thumbnailUrl,
  };
  return (
    getFirstDisplayableImageUri(resolveRewardMarketImageCandidates(row)) ??
    resolveRewardMarketEventThumbnailUri({ rm_images: event.images })
  );
}

/** Whole percent. An event without a sale price often says 0, which takes nothing off. */
export function safeDiscountPercent(originPrice: unknown, salePrice: unknown): number {
  const { sale, discount } = readEventPrice({ originPrice, salePrice });
  return sale ? discount : 0;
}

const won = (price: number) => `${thousandsSeparator(price)}원`;

/** What is offered, in a sentence that is shown and read out. What the event doesn't say is left out. */
export function productLine(event: AdvertisedEvent): string {
  const { title, productName, copywrite, target, method, originPrice, salePrice } = event;
  if (event.isExceptProduct) {
    const terms = [target && `대상 ${target}`, method && `방식 ${method}`].filter(Boolean).join(', ');
    return [title && `${title}.`, copywrite, terms && `${terms}.`].filter(Boolean).join(' ');
  }
  const { origin, sale } = readEventPrice({ originPrice, salePrice });
  const name = productName || title || '';
  const discount = safeDiscountPercent(originPrice, salePrice);
  if (origin && sale && discount > 0) return `${name} 정가 ${won(origin)}, ${discount}% 할인가 ${won(sale)}.`;
  const price = sale || origin;
  return price ? `${name} ${won(price)}.` : `${name}.`;
}

export const rangeWord = ({ locationShowRange }: AdvertisedEvent): string =>
  locationShowRange === 'nationwide' ? '전국' : '지역';
