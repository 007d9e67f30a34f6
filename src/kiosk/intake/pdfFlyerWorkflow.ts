export const STAGES = {
  analyze_all_pages: '페이지 분석',
  summarize_flyer: '내용 요약',
  capture_images: '사진 추출',
  draft_event_steps: '행사 초안',
  prepare_media: '사진·영상 준비',
  save_and_readback: '초안 저장',
};

export type FlyerStage = keyof typeof STAGES;

/** What a member reads in place of a stage's name. */
export const stageLabelOf = (stage: string): string =>
  Object.hasOwn(STAGES, stage) ? STAGES[stage as FlyerStage] : '분석';
