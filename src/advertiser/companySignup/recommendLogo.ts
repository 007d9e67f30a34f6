import { APIfetch } from '@/core/http/calls';
import { tell } from '@/core/notice';
import { messageOf } from '@/core/values/messageOf';
import { readRows, readText } from '@/core/values/read';
import type { CSRecommendLogoFromGPT } from '@/core/wire/rest/advertiser';
import { readCompany } from './companyFields';

export type LogoWishes = Omit<CSRecommendLogoFromGPT, 'businessName'>;

const MOST = 3;

/** The addresses of logos that were drawn after the wishes. When there are none the member has been told so. */
export async function recommendLogo(wishes: LogoWishes): Promise<string[]> {
  try {
    const { businessName } = readCompany();
    const { ok, data } = await APIfetch('recommendLogoFromGPT', { businessName, ...wishes });
    const drawn = ok ? readRows(data, 'images').flatMap((image) => readText(image, 'url') || []) : [];
    if (drawn.length === 0) void tell('', '다시 시도해주세요.');
    return drawn.slice(0, MOST);
  } catch (error) {
    // The call itself says that the connection is bad.
    console.warn('[LOGO_IDEAS]', messageOf(error));
    return [];
  }
}
