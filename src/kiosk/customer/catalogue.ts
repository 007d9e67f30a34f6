import { isRow, type Row, readNumber, readText, textOf } from '@/core/values/read';
import { buildMerchantImageContext, type MerchantImageContext } from '@/menu/industry/merchantImageContext';
import { isUnnamed, readMenuRow } from '@/menu/menuName';
import { readItemPrice } from '@/menu/menuPrice';
import { MAX_MENU_ITEMS, readStock } from '@/menu/miniHome';
import { type ShownDish, showDish } from '@/menu/pictures/shownDish';
import { packageSymbol } from './packageTone';
import { type ProductTexts, readProductTexts } from './productTexts';
import { type CheckoutClaims, verifiedCheckoutClaims } from './virtualCheckout';

/** What a board sells: a shop's menu, or packages of participations for those who advertise. */
export type CatalogueKind = 'menu' | 'incentive_package';

/** One product of a shop's board, as its customers see it. */
export interface KioskProduct extends ShownDish {
  id: string;
  /** Its own photo; `picture` is what stands for it without one, too. */
  photo: string;
  description: string;
  /** Whole won; null while it isn't known. */
  price: number | null;
  isRepresentative: boolean;
  isRecommended: boolean;
  discountPercent: number;
  /** 0 once it is sold out, null where they aren't counted. */
  qtyAvailable: number | null;
  /** How many customers a package supports; 0 where it isn't told. */
  participationLimit: number;
  /** Whether a package can be had as it stands. */
  isSelectable: boolean;
  claims: CheckoutClaims;
  texts: ProductTexts;
}

export interface Catalogue {
  kind: CatalogueKind;
  products: KioskProduct[];
}

const PACKAGE = '인센티브 패키지';

interface CatalogueSource {
  /** What the shop says of itself. */
  intro?: string;
  /** Photos by the ids of the products, where they aren't the products' own. */
  pictures?: unknown;
  storeName?: string;
  catalogType?: string;
  /** What the shop's event is filed under, by its key. */
  eventCategory?: string;
  /** Stands for packages without a picture. */
  logo?: string;
  /** What is known of the shop besides, for the pictures of its products. */
  merchant?: MerchantImageContext | null;
  /** Shows every product, and no photograph that isn't its own: the owner has to see what lacks something. */
  isForOwner?: boolean;
}

export const kindOfBoard = (items: readonly object[], catalogType?: string): CatalogueKind =>
  catalogType === 'incentive_package' || items.some((item) => readText(item, 'category') === PACKAGE)
    ? 'incentive_package'
    : 'menu';

/** Reads the board that an event, a link or its owner brought along. */
export function readCatalogue(items: unknown, source: CatalogueSource = {}): Catalogue {
  const { storeName = '', intro, catalogType, eventCategory, logo, merchant, isForOwner = false } = source;
  const shown = Array.isArray(items) ? items.slice(0, isForOwner ? undefined : MAX_MENU_ITEMS) : [];
  const rows = shown.map(readMenuRow);
  const kind = kindOfBoard(rows, catalogType);
  const isPackage = kind === 'incentive_package';
  const context =
    merchant ??
    buildMerchantImageContext({
      storeName,
      introText: intro,
      eventCategory,
      menuItems: rows.map(({ name }) => ({ name: textOf(name) })),
    });
  const ids = rows.map(({ id }) => textOf(id));
  const pictures = isRow(source.pictures) ? source.pictures : {};

  const readProduct = (row: Row): KioskProduct => {
    const [id, name] = [textOf(row.id), textOf(row.name)];
    const price = readItemPrice(row);
    // A shop may give two products the same number: then only they themselves know which photo is whose.
    const isOnlyOne = ids.indexOf(id) === ids.lastIndexOf(id);
    const givenPhoto = (isOnlyOne && readText(pictures, id)) || readText(row, 'imageUri', 'imageUrl', 'image');
    // What nobody could name may show anything.
    const own = isUnnamed(name) ? '' : givenPhoto;
    const shown = isPackage ? showPackage(row, own || logo, context) : showDish(name, own || null, context);
    return {
      ...shown,
      ...(isForOwner && !isPackage && { picture: own || null, disclosure: '' }),
      ...(own && { disclosure: readText(row, 'imageDisclosure') }),
      id,
      photo: own,
      description: readText(row, 'description', 'introLine'),
      price,
      isRepresentative: row.isRepresentative === true,
      isRecommended: row.recommended === true,
      discountPercent: readNumber(row, 'discountPercent') ?? 0,
      qtyAvailable: readStock(row),
      participationLimit: readNumber(row, 'participationLimit') || readNumber(row, 'maxParticipations') || 0,
      isSelectable: price !== null && price > 0 && row.available !== false && row.requiresReview !== true,
      claims: verifiedCheckoutClaims(row),
      texts: readProductTexts(row, name),
    };
  };
  return { kind, products: rows.map(readProduct) };
}

function showPackage(row: Row, picture: string | undefined, context: MerchantImageContext): ShownDish {
  const shown = showDish(textOf(row.name), null, context);
  return { ...shown, picture: picture || packageSymbol(shown.name), disclosure: '' };
}

/** The product that stands for the shop: the advertised one, else the one that the shop marked. */
export const featuredOf = (products: KioskProduct[], advertised: string): KioskProduct | undefined =>
  products.find(({ name }) => name === advertised) ??
  products.find(({ isRepresentative }) => isRepresentative) ??
  products[0];
