/*
 * Checks, by the type or code that comes out, how a browser's photo is read: bytes that agree with
 * their label, bytes that don't, and addresses that are refused.
 */
import { Blob as WholeBlob } from 'node:buffer';
import { webPhotoAssetBlob } from './webPhotoAssetBlob';

// The page of these tests has a Blob that can't be read.
globalThis.Blob = WholeBlob as typeof Blob;

const PNG = '\x89PNG\r\n\x1a\n';
const data = (type: string, bytes: string) => `data:${type};base64,${btoa(bytes)}`;

// The row of repeated letters has 11,184,821 of them, one more than the limit of 11,184,820, so it
// is refused before it is decoded.
test.each([
  [data('', PNG), 'image/png'],
  [data('image/png', '\xff\xd8\xff\xe0'), 'image/jpeg'],
  [data('application/octet-stream', 'RIFF\0\0\0\0WEBP'), 'image/webp'],
  [data('image/gif', 'GIF89a'), 'PHOTO_SOURCE_SIGNATURE_INVALID'],
  [data('text/html', PNG), 'PHOTO_SOURCE_DATA_FORMAT_INVALID'],
  ['data:image/png,plain', 'PHOTO_SOURCE_DATA_FORMAT_INVALID'],
  ['data:image/png;base64,', 'PHOTO_SOURCE_EMPTY'],
  ['data:image/png;base64,a', 'PHOTO_SOURCE_READ_FAILED'],
  [`data:image/png;base64,${'A'.repeat(11_184_821)}`, 'PHOTO_SOURCE_TOO_LARGE'],
  ['https://elsewhere/a.png', 'PHOTO_SOURCE_READ_FAILED'],
])('%.40s is %s', async (uri, found) => {
  const outcome = await webPhotoAssetBlob(uri).then(
    ({ type }) => type,
    ({ message }) => message,
  );
  expect(outcome).toBe(found);
});
