import { type Row, readList, readNumber, readRecord, readText, textOf } from '@/core/values/read';

/** What the page of one product says. */
export interface ProductTexts {
  intro: string;
  body: string;
  features: string[];
  likeLabel: string;
  commentLabel: string;
  origin: string;
  allergens: string;
  /** What the shop calls an order that is carried home. */
  pickupWord: '포장' | '테이크아웃';
  takesDeliveryNotes: boolean;
}

const buildIntroLine = (row: Row, name: string): string =>
  readText(row, 'introLine', 'menuFeature') || `${name}의 핵심 매력을 한눈에 볼 수 있도록 정리했습니다.`;

const buildDetailBody = (row: Row, name: string): string =>
  readText(row, 'detailDescription', 'description', 'menuDescription') ||
  `${name}의 구성과 이용 조건은 업체 확인이 필요합니다. 상품을 담아 가상 결제 흐름을 확인할 수 있으며 실제 주문은 접수되지 않습니다.`;

function buildFeatureList(row: Row, name: string): string[] {
  const told = readList(row, 'features').map(textOf).filter(Boolean);
  if (told.length > 0) return told.slice(0, 4);
  return [
    `${name}의 특징을 빠르게 확인할 수 있습니다.`,
    '메뉴 사진과 가격을 함께 보고 바로 주문 판단이 가능합니다.',
    '추가 할인과 이용 조건은 업체 확인이 필요합니다.',
  ];
}

export function readProductTexts(row: Row, name: string): ProductTexts {
  const rewards = readRecord(row, 'engagementRewards');
  return {
    intro: buildIntroLine(row, name),
    body: buildDetailBody(row, name),
    features: buildFeatureList(row, name),
    likeLabel: readText(rewards, 'likeLabel') || `좋아요 누르면 ${readNumber(rewards, 'likePoint') ?? 0}P 추가 혜택`,
    commentLabel:
      readText(rewards, 'commentLabel') || `댓글 남기면 ${readNumber(rewards, 'commentPoint') ?? 0}P 추가 혜택`,
    origin: readText(row, 'origin'),
    allergens: readList(row, 'allergens').map(textOf).filter(Boolean).join(', '),
    pickupWord: row.pickupLabelAsTakeout ? '테이크아웃' : '포장',
    takesDeliveryNotes: Boolean(row.deliveryRequestEnabled),
  };
}
