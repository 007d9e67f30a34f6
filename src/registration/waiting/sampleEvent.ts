import { startsWithSample } from '@/core/config/abilities';
import { flagOf } from '@/core/values/read';
import { readForm, writeForm } from '@/eventForm/formFields';
import { fieldsOfKind } from '@/eventForm/offer/offerSubject';
import { nameProduct } from '@/eventForm/offer/writeOffer';
import type { EventAddRouteParams } from '@/ui/navigation/eventAddRouteParams';

/** Members never meet it: the market leaves out whatever bears this name. */
const SAMPLE_BRAND = '온드레비아';

/** Lets a test of the steps begin with an event that is written already, unless the form holds one. */
export function beginWithSampleEvent({ coreRestorationSeed }: EventAddRouteParams): void {
  if (!startsWithSample || !flagOf(coreRestorationSeed) || readForm().businessName) return;
  writeForm({
    businessName: SAMPLE_BRAND,
    adress: '서울특별시 중구 세종대로 110',
    detailAdress: '',
    coordinate: { latitude: 37.5663, longitude: 126.9779 },
    title: '온드레비아 테스트 이벤트',
    copywrite: '매장 방문 시 온드레비아를 드립니다',
    introduce: 'Quillora Core Restoration 증명용 온드레비아 테스트 이벤트입니다.',
    ...fieldsOfKind('menu'),
    host: SAMPLE_BRAND,
    organizer: SAMPLE_BRAND,
  });
  nameProduct('온드레비아 증정 이벤트');
}
