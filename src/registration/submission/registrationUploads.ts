import { idState } from '@/core/atoms/member';
import { readAtom } from '@/core/atoms/store';
import { whileOpen } from '@/core/http/session';
import { extensionOf, typeOfPicture } from '@/core/images/pictureFile';
import { formWith } from '@/core/wire/payload';
import type { CSRegistEvent } from '@/core/wire/rest/sentEvent';
import type { RegistrationForm } from '@/eventForm/formFields';
import { files } from '@/platform/files';
import { RegistrationRefusal } from '../parts/refusal';
import { pictureAddress } from '../preview/previewData';
import { sanitizedRegistrationLog } from './registrationLog';

interface Upload {
  field: 'image' | 'logo';
  name: string;
  part: Blob;
}

export interface Uploads {
  images: Upload[];
  /** None when the shop has no logo, or the server has it already. */
  logo: Upload | null;
}

/** What another app has only lent, or what lies on a server. */
const ELSEWHERE = /^(content|https?):/i;
const REMOTE = /^https?:/i;

/** The file's own address, or that of a copy: it is read again for each try. */
const ensureUploadableFileUri = async (address: string, name: string): Promise<string> =>
  ELSEWHERE.test(address) ? files.copyToCache(address, `rm_evt_${Date.now()}_${name}`) : address;

/** Fails when the file is gone. */
const readPart = async (address: string, name: string): Promise<Blob> =>
  whileOpen(ensureUploadableFileUri(address, name).then((own) => files.formPart(own, name, typeOfPicture(address))));

/** A picture of an event, under the number that it has there. */
export async function readImage(address: string, place: number): Promise<Upload> {
  const name = `${readAtom(idState)}_${place}.${extensionOf(address)}`;
  return { field: 'image', name, part: await readPart(address, name) };
}

export async function readLogo(address: string): Promise<Upload> {
  const name = `${readAtom(idState)}logo.${extensionOf(address)}`;
  return { field: 'logo', name, part: await readPart(address, name) };
}

async function readOwnLogo(address: string): Promise<Upload | null> {
  if (!address || REMOTE.test(address)) return null;
  try {
    return await readLogo(address);
  } catch (error) {
    // The shop can send its logo at any time; the event doesn't wait for it.
    sanitizedRegistrationLog('[EVENT_REGISTER][LOGO_SKIP]', error);
    return null;
  }
}

/** The files that go along. An event must not go out with fewer pictures than its advertiser chose. */
export async function prepareUploads({ images, logo }: RegistrationForm): Promise<Uploads> {
  const read = await Promise.allSettled(images.map((image, index) => readImage(pictureAddress(image), index + 1)));
  const readable = read.flatMap((image) => (image.status === 'fulfilled' ? image.value : []));
  const lost = images.length - readable.length;
  if (lost > 0) {
    const advice = '사진을 다시 선택한 뒤 신청해 주세요.';
    throw new RegistrationRefusal(`사진 ${images.length}장 중 ${lost}장을 읽을 수 없습니다.\n${advice}`, {
      field: 'images',
    });
  }
  return { images: readable, logo: await readOwnLogo(logo) };
}

/** A new form each time: a form that was sent once is used up. */
export function buildForm(registration: CSRegistEvent, { images, logo }: Uploads): FormData {
  const form = formWith('CSRegistEvent', registration);
  for (const { field, name, part } of logo ? [...images, logo] : images) form.append(field, part, name);
  return form;
}
