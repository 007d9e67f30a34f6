import { POINT_PER_PARTICIPANT } from '@/core/constants/adPackages';
import { wonText } from '@/core/values/money';
import { withParticle } from '@/core/values/withParticle';
import { getFirstDisplayableImageUri } from '@/event/eventImages';
import type { EventPageModel } from '@/event/eventRecord';
import { previewMediaTimeline, type TimelineScene } from '@/event/mediaTimeline';
import { buildMenuPreviewNarration } from './quizSpeech';

function textsOf(role: TimelineScene['role'], event: EventPageModel) {
  const { businessName, title, productName, copywrite, startDate, endDate, isExceptProduct, sale } = event;
  const price = sale ? wonText(sale) : '';
  if (role === 'intro') {
    const shown = withParticle(title || productName || '특별 이벤트', '을/를');
    return {
      headlineText: businessName || '이벤트 소개',
      supportingText: title || productName || '이벤트 혜택을 확인해 보세요',
      narrationText: `${businessName || '광고주'}에서 준비한 ${shown} 소개합니다. 지금부터 핵심 혜택을 쉽고 빠르게 확인해 보세요.`,
    };
  }
  if (role === 'benefit') {
    const product = withParticle(productName || title, '을/를');
    return {
      headlineText: productName || title || '이벤트 혜택',
      supportingText: copywrite || (price && `${price} 혜택`),
      narrationText:
        isExceptProduct || !price
          ? `${title || '이벤트'}의 특별한 혜택입니다. ${copywrite || '지금 제공되는 혜택과 이용 방법을 확인해 보세요'}.`
          : `${product} ${price}에 만나보실 수 있습니다. ${copywrite || '지금 준비된 할인 혜택을 놓치지 마세요'}.`,
    };
  }
  return {
    headlineText: `+${POINT_PER_PARTICIPANT}P 적립 화면 미리보기`,
    supportingText: '미리보기에서는 실제 포인트가 지급되지 않아요',
    narrationText: `이벤트 기간은 ${startDate || '등록된 시작일'}부터 ${endDate || '등록된 종료일'}까지입니다. 안내를 확인하고 퀴즈 정답을 맞히면 적립 화면 미리보기로 이어집니다.`,
  };
}

/** The story of an event that isn't registered yet, told with the pictures chosen so far; null without any. */
export function buildPreviewAdvertisementStory(images: readonly unknown[], event: EventPageModel) {
  const shown = images.flatMap((image) => getFirstDisplayableImageUri([image]) ?? []);
  const { durationMs, scenes } = previewMediaTimeline(shown);
  if (scenes.length === 0) return null;
  const { productName, title, sale, copywrite } = event;
  return {
    storyVersion: ['eventadd-preview', scenes.length, productName || title, sale, copywrite].join('-'),
    eventId: null,
    durationMs,
    continuousNarrationText: buildMenuPreviewNarration(event),
    scenes: scenes.map((scene) => ({
      ...scene,
      ...textsOf(scene.role, event),
      cropScale: 1,
      transition: { type: 'cross_fade', durationMs: 280 },
      motion: { type: 'none', intensity: 'subtle' },
    })),
    completionPolicy: {
      minimumViewedSceneCount: scenes.length,
      requiredRoles: scenes.length >= 3 ? ['intro', 'closing'] : [],
      minimumElapsedRatio: 1,
      closingSceneRequired: false,
    },
  };
}
