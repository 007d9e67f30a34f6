import { APIfetch, APIfetchNotAuthorization } from '@/core/http/calls';
import { gotNoAnswer } from '@/core/http/request';
import { sessionToken } from '@/core/http/session';
import { messageOf } from '@/core/values/messageOf';
import { readText } from '@/core/values/read';
import { httpStatusCode } from '@/core/wire/httpStatusCode';
import type { AnswerOf } from '@/core/wire/payload';
import type { CSMenuItemImage } from '@/core/wire/rest/menuPictures';
import { classifyMenuProductType } from '../industry/menuProduct';
import { type ContextSource, contextOf } from '../industry/merchantImageContext';

interface GenerateOptions {
  merchantContext?: ContextSource;
  timeoutMs?: number;
  /** For pictures that nobody asked for, and where the caller tells itself what is missing. */
  silentNetworkAlert?: boolean;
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

type Answer = AnswerOf<'ai/image/menu-item'> | null;

function parseImageResponse(data: Answer): string | null {
  if (data?.ok !== true) return null;
  const base64 = readText(data, 'imageBase64');
  return base64 ? `data:image/png;base64,${base64}` : readText(data, 'imageUrl') || null;
}

const isGeneratedSquare = (data: Answer) =>
  data?.source === 'dalle3' && readText(data, 'imageBase64') !== '' && data.width === 1024 && data.height === 1024;

/** A picture that the server draws of this dish; null when it can't. */
export async function generateSingleMenuItemImage(
  menuName: string,
  options: GenerateOptions = {},
): Promise<string | null> {
  const { merchantContext, timeoutMs = 20_000, silentNetworkAlert } = options;
  const { requireGeneratedSquare = false, failsInSilence = false } = options;
  const name = menuName.trim();
  if (!name) return null;
  const square = requireGeneratedSquare && ({ requireGeneratedSquare: true, size: '1024x1024' } as const);
  const body = { ...buildImageRequestBody(name, merchantContext), ...square };
  try {
    const { status, data } = await (sessionToken() ? APIfetch : APIfetchNotAuthorization)('ai/image/menu-item', body, {
      timeoutMs,
      silentNetworkAlert,
    });
    const code = readText(data, 'code');
    if (status !== httpStatusCode.SUCCESS) {
      const { productType } = body;
      console.log('[AI_IMAGE] 서버 오류', { name, status, code, message: readText(data, 'message'), productType });
      return null;
    }
    if (requireGeneratedSquare && !isGeneratedSquare(data)) return null;
    const address = parseImageResponse(data);
    if (address) return address;
    const productType = readText(data, 'productType') || body.productType;
    if (data?.usePlaceholder === true) console.log('[AI_IMAGE] 플레이스홀더 사용', { name, productType, code });
    console.log('[AI_IMAGE] 이미지 없음 — 플레이스홀더 유지', { name, productType, code });
  } catch (error) {
    console.log('[AI_IMAGE] 네트워크/파싱 오류', { name, message: messageOf(error) });
    if (failsInSilence && gotNoAnswer(error)) throw error;
  }
  return null;
}
