import { isInnerHost } from '@/core/http/readWebPage';
import { KIOSK_DRAFT_MODE } from '../draftMode';

const KIOSK_INTAKE_TYPES = ['domain', 'pdf', 'menu_photo'] as const;
type KioskIntakeType = (typeof KIOSK_INTAKE_TYPES)[number];

/** A flyer that becomes an event, rather than a menu alone. */
export const PDF_FLYER_WORKFLOW = 'pdf_flyer_event';

export interface IntakeFile {
  uri: string;
  mimeType?: string;
  /** In bytes. */
  size?: number;
  name?: string;
}

/** What an order board is made from: one web site, one PDF, or photos of menu boards. */
export type KioskIntakeSource = { workflowMode: typeof KIOSK_DRAFT_MODE; autoSubmit: false } & (
  | { type: 'domain'; domain: string }
  | { type: 'pdf'; assets: IntakeFile[]; workflowTarget: 'menu_ocr' | typeof PDF_FLYER_WORKFLOW }
  | { type: 'menu_photo'; assets: IntakeFile[] }
);

/** The same before anybody has looked at it. */
export interface GivenSource {
  type: KioskIntakeType;
  domain?: string;
  assets?: IntakeFile[];
  workflowTarget?: string;
}

const MOST_FILES = 20;

export function parseAddress(address: string): URL | null {
  try {
    return new URL(address);
  } catch {
    return null;
  }
}

const siteOf = (written: string) => parseAddress(/^https?:\/\//i.test(written) ? written : `https://${written}`);

/** The site of which only the front page is read, though a page within it was given; empty where none was. */
export function siteAround(written: string): string {
  const { pathname = '/', search = '', host = '' } = siteOf(written.trim()) ?? {};
  return pathname === '/' && search === '' ? '' : host;
}

/** The address of a site without a page. The server will read it, so it must be open to all. */
function publicOrigin(written: string): string {
  const site = siteOf(written);
  const isPlain = site?.protocol === 'https:' && !site.username && !site.password && !site.port;
  if (!isPlain || site.hostname.startsWith('[') || isInnerHost(site.hostname)) {
    throw new Error('PUBLIC_HTTPS_DOMAIN_REQUIRED');
  }
  return site.origin;
}

/** Checks what a merchant gave. Fails with a code. */
export function normalizeKioskIntake({
  type,
  domain = '',
  assets = [],
  workflowTarget,
}: GivenSource): KioskIntakeSource {
  const draftOnly = { workflowMode: KIOSK_DRAFT_MODE, autoSubmit: false } as const;
  if (!KIOSK_INTAKE_TYPES.includes(type)) throw new Error('UNSUPPORTED_SOURCE');
  if (type === 'domain') return { type, domain: publicOrigin(domain.trim()), ...draftOnly };
  if (assets.length < 1 || assets.length > MOST_FILES) throw new Error('SOURCE_FILE_REQUIRED');
  if (type === 'menu_photo') {
    const isPhoto = ({ mimeType }: IntakeFile) => !mimeType || mimeType.startsWith('image/');
    if (!assets.every(isPhoto)) throw new Error('MENU_IMAGE_REQUIRED');
    return { type, assets, ...draftOnly };
  }
  if (assets.length > 1 || assets[0]?.mimeType !== 'application/pdf') throw new Error('PDF_REQUIRED');
  const target = workflowTarget === 'menu_ocr' ? 'menu_ocr' : PDF_FLYER_WORKFLOW;
  return { type, assets, workflowTarget: target, ...draftOnly };
}
