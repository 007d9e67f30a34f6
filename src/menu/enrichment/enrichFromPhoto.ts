import { callServer } from '@/core/http/callServer';
import { sessionToken } from '@/core/http/session';
import { readList, readText, textOf } from '@/core/values/read';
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
  const reply = await callServer(
    'ai/enrich/menu-item',
    { imageBase64: photo, name: hintName },
    { tellsLoss: true, timeoutMs },
  );
  if (reply.is !== 'done') {
    console.log('[ENRICH_MENU] 서버 오류', { hintName, reply: reply.is });
    return null;
  }
  const { said } = reply;
  const textsOf = (field: string) => readList(said, field).map(textOf).filter(Boolean);
  const enrichment: MenuPhotoEnrichment = {
    ok: true,
    name: readText(said, 'name') || null,
    price: normalizeOcrMenuPrice(said.price) || null,
    description: readText(said, 'description') || null,
    features: textsOf('features'),
    tags: textsOf('tags'),
    updatedFields: textsOf('updatedFields'),
  };
  const { name, price, updatedFields } = enrichment;
  console.log('[ENRICH_MENU] 성공', { hintName, name, price, updatedFields });
  return enrichment;
}
