/** What stands in forms, drafts and servers before a name has been written. */
const PLACEHOLDERS = new Set([
  '퀼로라',
  'quillora',
  'QUILLORA',
  '매장',
  '매장명',
  '업소명없음',
  '상호명 또는 본인 이름',
  '상호명없음',
  '인센티브 광고 플랫폼',
  '테스트',
  'test',
  'TEST',
  'sample',
  'SAMPLE',
]);

export const isBlockedBizName = (name: string): boolean => PLACEHOLDERS.has(name.trim());
