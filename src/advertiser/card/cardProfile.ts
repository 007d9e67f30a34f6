/*
 * Turns a raw reading into the fields an advertiser is shown. The reader's own values are cleaned
 * first, and gaps are then filled by searching the card's text. Owner, email and homepage have to
 * be settled before the business name, because the name search uses them both to exclude and to
 * fall back on. Address, business number and certificate details are read from the same joined
 * text. At the end the result is marked for checking when the name is weak, turns out to be an
 * address, or a certificate is incomplete.
 */
import {
  extractBizNumberFromText,
  formatBizNumberDigits,
  normalizeBusinessNumberDigits,
} from '@/core/text/businessNumber';
import { firstFilled, sanitizeFieldValue } from '@/core/text/firstFilled';
import { addressTestFor } from '@/core/text/koreanAddress';
import {
  extractBrandFromDomain,
  extractBrandFromEmail,
  extractEmailFromText,
  extractHomepageFromText,
} from '@/core/text/mailAndWeb';
import { formatPhoneDisplay, splitPhoneNumbers } from '@/core/text/phoneNumbers';
import {
  composeBusinessDisplayName,
  extractKoreanCorporateName,
  extractLatinBusinessName,
  extractStoreNameFromReceipt,
  extractStoreNameFromSign,
  isValidBusinessName,
  normalizeKoreanCorpLabel,
} from './businessNames';
import { detectStorePhotoType, extractOwnerName, extractOwnerTitle, type StorePhotoType } from './cardFields';
import { detectBizRegDocumentContext, extractBusinessOpenDateFromText } from './certificate';
import { type AdvertiserAddressEntry, buildHeadOfficeFromRoad, findOffice } from './offices';

/** What a reader made out on a card, sign or certificate. Any field may be empty or hold a word such as "unknown". */
export interface CardReading {
  ownerName?: string;
  businessName?: string;
  phone?: string;
  landlinePhone?: string;
  email?: string;
  homepage?: string;
  address?: string;
  ownerTitle?: string;
  businessNumber?: string;
  rawText?: string;
}

export type BusinessNameSource =
  | 'ocr_mapped'
  | 'receipt'
  | 'sign'
  | 'domain'
  | 'email_domain'
  | 'latin_brand'
  | 'owner_name_fallback'
  | 'latin_korean_composed'
  | 'korean_corp'
  | 'unknown';

/**
 * The chosen name together with where it came from and how far it can be relied on. The Latin and
 * Korean parts are kept apart, so they can be filled even when the chosen name is neither of them.
 */
interface NamedBusiness {
  businessName: string;
  businessNameLatin: string;
  businessNameKorean: string;
  businessNameSource: BusinessNameSource;
  /** From 0 to 1. */
  businessNameConfidence: number;
}

export interface BusinessCardDisplayFields extends NamedBusiness {
  ownerName: string;
  ownerTitle: string;
  phone: string;
  landlinePhone: string;
  email: string;
  homepage: string;
  address: string;
  roadAddress: string;
  headOffice: AdvertiserAddressEntry | null;
  businessNumber: string;
  businessNumberDigits: string;
  /** Eight digits: year, month, day. */
  businessOpenDate: string;
  isBizRegDocument: boolean;
  photoType: StorePhotoType;
  rawText: string;
  /** The advertiser should look at the fields before they count. */
  needsVerification: boolean;
}

interface Known {
  text: string;
  mapped: string;
  owner: string;
  email: string;
  homepage: string;
}

