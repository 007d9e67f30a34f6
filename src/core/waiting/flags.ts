export const ENABLE_EVENTADD0_MENU_OCR_202601 = true;

/** The election commission's web domain: only what it publishes there counts as its word. */
export const ELECTION_COMMISSION_HOST = process.env.EXPO_PUBLIC_ELECTION_COMMISSION_HOST || 'nec.go.kr';
