/*
 * Checks which photo addresses are led through the server and which come back untouched. Mocks fix
 * the hosts and the API address, so the outcome doesn't hang on the settings of a build.
 */
import { companyProductPhotoUrl } from './companyProductPhotoUrl';

jest.mock('@/core/config/abilities', () => ({ relaysProductPhotos: true }));
jest.mock('@/core/config/flags', () => ({
  QZ_COMPANY_WEB_HOST: 'pc.example',
  PROCUREMENT_PHOTO_HOST: 'img.example',
}));
jest.mock('@/core/http/request', () => ({ apiAddress: (path: string) => `https://api.example/${path}` }));

test.each([
  'https://www.pc.example/v3/img/product/a.JPG',
  'https://www.pc.example/img/notebook/a.png',
  'https://img.example:7073/Resource/CataAttach/XezCatalog/a.webp',
])('the server fetches %s', (address) =>
  expect(companyProductPhotoUrl(address)).toBe(
    `https://api.example/merchant/kiosk-source/product-photo?url=${encodeURIComponent(address)}`,
  ),
);

// Each address breaks a rule. The one with `../../` is resolved by `URL` to /v3/secret/a.jpg and
// so falls outside the folders.
test.each([
  'http://www.pc.example/v3/img/product/a.jpg',
  'https://pc.example/v3/img/product/a.jpg',
  'https://www.pc.example:8443/v3/img/product/a.jpg',
  'https://www.pc.example/v3/img/product/a.jpg?size=2',
  'https://www.pc.example/v3/img/product/../../secret/a.jpg',
  'https://me@www.pc.example/v3/img/product/a.jpg',
  'https://www.pc.example/v3/img/product/a.gif',
  'https://img.example/Resource/CataAttach/XezCatalog/a.jpg',
  'no address',
])('it is never sent to %s', (address) => expect(companyProductPhotoUrl(address)).toBe(address));
