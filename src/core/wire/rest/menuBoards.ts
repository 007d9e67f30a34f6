import { type Row, readFlag, readText } from '@/core/values/read';
import { httpStatusCode } from '../httpStatusCode';
import type { Answer, Reply, RulesOf } from '../reply';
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

/** What was read on a photo. The refusal is the server's word on why nothing was, or a code: `failed` without any. */
export const readsPhoto =
  (failed = 'MENU_OCR_REQUEST_FAILED') =>
  ({ status, data }: Answer): Reply<Row, string> =>
    status === httpStatusCode.SUCCESS && (readFlag(data, 'ok') || readFlag(data, 'success'))
      ? { is: 'done', said: data as Row, told: '' }
      : { is: 'refused', why: readText(data, 'message', 'error', 'code') || failed, told: '' };

export const menuBoardRules = { 'ocr/menu-board': readsPhoto() } satisfies RulesOf<MenuBoardCalls>;

declare module '@/core/wire/payload' {
  interface RestCalls extends MenuBoardCalls {}
}
