import assert from 'node:assert/strict';
import { test } from 'node:test';
import { placedPhoto, saysPlace } from './placedPhoto.ts';
import { button, FRIEND, isAtHome, logIn, MEMBER, openRoute, openWorld, untilTrue } from './world.ts';

const world = openWorld();

/** Two dots, so that both photos are different ones. */
const PHOTOS = ['red', 'blue'].map((colour) => ({
  name: `${colour}.webp`,
  mimeType: 'image/webp',
  buffer: Buffer.from(
    colour === 'red'
      ? 'UklGRiIAAABXRUJQVlA4IBYAAAAwAQCdASoBAAEADsD+JaQAA3AAAAAA'
      : 'UklGRhoAAABXRUJQVlA4TA0AAAAvAAAAEAcQERGIiP4HAA==',
    'base64',
  ),
}));

/** A fifth of a second in red. */
const VIDEO = [
  'GkXfo59ChoEBQveBAULygQRC84EIQoKEd2VibUKHgQJChYECGFOAZwEAAAAAAAG/EU2bdLpNu4tTq4QVSalmU6yBoU27i1OrhBZUrmtTr',
  'IHGTbuMU6uEElTDZ1OsggEMTbuMU6uEHFO7a1OsggGp7AEAAAAAAABZAAAAAAAAAAAAAAAAAAAAAAAAAAAAAAAAAAAAAAAAAAAAAAAAAA',
  'AAAAAAAAAAAAAAAAAAAAAAAAAAAAAAAAAAAAAAAAAAAAAAAAAAAAAAAAAAAAAAAAAAAAAVSalmoCrXsYMPQkBNgIRMYXZmV0GETGF2ZkS',
  'JiEBpAAAAAAAAFlSua8GuAQAAAAAAADjXgQFzxYgAAAAAAAAAAZyBACK1nIN1bmSIgQCGhVZfVlA4g4EBI+ODhAvrwgDgibCBELqBEJqB',
  'AhJUw2fRc3POY8CLY8WIAAAAAAAAAAFnyJhFo4dFTkNPREVSRIeLTGF2YyBsaWJ2cHhnyKJFo4hEVVJBVElPTkSHlDAwOjAwOjAwLjIwM',
  'DAwMDAwMAAAH0O2dcLngQCjvYEAAIDwAgCdASoQABAAAEcIhYWIhYSIAgICdaoD+AP6Ag1NGAD+/W7z/+OZNzDE/45t//FhPA4oyP/xUQ',
  'AcU7trkbuPs4EAt4r3gQHxggFi8IED',
].join('');

test('a friend looks through the photos of a room, and keeps one', async () => {
  const [haneul, bada] = [await world.phone(), await world.phone()];
  for (const [page, phone] of [[haneul, MEMBER] as const, [bada, FRIEND] as const]) {
    await logIn(page, phone);
    await openRoute(page, 'Chat', { topic: 'room-haneul-bada' });
  }
  await button(haneul, '더 보기').click();
  const send = async (file: (typeof PHOTOS)[number]) => {
    const chooser = haneul.waitForEvent('filechooser');
    await button(haneul, '앨범').click();
    await (await chooser).setFiles(file);
  };
  await send({ name: 'letter.jpg', mimeType: 'image/jpeg', buffer: Buffer.from('no picture') });
  await haneul.getByText(/^이 사진은 읽을.수.없어요/).waitFor();
  await button(haneul, '확인').click();
  for (const [place, photo] of PHOTOS.entries()) {
    await send(photo);
    await button(haneul, '사진 크게 보기').nth(place).waitFor();
  }

  await button(bada, '사진 크게 보기').nth(1).waitFor();
  await openRoute(bada, 'EveryInChatMedia');
  await button(bada, '사진 1').click();
  await bada.getByText('1 / 2').waitFor();
  await button(bada, '다음 사진').click();
  await bada.getByText('2 / 2').waitFor();
  await bada.getByText('하늘', { exact: true }).last().waitFor();
  const download = bada.waitForEvent('download');
  await button(bada, '다운로드').click();
  assert.match((await download).suggestedFilename(), /^\d+\.webp$/);
  await bada.getByText('사진 다운로드 완료').waitFor();
});

