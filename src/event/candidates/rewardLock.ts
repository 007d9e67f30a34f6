/** While it stands, nobody is paid for looking at a candidate, and nothing may look as if they were. */
export const REWARD_HARDLOCK: boolean = true;

/** A text about what voters are paid; empty while nobody is. */
export const aboutReward = (text: string): string => (REWARD_HARDLOCK ? '' : text);

/** What leads to a candidate's quiz, which may have a label that names its reward. */
export const candidateQuizLabel = (paid: string): string => aboutReward(paid) || '후보자를 알아보는 퀴즈';
