import { confirm } from '@/core/notice';

/** Asks before changes go that nobody has saved. */
export const confirmLoss = (): Promise<boolean> =>
  confirm('수정을 그만둘까요?', '저장하지 않은 내용은 사라집니다.', {
    yes: '나가기',
    no: '계속 수정',
    destructive: true,
  });
