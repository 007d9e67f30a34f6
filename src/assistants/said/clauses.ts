/** What stands between two signs or verbs is said of one thing: "평일 10시부터 9시까지, 주말은 쉬어요". */
export const clausesOf = (said: string): string[] => said.split(/(?<=[,.!]|요|니다)\s+/);
