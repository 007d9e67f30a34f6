import { idState } from '@/core/atoms/member';
import { readAtom } from '@/core/atoms/store';
import { callServer } from '@/core/http/callServer';
import { saidOrFail } from '@/core/http/saidOrFail';
import { toValidDate } from '@/core/values/dates';
import { type Row, readText } from '@/core/values/read';
import { uniqueBy } from '@/core/values/uniqueBy';

export interface OfficialNotice {
  /** What it is about, in one word of the operator's own. */
  category: string;
  title: string;
  body: string;
  /** As the server wrote it. */
  timestamp: string;
  /** The same notice may be sent twice. */
  key: string;
}

export function normalizeOfficialNotices(rows: Row[]): OfficialNotice[] {
  const notices = rows.flatMap((row) => {
    const [title, body, timestamp] = [readText(row, 'title'), readText(row, 'contents'), readText(row, 'timestamp')];
    if (!title || !body || !toValidDate(timestamp)) return [];
    return { category: readText(row, 'type'), title, body, timestamp, key: JSON.stringify([title, body, timestamp]) };
  });
  return uniqueBy(notices, ({ key }) => key);
}

export function officialNoticeShareText({ title, body }: OfficialNotice): string {
  if (!title || !body) throw new Error('NOTICE_SHARE_EMPTY');
  return `${title}\n\n${body}`;
}

/** Fails without saying so: who waits for news isn't disturbed by their absence. */
export async function loadOfficialNotices(): Promise<OfficialNotice[]> {
  const body = { myId: readAtom(idState) };
  const rows = saidOrFail(await callServer('loadOperatorNotice', body), 'NOTICE_READ_FAILED');
  const notices = normalizeOfficialNotices(rows);
  // Notices that can't be read don't mean that there are none.
  if (notices.length === 0 && rows.length > 0) throw new Error('NOTICE_READ_FAILED');
  return notices;
}
