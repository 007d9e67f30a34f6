import { sendOwnMessage } from '@/chat/messages/sendMessage';
import { atom, writeAtom } from '@/core/atoms/store';
import { callServer } from '@/core/http/callServer';
import { ranOutOfTime } from '@/core/http/request';
import { ownPhotoForm, ownVideoForm } from '@/core/images/documents';
import { MEDIA_REFUSED, pickPictures } from '@/core/images/pickPictures';
import { withSize } from '@/core/images/prepare';
import { tell } from '@/core/notice';
import type { Topic } from '@/core/records/chat';
import { files } from '@/platform/files';
import type { Picture } from '@/platform/pictures';

type MediaKind = '사진' | '동영상';

interface Upload {
  kind: MediaKind;
  cancel(): void;
}

/** What is on its way into a room, by the room: the member may close the panel and the room meanwhile. */
export const uploadsState = atom<Partial<Record<Topic, Upload>>>({
  key: 'uploadsState',
  lasts: 'session',
  default: {},
});

const isVideo = ({ mimeType }: Picture) => mimeType?.startsWith('video/') === true;

/** The key under which the server has kept the photo or video; none when it didn't. */
async function upload(media: Picture, signal: AbortSignal): Promise<string> {
  const form = await (isVideo(media) ? ownVideoForm(media) : ownPhotoForm(media));
  const send = () => callServer(isVideo(media) ? 'uploadInChatVideo' : 'uploadInChatImage', form, { signal });
  let reply = await send();
  // What was kept and not answered for is seen by nobody, so it may go a second time: after a cut, not after a long silence.
  const wasCut = reply.is === 'unknown' && reply.lost && !ranOutOfTime(reply.failure);
  if (wasCut && !signal.aborted) reply = await send();
  return reply.is === 'done' ? reply.said : '';
}

/** A browser's album gives any file, whatever it is named; friends would get an empty frame. */
const canOpen = (photo: Picture): Promise<boolean> =>
  withSize(photo.uri, photo).then(
    () => true,
    () => false,
  );

/** Lets the member choose a photo or video and sends it. A refused or broken upload writes nothing into the room. */
export async function uploadMedia(topic: Topic): Promise<void> {
  const [media] = await pickPictures('library', { crop: 'free', videos: true, refused: MEDIA_REFUSED });
  if (!media) return;
  if (!isVideo(media) && !(await canOpen(media))) {
    return void tell('사진 전송 실패', '이 사진은 읽을 수 없어요. 다른 사진을 선택해 주세요.');
  }
  const kind: MediaKind = isVideo(media) ? '동영상' : '사진';
  const stop = new AbortController();
  writeAtom(uploadsState, (uploads) => ({ ...uploads, [topic]: { kind, cancel: () => stop.abort() } }));
  const key = await upload(media, stop.signal).catch(() => '');
  files.release(media.uri);
  writeAtom(uploadsState, ({ [topic]: _ended, ...others }) => others);
  if (stop.signal.aborted) return;
  // It stands in the room at once, and the next one may be chosen while it is being stored.
  if (key) void sendOwnMessage(topic, isVideo(media) ? { videoKey: key } : { photoKey: key });
  else await tell(`${kind} 전송 실패`, '다시 시도해주세요.');
}
