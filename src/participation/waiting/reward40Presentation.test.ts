import { reward40Presentation } from './reward40Presentation';

test.each([
  [{ status: 'success', ledgerConfirmed: true }, ['success', 40, true, false]],
  [{ status: 'success', ledgerConfirmed: true, reduceMotion: true }, ['success', 40, false, true]],
  [{ status: 'success', ledgerConfirmed: 'true' }, ['failure', 0, false, false]],
  [{ status: 'duplicate', ledgerConfirmed: true }, ['duplicate', 0, false, false]],
  [{ status: 'pending' }, ['pending', 0, false, false]],
  [{}, ['failure', 0, false, false]],
])('%j', (result, shown) => expect(Object.values(reward40Presentation(result))).toEqual(shown));
