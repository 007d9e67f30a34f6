import { extractBizNumberFromText } from '@/core/text/businessNumber';
import { type BizRegTypeAndItem, parseBizRegTypeAndItem } from '../card/certificate';
import { extractBusinessCardFromImage } from '../card/readCard';

export interface BizRegAnalysis extends BizRegTypeAndItem {
  /** Who the caller takes the business for; the photo isn't asked. */
  businessName: string;
  ownerName: string;
  businessNumber: string;
  hasBizNumber: boolean;
  hasBizRegIndustry: boolean;
  rawText: string;
}

/**
 * Reads number and trade off the photo of a registration certificate, for a menu that wants to know the trade. All stay
 * empty when nothing could be read. A company's papers go through `information/takeCertificate.ts` instead.
 */
export async function analyzeBizRegImage(
  uri: string,
  { businessName = '', ownerName = '' } = {},
): Promise<BizRegAnalysis> {
  const { rawText } = await extractBusinessCardFromImage(uri);
  const businessNumber = extractBizNumberFromText(rawText);
  const trade = parseBizRegTypeAndItem(rawText);
  return {
    ...trade,
    businessName: businessName.trim(),
    ownerName: ownerName.trim(),
    businessNumber,
    hasBizNumber: businessNumber !== '',
    hasBizRegIndustry: Boolean(trade.bizRegType || trade.bizRegItem),
    rawText,
  };
}
