import { wonText } from '@/core/values/money';
import type { EventPageModel } from '@/event/eventRecord';

const VIDEO_IDS = [/youtu\.be\/([\w-]{6,})/i, /[?&]v=([\w-]{6,})/i, /youtube\.com\/embed\/([\w-]{6,})/i];

export const pickVideoUrl = ({ youtubeUrl1, youtubeUrl2, youtubeUrl3 }: EventPageModel): string =>
  youtubeUrl1 || youtubeUrl2 || youtubeUrl3;

export function extractYouTubeId(link: string): string | null {
  for (const pattern of VIDEO_IDS) {
    const id = pattern.exec(link)?.[1];
    if (id) return id;
  }
  return null;
}

/** What is offered, in a sentence that is shown and read out. What the event doesn't say is left out. */
export function productLine(event: EventPageModel): string {
  const { title, productName, copywrite, target, method, origin, sale, discount } = event;
  if (event.isExceptProduct) {
    const terms = [target && `대상 ${target}`, method && `방식 ${method}`].filter(Boolean).join(', ');
    return [title && `${title}.`, copywrite, terms && `${terms}.`].filter(Boolean).join(' ');
  }
  const name = productName || title;
  if (origin && sale === 0) return `${name} 정가 ${wonText(origin)}, 무료로 드려요.`;
  if (origin && sale && discount > 0) return `${name} 정가 ${wonText(origin)}, ${discount}% 할인가 ${wonText(sale)}.`;
  const price = sale || origin;
  return price ? `${name} ${wonText(price)}.` : `${name}.`;
}

export const rangeWord = ({ isNationwide }: EventPageModel): string => (isNationwide ? '전국' : '지역');
