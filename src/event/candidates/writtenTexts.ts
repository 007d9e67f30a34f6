/**
 * What the app wrote of a candidate, as it went out with their promotion. A text that still reads the same there follows
 * whatever is corrected later on; any other one is the candidate's own. Of the pledges that is true line by line.
 */
export interface WrittenTexts {
  writtenTitle?: string;
  writtenCopywrite?: string;
  writtenPledge?: string;
  writtenIntroduction?: string;
  writtenProfile?: string;
}

/** The lines of a pledge with those of the app's own as they read now. What the candidate has written beside them stays. */
export const replaceWrittenLines = (lines: string[], written: string[], now: string[]): string[] =>
  lines.map((line) => now[written.indexOf(line)] ?? line);
