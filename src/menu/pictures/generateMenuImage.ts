import { callAsGuest, callServer } from '@/core/http/callServer';
import { gotNoAnswer } from '@/core/http/request';
import { sessionToken } from '@/core/http/session';
import { type Row, readNumber, readText } from '@/core/values/read';
import type { CSMenuItemImage } from '@/core/wire/rest/menuPictures';
import { classifyMenuProductType } from '../industry/menuProduct';
import { type ContextSource, contextOf } from '../industry/merchantImageContext';

interface GenerateOptions {
  merchantContext?: ContextSource;
  timeoutMs?: number;
  /** For a picture that its owner waits for, where the caller doesn't tell of a lost connection itself. */
  tellsLoss?: boolean;
  /** Takes nothing but a newly made picture of 1024 by 1024. */
  requireGeneratedSquare?: boolean;
  /** Fails where no answer came in time: who wants many pictures needn't wait for each of them. */
  failsInSilence?: boolean;
}

function buildImageRequestBody(name: string, source: ContextSource): CSMenuItemImage {
  const context = contextOf(source);
  const { category, storeName, businessType, menuNames } = context;
  const { productType } = classifyMenuProductType(name, context);
  return { name, category, storeName, businessType, menuNames, productType };
}

function parseImageResponse(answer: Row): string | null {
  const base64 = readText(answer, 'imageBase64');
  return base64 ? `data:image/png;base64,${base64}` : readText(answer, 'imageUrl') || null;
}

const isGeneratedSquare = (answer: Row) =>
  answer.source === 'dalle3' &&
  readText(answer, 'imageBase64') !== '' &&
  readNumber(answer, 'width') === 1024 &&
  readNumber(answer, 'height') === 1024;

/** A picture that the server draws of this dish; null when it can't. */
export async function generateSingleMenuItemImage(
  menuName: string,
  options: GenerateOptions = {},
): Promise<string | null> {
  const { merchantContext, timeoutMs = 20_000, tellsLoss } = options;
  const { requireGeneratedSquare = false, failsInSilence = false } = options;
  const name = menuName.trim();
  if (!name) return null;
  const square = requireGeneratedSquare && ({ requireGeneratedSquare: true, size: '1024x1024' } as const);
  const body = { ...buildImageRequestBody(name, merchantContext), ...square };
  const reply = await (sessionToken()
    ? callServer('ai/image/menu-item', body, { timeoutMs, tellsLoss })
    : callAsGuest('ai/image/menu-item', body, { timeoutMs }));
  if (reply.is !== 'done') {
    console.log('[AI_IMAGE] 서버 오류', { name, reply: reply.is, productType: body.productType });
    if (failsInSilence && reply.is === 'unknown' && gotNoAnswer(reply.failure)) throw reply.failure;
    return null;
  }
  const { said } = reply;
  if (requireGeneratedSquare && !isGeneratedSquare(said)) return null;
  const address = parseImageResponse(said);
  if (!address) {
    const productType = readText(said, 'productType') || body.productType;
    console.log('[AI_IMAGE] 이미지 없음 — 플레이스홀더 유지', { name, productType, code: readText(said, 'code') });
  }
  return address;
}
