/** Whether a test run may skip a phone verification. No build may: everybody takes the ordinary way. */
export const isPhoneVerificationBypassed = () => false;
