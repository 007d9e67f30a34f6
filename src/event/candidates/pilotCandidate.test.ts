/*
 * Checks which rows get the pilot's picture, by name, by title or by event number.
 */
import { PILOT_CANDIDATE } from '@/core/config/flags';
import { resolveDorvaineCardImageSource } from './pilotCandidate';

const PICTURE = 'https://img.kr/pilot.jpg';

test('the pilot’s picture stands on the pilot’s rows alone, and on none without a pilot', () => {
  // The fourth row has the pilot's number and title, yet names somebody else, which rules it out.
  const rows = [
    { candidateName: '도르베인' },
    { rm_title: '도르베인과 함께' },
    { eventId: 4361 },
    { rm_id: 4361, election_meta: { candidateName: '김이웃' }, rm_title: '도르베인' },
    {},
  ];
  // Has to run before the replacements below, since PILOT_CANDIDATE is read at each call.
  expect(rows.map(resolveDorvaineCardImageSource)).toEqual([null, null, null, null, null]);
  jest.replaceProperty(PILOT_CANDIDATE, 'name', '도르베인');
  jest.replaceProperty(PILOT_CANDIDATE, 'picture', PICTURE);
  expect(rows.map(resolveDorvaineCardImageSource)).toEqual([PICTURE, PICTURE, PICTURE, null, null]);
});
