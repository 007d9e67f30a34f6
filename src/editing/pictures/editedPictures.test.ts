import { placePictures } from './editedPictures';

const picture = (slot: number | null, place: number) => ({ uri: slot ? `old${slot}` : `new${place}`, slot });

test.each([
  [[1, 2, 3], []],
  [
    [1, 2, 3, null, null],
    ['4 new3', '5 new4'],
  ],
  [[1, 3, null], ['2 new2']],
  [
    [null, null],
    ['1 new0', '2 new1'],
  ],
  // Without a new picture for the gap, the last one fills it: it would be lost otherwise.
  [[2, 3], ['1 old3']],
  [
    [3, 4, null],
    ['1 old4', '2 new2'],
  ],
])('of the pictures %j these are sent: %j', (slots, sent) => {
  expect(placePictures(slots.map(picture)).map(({ slot, uri }) => `${slot} ${uri}`)).toEqual(sent);
});
