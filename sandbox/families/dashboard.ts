/*
 * Feeds two dashboards. Advertisers have their funnel steps written to a table and read back as
 * counts for the last day, joined with the payments the server knows of. The agency account reads
 * fixed agency figures, totals that are added up once on loading, and a chart that spreads those
 * figures over the days of a chosen period.
 */
import { onKoreanClock } from '../../src/core/values/dates.ts';
import type { PerformancePoint, SalesAgencyRecord } from '../../src/core/wire/rest/agency.ts';
import { paymentsOf } from '../records/payments.ts';
import { type Family, get, ok, post, refuse, type SandboxRequest, sentText } from '../server/family.ts';
import { BUSINESSES } from '../town/businesses.ts';

const DAY_MS = 86_400_000;

/** Which event each counter of the funnel counts. What was paid the server knows itself: a bank transfer arrives unseen. */
const COUNTED = {
  freeTrialViews: 'advertiser_free_trial_cta_view',
  starterClicks: 'advertiser_starter_cta_click',
  basicClicks: 'advertiser_basic5k_cta_click',
  goToRegister: 'advertiser_go_to_register_after_payment',
  registerView: 'advertiser_register_step1_view',
  registerAttempt: 'advertiser_register_submit_attempt',
  registerSuccess: 'advertiser_register_submit_success',
};

const AGENCIES: SalesAgencyRecord[] = [
  {
    id: 1,
    name: '분당 동네마케팅',
    status: 'active',
    region_code: '경기',
    org_level: 'region',
    commission_rate_bp: 2000,
    impressions: 18_240,
    clicks: 1315,
    payments: 46,
    gross_krw: 1_240_000,
  },
  {
    id: 2,
    name: '한강 로컬파트너스',
    status: 'active',
    region_code: '서울',
    org_level: 'metro',
    commission_rate_bp: 2000,
    impressions: 26_900,
    clicks: 1604,
    payments: 71,
    gross_krw: 2_085_000,
  },
  {
    id: 3,
    name: '송도 가게도우미',
    status: 'active',
    region_code: '인천',
    org_level: 'agent',
    commission_rate_bp: 1500,
    impressions: 7420,
    clicks: 388,
    payments: 12,
    gross_krw: 265_000,
  },
  {
    id: 4,
    name: '수원 광고상회',
    status: 'inactive',
    region_code: '경기',
    org_level: 'agent',
    commission_rate_bp: 2000,
  },
];

/**
 * Sunday comes first here and in `BUSYNESS`, because both are indexed with `getUTCDay`.
 */
const WEEKDAYS = ['일', '월', '화', '수', '목', '금', '토'];
/**
 * Seven days give one point a day; the longer periods are gathered into six points of 5 or 15
 * days.
 */
const PERIODS: Record<string, { days: number; points: number }> = {
  '7d': { days: 7, points: 7 },
  '30d': { days: 30, points: 6 },
  '90d': { days: 90, points: 6 },
};
/** More people are out at the end of the week. */
const BUSYNESS = [1.3, 0.7, 0.75, 0.85, 0.95, 1.15, 1.35];

/** The days up to today, gathered into as many points as a chart can hold. */
function seriesOf(agencies: SalesAgencyRecord[], period: string, now: number): PerformancePoint[] {
  // An unknown period is treated like 30 days.
  const { days, points } = PERIODS[period] ?? { days: 30, points: 6 };
  const perPoint = Math.ceil(days / points);
  // An agency without figures, such as the inactive one, adds nothing.
  const sum = (figure: 'impressions' | 'clicks' | 'payments') =>
    agencies.reduce((total, agency) => total + (agency[figure] ?? 0), 0);
  return Array.from({ length: points }, (_, place) => {
    // If the days don't divide evenly, the first point takes the shorter rest. For 30 days in 6
    // points it is min(5, 30 - 25), so a full 5.
    const length = Math.min(perPoint, days - (points - 1 - place) * perPoint);
    // The last day of the point. The shifted date is read with the UTC getters, so the time zone
    // of the machine doesn't matter.
    const last = onKoreanClock(new Date(now - (points - 1 - place) * perPoint * DAY_MS));
    // Rises along the chart to 1.2 at the last point; with six points the first has about 0.87.
    const growth = 0.8 + (0.4 * (place + 1)) / points;
    // The agencies' figures count as totals of 30 days. The last point of `30d` gets 5 / 30 * 1.2
    // = 0.2 of them, so 18,240 impressions show as 3648. Weekdays only matter when a point is a
    // single day.
    const share = (length / 30) * growth * (perPoint === 1 ? (BUSYNESS[last.getUTCDay()] ?? 1) : 1);
    return {
      label: perPoint === 1 ? (WEEKDAYS[last.getUTCDay()] ?? '') : `${last.getUTCMonth() + 1}/${last.getUTCDate()}`,
      impressions: Math.round(sum('impressions') * share),
      clicks: Math.round(sum('clicks') * share),
      payments: Math.round(sum('payments') * share),
    };
  });
}

