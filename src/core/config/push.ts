import { readText } from '@/core/values/read';
import { installedConfig } from '@/platform/installedConfig';

/** The project of the push service that this build belongs to; without one the service gives out no token. */
export const PUSH_PROJECT_ID =
  process.env.EXPO_PUBLIC_PUSH_PROJECT_ID || readText(installedConfig.extra?.eas, 'projectId');
