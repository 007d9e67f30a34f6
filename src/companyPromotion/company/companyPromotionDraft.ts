import type { MemberId } from '@/core/records/member';
import { type Row, textOf } from '@/core/values/read';
import { isComputerFirm } from '@/event/isComputerFirm';
import { categoryInfo, locationShowRange } from '@/eventForm/categories';
import type { RegistrationStart } from '@/ui/navigation/eventAddRouteParams';
import { COMPUTER_FIRM, QZ_PC_DIRECT_TRADE, QZ_PC_DIRECT_TRADE_STAGES } from './directTrade';

interface CompanySource {
  companyName: string;
  /** The company's web address. */
  domain: string;
  /** Each with `id`, `name` and the `source` that shows where it was read. */
  menuItems: readonly Row[];
  ownerId: MemberId | null;
}

interface CompanyPromotionDraft {
  title: string;
  introduction: string;
  routeParams: RegistrationStart & {
    /** For the company to look through: none of its products is sold yet. */
    companyPromotionDraft: { title: string; introduction: string; products: ReturnType<typeof productOf>[] };
  };
}

/** What a company that introduces itself registers: members find it among other companies' news. */
export const COMPANY_NEWS = { eventKind: 'community', communityType: 'company' } as const;

/** What the firm's event is filed under, and who gets to see it. */
export const FIRM_REACH = {
  category: categoryInfo.find(({ tag }) => tag === 'it'),
  range: locationShowRange.find(({ tag }) => tag === 'nationwide'),
};

const MOST_PRODUCTS = 30;

/** The web address without its path. Whoever follows it must reach the company itself. */
function originOf(domain: string): string {
  const { protocol, username, password, port, hostname } = new URL(domain);
  if (protocol !== 'https:' || username || password || port) throw new Error('PUBLIC_HTTPS_DOMAIN_REQUIRED');
  return `${protocol}//${hostname}`;
}

function productOf({ id, name, source }: Row) {
  if (!textOf(name) || !source) throw new Error('SOURCE_EVIDENCE_REQUIRED');
  const undetermined = { price: null, priceStatus: 'undetermined', priceLabel: '가격 미정' };
  return { id, name, source, ...undetermined, status: 'pending', purchasable: false };
}

const introductionOfFirm = (origin: string) => `${QZ_PC_DIRECT_TRADE.introduction}

${QZ_PC_DIRECT_TRADE.consultation}
회사 사이트: ${origin}`;

const introductionOf = (company: string, origin: string) => `${company}의 컴퓨터 OEM·ODM 제조를 소개합니다. \
브랜드와 제품의 아이디어를 나누고, 제조 상담을 시작해 보세요.

제품·제조 상담: ${origin}

소개 상품은 가격 미정이며, 이 이벤트는 회사 홍보용입니다. 판매·할인·결제를 제공하지 않습니다.`;

const DIRECT_TRADE_PLAN = {
  status: 'pending_company_review',
  stages: QZ_PC_DIRECT_TRADE_STAGES,
  quoteConfirmed: false,
  orderPlaced: false,
  paymentExecuted: false,
  shippingExecuted: false,
};

/** An event in which a company introduces itself and its products, without selling any. Fails with a code. */
export function buildCompanyPromotionDraft(source: CompanySource): CompanyPromotionDraft {
  const origin = originOf(source.domain);
  const company = source.companyName.trim();
  const count = source.menuItems.length;
  if (!source.ownerId || !company || count < 1 || count > MOST_PRODUCTS) throw new Error('COMPANY_SOURCE_REQUIRED');
  const products = source.menuItems.map(productOf);
  const isFirm = isComputerFirm(origin) && company === COMPUTER_FIRM;
  const title = isFirm ? QZ_PC_DIRECT_TRADE.title : `${company} · OEM·ODM 제조 파트너`;
  const introduction = isFirm ? introductionOfFirm(origin) : introductionOf(company, origin);
  return {
    title,
    introduction,
    routeParams: {
      registrationKind: 'shop',
      ...COMPANY_NEWS,
      contentIntent: 'company_promotion',
      workflowMode: 'draft_until_step11',
      companySourceUrl: origin,
      companyPromotionDraft: { title, introduction, products, ...(isFirm && { directTradePlan: DIRECT_TRADE_PLAN }) },
      autoSubmit: false,
      eventAdd9PreviewCompleted: false,
    },
  };
}
