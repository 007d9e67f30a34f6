import { S3_URL_EVENT_IMAGE } from '@/core/config/services';
import { APIfetch } from '@/core/http/calls';
import { messageOf } from '@/core/values/messageOf';
import { readText } from '@/core/values/read';
import { httpStatusCode } from '@/core/wire/httpStatusCode';
import { readCoordinate } from '@/location/coordinate';
import { readForm, writeForm } from './formFields';

/** Fills in the shop that the server knows, unless the form names one already. Its advertiser can write it as well. */
export async function loadShopDetails(): Promise<void> {
  if (readForm().businessName) return;
  try {
    const { status, data } = await APIfetch('loadAdvertiserInfo', {}, { silentNetworkAlert: true });
    if (status !== httpStatusCode.SUCCESS || readForm().businessName) return;
    const logo = readText(data, 'logo');
    writeForm({
      businessName: readText(data, 'name'),
      adress: readText(data, 'adress'),
      detailAdress: readText(data, 'detailAdress'),
      coordinate: readCoordinate(data?.coordinate) ?? '',
      homepageUrl: readText(data, 'homepageUrl'),
      youtubeUrl: ['youtubeUrl1', 'youtubeUrl2', 'youtubeUrl3'].map((name) => readText(data, name)),
      ...(logo && { logo: `${S3_URL_EVENT_IMAGE}${logo}` }),
    });
  } catch (error) {
    console.log('[LOAD_ADVERTISER_INFO]', messageOf(error));
  }
}
