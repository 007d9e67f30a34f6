import { isEmptyString } from '@/core/values/read';
import type { EventPageModel } from './eventRecord';

export type Link = string | null | undefined;

export const isExistLink = (...links: Link[]): boolean => links.some((link) => !isEmptyString(link));

export const isYouTube = (address: string): boolean =>
  /^(?:https?:\/\/)?(?:(?:www\.|m\.)?youtube\.com|youtu\.be)\//i.test(address.trim());

type Linked = Pick<EventPageModel, 'homepageUrl' | 'youtubeUrl1' | 'youtubeUrl2' | 'youtubeUrl3'>;

/** The pages that an event names, as customers are told of them: shops promote themselves on other channels, too. */
export function promotionLinksOf({ homepageUrl, youtubeUrl1, youtubeUrl2, youtubeUrl3 }: Linked) {
  const promotions = [youtubeUrl1, youtubeUrl2, youtubeUrl3].map((url, place) => ({
    name: `${isYouTube(url) ? '유튜브' : '홍보 링크'} ${place + 1}`,
    url,
  }));
  return [{ name: '홈페이지', url: homepageUrl }, ...promotions].filter(({ url }) => isExistLink(url));
}
