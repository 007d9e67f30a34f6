/*
 * Rows with code 3, as number or text, on the row or in its metadata, yield an office; other codes
 * or no place yield nothing.
 */
import { resolveMetroGovernorDistrictLabel } from './raceLabels';

test.each([
  [{ sgTypecode: 3, sdName: '경기도', sggName: '경기도' }, '경기도지사'],
  [{ sgTypecode: '3', sdName: '서울특별시' }, '서울특별시장'],
  [{ sgTypecode: 3, election_meta: { sdName: '전라북도' } }, '전북특별자치도지사'],
  [{ sgTypecode: 3, electionType: '강원특별자치도지사 후보' }, '강원특별자치도지사'],
  [{ sgTypecode: 4, sdName: '경기도', sggName: '성남시' }, ''],
  [{ sgTypecode: 3 }, ''],
])('%j stands for "%s"', (row, office) => expect(resolveMetroGovernorDistrictLabel(row)).toBe(office));
