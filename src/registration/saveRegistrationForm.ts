import { saveTempRewardMarketInfo, type TempRewardMarketInfo } from '@/core/storage/eventDraft';
import { isRow, type Row } from '@/core/values/read';

/**
 * Puts the registration form aside and answers what was stored, to be compared with what is read back.
 * The session's token never goes along: whoever resumes the draft has one of their own.
 */
export async function saveRegistrationForm(fields: Row, flowParams: unknown): Promise<TempRewardMarketInfo> {
  const { token: _token, ...openParams } = isRow(flowParams) ? flowParams : {};
  const draft = { ...fields, flowParams: isRow(flowParams) ? openParams : null, savedAt: new Date().toISOString() };
  await saveTempRewardMarketInfo(draft);
  return draft;
}
