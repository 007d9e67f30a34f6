import { estimatePipelineSeconds } from '@/menu/rankMenuItems';

/** The menu is being read, its photos are being made, the board is put together for its owner. */
export type BuildPhase = 'scanning' | 'building' | 'preparing' | 'complete' | 'error';

/** Photos of menus. */
export interface ImageGenProgress {
  done: number;
  total: number;
}

const STAGES = ['메뉴 인식', 'AI 사진 생성', '검수 준비'];

const TITLES: Partial<Record<BuildPhase, string>> = {
  scanning: '메뉴판을 읽고 있습니다',
  building: '메뉴 사진을 만들고 있습니다',
};

function percentOf(phase: BuildPhase, seconds: number, images?: ImageGenProgress | null): number {
  if (phase === 'scanning') return Math.min(34, 12 + 3 * seconds);
  if (phase === 'building') return images?.total ? Math.round(35 + (50 * images.done) / images.total) : 40;
  return phase === 'preparing' ? Math.min(99, 88 + 2 * seconds) : 100;
}

/** How far the building of a kiosk has come after so many seconds, as its owner sees it. */
export function buildProgress(
  phase: BuildPhase,
  seconds: number,
  { menuCount = 0, images }: { menuCount?: number; images?: ImageGenProgress | null } = {},
) {
  const percent = percentOf(phase, seconds, images);
  const active = ['scanning', 'building'].indexOf(phase);
  const current = active < 0 ? STAGES.length - 1 : active;
  return {
    title: TITLES[phase] ?? '판매판을 정리하고 있습니다',
    percent,
    secondsLeft: Math.max(0, Math.ceil(estimatePipelineSeconds(menuCount) * (1 - percent / 100))),
    count: phase === 'building' && images?.total ? `${images.done} / ${images.total}` : '',
    stages: STAGES.map((label, place) => ({
      label,
      mark: place < current ? '✓' : place === current ? '●' : '○',
      isCurrent: place === current,
    })),
  };
}
