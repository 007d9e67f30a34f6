import { QUILLORA_TOKENS } from './tokens';

/** Tabs and pages are never wider than this, however wide the window: nothing jumps on the way from one to another. */
export const PAGE_WIDTH = 960;

export const pageColumn = {
  width: '100%',
  maxWidth: PAGE_WIDTH,
  alignSelf: 'center',
  paddingHorizontal: QUILLORA_TOKENS.layout.gutter,
} as const;

/** Lists of short rows: any wider, and the eye loses the row on its way to the other end. */
export const listColumn = { width: '100%', maxWidth: 760, alignSelf: 'center' } as const;
