/*
 * Checks the legal documents as a whole: that titles and section ids are unique, that they name
 * the configured company, and that the promised figures match those the app calculates.
 */
import { OPERATING_COMPANY } from '@/core/config/company';
import { guaranteedParticipations } from '@/core/constants/adPackages';
import { Terms } from './terms';

const documents = Object.values(Terms);
const texts = documents.flatMap(({ contents }) => contents.flatMap((section) => [section.title, section.contents]));

test('a list can tell the sections of a document apart, and a consent its document', () => {
  expect(new Set(documents.map(({ title }) => title)).size).toBe(documents.length);
  for (const { contents } of documents) {
    expect(new Set(contents.map(({ id }) => id)).size).toBe(contents.length);
  }
});

test('the documents name the company that runs the service, and promise what its packages bring', () => {
  const companies = texts.flatMap((text) => text.match(/주식회사 \S+/g) ?? []);
  // Without this a pattern that finds nothing would let the loop below pass unseen.
  expect(companies).not.toEqual([]);
  for (const name of companies) expect(name).toContain(OPERATING_COMPANY.name);

  // Captures price and promise within one line, as the dot doesn't cross line breaks: "5,000원 패키지:
  // 총 20회 보장" would become [5000, 20] once the commas are gone.
  const packages = texts.flatMap((text) => [...text.matchAll(/([\d,]+)원 패키지: .* ([\d,]+)회 보장/g)]);
  const figures = packages.map((found) => found.slice(1).map((figure) => Number(figure.replaceAll(',', ''))));
  // Fixes the number and order of the packages too, so one that is added, dropped or reworded past
  // the pattern fails here.
  expect(figures.map(([price]) => price)).toEqual([5000, 50_000, 100_000]);
  for (const [price = 0, promised] of figures) expect(promised).toBe(guaranteedParticipations(price));
});
