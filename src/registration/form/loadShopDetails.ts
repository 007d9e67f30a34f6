import { S3_URL_EVENT_IMAGE } from '@/core/config/services';
import { APIfetch } from '@/core/http/calls';
import { messageOf } from '@/core/values/messageOf';
import { readText } from '@/core/values/read';
import { httpStatusCode } from '@/core/wire/httpStatusCode';
import { readCoordinate } from '@/location/coordinate';
import { proposeForm, readForm, writeForm } from './formFields';

/** Fills in what the server knows of the shop, unless the form names one already. What its advertiser wrote stays. */
export async function loadShopDetails(): Promise<void> {
  if (readForm().businessName) return;
  try {
    const { status, data } = await APIfetch('loadAdvertiserInfo', {}, { silentNetworkAlert: true });
    if (status !== httpStatusCode.SUCCESS || readForm().businessName) return;
    const logo = readText(data, 'logo');
    const links = ['youtubeUrl1', 'youtubeUrl2', 'youtubeUrl3'].map((name) => readText(data, name)).filter(Boolean);
    const { adress, youtubeUrl } = readForm();
    proposeForm({
      businessName: readText(data, 'name'),
      homepageUrl: readText(data, 'homepageUrl'),
      logo: logo && `${S3_URL_EVENT_IMAGE}${logo}`,
    });
    if (!youtubeUrl.some(Boolean)) writeForm({ youtubeUrl: links });
    // An address and its point on the map belong together.
    if (!adress) {
      writeForm({
        adress: readText(data, 'adress'),
        detailAdress: readText(data, 'detailAdress'),
        coordinate: readCoordinate(data?.coordinate) ?? '',
      });
    }
  } catch (error) {
    console.log('[LOAD_ADVERTISER_INFO]', messageOf(error));
  }
}
