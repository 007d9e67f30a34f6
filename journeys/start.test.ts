import assert from 'node:assert/strict';
import { test } from 'node:test';
import { openWorld } from './world.ts';

const world = openWorld();

test('the address opens the app in Korean, without an error on the console', async () => {
  const errors: string[] = [];
  const page = await world.phone({
    prepare: async (opened) => opened.on('pageerror', (error) => errors.push(error.message)),
  });
  await page.getByText('퀼로라').first().waitFor();
  assert.equal(await page.title(), '퀼로라');
  assert.deepEqual(errors, []);
});
