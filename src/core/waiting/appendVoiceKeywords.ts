const LONGEST_KEYWORDS = 480;

/** Adds what was said to a list of keywords, in which a spoken "쉼표" is a comma. Fails with a code. */
export function appendVoiceKeywords(keywords: string, spoken: string): string {
  const added = spoken.trim().replaceAll('쉼표', ',');
  if (!added) throw new Error('VOICE_EMPTY');
  const joined = [keywords.trim(), added].filter(Boolean).join(', ');
  if (joined.length > LONGEST_KEYWORDS) throw new Error('KEYWORD_LIMIT');
  return joined;
}
