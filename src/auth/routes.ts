import { lazy } from '@/ui/lazy';
import type { FeatureRoutes } from '@/ui/navigation/route';
import type { signupParamsOf } from './kakao/kakaoProfile';
import LoginScreen from './login/LoginScreen';
import type { LoginRouteParams } from './login/loginForm';
import type { IdSearchResultParams } from './recovery/IdSearchResultScreen';
import type { PhoneSignupRouteParams } from './signup/PhoneSignupScreen';
import type { ApproveVerificationRouteParams } from './verification/ApproveVerificationScreen';
import type { MessengerVerificationRouteParams } from './verification/MessengerVerificationScreen';
import type { FriendsWord, VerificationWaitingRouteParams } from './verification/VerificationWaitingScreen';

/** What each of them is opened with. */
interface AuthRoutes {
  Login: LoginRouteParams | undefined;
  PhoneSignUp: PhoneSignupRouteParams | undefined;
  QuickPhoneAuth: undefined;
  OnboardingWelcome: undefined;
  WebViewScreen: undefined;
  SignupComplete: undefined;
  AcceptTerms: undefined;
  DeviceReauth: undefined;
  Authentication: FriendsWord | undefined;
  MessengerVerification: MessengerVerificationRouteParams | undefined;
  VerificationWaiting: VerificationWaitingRouteParams;
  SignUp: ReturnType<typeof signupParamsOf> | undefined;
  SignUpEnd: undefined;
  PayoutPhoneVerify: undefined;
  IdSearch: undefined;
  IdSearchResult: IdSearchResultParams | undefined;
  AuthForPasswordReset: undefined;
  PasswordReset: undefined;
  ApproveVerification: ApproveVerificationRouteParams;
}

declare module '@/ui/navigation/route' {
  interface AppRoutes extends AuthRoutes {}
}

export const routes: FeatureRoutes<AuthRoutes> = {
  Login: { screen: LoginScreen },
  PhoneSignUp: { screen: lazy(() => import('./signup/PhoneSignupScreen')) },
  QuickPhoneAuth: {},
  OnboardingWelcome: {},
  WebViewScreen: {},
  SignupComplete: { presentation: 'still' },
  AcceptTerms: {},
  DeviceReauth: { screen: lazy(() => import('./verification/DeviceReauthScreen')), presentation: 'locked' },
  Authentication: { presentation: 'locked' },
  MessengerVerification: { screen: lazy(() => import('./verification/MessengerVerificationScreen')) },
  VerificationWaiting: { screen: lazy(() => import('./verification/VerificationWaitingScreen')) },
  SignUp: { presentation: 'locked' },
  SignUpEnd: {},
  PayoutPhoneVerify: {},
  IdSearch: { screen: lazy(() => import('./recovery/IdSearchScreen')) },
  IdSearchResult: { screen: lazy(() => import('./recovery/IdSearchResultScreen')) },
  AuthForPasswordReset: { screen: lazy(() => import('./recovery/AuthForPasswordResetScreen')) },
  PasswordReset: { screen: lazy(() => import('./recovery/PasswordResetScreen')), presentation: 'locked' },
  ApproveVerification: { screen: lazy(() => import('./verification/ApproveVerificationScreen')) },
};