test('a photo on its way shows in its room, and isn’t sent a second time; blanks aren’t sent at all', async () => {
  const page = await world.phone();
  await logIn(page);
  await openRoute(page, 'Chat', { topic: 'room-haneul-bada' });
  await button(page, '더 보기').click();
  const upload = world.hold('uploadInChatImage');
  const chooser = page.waitForEvent('filechooser');
  await button(page, '앨범').click();
  await (await chooser).setFiles(PHOTOS.slice(0, 1));
  await upload.isAsked;
  await page.getByLabel('메시지', { exact: true }).fill('   ');
  assert.equal(await button(page, '전송').isDisabled(), true);
  await page.getByText('사진을 보내고 있어요.').waitFor();
  await button(page, '더 보기').click();
  assert.equal(await button(page, '앨범').getAttribute('aria-busy'), 'true');
  let albums = 0;
  page.on('filechooser', () => {
    albums += 1;
  });
  await button(page, '앨범').click();
  upload.release();
  await page.getByText('사진을 보내고 있어요.').waitFor({ state: 'detached' });
  assert.equal(albums, 0);
});

test('a photo tells a friend what it shows, and not where it was taken; nor does a video', async () => {
  await world.reset();
  const page = await world.phone();
  await logIn(page);
  await openRoute(page, 'Chat', { topic: 'room-haneul-bada' });
  await button(page, '더 보기').click();
  const drawn = await page.screenshot({ type: 'jpeg' });
  const buffer = placedPhoto(drawn);
  const chooser = page.waitForEvent('filechooser');
  await button(page, '앨범').click();
  await (await chooser).setFiles({ name: 'IMG_0001.jpg', mimeType: 'image/jpeg', buffer });
  const isPhoto = ({ type }: Record<string, unknown>) => type === 'RecvInChatImage';
  await untilTrue(async () => (await world.waiting(FRIEND)).some(isPhoto));
  const sent = (await world.waiting(FRIEND)).find(isPhoto);
  const answer = await fetch(`${world.url()}/uploads/inchatimage/${sent?.chatId}`);
  const photo = Buffer.from(await answer.arrayBuffer());
  assert.deepEqual([photo.subarray(0, 2), saysPlace(photo)], [drawn.subarray(0, 2), false]);

  const box = (type: string, content: string) => `\0\0\0${String.fromCharCode(content.length + 8)}${type}${content}`;
  const notes = box('udta', box('\xa9xyz', '+37.3661+127.1086/'));
  const film = Buffer.from(box('ftyp', 'isom') + box('moov', notes) + box('mdat', 'film'), 'latin1');
  const videos = page.waitForEvent('filechooser');
  await button(page, '앨범').click();
  await (await videos).setFiles({ name: 'VID_0001.mp4', mimeType: 'video/mp4', buffer: film });
  const isVideo = ({ type }: Record<string, unknown>) => type === 'RecvInChatVideo';
  await untilTrue(async () => (await world.waiting(FRIEND)).some(isVideo));
  const key = (await world.waiting(FRIEND)).find(isVideo)?.chatId;
  const video = Buffer.from(await (await fetch(`${world.url()}/uploads/inchatimage/${key}`)).arrayBuffer());
  assert.deepEqual(
    [video.length, video.includes('37.3661'), video.subarray(-4).toString()],
    [film.length, false, 'film'],
  );
});

test('a video is sent from the album and plays at the friend; a refused one writes nothing', async () => {
  await world.reset();
  const [haneul, bada] = [await world.phone(), await world.phone()];
  for (const [page, phone] of [[haneul, MEMBER] as const, [bada, FRIEND] as const]) {
    await logIn(page, phone);
    await openRoute(page, 'Chat', { topic: 'room-haneul-bada' });
  }
  const otherTab = await bada.context().newPage();
  await otherTab.goto(world.url());
  await isAtHome(otherTab);
  await openRoute(otherTab, 'Chat', { topic: 'room-haneul-bada' });
  await button(haneul, '더 보기').click();
  const send = async () => {
    const chooser = haneul.waitForEvent('filechooser');
    await button(haneul, '앨범').click();
    const video = { name: 'red.webm', mimeType: 'video/webm', buffer: Buffer.from(VIDEO, 'base64') };
    await (await chooser).setFiles(video);
  };
  await world.answer('uploadInChatVideo', { status: 500 });
  await send();
  await haneul.getByText('동영상 전송 실패').waitFor();
  await button(haneul, '확인').click();
  await send();
  await button(bada, '동영상 재생').click();
  await bada.getByText(/^(\d) \/ \1$/).waitFor();
  await bada.waitForFunction(() => document.querySelector('video')?.ended);
  await button(bada, '닫기').click();
  await openRoute(bada, 'EveryInChatMedia');
  await button(bada, /^동영상 \d$/).click();
  await bada.waitForFunction(() => document.querySelector('video')?.ended);
  await button(otherTab, '동영상 재생').click();
  await otherTab.waitForFunction(() => document.querySelector('video')?.ended);
  assert.equal(await button(haneul, '동영상 재생').count(), 1);
});
