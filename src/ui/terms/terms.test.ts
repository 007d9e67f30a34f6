import { Terms } from './terms';

test('a list can tell the sections of a document apart, and a consent its document', () => {
  const documents = Object.values(Terms);
  expect(new Set(documents.map(({ title }) => title)).size).toBe(documents.length);
  for (const { contents } of documents) {
    expect(new Set(contents.map(({ id }) => id)).size).toBe(contents.length);
  }
});
