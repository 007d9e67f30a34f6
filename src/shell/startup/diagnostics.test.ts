import { isPrivateAddress, readableTitle } from './diagnostics';

test.each([
  ['http://LOCALHOST:8080', true],
  ['https://192.168.0.7', true],
  ['https://10.0.2.2/api', true],
  ['https://api.quillora.example', false],
  ['https://110.4.20.7', false],
])('the address %s is a private one: %s', (url, yes) => expect(isPrivateAddress(url)).toBe(yes));

test.each([
  ['퀼로라', '퀼로라'],
  ['?�濡쒕씪', '퀼로라 DEBUG'],
  ['???', '퀼로라 DEBUG'],
])('the page titled "%s" is called "%s"', (title, shown) => expect(readableTitle(title)).toBe(shown));
