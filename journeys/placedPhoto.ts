const NORTH = '\0\0\0\x25\0\0\0\x01';

/** As cameras note it: turned by nothing, taken at 37 degrees north. */
const NOTES = [
  'Exif\0\0MM\0\x2a\0\0\0\x08',
  '\0\x02\x01\x12\0\x03\0\0\0\x01\0\x01\0\0\x88\x25\0\x04\0\0\0\x01\0\0\0\x26\0\0\0\0',
  '\0\x01\0\x02\0\x05\0\0\0\x01\0\0\0\x38\0\0\0\0',
  NORTH,
].join('');

/** A photo that says where it was taken. */
export function placedPhoto(drawn: Buffer): Buffer {
  const head = Buffer.from([0xff, 0xe1, 0, NOTES.length + 2]);
  return Buffer.concat([drawn.subarray(0, 2), head, Buffer.from(NOTES, 'latin1'), drawn.subarray(2)]);
}

export const saysPlace = (photo: Buffer): boolean => photo.includes(Buffer.from(NORTH, 'latin1'));
