import { callServer } from '@/core/http/callServer';
import type { TimeLimit } from '@/core/http/request';
import { whileOpen } from '@/core/http/session';
import { formWith } from '@/core/wire/payload';
import type { CSEditAdvertiserInfo } from '@/core/wire/rest/advertiser';
import { files } from '@/platform/files';
import type { PickedLogo } from './shopInformation';

/** Changes the member's shop on the server. A field that is null stays as it is there; a new logo goes as a file. */
export async function sendShopChange(change: CSEditAdvertiserInfo, logo: PickedLogo | null, options?: TimeLimit) {
  const form = formWith('CSEditAdvertiserInfo', change);
  if (logo) {
    const name = `${change.myId}logo.${logo.extension}`;
    const type = logo.extension === 'png' ? 'image/png' : 'image/jpeg';
    form.append('logo', await whileOpen(files.formPart(logo.uri, name, type)), name);
  }
  return callServer('editAdvertiserInfo', form, options);
}
