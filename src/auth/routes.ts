/*
 * Lists the screens for login, signup, recovery and verification under their route names, with the
 * parameters they take and how they are presented. AuthRoutes gives the types, routes the values,
 * and the module declaration adds the names to the app's own route types. LoginScreen is imported
 * outright; the other screens sit behind lazy with their own import(). The parameter types come in
 * by import type, which vanishes at build time, so they don't pull those screens in.
 */
import type { OpenRequest } from '@/core/wire/rest/verification';
import { lazy } from '@/ui/lazy';
import type { FeatureRoutes } from '@/ui/navigation/route';
import LoginScreen from './login/LoginScreen';
import type { LoginRouteParams } from './login/loginForm';
import type { IdSearchResultParams } from './recovery/IdSearchResultScreen';
import type { PhoneSignupRouteParams } from './signup/PhoneSignupScreen';
import type { WebPageRouteParams } from './signup/WebPageScreen';
import type { ApproveVerificationRouteParams } from './verification/ApproveVerificationScreen';
import type { MessengerVerificationRouteParams } from './verification/MessengerVerificationScreen';

/** What each of them is opened with. */
interface AuthRoutes {
  /**
   * usePasswordReset comes here with loginInfo and clearedAfterReset; undefined allows opening it
   * with nothing.
   */
  Login: LoginRouteParams | undefined;
  PhoneSignUp: PhoneSignupRouteParams | undefined;
  QuickPhoneAuth: undefined;
  /** The name stands in while the member's own isn't known. */
  OnboardingWelcome: { userName?: string } | undefined;
  WebViewScreen: WebPageRouteParams | undefined;
  SignupComplete: undefined;
  AcceptTerms: undefined;
  DeviceReauth: undefined;
  Authentication: undefined;
  MessengerVerification: MessengerVerificationRouteParams | undefined;
  /**
   * No undefined here, nor in ApproveVerification: neither can be opened without its parameters.
   */
  VerificationWaiting: OpenRequest;
  SignUp: undefined;
  SignUpEnd: undefined;
  PayoutPhoneVerify: undefined;
  IdSearch: undefined;
  IdSearchResult: IdSearchResultParams | undefined;
  /** With the number that the member has just typed, if any. */
  AuthForPasswordReset: { phone: string } | undefined;
  /**
   * Takes nothing, so the proof isn't passed along the route: usePasswordReset gets it from
   * takeResetProof and goes to AuthForPasswordReset when there is none.
   */
  PasswordReset: undefined;
  ApproveVerification: ApproveVerificationRouteParams;
}

/**
 * Interfaces merge across modules, so AppRoutes gains these names for the whole program; a name
 * that another feature gives a different type fails to compile.
 */
declare module '@/ui/navigation/route' {
  interface AppRoutes extends AuthRoutes {}
}

/**
 * Four entries have an address, and all four are public: Login, PhoneSignUp, SignupComplete and
 * PasswordReset. A new screen needs its parameters in AuthRoutes as well as an entry here.
 */
export const routes: FeatureRoutes<AuthRoutes> = {
  Login: {
    screen: LoginScreen,
    address: { path: 'open/login', isPublic: true, query: { forceLoginScreen: ['true'] } },
  },
  PhoneSignUp: { screen: lazy(() => import('./signup/PhoneSignupScreen')), address: { isPublic: true } },
  QuickPhoneAuth: { screen: lazy(() => import('./signup/QuickPhoneScreen')) },
  OnboardingWelcome: { screen: lazy(() => import('./signup/OnboardingScreen')) },
  WebViewScreen: { screen: lazy(() => import('./signup/WebPageScreen')) },
  SignupComplete: {
    screen: lazy(() => import('./signup/SignupCompleteScreen')),
    presentation: 'still',
    address: { path: 'signup-complete', isPublic: true },
  },
  AcceptTerms: { screen: lazy(() => import('./signup/TermsScreen')) },
  DeviceReauth: { screen: lazy(() => import('./verification/DeviceReauthScreen')), presentation: 'locked' },
  Authentication: { screen: lazy(() => import('./signup/IdentityScreen')), presentation: 'locked' },
  MessengerVerification: { screen: lazy(() => import('./verification/MessengerVerificationScreen')) },
  VerificationWaiting: { screen: lazy(() => import('./verification/VerificationWaitingScreen')) },
  SignUp: { screen: lazy(() => import('./signup/KakaoSignupScreen')), presentation: 'locked' },
  SignUpEnd: { screen: lazy(() => import('./signup/SignupDoneScreen')) },
  PayoutPhoneVerify: { screen: lazy(() => import('./signup/PayoutPhoneScreen')) },
  IdSearch: { screen: lazy(() => import('./recovery/IdSearchScreen')) },
  IdSearchResult: { screen: lazy(() => import('./recovery/IdSearchResultScreen')) },
  AuthForPasswordReset: { screen: lazy(() => import('./recovery/AuthForPasswordResetScreen')) },
  PasswordReset: {
    screen: lazy(() => import('./recovery/PasswordResetScreen')),
    presentation: 'locked',
    address: { isPublic: true },
  },
  ApproveVerification: { screen: lazy(() => import('./verification/ApproveVerificationScreen')) },
};
