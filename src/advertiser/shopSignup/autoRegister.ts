import { confirmAdvertiser } from '@/advertiser/access/confirmAdvertiser';
import { idState } from '@/core/atoms/member';
import { readAtom } from '@/core/atoms/store';
import { callServer } from '@/core/http/callServer';
import { messageOf } from '@/core/values/messageOf';
import { type Row, readNumber, readRecord, readRows, readText } from '@/core/values/read';
import { t } from '@/ui/copy/t';
import { findShopFault } from '../shopRules';

/** What an assistant made out of photos of a shop and its menu. */
export interface AdvertiserAnalysisPayload {
  draft?: Row;
  /** From 0 to 1. */
  confidence?: number;
  needs_user_review?: boolean;
  normalized_source_images?: unknown[];
  kiosk_json?: Row;
  eventad_prefill?: Row;
}

export interface AnalysedShop {
  ownerName: string;
  businessName: string;
  phone: string;
  address: string;
  intro: string;
}

const MENUS_NAMED = 5;

export const menusOf = (analysis: AdvertiserAnalysisPayload): Row[] =>
  readRows(readRecord(analysis.draft, 'homepageData'), 'menuItems');

export function shopOf(analysis: AdvertiserAnalysisPayload): AnalysedShop {
  const shop = readRecord(analysis.draft, 'homepageData');
  const names = menusOf(analysis).map((menu) => readText(menu, 'name'));
  const named = names.filter(Boolean).slice(0, MENUS_NAMED);
  return {
    ownerName: readText(shop, 'ownerName'),
    businessName: readText(shop, 'businessName'),
    phone: readText(shop, 'phone'),
    address: readText(shop, 'address'),
    intro: named.length > 0 ? `대표 메뉴: ${named.join(', ')}` : '',
  };
}

export const confidenceOf = (analysis: AdvertiserAnalysisPayload): number => readNumber(analysis, 'confidence') ?? 0;

/** The fields without which nobody can be registered, as the member knows them. */
export const missingIn = ({ businessName, phone, address }: AnalysedShop): string[] => {
  const required = [
    [businessName, t('RM_ADVERTISERREGISTERAUTO_92C57080')],
    [phone, t('RM_ADVERTISERREGISTERAUTO_55810EF5')],
    [address, t('EVENT_ADD_LABEL_ADDRESS_REWARD')],
  ];
  return required.flatMap(([text = '', name = '']) => (text.trim() ? [] : [name]));
};

export type AutoRegistration =
  | { is: 'registered'; draftId?: string | number }
  /** With the title and the text of what the member is told. */
  | { is: 'refused'; title: string; message: string };

const refused = (title: string, message: string): AutoRegistration => ({ is: 'refused', title, message });

/** Registers the analysed shop in one request. Never fails. */
export async function autoRegister(shop: AnalysedShop, analysis: AdvertiserAnalysisPayload): Promise<AutoRegistration> {
  const missing = missingIn(shop);
  if (missing.length > 0) return refused('확인 필요', `다음 항목을 입력해 주세요: ${missing.join(', ')}`);
  // Its page has no map: the address alone has to lead to the shop.
  const fault = findShopFault({ ...shop, point: null });
  if (fault) return refused('확인 필요', fault.message);
  const body = {
    myId: readAtom(idState),
    advertiser_form: {
      ...shop,
      menuItems: menusOf(analysis),
      merchant_category: t('RM_ADVERTISERREGISTERAUTO_7F598DB0'),
    },
    source_images: analysis.normalized_source_images ?? [],
    analysis_raw: analysis,
    kiosk_json: analysis.kiosk_json,
    eventad_prefill: analysis.eventad_prefill,
    ai_generated: true as const,
    confidence: confidenceOf(analysis),
    needs_user_review: analysis.needs_user_review === true,
  };
  console.log('[ONECLICK_SUBMIT]', { step: 'auto_register' });
  const options = { timeoutMs: 20_000 };
  const reply = await callServer('advertiser/auto-register', body, options);
  if (reply.is === 'refused' && reply.why === 'conflict') {
    return refused('확인 필요', reply.told || '저장할 수 없습니다.');
  }
  if (reply.is === 'unknown' && reply.lost) return refused('오류', '저장에 실패했습니다.');
  if (reply.is !== 'done') return refused('오류', reply.told || t('RM_ADVERTISERREGISTERAUTO_5F3EC443'));
  try {
    await confirmAdvertiser(reply.said);
    return { is: 'registered', draftId: reply.said.draftId };
  } catch (error) {
    console.warn('[ONECLICK_SUBMIT]', messageOf(error));
    return refused('오류', t('RM_ADVERTISERREGISTERAUTO_5F3EC443'));
  }
}
