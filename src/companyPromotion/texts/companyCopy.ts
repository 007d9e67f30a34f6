import { TEXT_LIMITS } from '@/core/constants/eventTexts';
import { firstLetters } from '@/core/text/letters';
import { isComputerFirm } from '@/event/isComputerFirm';
import { type RegistrationForm, readForm, writeForm } from '@/eventForm/formFields';
import { nameProduct } from '@/eventForm/offer/writeOffer';
import { QZ_PC_DIRECT_TRADE } from '../company/directTrade';
import type { CompanyMediaSubject } from '../media/companyMedia';

type Product = Pick<CompanyMediaSubject, 'name' | 'description' | 'sourceDomain'>;

const COMPUTER_FIRM_FEATURES = [
  '용도와 예산부터 알려주세요. DI zav와 맞춤 PC 구성을 상담하고, 회사가 확인한 견적으로 결정하세요.',
  '나에게 맞는 PC, 상담부터 시작하세요. DI zav와 구성·견적을 확인하고 제작과 배송 조건을 결정하세요.',
  '원하는 PC의 용도와 필요한 기능을 알려주세요. DI zav와 사양을 상담하고 확인된 견적을 선택하세요.',
];

/** Why to ask the company about its product. `variant` counts on through the texts that there are. */
export function companyFeatureDraft({ name, description, sourceDomain }: Product, variant = 0): string {
  const drafts = isComputerFirm(sourceDomain)
    ? COMPUTER_FIRM_FEATURES
    : [description || `${name} 제품 정보를 확인하고 회사와 상담하세요.`];
  return firstLetters(drafts[Math.abs(variant) % drafts.length] ?? '', TEXT_LIMITS.copywrite.registration);
}

function companyIntroduction({ name, description, sourceDomain }: Product): string {
  const { introduction, consultation } = QZ_PC_DIRECT_TRADE;
  if (isComputerFirm(sourceDomain)) return `${introduction}\n\n${consultation}`;
  return firstLetters(
    description || `${name} 제품을 소개합니다. 구매 조건은 회사와 확인하세요.`,
    TEXT_LIMITS.introduce.registration,
  );
}

/** What the service writes for its own advertising packages and its samples. */
const OF_OTHERS = [
  /인센티브\s*(광고\s*)?패키지/,
  /Pay\s*퀼로라페이/,
  /보쌈/,
  /스탠다드\s*BEST/,
  /최대\s*500회\s*참여/,
  /(베이직|스타터|스탠다드|프리미엄).{0,20}?\d[\d,]*\s*원/s,
];

interface CompanyTexts {
  copywrite: string;
  introduce: string;
}

/** The texts of a company promotion, each replaced where it says nothing or speaks of something else. */
export function companyReviewCopy(product: Product, texts: CompanyTexts): CompanyTexts {
  const isUsable = (text: string) =>
    text.trim() !== '' &&
    !text.trim().startsWith(`${product.name} 상품을 소개합니다.`) &&
    !OF_OTHERS.some((pattern) => pattern.test(text));
  return {
    copywrite: isUsable(texts.copywrite) ? texts.copywrite : companyFeatureDraft(product),
    introduce: isUsable(texts.introduce) ? texts.introduce : companyIntroduction(product),
  };
}

export const TEXTS_CORRECTED = '연결된 회사·대표 제품의 홍보 초안으로 바로잡았어요. 내용을 다시 확인해 주세요.';

export type CompanyCheck = 'right' | 'corrected' | 'failed';

/** Puts right what the form said of the product when it was asked for, but nothing that changed since. */
export function correctCompanyTexts(product: CompanyMediaSubject, asked: RegistrationForm): CompanyCheck {
  const now = readForm();
  if (now.productName !== asked.productName) return 'failed';
  const reviewed = companyReviewCopy(product, asked);
  const corrections: Partial<CompanyTexts> = {};
  const isOther = now.productName.trim() !== product.name.trim();
  if (isOther) nameProduct(product.name);
  for (const text of ['copywrite', 'introduce'] as const) {
    if (now[text] === asked[text] && now[text] !== reviewed[text]) corrections[text] = reviewed[text];
  }
  writeForm(corrections);
  return isOther || Object.keys(corrections).length > 0 ? 'corrected' : 'right';
}
