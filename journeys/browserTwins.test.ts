/*
 * Runs the web versions of platform modules inside a real page and compares what they return with
 * results worked out beforehand. Each test loads one module through `openTwin`, which strips its
 * types, adds it to the page as a module script and leaves one of its names there as `twin`. The
 * code handed to `evaluate` is text run in the page, so nothing of the test's own scope reaches
 * it.
 */
import assert from 'node:assert/strict';
import { readFileSync } from 'node:fs';
import { stripTypeScriptTypes } from 'node:module';
import { test } from 'node:test';
import { openWorld } from './world.ts';

const world = openWorld();

/** What a real browser does with photos and speech can't be seen in a unit test, so its twins run here by themselves. */
async function openTwin(name: string, ability = name) {
  const page = await world.phone();
  // The path starts from the working directory, so the tests have to run from the project's root.
  const source = readFileSync(`src/platform/${name}.web.ts`, 'utf8');
  // Names in a module don't reach the page's global scope, hence the added line. `ability` is
  // given where the name to expose differs from the file's, as with `copyText` in `clipboard`.
  const code = `${stripTypeScriptTypes(source)}\nglobalThis.twin = ${ability};`;
  await page.addScriptTag({ type: 'module', content: code });
  await page.waitForFunction('globalThis.twin');
  return page;
}

test('an oblong logo becomes a square with its circle still round, on white where it was transparent', async () => {
  const page = await openTwin('pictureEncoder');
  const seen = await page.evaluate(`(async () => {
    const canvas = Object.assign(document.createElement('canvas'), { width: 1200, height: 800 });
    const paint = canvas.getContext('2d');
    paint.arc(600, 400, 200, 0, 7);
    paint.fill();
    const crop = { left: 200, top: 0, width: 800, height: 800 };
    const logo = await twin.encode(canvas.toDataURL(), { crop, width: 640, height: 640, quality: 0.9 });
    const image = Object.assign(new Image(), { src: logo.uri });
    await image.decode();
    Object.assign(canvas, { width: image.width, height: image.height });
    paint.drawImage(image, 0, 0);
    const dark = (x, y) => paint.getImageData(x, y, 1, 1).data[0] < 128;
    const steps = Array.from({ length: 640 }, (_, step) => step);
    return {
      shape: [image.width, image.height],
      sameBytes: (await (await fetch(logo.uri)).blob()).size === logo.size,
      circle: [steps.filter((x) => dark(x, 320)).length, steps.filter((y) => dark(320, y)).length],
      corner: dark(0, 0),
    };
  })()`);
  // The circle's centre at 600,400 lies at 400,400 in the crop, and 640/800 shrinks its radius
  // from 200 to 160: 320 dark pixels each way through the centre at 320,320. Resizing had cleared
  // the canvas, so a transparent corner would read as 0 and count as dark.
  assert.deepEqual(seen, { shape: [640, 640], sameBytes: true, circle: [320, 320], corner: false });
});

test('a photo keeps its shape when only a width is asked for, a drawing can be taken too, and a text is no picture', async () => {
  const page = await openTwin('pictureEncoder');
  const seen = await page.evaluate(`(async () => {
    const canvas = Object.assign(document.createElement('canvas'), { width: 400, height: 300 });
    const drawing = '<svg xmlns="http://www.w3.org/2000/svg" width="200" height="50"/>';
    const text = URL.createObjectURL(new Blob(['a text'], { type: 'image/jpeg' }));
    const sizeOf = async (uri) => {
      const { width, height } = await twin.encode(uri, { width: 1080, quality: 0.8 });
      return [width, height];
    };
    return [
      await sizeOf(canvas.toDataURL()),
      await sizeOf('data:image/svg+xml,' + encodeURIComponent(drawing)),
      await sizeOf(text).catch(() => 'refused'),
      await twin.measure(text).catch(({ message }) => message),
    ];
  })()`);
  // The height follows the width: 300 × 1080/400 = 810 for the photo and 50 × 1080/200 = 270 for
  // the drawing, both enlarged.
  assert.deepEqual(seen, [[1080, 810], [1080, 270], 'refused', 'IMAGE_UNREADABLE']);
});

test('a picked photo goes out with every byte it had', async () => {
  const page = await openTwin('files');
  const read = await page.evaluate(`twin.readBase64(URL.createObjectURL(new Blob([new Uint8Array([0, 255, 10])])))`);
  // The bytes 0, 255 and 10 fall into the six-bit groups 0, 15, 60 and 10, which are A, P, 8 and
  // K. No data URL prefix is left in front.
  assert.equal(read, 'AP8K');
});

test('without a Korean voice an utterance still ends, and a stopped one is not reported done', async () => {
  const page = await openTwin('speech');
  await page.clock.install();
  await page.evaluate(`(async () => {
    globalThis.told = [];
    const say = (text) => new Promise((resolve) => {
      const on = (what) => () => { told.push(text + ' ' + what); resolve(); };
      twin.speak(text, { language: 'ko-KR', onDone: on('done'), onStopped: on('stopped'), onError: on('failed') });
    });
    await say('하나');
    const second = say('둘');
    await twin.stop();
    await second;
  })()`);
  // Ten seconds of timers pass at once, so a late report on the stopped utterance would show up as
  // a third entry.
  await page.clock.runFor(10_000);
  assert.deepEqual(await page.evaluate('twin.isSpeaking().then((is) => [...told, is])'), [
    '하나 done',
    '둘 stopped',
    false,
  ]);
});

test('who stops speaking is not kept waiting by a browser that never says it has ended', async () => {
  const page = await openTwin('microphone');
  const heard = await page.evaluate(`(async () => {
    const { prototype } = window.SpeechRecognition ?? webkitSpeechRecognition;
    for (const name of ['start', 'stop', 'abort']) Object.defineProperty(prototype, name, { value() {} });
    const recognition = twin.recognize({});
    recognition.stop();
    return recognition.heard;
  })()`);
  // With `start`, `stop` and `abort` doing nothing, no end event follows; a `heard` that waited
  // for it would keep `evaluate` hanging.
  assert.deepEqual(heard, []);
});

test('a browser that refuses both ways of copying isn’t believed to have copied', async () => {
  const page = await openTwin('clipboard', 'copyText');
  const seen = await page.evaluate(`(async () => {
    const copy = () => twin('정자로 1').then(() => 'copied', () => 'refused');
    navigator.clipboard.writeText = () => Promise.reject(new Error('forbidden'));
    const older = await copy();
    const text = await navigator.clipboard.readText();
    document.execCommand = () => false;
    return [older, text, await copy()];
  })()`);
  // First the modern way fails and the older one puts the text on the clipboard, where it is read
  // back. Then `execCommand` returns false without throwing, which has to count as a refusal.
  assert.deepEqual(seen, ['copied', '정자로 1', 'refused']);
});
