import { lazy } from '@/ui/lazy';
import type { FeatureRoutes } from '@/ui/navigation/route';

export const routes: FeatureRoutes = {
  Login: lazy(() => import('./login/LoginScreen')),
  DeviceReauth: lazy(() => import('./verification/DeviceReauthScreen')),
  MessengerVerification: lazy(() => import('./verification/MessengerVerificationScreen')),
  VerificationWaiting: lazy(() => import('./verification/VerificationWaitingScreen')),
  ApproveVerification: lazy(() => import('./verification/ApproveVerificationScreen')),
};