/** What the shop itself wrote as its name comes first; what only hints at it, such as a domain, follows. */
function nameBusiness({ text, mapped, owner, email, homepage }: Known): NamedBusiness {
  // The mapped name is tried before the whole text. The owner is passed along only for the text
  // search, where a personal name may stand beside the company's.
  const corporate = extractKoreanCorporateName(mapped) || extractKoreanCorporateName(text, owner);
  const domain = extractBrandFromDomain(homepage);
  const mailDomain = extractBrandFromEmail(email);
  const latin = extractLatinBusinessName(mapped) || extractLatinBusinessName(text, owner);
  // The order decides, not the number: a valid receipt name at 0.65 wins over a domain at 0.92,
  // because the search below stops at the first valid candidate. Moving a row therefore changes
  // which name is shown.
  const ladder: [BusinessNameSource, string, number][] = [
    ['ocr_mapped', normalizeKoreanCorpLabel(mapped), 0.85],
    ['receipt', extractStoreNameFromReceipt(text), 0.65],
    ['sign', extractStoreNameFromSign(text, owner), 0.6],
    ['domain', domain, 0.92],
    ['email_domain', mailDomain, 0.8],
    ['latin_brand', latin, 0.75],
    ['owner_name_fallback', owner, 0.3],
  ];
  const [source, name, confidence] = ladder.find(([, candidate]) => isValidBusinessName(candidate)) ?? [
    'unknown',
    '',
    0,
  ];
  // The order differs from the ladder: a Latin name found on the card goes before the domain here,
  // since this is the brand that is joined to the Korean company name.
  const brand = latin || domain || mailDomain;
  const parts = { businessNameLatin: brand, businessNameKorean: corporate };
  if (!corporate) {
    return { ...parts, businessName: name, businessNameSource: source, businessNameConfidence: confidence };
  }
  // A company name replaces the ladder's choice but keeps its confidence if that is higher. A
  // receipt at 0.65 with a composed name gives 0.88; a domain at 0.92 stays 0.92. With a company
  // name the result is thus at least 0.82.
  const businessName = composeBusinessDisplayName({ corporate, brand });
  const isComposed = businessName !== corporate;
  return {
    ...parts,
    businessName,
    businessNameSource: isComposed ? 'latin_korean_composed' : 'korean_corp',
    businessNameConfidence: Math.max(confidence, isComposed ? 0.88 : 0.82),
  };
}

/** The fields that an advertiser is shown of a card: what the reader made out, filled up from the text itself. */
export function enrichBusinessCardDisplayFields(reading: CardReading): BusinessCardDisplayFields {
  const rawText = firstFilled(reading.rawText);
  const mapped = (field: keyof CardReading) => sanitizeFieldValue(reading[field]);
  // The mapped address joins the text on a line of its own, so the searches below also work when
  // the reader gave no raw text.
  const text = [rawText, mapped('address')].filter(Boolean).join('\n');

  const phones = splitPhoneNumbers(mapped('phone'), mapped('landlinePhone'), text);
  const landlinePhone = formatPhoneDisplay(phones.landline || mapped('landlinePhone'));
  const ownerName = mapped('ownerName') || extractOwnerName(text);
  const email = mapped('email') || extractEmailFromText(text);
  const homepage = mapped('homepage') || extractHomepageFromText(text);
  const business = nameBusiness({ text, mapped: mapped('businessName'), owner: ownerName, email, homepage });

  // An address recognised in the mapped field wins over one in the text; if neither is recognised,
  // the mapped wording is kept as it is.
  const road = (findOffice(mapped('address')) ?? findOffice(text))?.road ?? mapped('address');
  const { businessName } = business;
  // The check for an empty name comes first because the road may be empty too, and two empty
  // strings would otherwise count as a match.
  const isAddress = businessName !== '' && (businessName === road || addressTestFor(text)(businessName));
  const businessNumber = formatBizNumberDigits(mapped('businessNumber') || extractBizNumberFromText(text));
  const businessNumberDigits = normalizeBusinessNumberDigits(businessNumber);
  const businessOpenDate = extractBusinessOpenDateFromText(text);
  const isBizRegDocument = detectBizRegDocumentContext(text);
  const isCertificateWhole = businessNumberDigits !== '' && businessOpenDate !== '' && ownerName !== '';

  // The spread comes first so that an address mistaken for a name can be blanked after it; source
  // and confidence keep their values then. The limit is strict: a sign at 0.6 passes, the owner's
  // name at 0.3 does not.
  return {
    ...business,
    businessName: isAddress ? '' : businessName,
    ownerName,
    ownerTitle: extractOwnerTitle(text) || mapped('ownerTitle'),
    phone: formatPhoneDisplay(phones.mobile) || landlinePhone || formatPhoneDisplay(mapped('phone')),
    landlinePhone,
    email,
    homepage,
    address: road,
    roadAddress: road,
    headOffice: buildHeadOfficeFromRoad(road),
    businessNumber,
    businessNumberDigits,
    businessOpenDate,
    isBizRegDocument,
    photoType: detectStorePhotoType(text),
    rawText,
    needsVerification: isAddress || business.businessNameConfidence < 0.6 || (isBizRegDocument && !isCertificateWhole),
  };
}
