/*
 * Checks that the remaining budget is shown and leads to the packages, then jumps straight to an
 * agency's dashboard by its id, without pressing through the screens between.
 */
import { act } from '@testing-library/react-native';
import { navigateRoot } from '@/ui/navigation/rootNavigation';
import { openApp, press, sees } from './phone';

const ADVERTISER = '01010000003';

test('an advertiser sees what is left of the budget, and buys more or looks at the agency', async () => {
  await openApp(ADVERTISER);
  await press('광고주 모드', 'tab');
  await press('참여현황', 'tab');
  await sees('광고 등록 가능 상태입니다');
  await sees('51,200원');
  await press('패키지 구매');
  await sees('패키지 결제');

  await act(async () => void navigateRoot('AgencyDashboard', { agencyId: 3 }));
  await sees('송도 가게도우미');
  await sees(/^결제 합계/);
});
