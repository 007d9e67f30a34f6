/*
 * Checks which pictures placePictures sends, and under which numbers.
 */
import { placePictures } from './editedPictures';

/**
 * `place` counts from 0, so a new picture in third place is `new2` and is sent as number 3.
 */
const picture = (slot: number | null, place: number) => ({ uri: slot ? `old${slot}` : `new${place}`, slot });

test.each([
  [[1, 2, 3], []],
  [
    [1, 2, 3, null, null],
    ['4 new3', '5 new4'],
  ],
  [
    [2, 3],
    ['1 old2', '2 old3'],
  ],
  [
    [1, 3, null],
    ['2 old3', '3 new2'],
  ],
])('of the pictures %j these are sent to keep their order: %j', (slots, sent) => {
  expect(placePictures(slots.map(picture)).map(({ slot, uri }) => `${slot} ${uri}`)).toEqual(sent);
});
