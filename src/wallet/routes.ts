import { contents } from '@/core/constants/tabs';
import { lazy } from '@/ui/lazy';
import type { FeatureRoutes } from '@/ui/navigation/route';
import type { FeatureTabs } from '@/ui/navigation/tab';
import type { HectoPayment } from './checkout/hectoForm';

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
  /** Perhaps with the price of a package to begin with. */
  AdCostCharge: { recommendedPackageKrw?: number } | undefined;
  Payment: undefined;
  PaymentHecto: HectoPayment;
  PaymentComplete: { paidAmount: number };
  VbankInfo: { impUid: string };
}

declare module '@/ui/navigation/route' {
  interface AppRoutes extends WalletRoutes {}
}

export const routes: FeatureRoutes<WalletRoutes> = {
  PointHistory: { screen: lazy(() => import('./ledger/PointHistoryScreen')) },
  WithdrawHistory: { screen: lazy(() => import('./ledger/WithdrawHistoryScreen')) },
  SNSPasswordRegist: { screen: lazy(() => import('./payout/SNSPasswordRegistScreen')) },
  PasswordConfirm: { screen: lazy(() => import('./payout/PasswordConfirmScreen')) },
  AccountRegist: { screen: lazy(() => import('./payout/AccountRegistScreen')) },
  PointWithdraw: { screen: lazy(() => import('./payout/PointWithdrawScreen')) },
  AdPaymentHistory: {
    screen: lazy(() => import('./ledger/AdPaymentHistoryScreen')),
    address: { beneath: ['Home', { initialTab: contents.setting }] },
  },
  AdUseHistory: { screen: lazy(() => import('./ledger/AdUseHistoryScreen')) },
  AdCostCharge: { screen: lazy(() => import('./packages/AdCostChargeScreen')) },
  Payment: { screen: lazy(() => import('./checkout/PaymentScreen')), presentation: 'package' },
  PaymentHecto: { screen: lazy(() => import('./checkout/PaymentHectoScreen')), presentation: 'package' },
  PaymentComplete: { screen: lazy(() => import('./checkout/PaymentCompleteScreen')), presentation: 'overlay' },
  VbankInfo: {
    screen: lazy(() => import('./checkout/VbankInfoScreen')),
    address: { query: { impUid: /^[\w-]{1,100}$/ }, needs: 'impUid', beneath: ['AdPaymentHistory'] },
  },
};

export const tabs: FeatureTabs<'PointPageTab'> = {
  PointPageTab: {
    body: lazy(() => import('./overview/PointPageTab')),
    inBar: { label: '내 지갑', shortLabel: '지갑', icon: 'account-balance-wallet', stack: 'wallet' },
    header: 'title',
  },
};
