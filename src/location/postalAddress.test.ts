/*
 * Checks the keyword that goes to the server: everything behind the house number is cut off, while
 * a town or a building's name goes out as typed.
 */
import { callServer } from '@/core/http/callServer';
import { searchPostalAddresses } from './postalAddress';

jest.mock('@/core/http/callServer');
const ask = jest.mocked(callServer);

test.each([
  ['정자일로 140 1층', '정자일로 140'],
  ['성남시 분당구 정자일로 140, 정자빌딩 3층 301호', '성남시 분당구 정자일로 140'],
  ['느티로51번길 9', '느티로51번길 9'],
  ['정자동', '정자동'],
  ['정자빌딩', '정자빌딩'],
])('"%s" is looked for as "%s": no register knows floors', async (typed, keyword) => {
  // No rows is a valid answer: the search throws only when rows came and none had an address.
  ask.mockResolvedValue({ is: 'done', said: [], told: '' });
  await searchPostalAddresses(typed);
  expect(ask).toHaveBeenLastCalledWith('searchPostalAddress', { keyword });
});
