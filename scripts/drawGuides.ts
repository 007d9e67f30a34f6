/**
 * Records the app's guide videos anew, after a change to guides.html: `npm exec -c 'node scripts/drawGuides.ts'`.
 * Needs ffmpeg.
 */
import { spawn } from 'node:child_process';
import { mkdtempSync, rmSync, writeFileSync } from 'node:fs';
import { tmpdir } from 'node:os';
import { join, resolve } from 'node:path';
import { pathToFileURL } from 'node:url';
import { openBrowser } from '../journeys/browser.ts';

const GUIDES = ['advertiser', 'event', 'participation'];
const FRAMES_A_SECOND = 15;
const SAMPLES_A_SECOND = 48_000;
/** A quiet music box, in semitones above A3: one bar a chord. */
const TUNE = [3, 7, 10, 15, 10, 7, -2, 2, 7, 14, 7, 2, 0, 3, 7, 12, 7, 3, -4, 0, 3, 8, 3, 0];
const NOTE_SECONDS = 0.4;

function playTune(seconds: number): Buffer {
  const samples = new Float32Array(Math.ceil(seconds * SAMPLES_A_SECOND));
  // The last note starts more than two seconds before the end, so each can ring out: ten seconds
  // of video hold 20 notes, the last at 7.6 s.
  for (let note = 0; note * NOTE_SECONDS < seconds - 2; note++) {
    // Twelve semitones double the pitch: 3 gives about 261.6 Hz, -2 gives 196 Hz.
    const pitch = 220 * 2 ** ((TUNE[note % TUNE.length] ?? 0) / 12);
    const start = Math.round(note * NOTE_SECONDS * SAMPLES_A_SECOND);
    // A note sounds for two seconds while the next starts after 0.4, so up to five overlap and are
    // added up.
    for (let i = 0; i < 2 * SAMPLES_A_SECOND && start + i < samples.length; i++) {
      const at = i / SAMPLES_A_SECOND;
      const wave = Math.sin(2 * Math.PI * pitch * at) + 0.3 * Math.sin(4 * Math.PI * pitch * at);
      // The first 5 ms swell from nothing, as a sudden start would click; after two seconds the
      // fading leaves about 0.0025 of the note.
      samples[start + i] = (samples[start + i] ?? 0) + 0.1 * wave * Math.min(1, at * 200) * Math.exp(-3 * at);
    }
  }
  return Buffer.from(samples.buffer);
}

const folder = mkdtempSync(join(tmpdir(), 'guides-'));
const browser = await openBrowser();
const page = await browser.newPage({ viewport: { width: 960, height: 540 } });
await page.goto(pathToFileURL(resolve('scripts/guides.html')).href);

for (const guide of GUIDES) {
  const draw = (second: number) => page.evaluate<number>(`draw('${guide}', ${second})`);
  const seconds = await draw(0);
  const tune = join(folder, 'tune.raw');
  writeFileSync(tune, playTune(seconds));
  const pictures = ['-f', 'image2pipe', '-framerate', String(FRAMES_A_SECOND), '-i', '-'];
  const sound = ['-f', 'f32le', '-ar', String(SAMPLES_A_SECOND), '-ac', '1', '-i', tune];
  const video = [
    '-c:v',
    'libvpx-vp9',
    '-crf',
    '36',
    '-b:v',
    '0',
    '-pix_fmt',
    'yuv420p',
    '-c:a',
    'libopus',
    '-b:a',
    '48k',
  ];
  const target = `src/assets/guides/${guide}.webm`;
  const recorder = spawn('ffmpeg', ['-y', '-v', 'error', ...pictures, ...sound, ...video, target], {
    stdio: ['pipe', 'inherit', 'inherit'],
  });
  // Listens before the first picture is sent, so that an early end of ffmpeg isn't missed.
  const isRecorded = new Promise((done) => recorder.on('close', done));
  // At 15 frames a second, ten seconds take 150 pictures, the last drawn for 9.93 s.
  for (let frame = 0; frame < seconds * FRAMES_A_SECOND; frame++) {
    await draw(frame / FRAMES_A_SECOND);
    recorder.stdin.write(await page.screenshot());
  }
  // Without this ffmpeg would go on waiting for pictures, and isRecorded would never settle.
  recorder.stdin.end();
  if ((await isRecorded) !== 0) throw new Error(`${guide} wasn't recorded`);
}
await browser.close();
rmSync(folder, { recursive: true });
