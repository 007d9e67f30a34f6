import { entries } from '@/platform/keyValue.memory';
import { buildEventSnsShareMessage, parseAiLandingDeepLink, parseEventDeepLink } from './eventLinks';
import {
  consumePendingAiLandingDeepLink,
  consumePendingEventDeepLink,
  peekPendingEventDeepLink,
  setPendingAiLandingDeepLink,
  setPendingEventDeepLink,
} from './storage/pendingLinks';

test('the text that members share leads to the event with and without the app', () => {
  expect(buildEventSnsShareMessage(42, '  여름 빙수 ')).toBe(
    '여름 빙수\n\n이 이벤트 열어보기\nhttps://event.quillora.example/event?rmId=42\n\n(앱 설치 시) quillora://event/42',
  );
  expect(buildEventSnsShareMessage(42, ' ')).toMatch(/^퀼로라 이벤트\n/);
});

test.each([
  ['quillora://event/42', { rmId: 42, source: 'app' }],
  [' QUILLORA://event/7?x=1', { rmId: 7, source: 'app' }],
  ['quillora://event/0', null],
  ['https://event.quillora.example/event/?rmId=15', { rmId: 15, source: 'web' }],
  ['https://Quillora.example/event?rmId=15', { rmId: 15, source: 'web' }],
  ['https://quillora.example.evil.com/event?rmId=15', null],
  ['https://notquillora.example/event?rmId=15', null],
  ['https://quillora.example/event', null],
  ['https://quillora.example/event?rmId=abc', null],
  ['https://quillora.example/events?rmId=15', null],
  ['', null],
  [null, null],
])('the link %s means %j', (url, event) => expect(parseEventDeepLink(url)).toEqual(event));

test('the pages of events may lie outside the web site', () => {
  process.env.EXPO_PUBLIC_EVENT_HOST = 'go.events.example';
  jest.isolateModules(() => {
    const links: typeof import('./eventLinks') = require('./eventLinks');
    expect(links.parseEventDeepLink(links.buildWebEventUrl(42))).toEqual({ rmId: 42, source: 'web' });
    expect(links.parseEventDeepLink('https://events.example/event?rmId=42')).toBeNull();
  });
  delete process.env.EXPO_PUBLIC_EVENT_HOST;
});

test.each([
  ['quillora://ai/', true],
  ['quillora://ai/x', false],
  ['https://www.quillora.example/ai/', true],
  ['https://example.com/ai', false],
])('the link %s leads to the assistant: %s', (url, yes) => expect(parseAiLandingDeepLink(url)).toBe(yes));

test('a link that came too early is kept once, the newest one whole', async () => {
  await setPendingEventDeepLink(9, 2);
  expect(await peekPendingEventDeepLink()).toEqual({ rmId: 9, aiGuideStep: 2 });
  await setPendingEventDeepLink(10);
  expect(await consumePendingEventDeepLink()).toEqual({ rmId: 10, aiGuideStep: null });
  expect(await consumePendingEventDeepLink()).toEqual({ rmId: null, aiGuideStep: null });
  await setPendingAiLandingDeepLink();
  expect([await consumePendingAiLandingDeepLink(), await consumePendingAiLandingDeepLink()]).toEqual([true, false]);
  expect([...entries.keys()]).toEqual([]);
});
