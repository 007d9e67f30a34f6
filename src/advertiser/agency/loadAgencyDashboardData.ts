import { readFromServer } from '@/core/http/callServer';
import type { Row } from '@/core/values/read';
import type { Reply } from '@/core/wire/reply';
import { type AgencyQuestion, readAgencyDashboard } from './agencyAnswers';
import type { AgencyDashboardData } from './agencyFigures';

export interface AgencyLoad {
  /** Missing when nothing could be read. */
  data?: AgencyDashboardData;
  /** What the member is told of anything that couldn't be read; empty when all could. */
  error: string;
}

const readIn = (reply: Reply<Row>): Row | null => (reply.is === 'done' ? reply.said : null);

/** Never fails. What could be read is used, also when the rest couldn't. */
export async function loadAgencyDashboardData(question: AgencyQuestion): Promise<AgencyLoad> {
  const { agencyId, period } = question;
  const query: Record<string, string> = { period };
  if (agencyId !== undefined) query.agencyId = String(agencyId);
  const [agencies, kpi, participation] = await Promise.all([
    readFromServer('admin/sales-agencies'),
    readFromServer('admin/revenue/sales-channel-kpi'),
    readFromServer('admin/revenue/participation-settlement-by-channel', query),
  ]);
  const answers = { agencies: readIn(agencies), kpi: readIn(kpi), participation: readIn(participation) };
  const isRead = Object.values(answers).map(Boolean);
  if (isRead.every(Boolean)) return { data: readAgencyDashboard(answers, question), error: '' };
  if (isRead.some(Boolean)) {
    return { data: readAgencyDashboard(answers, question), error: '일부 정보를 불러오지 못했습니다.' };
  }
  const refusal = agencies.told || kpi.told || participation.told;
  return { error: refusal || '데이터를 불러오지 못했습니다.' };
}
