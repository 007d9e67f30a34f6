import { idState } from '@/core/atoms/member';
import { readAtom } from '@/core/atoms/store';
import { askQuietly } from '@/core/http/askQuietly';
import { isRow, readText } from '@/core/values/read';
import { uniqueBy } from '@/core/values/uniqueBy';
import { httpStatusCode } from '@/core/wire/httpStatusCode';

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

export function normalizeOfficialNotices(answer: unknown): OfficialNotice[] {
  if (!Array.isArray(answer)) throw new Error('NOTICE_RESPONSE_INVALID');
  const notices = answer.filter(isRow).flatMap((row) => {
    const [title, body] = [readText(row, 'title'), readText(row, 'contents')];
    const timestamp = String(row.timestamp ?? '');
    if (!title || !body || Number.isNaN(Date.parse(timestamp))) return [];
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
  const { status, data } = await askQuietly('loadOperatorNotice', body);
  if (status !== httpStatusCode.SUCCESS) throw new Error('NOTICE_READ_FAILED');
  const notices = normalizeOfficialNotices(data);
  // Notices that can't be read don't mean that there are none.
  if (notices.length === 0 && data?.length) throw new Error('NOTICE_READ_FAILED');
  return notices;
}
