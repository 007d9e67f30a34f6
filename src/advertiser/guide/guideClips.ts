/** The app's own guide videos, which scripts/drawGuides.ts records. */
export const GUIDE_CLIPS: Record<'advertiser' | 'event' | 'participation', number> = {
  advertiser: require('@/assets/guides/advertiser.webm'),
  event: require('@/assets/guides/event.webm'),
  participation: require('@/assets/guides/participation.webm'),
};
