import { readForm, resetForm, writeForm } from '@/eventForm/formFields';
import { pointOfAddress } from '@/location/geocoding';
import { normalizeMiniHomePayload } from '@/menu/miniHome';
import { startFromBoard } from './startFromBoard';

jest.mock('@/location/geocoding');
const locate = jest.mocked(pointOfAddress);

const POINT = { latitude: 37.3661, longitude: 127.1086 };
const shop = normalizeMiniHomePayload({
  businessName: '정자동빵집',
  address: '경기도 성남시 분당구 정자일로 95',
  menuItems: [{ name: '소금빵', price: '3,000원' }, { name: '우유식빵' }],
});

beforeEach(() => resetForm());

test('the first menu of the board becomes the event of a shop that stands where its address is', async () => {
  locate.mockResolvedValue(POINT);
  const next = await startFromBoard({ shop, kiosk: null }, { source: 'rewardMarketFab', myId: 7 });
  expect(readForm()).toMatchObject({
    title: '정자동빵집 이벤트',
    productName: '소금빵',
    originPrice: '3000',
    businessName: '정자동빵집',
    coordinate: POINT,
  });
  expect(next).toMatchObject({ myId: 7, source: 'reward_market' });
});

test('a photo changes nothing that is known of the shop, and brings no address that is on no map', async () => {
  writeForm({ businessName: '새이름빵집' });
  locate.mockResolvedValue(null);
  await startFromBoard({ shop, kiosk: null }, {});
  expect(readForm()).toMatchObject({
    title: '새이름빵집 이벤트',
    businessName: '새이름빵집',
    adress: '',
    coordinate: '',
  });
});
