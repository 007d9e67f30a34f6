/*
 * Opens the onboarding page with a full set of params, either on top of the current page or in
 * place of the history.
 */
import type { Navigation } from '@/ui/navigation/useNavigation';
import type { OnboardingParams } from '../entry/onboarding';

/**
 * The rest is spread last, so a caller's own values replace the two fixed ones above it.
 */
const filled = ({ from = 'unknown', mode = 'new_advertiser', ...others }: OnboardingParams): OnboardingParams => ({
  from,
  mode,
  skipToEventAdd1: false,
  eventAdd1Params: null,
  ...others,
});

export function openEventOnboarding(navigation: Navigation, options: OnboardingParams = {}): void {
  navigation.push('OneClickOnboarding', filled(options));
}

/** The same, without a way back to the caller. */
export function openEventOnboardingReset(navigation: Navigation, options: OnboardingParams = {}): void {
  navigation.reset('OneClickOnboarding', filled(options));
}
