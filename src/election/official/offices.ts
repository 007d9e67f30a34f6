import { readText } from '@/core/values/read';

/** Offices as members look for them. The election commission counts mayors of cities and of districts as one. */
export type Office = 'metropolitanMayor' | 'nationalAssembly' | 'cityMayor' | 'districtMayor' | 'education';

/** A member of a council holds none of the offices, though their council may be that of a province. */
const COUNCIL = /(광역|기초|시|도|군|구)의원/;

/** The office that an entry is about, by its position first: it says more than the election does. */
export function resolveNecUiCategoryKey(row: unknown): Office | null {
  const election = readText(row, 'electionCategory', 'categoryKey');
  const position = readText(row, 'positionName', 'position');
  if (election === 'nationalAssembly' || position.includes('국회')) return 'nationalAssembly';
  if (COUNCIL.test(position)) return null;
  if (election === 'education' || position.includes('교육감')) return 'education';
  if (election === 'metropolitanMayor' || /광역|지자체|시·?도지사|지사/.test(position)) return 'metropolitanMayor';
  if (position.includes('구청')) return 'districtMayor';
  return election === 'municipalMayor' || /시장|기초단체장/.test(position) ? 'cityMayor' : null;
}
