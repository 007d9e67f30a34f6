import { MEDIA_REFUSED } from '@/chat/media/mediaRefused';
import { sendOwnMessage } from '@/chat/messages/sendMessage';
import { idState } from '@/core/atoms/member';
import { readAtom } from '@/core/atoms/store';
import { APIfetchMedia } from '@/core/http/upload';
import { appendDocumentImage } from '@/core/images/documents';
import { pickPictures } from '@/core/images/pickPictures';
import { tell } from '@/core/notice';
import type { Topic } from '@/core/records/chat';
import { httpStatusCode } from '@/core/wire/httpStatusCode';
import type { Picture } from '@/platform/pictures';

/** The key under which the server has kept the photo; none when it didn't. */
async function upload({ uri, mimeType = 'image/jpeg' }: Picture): Promise<string | undefined> {
  const form = new FormData();
  await appendDocumentImage(form, 'image', uri, `${readAtom(idState)}.${mimeType.split('/')[1]}`, mimeType);
  const send = () => APIfetchMedia('uploadInChatImage', form);
  // A photo that was kept and not answered for is seen by nobody, so it may go a second time.
  const { status, data } = await send().catch(send);
  return status === httpStatusCode.SUCCESS ? data?.key : undefined;
}

/** Lets the member choose a photo and sends it. A refused or broken upload writes nothing into the room. */
export async function uploadMedia(topic: Topic, onUpload: () => void): Promise<void> {
  const [photo] = await pickPictures('library', { crop: 'free', refused: MEDIA_REFUSED });
  if (!photo) return;
  onUpload();
  const photoKey = await upload(photo).catch(() => undefined);
  if (photoKey) await sendOwnMessage(topic, { photoKey });
  else await tell('사진 전송 실패', '다시 시도해주세요.');
}
