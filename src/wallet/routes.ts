import type { FeatureRoutes } from '@/ui/navigation/route';
import type { FeatureTabs } from '@/ui/navigation/tab';

/** What each of them is opened with. */
interface WalletRoutes {
  PointHistory: undefined;
  WithdrawHistory: undefined;
  SNSPasswordRegist: undefined;
  PasswordConfirm: undefined;
  AccountRegist: undefined;
  PointWithdraw: undefined;
  AdPaymentHistory: undefined;
  AdUseHistory: undefined;
  AdCostCharge: undefined;
  Payment: undefined;
  PaymentHecto: undefined;
  PaymentComplete: undefined;
  VbankInfo: undefined;
}

declare module '@/ui/navigation/route' {
  interface AppRoutes extends WalletRoutes {}
}

export const routes: FeatureRoutes<WalletRoutes> = {
  PointHistory: {},
  WithdrawHistory: {},
  SNSPasswordRegist: {},
  PasswordConfirm: {},
  AccountRegist: {},
  PointWithdraw: {},
  AdPaymentHistory: {},
  AdUseHistory: {},
  AdCostCharge: {},
  Payment: { presentation: 'package' },
  PaymentHecto: { presentation: 'package' },
  PaymentComplete: {},
  VbankInfo: {},
};

export const tabs: FeatureTabs = {
  PointPageTab: {},
};
