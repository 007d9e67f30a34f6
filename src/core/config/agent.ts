const text = (value: string | undefined) => (value ?? '').trim();

/** The one member who tries to register an event in a single sentence; nobody where a build names none. */
export const AGENT_V2V_ACCOUNT_ID = text(process.env.EXPO_PUBLIC_AGENT_V2V_ACCOUNT_ID).toUpperCase();

// Services that say what a sentence means, asked in this order. An empty address switches its service off.
export const DEEPSEEK_NLP_URL = text(process.env.EXPO_PUBLIC_DEEPSEEK_NLP_URL);
export const OPENAI_STT_URL = text(process.env.EXPO_PUBLIC_OPENAI_STT_URL);
export const GOOGLE_STT_URL = text(process.env.EXPO_PUBLIC_GOOGLE_STT_URL);
