import assert from 'node:assert/strict';
import { mock, test } from 'node:test';
import { loadCore, logInCore } from './clientCore.ts';
import { ADVERTISER, openWorld } from './world.ts';

const world = openWorld();
mock.method(console, 'warn', () => {});

test('a logo goes to the server alone: the shop keeps its name and address', async () => {
  const core = await loadCore(world.url());
  const { chooseLogo } = await import('@/eventForm/media/uploadLogo');
  const { loadShopDetails } = await import('@/eventForm/prefill/loadShopDetails');
  const { readForm, resetForm } = await import('@/eventForm/formFields');
  const { isAdvertiserState } = await import('@/core/atoms/advertiser');
  const { gallery } = await import('@/platform/pictures.memory');
  const { disk } = await import('@/platform/files.memory');
  await logInCore(core, ADVERTISER);
  core.writeAtom(isAdvertiserState, true);
  await loadShopDetails();
  const before = readForm();

  const photo = new Blob(['a logo'], { type: 'image/jpeg' });
  gallery.pictures = [{ uri: 'file:///photo.jpg', width: 800, height: 600 }];
  disk.set('file:///cache/1.jpg', photo);
  const choosing = chooseLogo();
  core.readAtom(core.noticesState)[0]?.answer(1);
  assert.equal(await choosing, true);
  assert.deepEqual(core.readAtom(core.noticesState), []);

  resetForm();
  await loadShopDetails();
  const { logo, ...shop } = readForm();
  assert.deepEqual({ ...shop, logo: '' }, before);
  assert.equal(await (await fetch(logo)).text(), 'a logo');
});
