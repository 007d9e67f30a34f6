/*
 * Asks the phone's own lock about its owner and puts the library's answers into the app's words.
 * The methods share no state, and `authenticate` prompts without looking at `isSetUp` first.
 */
import {
  AuthenticationType,
  authenticateAsync,
  getEnrolledLevelAsync,
  SecurityLevel,
  supportedAuthenticationTypesAsync,
} from 'expo-local-authentication';

export type OwnerMark = 'fingerprint' | 'face' | 'iris';

export interface OwnerPrompt {
  title: string;
  description: string;
  cancel: string;
  usePasscode: string;
}

/** How the phone knows its owner. */
export interface DeviceLock {
  /** Whether the owner has set up any of it; a passcode alone counts. */
  isSetUp(): Promise<boolean>;
  marks(): Promise<OwnerMark[]>;
  authenticate(prompt: OwnerPrompt): Promise<{ success: boolean; error?: string }>;
}

/**
 * A full record, so an `AuthenticationType` without a mark here doesn't compile.
 */
const MARKS: Record<AuthenticationType, OwnerMark> = {
  [AuthenticationType.FINGERPRINT]: 'fingerprint',
  [AuthenticationType.FACIAL_RECOGNITION]: 'face',
  [AuthenticationType.IRIS]: 'iris',
};

export const deviceLock: DeviceLock = {
  isSetUp: async () => (await getEnrolledLevelAsync()) !== SecurityLevel.NONE,
  // These are the kinds that the hardware supports, not those enrolled: a phone with a fingerprint
  // reader but no stored finger still gives 'fingerprint'. Only `isSetUp` tells whether something
  // is enrolled.
  marks: async () => (await supportedAuthenticationTypesAsync()).map((type) => MARKS[type]),
  authenticate: ({ title, description, cancel, usePasscode }) =>
    authenticateAsync({
      promptMessage: title,
      promptDescription: description,
      cancelLabel: cancel,
      fallbackLabel: usePasscode,
    }),
};
