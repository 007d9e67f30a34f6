import { exampleShop } from '../merchants/exampleShop';
import {
  buildSmallMerchantDisplayTags,
  getMerchantBenefitCopy,
  getMerchantStatusBadge,
  resolveMerchantWalkingMinutes,
} from './merchantLabels';

test('a badge and a benefit promise what the record holds', () => {
  const partner = { isRegistered: true, hasLocalCurrency: true };
  const paying = {
    isRegistered: true,
    rm_state: 'run',
    reward_enabled: true,
    reward_type: 'visit',
    reward_point: 40,
  } as const;
  const inAWord = [{}, partner, paying]
    .map(exampleShop)
    .map((shop) => [getMerchantStatusBadge(shop), getMerchantBenefitCopy(shop)]);
  expect(inAWord).toEqual([
    ['무료 노출 중', '🎁 혜택 없음'],
    ['공식 제휴점', '🎁 혜택 없음'],
    ['공식 제휴점', '🎁 방문 시 40P'],
  ]);
});

test('walking takes a minute at least', () =>
  expect([0, 67, 68, -1].map(resolveMerchantWalkingMinutes)).toEqual([1, 1, 2, null]));

test('tags promise nothing', () => {
  const tagsOf = (businessCategoryLabel: string) =>
    buildSmallMerchantDisplayTags(exampleShop({ businessCategoryLabel }));
  expect([tagsOf('분식'), tagsOf('할인 분식')]).toEqual([['분식', '식사·휴식'], ['식사·휴식']]);
});
