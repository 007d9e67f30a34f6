/** How somebody says yes, also as it is typed in a chat, for a pattern. */
export const YES = '(?:네+에?|넹+|넵|넴|옙|예+|응+|ㅇㅇ+|ㅇㅋ|오케이)';
/** "아니요", "아닙니다", "아닌데요" */
export const NO = '(?:아[니닌닙]\\S*|아뇨)';
