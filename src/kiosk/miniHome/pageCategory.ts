import { industryOfName } from '@/core/industries/findIndustry';
import { getIndustryCategoryDef } from '@/core/industries/industryCategories';
import type { MiniHomeCategory } from '@/menu/miniHome';

interface Shop {
  businessName: string;
  confirmedIndustryKey: string;
}

/** How a new page speaks of what the shop sells, until its merchant chooses. */
export const pageCategoryOf = (shop: Shop | null): MiniHomeCategory =>
  getIndustryCategoryDef(shop?.confirmedIndustryKey || industryOfName(shop?.businessName ?? ''))?.page ?? 'food';
