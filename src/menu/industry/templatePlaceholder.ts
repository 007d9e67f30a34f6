/*
 * Chooses what is drawn where a menu item has no picture. The verdict on the item, or on the
 * merchant where no item is given, leads to a template key, and the key to texts and a colour. The
 * vertical is tried before the broader domain. Products that aren't food also get a category of
 * their own, built from the same template.
 */
import type { ProductType } from '@/core/industries/productTypes';
import { classifyMenuProductType, type MenuProductClassification } from './menuProduct';
import { type ContextSource, contextOf, type MerchantImageContext } from './merchantImageContext';

/** What stands where a picture is missing, and what it asks the owner for. */
export const TEMPLATE_LIBRARY = {
  food: { label: '대표 이미지 등록', hint: '음식 사진을 등록해 주세요', bgColor: '#F59E0B' },
  cafe: { label: '대표 이미지 등록', hint: '음료·디저트 사진을 등록해 주세요', bgColor: '#0284C7' },
  korean: { label: '대표 이미지 등록', hint: '메뉴 사진을 등록해 주세요', bgColor: '#16A34A' },
  saas: { label: '대표 이미지 등록', hint: '서비스 화면·앱 캡처를 등록해 주세요', bgColor: '#2563EB' },
  marketing: { label: '대표 이미지 등록', hint: '리포트·광고 화면을 등록해 주세요', bgColor: '#7C3AED' },
  incentive: { label: '대표 이미지 등록', hint: '리워드·포인트 화면을 등록해 주세요', bgColor: '#E4006E' },
  beauty: { label: '대표 이미지 등록', hint: '시술·스타일 사진을 등록해 주세요', bgColor: '#DB2777' },
  medical: { label: '대표 이미지 등록', hint: '서비스 안내 이미지를 등록해 주세요', bgColor: '#0891B2' },
  education: { label: '대표 이미지 등록', hint: '수업·교재 이미지를 등록해 주세요', bgColor: '#4338CA' },
  service: { label: '대표 이미지 등록', hint: '서비스 상품', bgColor: '#6B7280' },
  default: { label: '대표 이미지 등록', hint: '사진을 등록해 주세요', bgColor: '#6B7280' },
} as const;

export type TemplateKey = keyof typeof TEMPLATE_LIBRARY;

export interface TemplatePlaceholder {
  templateKey: TemplateKey;
  label: string;
  hint: string;
  bgColor: string;
}

/** How a product that isn't food is drawn among the menus. */
export interface ServiceMenuCategory {
  category: ProductType;
  emoji: null;
  bgColor: string;
  placeholderLabel: string;
  isServiceProduct: true;
}

/**
 * Deliberately partial: a vertical that is absent, such as 'korean' or 'general', gives undefined
 * and leaves the choice to the domain.
 */
const OF_VERTICAL: Readonly<Record<string, TemplateKey>> = {
  saas: 'saas',
  incentive_platform: 'incentive',
  marketing: 'marketing',
  beauty: 'beauty',
  medical: 'medical',
  education: 'education',
  cafe: 'cafe',
};

/**
 * Covers all three domains, so the second lookup can't come back empty.
 */
const OF_DOMAIN = { food: 'food', non_food: 'service', unknown: 'default' } as const;

/** Without a verdict on an item, the merchant's own. */
export const verdictOn = (source: ContextSource, productResult?: MenuProductClassification) =>
  productResult ?? classifyMenuProductType('', contextOf(source));

export function getTemplatePlaceholder(
  source: ContextSource,
  productResult?: MenuProductClassification,
): TemplatePlaceholder {
  const { vertical, productDomain } = verdictOn(source, productResult);
  // A cafe is food as well, but gets 'cafe' because its vertical is asked first. A merchant of
  // vertical 'general' and domain non_food ends at 'service'.
  const templateKey = OF_VERTICAL[vertical] ?? OF_DOMAIN[productDomain];
  return { templateKey, ...TEMPLATE_LIBRARY[templateKey] };
}

/** None for food, whose category follows from its name. */
export function resolveIndustryMenuCategory(
  menuName: string,
  context: MerchantImageContext | null | undefined,
): ServiceMenuCategory | null {
  // Without this, a missing context would be built into an empty merchant of unknown domain, and a
  // name that tells nothing would come out as a service product.
  if (!context) return null;
  const product = classifyMenuProductType(menuName, context);
  // Only the food domain stops here; an item of unknown domain goes on and takes the default
  // template.
  if (product.foodImageAllowed) return null;
  // The verdict on the item is handed over, or the template would follow the merchant instead.
  // '스케일링' at a clinic gives medical and '#0891B2'.
  const { bgColor, label } = getTemplatePlaceholder(context, product);
  return { category: product.productType, emoji: null, bgColor, placeholderLabel: label, isServiceProduct: true };
}
