import type { Row } from '@/core/values/read';
import type { Call } from './call';

interface CSReadMenuBoard {
  imageBase64: string;
  mimeType: 'image/png' | 'image/jpeg';
}

/** The menu on a photo of a board; older servers say `success` for `ok`. */
interface SCReadMenuBoard {
  ok: boolean;
  success: boolean;
  /** Why there is none. */
  message: string;
  code: string;
  homepageData: Row;
  menuItems: Row[];
  rawText: string;
}

interface MenuBoardCalls {
  'ocr/menu-board': Call<CSReadMenuBoard, SCReadMenuBoard>;
}

declare module '@/core/wire/payload' {
  interface RestCalls extends MenuBoardCalls {}
}
