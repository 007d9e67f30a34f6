import { lazy } from '@/ui/lazy';
import type { FeatureRoutes } from '@/ui/navigation/route';
import LoginScreen from './login/LoginScreen';

export const routes: FeatureRoutes = {
  // Everybody passes it, so it comes with the app.
  Login: LoginScreen,
  DeviceReauth: lazy(() => import('./verification/DeviceReauthScreen')),
  MessengerVerification: lazy(() => import('./verification/MessengerVerificationScreen')),
  VerificationWaiting: lazy(() => import('./verification/VerificationWaitingScreen')),
  ApproveVerification: lazy(() => import('./verification/ApproveVerificationScreen')),
};
