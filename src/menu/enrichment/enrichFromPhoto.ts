import { APIfetch } from '@/core/http/calls';
import { sessionToken } from '@/core/http/session';
import { messageOf } from '@/core/values/messageOf';
import { readList, readText, textOf } from '@/core/values/read';
import { httpStatusCode } from '@/core/wire/httpStatusCode';
import { normalizeOcrMenuPrice } from '../menuPrice';

/** What a photo of one item tells of it. */
export interface MenuPhotoEnrichment {
  ok: true;
  name: string | null;
  /** Whole won. */
  price: number | null;
  description: string | null;
  features: string[];
  tags: string[];
  /** Which of these the server found out anew. */
  updatedFields: string[];
}

interface PhotoOptions {
  hintName?: string;
  timeoutMs?: number;
}

/** Takes the whole data address of the photo. Null when nothing could be made out: the item stays as it is. */
export async function enrichMenuItemFromPhoto(
  photo: string,
  { hintName = '', timeoutMs = 25_000 }: PhotoOptions = {},
): Promise<MenuPhotoEnrichment | null> {
  if (!photo || !sessionToken()) return null;
  try {
    const body = { imageBase64: photo, name: hintName };
    const { status, data } = await APIfetch('ai/enrich/menu-item', body, { timeoutMs });
    const reason = { code: readText(data, 'code'), message: readText(data, 'message') };
    if (status !== httpStatusCode.SUCCESS) {
      console.log('[ENRICH_MENU] 서버 오류', { hintName, status, ...reason });
      return null;
    }
    if (data?.ok !== true) {
      console.log('[ENRICH_MENU] ok:false', { hintName, ...reason });
      return null;
    }
    const textsOf = (field: string) => readList(data, field).map(textOf).filter(Boolean);
    const enrichment: MenuPhotoEnrichment = {
      ok: true,
      name: readText(data, 'name') || null,
      price: normalizeOcrMenuPrice(data.price) || null,
      description: readText(data, 'description') || null,
      features: textsOf('features'),
      tags: textsOf('tags'),
      updatedFields: textsOf('updatedFields'),
    };
    const { name, price, updatedFields } = enrichment;
    console.log('[ENRICH_MENU] 성공', { hintName, name, price, updatedFields });
    return enrichment;
  } catch (error) {
    console.log('[ENRICH_MENU] 네트워크/파싱 오류', { hintName, message: messageOf(error) });
    return null;
  }
}
