import { useWindowDimensions } from 'react-native';
import type { EventPageModel } from '@/event/eventRecord';
import { listColumn } from '@/ui/theme/pageColumn';

/** How wide the page is, and how much of it the pictures take: the price shall be seen without scrolling. */
export function usePageSize(event: EventPageModel | null) {
  const window = useWindowDimensions();
  const width = Math.min(window.width, listColumn.maxWidth);
  // Voters come for what a candidate stands for.
  if (event?.candidacy) return { width, pictureHeight: Math.min(width / 2, 240) };
  const share = event && event.pictures.length > 0 ? 0.4 : 0.3;
  return { width, pictureHeight: Math.min(width, window.height * share) };
}
