import { useState } from 'react';
import { useAskOnReturn, useLoader } from '@/core/loading';
import type { AgencyDashboardData, ChartPeriod } from './agencyFigures';
import { demoAgencyDashboard } from './demoAgency';
import { type AgencyLoad, loadAgencyDashboardData } from './loadAgencyDashboardData';

/** The console's figures: the server's, or a demonstration as long as it has never told any. */
export function useAgencyDashboard(agencyId: number | string | undefined) {
  const [period, setPeriod] = useState<ChartPeriod>('30d');
  const [told, setTold] = useState<AgencyDashboardData>();
  const [answeredPeriod, setAnsweredPeriod] = useState<ChartPeriod>();
  const [error, setError] = useState('');
  const [isRefreshing, setIsRefreshing] = useState(false);

  const loader = useLoader<AgencyLoad>((load) => {
    if (load.data) setTold(load.data);
    setError(load.error);
    setAnsweredPeriod(period);
    setIsRefreshing(false);
  });
  const ask = () => void loader.load(period, () => loadAgencyDashboardData({ agencyId, period }));
  useAskOnReturn(period, ask);

  const isLoading = answeredPeriod !== period;
  const data = told ?? (answeredPeriod && demoAgencyDashboard(period));
  return {
    data,
    // A refused question leaves the answer to another period.
    chartData: data?.period === period ? data.chartData : null,
    period,
    setPeriod,
    error,
    isLoading,
    isRefreshing,
    refresh: () => {
      setIsRefreshing(true);
      ask();
    },
  };
}
