/*
 * Turns the address of a known product photo into one that the API answers, and hands other
 * addresses back as they came. An address is parsed first and then has to match in scheme, host,
 * port, folder and ending.
 */
import { relaysProductPhotos } from '@/core/config/abilities';
import { PROCUREMENT_PHOTO_HOST, QZ_COMPANY_WEB_HOST } from '@/core/config/flags';
import { apiAddress } from '@/core/http/request';

const PHOTO = /\.(?:jpe?g|png|webp)$/i;
const FIRM_FOLDERS = ['/v3/img/product/', '/img/notebook/'];
const PROCUREMENT_FOLDER = '/Resource/CataAttach/XezCatalog/';

function isCompanyPhoto({ protocol, username, password, search, hash, hostname, port, pathname }: URL): boolean {
  if (protocol !== 'https:' || username || password || search || hash || !PHOTO.test(pathname)) return false;
  // An empty setting switches this source off. `URL` gives '' as the port for 443 on https, so an
  // address that spells out :443 passes too.
  const isFirm = QZ_COMPANY_WEB_HOST !== '' && hostname === `www.${QZ_COMPANY_WEB_HOST}` && port === '';
  if (isFirm) return FIRM_FOLDERS.some((folder) => pathname.startsWith(folder));
  const isProcurement = PROCUREMENT_PHOTO_HOST !== '' && hostname === PROCUREMENT_PHOTO_HOST && port === '7073';
  return isProcurement && pathname.startsWith(PROCUREMENT_FOLDER);
}

/** The address under which a company's product photo can be shown. Only known places are asked for by the server. */
export function companyProductPhotoUrl(address: string): string {
  if (!relaysProductPhotos) return address;
  try {
    const url = new URL(address);
    if (!isCompanyPhoto(url)) return address;
    // Passes on the parsed `href`, the form that was checked, and encodes it so that it stays one
    // query value.
    return `${apiAddress('merchant/kiosk-source/product-photo')}?url=${encodeURIComponent(url.href)}`;
  } catch {
    // `new URL` throws on text that isn't a full address, such as a relative path.
    return address;
  }
}
