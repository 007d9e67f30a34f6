import { keptAtom } from '@/core/atoms/kept';
import { savedRecord } from '@/core/storage/savedRecord';
import { text } from '@/core/storage/storedShapes';

const RECORD = 'eventIdea';

/** What is being written on the page, for a reload. Who leaves it begins anew. */
export const ideaState = keptAtom<string>({
  key: 'eventIdeaState',
  record: RECORD,
  default: '',
  ...savedRecord(RECORD, text, '', { save: 'Save EventIdea Error', load: 'Load EventIdea Error' }),
  join: (written) => written,
});
