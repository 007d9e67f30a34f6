import { ask, tell } from '@/core/notice';
import type { KioskMenuItem } from '@/core/records/kioskMenuItem';
import { uniqueBy } from '@/core/values/uniqueBy';
import { withParticle } from '@/core/values/withParticle';
import { type Dispute, lostSales, type WrittenField } from '@/kiosk/kioskMenu';
import type { KioskReview } from '@/kiosk/kioskReview';
import { priceText } from '@/menu/menuPrice';
import { shownName } from './reviewedMenu';

const CANCEL = { text: '취소', style: 'cancel' } as const;

/** Whether the dishes of the kiosk that a new menu lacks stay beside it; null when its owner would rather leave it all. */
export async function askForOthers(others: readonly KioskMenuItem[]): Promise<boolean | null> {
  const [first] = others;
  if (!first) return true;
  const more = others.length > 1 ? ` 외 ${others.length - 1}개` : '';
  const question = `지금 손님에게 보이는 ${withParticle(`‘${shownName(first)}’${more}`, '이/가')} 새 메뉴에는 없어요. 함께 둘까요?`;
  const choice = await ask('주문판에 다른 메뉴가 있어요', question, [
    { text: '함께 두기' },
    { text: '새 메뉴로 바꾸기', style: 'destructive' },
    CANCEL,
  ]);
  return choice === 0 ? true : choice === 1 ? false : null;
}

const LABELS: Record<WrittenField, string> = {
  name: '메뉴명',
  unitPrice: '가격',
  introLine: '한 줄 소개',
  description: '짧은 설명',
  detailDescription: '상세 설명',
  features: '특징',
  tags: '태그',
  imageUri: '사진',
};

/** Names and prices are all shown, whatever a dialog has room for; of the longer texts as many as these. */
const SHORT: WrittenField[] = ['name', 'unitPrice'];
const MOST_TEXTS = 3;
const MOST_LETTERS = 30;

function textOf(item: KioskMenuItem, field: Exclude<WrittenField, 'imageUri'>): string {
  if (field === 'unitPrice') return priceText(item.unitPrice);
  const text = [item[field] ?? []].flat().join(', ').trim();
  return text.length > MOST_LETTERS ? `${text.slice(0, MOST_LETTERS)}…` : text || '없음';
}

/** Whether the kiosk's words and prices count where they were changed here as well; null when neither shall yet. */
export async function askForDisputes(disputes: readonly Dispute[]): Promise<boolean | null> {
  const changes = disputes.flatMap(({ mine, sold, fields }) => {
    const both = fields.map((field) => ({
      isShort: SHORT.includes(field),
      name: `${shownName(sold)} ${LABELS[field]}`,
      values:
        field === 'imageUri'
          ? '이 화면과 손님 화면에 서로 다른 사진이 있어요.'
          : `이 화면: ${textOf(mine, field)}\n손님 화면: ${textOf(sold, field)}`,
    }));
    // The long description repeats the short one until its owner writes it.
    return uniqueBy(both, ({ values }) => values);
  });
  const texts = changes.filter(({ isShort }) => !isShort);
  const shown = [...changes.filter(({ isShort }) => isShort), ...texts.slice(0, MOST_TEXTS)];
  const lines = shown.map(({ name, values }) => `${name}\n${values}`);
  const more = texts.length > MOST_TEXTS ? [`그 밖에 소개 ${texts.length - MOST_TEXTS}가지`] : [];
  const question = [...lines, ...more, '어느 쪽으로 할까요? 손님에게 바로 그렇게 보여요.'].join('\n\n');
  const choice = await ask('손님이 보는 주문판과 달라요', question, [
    { text: '이 화면대로 바꾸기' },
    { text: '손님 화면 그대로 두기' },
    CANCEL,
  ]);
  return choice === 0 ? false : choice === 1 ? true : null;
}

/** An owner who has changed a dish would look in vain for it among what customers see. */
export async function tellLostSales(before: KioskReview, after: KioskReview): Promise<void> {
  const names = lostSales(before, after).map((name) => `‘${name}’`);
  if (names.length === 0) return;
  const text = `${withParticle(names.join(', '), '은/는')} 지금 주문판에 없어서 손님에게 보이지 않아요. 고친 내용 그대로 ‘숨긴 메뉴’에 두었으니 거기서 다시 팔 수 있어요.`;
  await tell('지금 팔지 않는 메뉴예요', text);
}
