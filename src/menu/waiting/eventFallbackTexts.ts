/**
 * Builds event texts from the shop's name alone; without one, trimming removes the leading space
 * left in the title.
 */
export const generateFallbackEventFeature = (storeName: string): string => `${storeName} 특별 프로모션`.trim();

export const generateFallbackEventDescription = (storeName: string): string =>
  storeName
    ? `${storeName}에서 제공하는 특별 혜택을 퀼로라 보상마켓에서 확인해 보세요. 이벤트 참여와 함께 추가 혜택을 받을 수 있는 기회입니다.`
    : '퀼로라 보상마켓에서 다양한 혜택을 확인하고 이벤트 참여와 함께 추가 혜택을 받을 수 있는 특별 프로모션입니다. 지금 바로 참여해 보세요.';