/** The bakery's owner also runs an agency: nobody else may read what agencies earn. */
const isAgency = ({ member }: SandboxRequest) => member?.mb_id === BUSINESSES.bakery.ownerId;
const refused = () => refuse(403, { ok: false, message: '대행사 계정으로 로그인해 주세요.' });

const total = (figure: 'payments' | 'gross_krw') => AGENCIES.reduce((sum, agency) => sum + (agency[figure] ?? 0), 0);
/**
 * The rate is in hundredths of a percent, and each agency's share is rounded down before adding:
 * 1,240,000 at 2000 gives 248,000, and all of them together 704,750.
 */
const commission = AGENCIES.reduce(
  (sum, { gross_krw = 0, commission_rate_bp }) => sum + Math.floor((gross_krw * commission_rate_bp) / 10_000),
  0,
);
/**
 * Covers all agencies and is shared by both revenue endpoints.
 */
const channel = { sales_channel: 'agency', gross_krw: total('gross_krw'), agency_commission_krw: commission };

export const family: Family = {
  seed(db) {
    db.exec('CREATE TABLE funnel_event (mb_id INTEGER, name TEXT, at INTEGER)');
  },
  endpoints: [
    post('advertiser/funnel-analytics', ({ body, db, member }) => {
      // Any event name is stored, even without a member; which ones matter is decided on reading,
      // by `COUNTED`.
      db.prepare('INSERT INTO funnel_event VALUES (?, ?, ?)').run(
        member?.mb_id ?? null,
        sentText(body.eventName),
        Date.now(),
      );
      return ok({ ok: true });
    }),
    post('advertiser/funnel-summary', ({ db, member }) => {
      // In SQL nothing equals NULL, so a request without a member reads zero for every counter.
      const count = db.prepare('SELECT COUNT(*) AS count FROM funnel_event WHERE mb_id = ? AND name = ? AND at > ?');
      const since = Date.now() - DAY_MS;
      const counters = Object.entries(COUNTED).map(([counter, name]) => [
        counter,
        count.get(member?.mb_id ?? null, name, since)?.count,
      ]);
      // Payments are counted by the time of their last update, since that is compared with the
      // start of the window.
      const paid = paymentsOf(db, member?.mb_id ?? 0).filter(({ status }) => status === 'paid');
      const payments = paid.filter(({ updatedAt }) => Date.parse(updatedAt) > since).length;
      return ok({ ok: true, ...Object.fromEntries(counters), payments });
    }),
    get('admin/sales-agencies', (request) => (isAgency(request) ? ok({ ok: true, agencies: AGENCIES }) : refused())),
    get('admin/revenue/sales-channel-kpi', (request) => {
      if (!isAgency(request)) return refused();
      const byChannel = [{ ...channel, paid_count: total('payments') }];
      return ok({ ok: true, byChannel, updatedAt: new Date().toISOString() });
    }),
    get('admin/revenue/participation-settlement-by-channel', (request) => {
      if (!isAgency(request)) return refused();
      const { period = '30d', agencyId } = request.query;
      // The chosen agency narrows the chart only; `byChannel` keeps the totals of all. An id that
      // no agency has gives a chart of zeros.
      const seen = AGENCIES.filter(({ id }) => !agencyId || String(id) === agencyId);
      const series = seriesOf(seen, period, Date.now());
      return ok({ ok: true, byChannel: [channel], series, updatedAt: new Date().toISOString() });
    }),
  ],
};
