import { ask, tell } from '@/core/notice';
import type { KioskMenuItem } from '@/core/records/kioskMenuItem';
import { uniqueBy } from '@/core/values/uniqueBy';
import { withParticle } from '@/core/values/withParticle';
import type { Dispute, WrittenField } from '@/kiosk/joinDish';
import { lostSales } from '@/kiosk/kioskMenu';
import type { KioskReview } from '@/kiosk/kioskReview';
import { priceText } from '@/menu/menuPrice';
import { shownName } from './reviewedMenu';

const CANCEL = { text: '취소', style: 'cancel' } as const;

function namesOf([first, ...others]: readonly KioskMenuItem[]): string {
  const name = first ? `‘${shownName(first)}’` : '';
  return others.length > 0 ? `${name} 외 ${others.length}개` : name;
}

/** Whether the dishes of the kiosk that a new menu lacks stay beside it; null when its owner would rather leave it all. */
export async function askForOthers(others: readonly KioskMenuItem[]): Promise<boolean | null> {
  if (others.length === 0) return true;
  const question = `지금 손님에게 보이는 ${withParticle(namesOf(others), '이/가')} 새 메뉴에는 없어요. 함께 둘까요?`;
  const choice = await ask('주문판에 다른 메뉴가 있어요', question, [
    { text: '함께 두기' },
    { text: '새 메뉴로 바꾸기', style: 'destructive' },
    CANCEL,
  ]);
  return choice === 0 ? true : choice === 1 ? false : null;
}

type Told = Exclude<WrittenField, 'isOff'>;

const LABELS: Record<Told, string> = {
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
const SHORT: Told[] = ['name', 'unitPrice'];
const MOST_TEXTS = 3;
const MOST_LETTERS = 30;

function textOf(item: KioskMenuItem, field: Exclude<Told, 'imageUri'>): string {
  if (field === 'unitPrice') return priceText(item.unitPrice);
  const text = [item[field] ?? []].flat().join(', ').trim();
  return text.length > MOST_LETTERS ? `${text.slice(0, MOST_LETTERS)}…` : text || '없음';
}

/**
 * Whether the kiosk's words and prices count where they were changed here as well; null when neither shall yet. The menu
 * that was here may have been left by now.
 */
export async function askForDisputes(disputes: readonly Dispute[]): Promise<boolean | null> {
  const changes = disputes.flatMap(({ mine, sold, fields }) => {
    const told = fields.filter((field) => field !== 'isOff');
    const both = told.map((field) => ({
      isShort: SHORT.includes(field),
      name: `${shownName(sold)} ${LABELS[field]}`,
      values:
        field === 'imageUri'
          ? '올릴 메뉴와 손님 화면에 서로 다른 사진이 있어요.'
          : `올릴 메뉴: ${textOf(mine, field)}\n손님 화면: ${textOf(sold, field)}`,
    }));
    // The long description repeats the short one until its owner writes it.
    return uniqueBy(both, ({ values }) => values);
  });
  const texts = changes.filter(({ isShort }) => !isShort);
  const shown = [...changes.filter(({ isShort }) => isShort), ...texts.slice(0, MOST_TEXTS)];
  const lines = shown.map(({ name, values }) => `${name}\n${values}`);
  const more = texts.length > MOST_TEXTS ? [`그 밖에 소개 ${texts.length - MOST_TEXTS}가지`] : [];
  const moved = disputes.flatMap(({ mine, fields }) => (fields.includes('isOff') ? [mine] : []));
  const onlyIn = (where: string, isOff: boolean) => {
    const dishes = moved.filter((item) => (item.isOff === true) === isOff);
    return dishes.length > 0 ? [`${where}에만 있는 메뉴: ${namesOf(dishes)}`] : [];
  };
  const question = [
    ...[...lines, ...more, ...onlyIn('올릴 메뉴', false), ...onlyIn('손님 화면', true)],
    '어느 쪽으로 할까요? 손님에게 바로 그렇게 보여요.',
  ].join('\n\n');
  const choice = await ask('손님이 보는 주문판과 달라요', question, [
    { text: '올릴 메뉴대로 바꾸기' },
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
