/*
 * Checks how server answers become dashboard figures, and with them the commission limit, the
 * compact number format and the demo data. The reading tests share one set of answers: three
 * agencies, one of them inactive, a KPI answer with revenue and a participation answer holding 0.
 * That 0 beside 500,000 puts to the test that an empty source doesn't hide a filled one.
 */
import { readAgencyDashboard } from './agencyAnswers';
import { commissionBpOf, formatCompact, sortAdvertisers } from './agencyFigures';
import { demoAgencyDashboard } from './demoAgency';

/**
 * Carries no revenue, impressions or payments, so its figures must come out as null and not as 0.
 */
const agency = {
  id: 7,
  name: '한강',
  status: 'active',
  region_code: '서울',
  org_level: 'metro',
  commission_rate_bp: 1000,
};
/**
 * A tenth of 333,333 is 33,333.3, so the expected 33,333 also shows that commissions are whole
 * won.
 */
const told = { ...agency, id: 8, name: '송도', gross_krw: 333_333, payments: 3 };
const closed = { ...agency, id: 9, status: 'inactive' };
/**
 * Upper case on purpose of the case: the channel has to be found whatever its spelling in
 * capitals.
 */
const channel = (gross_krw: number) => ({ ok: true, byChannel: [{ sales_channel: 'AGENCY', gross_krw }] });
const answers = {
  agencies: { ok: true, agencies: [agency, told, closed] },
  kpi: channel(500_000),
  participation: channel(0),
};

test('an agency has the figures that the server keeps for it, and none that are shared out among all', () => {
  // For arrays toMatchObject compares the length too, so the two expected rows also prove that the
  // inactive agency is gone.
  const { advertisers, settlement, chartData } = readAgencyDashboard(answers, { period: '30d' });
  expect(advertisers).toMatchObject([
    { id: 'agency-7', category: '광역', impressions: null, grossRevenue: null, commission: null },
    { id: 'agency-8', grossRevenue: 333_333, commission: 33_333 },
  ]);
  // No channel row states a commission and agency 7's is unknown, so the total stays null; agency
  // 8's 33,333 alone would pass for the sum of both.
  expect(settlement).toMatchObject({ gross: 500_000, commission: null, advertiserCount: 2, totalPayments: null });
  expect(chartData).toEqual([]);
});

test("one agency's settlement is its own, under its name", () => {
  // The ids are asked for as strings although the answers hold numbers, as a route may deliver
  // either.
  const ofOne = (agencyId: string) => readAgencyDashboard(answers, { agencyId, period: '30d' });
  expect(ofOne('8')).toMatchObject({ agencyName: '송도', settlement: { gross: 333_333, commission: 33_333 } });
  expect(ofOne('7')).toMatchObject({ agencyName: '한강', settlement: { gross: null, commission: null } });
  // An id that matches no active agency gives unknown figures, not zeros.
  expect(ofOne('99')).toMatchObject({ advertisers: null, settlement: { gross: null, advertiserCount: null } });
});

test('unread agencies are unknown, not none', () => {
  // The gross survives because it comes from the KPI answer and not from the agencies.
  const { advertisers, settlement } = readAgencyDashboard({ ...answers, agencies: null }, { period: '7d' });
  expect([advertisers, settlement.advertiserCount, settlement.gross]).toEqual([null, null, 500_000]);
});

test('no agency earns more than a fifth', () => {
  // In basis points: 5000 is cut to 2000, and zero, missing or unreadable rates become 2000 as
  // well.
  expect([1500, 5000, 0, undefined, 'x'].map(commissionBpOf)).toEqual([1500, 2000, 2000, 2000, 2000]);
});

test('the demonstration adds up', () => {
  const { advertisers, settlement, chartData } = demoAgencyDashboard('30d');
  // The commission is a fifth of the gross: 2,705,000 × 20% = 541,000.
  expect(settlement).toMatchObject({ gross: 2_705_000, commission: 541_000, advertiserCount: 5, totalPayments: 541 });
  const order = sortAdvertisers(advertisers ?? [], 'efficiency').map(({ id }) => id);
  expect(order).toEqual(['adv-3', 'adv-2', 'adv-5', 'adv-1', 'adv-4']);
  const sum = (key: 'impressions' | 'clicks' | 'payments') =>
    (chartData ?? []).reduce((total, point) => total + point[key], 0);
  expect([sum('impressions'), sum('clicks'), sum('payments')].map(formatCompact)).toEqual(['10.1만', '5.0k', '348']);
});
