import { whileOpen } from '@/core/http/session';
import { APIfetchMedia } from '@/core/http/upload';
import { formWith } from '@/core/wire/payload';
import type { CSEditAdvertiserInfo } from '@/core/wire/rest/advertiser';
import { files } from '@/platform/files';
import type { PickedLogo } from './shopInformation';

/** Changes the member's shop on the server. A field that is null stays as it is there; a new logo goes as a file. */
export async function sendShopChange(
  change: CSEditAdvertiserInfo,
  logo: PickedLogo | null,
  options?: Parameters<typeof APIfetchMedia>[2],
) {
  const form = formWith('CSEditAdvertiserInfo', change);
  if (logo) {
    const name = `${change.myId}logo.${logo.extension}`;
    const type = logo.extension === 'png' ? 'image/png' : 'image/jpeg';
    form.append('logo', await whileOpen(files.formPart(logo.uri, name, type)), name);
  }
  return APIfetchMedia('editAdvertiserInfo', form, options);
}
