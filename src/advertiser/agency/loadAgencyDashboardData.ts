import { APIget, type UnruledPath } from '@/core/http/calls';
import { toldReason } from '@/core/http/toldReason';
import { messageOf } from '@/core/values/messageOf';
import { isRow, type Row } from '@/core/values/read';
import { httpStatusCode } from '@/core/wire/httpStatusCode';

import { type AgencyQuestion, readAgencyDashboard } from './agencyAnswers';
import type { AgencyDashboardData } from './agencyFigures';

export interface AgencyLoad {
  /** Missing when nothing could be read. */
  data?: AgencyDashboardData;
  /** What the member is told of anything that couldn't be read; empty when all could. */
  error: string;
}

/** The answer, or what the server says against it. */
type Read = { data: Row | null; refusal: string };

async function read(path: UnruledPath, query?: Record<string, string>): Promise<Read> {
  try {
    const { status, data } = await APIget(path, query);
    const isRead = status === httpStatusCode.SUCCESS && isRow(data) && data.ok === true;
    return isRead ? { data, refusal: '' } : { data: null, refusal: toldReason(data) };
  } catch (error) {
    console.log('[AgencyDashboard]', path, messageOf(error));
    return { data: null, refusal: '' };
  }
}

/** Never fails. What could be read is used, also when the rest couldn't. */
export async function loadAgencyDashboardData(question: AgencyQuestion): Promise<AgencyLoad> {
  const { agencyId, period } = question;
  const query: Record<string, string> = { period };
  if (agencyId !== undefined) query.agencyId = String(agencyId);
  const [agencies, kpi, participation] = await Promise.all([
    read('admin/sales-agencies'),
    read('admin/revenue/sales-channel-kpi'),
    read('admin/revenue/participation-settlement-by-channel', query),
  ]);
  const answers = { agencies: agencies.data, kpi: kpi.data, participation: participation.data };
  const isRead = Object.values(answers).map(Boolean);
  if (isRead.every(Boolean)) return { data: readAgencyDashboard(answers, question), error: '' };
  if (isRead.some(Boolean)) {
    return { data: readAgencyDashboard(answers, question), error: '일부 정보를 불러오지 못했습니다.' };
  }
  const refusal = agencies.refusal || kpi.refusal || participation.refusal;
  return { error: refusal || '데이터를 불러오지 못했습니다.' };
}
