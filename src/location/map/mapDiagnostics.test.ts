/*
 * Checks what the log may tell of a key in the map's address.
 */
import { checkMapKey } from './mapDiagnostics';

// The bound lies between 16 + 4 = 20 characters, which give no tail, and 17 + 4 = 21, which do.
test.each([
  ['', { hasStyle: false, hasKey: false, keyTail: null }],
  ['https://tiles.example/style.json', { hasStyle: true, hasKey: false, keyTail: null }],
  [`https://tiles.example/style.json?key=${'k'.repeat(16)}last`, { hasStyle: true, hasKey: true, keyTail: null }],
  [
    `https://tiles.example/style.json?v=1&apiKey=${'k'.repeat(17)}last`,
    { hasStyle: true, hasKey: true, keyTail: 'last' },
  ],
])('of "%s" the log tells only what gives no key away', (url, told) => expect(checkMapKey(url)).toEqual(told));
