import { callServer, wasDone } from '@/core/http/callServer';
import { tell } from '@/core/notice';
import type { CSRecommendLogoFromGPT } from '@/core/wire/rest/advertiser';
import { readCompany } from './companyFields';

export type LogoWishes = Omit<CSRecommendLogoFromGPT, 'businessName'>;

const MOST = 3;

/** The addresses of logos that were drawn after the wishes. When there are none the member has been told so. */
export async function recommendLogo(wishes: LogoWishes): Promise<string[]> {
  const { businessName } = readCompany();
  const reply = await callServer('recommendLogoFromGPT', { businessName, ...wishes }, { tellsLoss: true });
  const drawn = reply.is === 'done' ? reply.said : [];
  if (drawn.length === 0 && wasDone(reply) !== null) void tell('', '다시 시도해주세요.');
  return drawn.slice(0, MOST);
}
