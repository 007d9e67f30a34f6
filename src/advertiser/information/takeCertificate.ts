/*
 * Lets the advertiser pick a certificate as a photo or PDF, checks its size and has the server
 * read it. Null means nothing was picked; a message without a profile means it was turned down
 * before sending. Failures of the reading itself reject and are left to the caller.
 */
import { pickPictures } from '@/core/images/pickPictures';
import { passLockDuring } from '@/core/passLockDuring';
import { documentPicker } from '@/platform/documentPicker';
import { files } from '@/platform/files';
import type { PictureSource } from '@/platform/pictures';
import { type AdvertiserCompanyProfile, readCertificate } from './companyRegistrations';

/**
 * Counts base64 text, where 4 characters carry 3 bytes: 14,000,000 characters are about 10,500,000
 * bytes.
 */
const MOST_CHARACTERS = 14_000_000;
const MOST_BYTES = 10_000_000;
const PDF = 'application/pdf';

const REFUSED = {
  camera: { title: '카메라 권한 거부됨', message: '사진을 찍으려면 카메라 권한이 필요해요.' },
  library: undefined,
};

export interface TakenCertificate {
  /** What the server read; missing when nothing was sent to it. */
  profile?: AdvertiserCompanyProfile;
  message: string;
}

/** Reads a certificate off a photo. Null when the advertiser changed their mind. */
export async function takeCertificatePhoto(source: PictureSource): Promise<TakenCertificate | null> {
  const [photo] = await pickPictures(source, { quality: 0.85, refused: REFUSED[source] });
  if (!photo) return null;
  // A failed read becomes an empty text and shares the message for a photo that is too large.
  const imageBase64 = await files.readBase64(photo.uri).catch(() => '');
  if (!imageBase64 || imageBase64.length > MOST_CHARACTERS) {
    return { message: '사진을 읽지 못했거나 너무 커요. 작은 사진으로 다시 선택해 주세요.' };
  }
  const profile = await readCertificate(imageBase64);
  const message = '사진에서 읽은 내용이에요. 회사 이름·번호·주소를 확인하고 고쳐 주세요. 아직 저장하지 않았어요.';
  return { profile, message };
}

export async function takeCertificatePdf(): Promise<TakenCertificate | null> {
  const document = await passLockDuring(() => documentPicker.pick(PDF));
  if (!document) return null;
  // Checked before the file is read into memory; exactly 10,000,000 bytes still pass.
  if ((document.size ?? 0) > MOST_BYTES) return { message: '10MB 이하 PDF를 선택해 주세요.' };
  const profile = await readCertificate(await files.readBase64(document.uri), PDF);
  return { profile, message: 'PDF에서 읽은 내용이에요. 내용을 확인하고 고쳐 주세요. 아직 저장하지 않았어요.' };
}
