import { eventWithChanges, hasEditEventChanges, readEditedEvent } from './editedEvent';

const ANSWER = {
  title: '소금빵 반값',
  originPrice: 4000,
  salePrice: null,
  images: 'event7',
  imageNum: 2,
  state: 'run',
};

test('what nobody told is not made up: saving would write it into the event', () => {
  const edited = readEditedEvent(7, ANSWER);
  expect(edited?.saved).toMatchObject({ originPrice: 4000, salePrice: null, imageKey: 'event7' });
  expect(edited?.saved.pictures.map(({ slot }) => slot)).toEqual([1, 2]);
  expect(edited?.saved.coordinate).toBeUndefined();
  for (const unreadable of [null, '', '<html>', {}, { title: ' ' }]) expect(readEditedEvent(7, unreadable)).toBeNull();
});

test('a change shows at once, and taking it back leaves nothing to save', () => {
  const edited = readEditedEvent(7, ANSWER);
  if (!edited) throw new Error('unreadable');
  const changed = { ...edited, changed: { ...edited.saved, title: '주말 소금빵' } };
  expect(eventWithChanges(changed).title).toBe('주말 소금빵');
  expect(hasEditEventChanges(changed)).toBe(true);
  expect(hasEditEventChanges({ ...changed, changed: { ...edited.saved } })).toBe(false);
});
