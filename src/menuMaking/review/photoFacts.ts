import type { KioskMenuItem } from '@/core/records/kioskMenuItem';
import type { MenuPhotoEnrichment } from '@/menu/enrichment/enrichFromPhoto';

/** What a photo tells of its item, where the owner has said nothing of it yet. */
export function missingFacts(item: KioskMenuItem, found: MenuPhotoEnrichment): Partial<KioskMenuItem> {
  const { name, price, description, features, tags } = found;
  return {
    ...(!item.name.trim() && name && { name }),
    ...(item.unitPrice === null && price !== null && { unitPrice: price }),
    ...(!item.description?.trim() && description && { description }),
    ...(!item.features?.length && features.length > 0 && { features }),
    ...(!item.tags?.length && tags.length > 0 && { tags }),
  };
}
