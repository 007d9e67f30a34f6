/*
 * Checks preview data built from a draft whose pictures are named eventImages, and from the atoms
 * that hold the draft. The first cases pass their input directly; the last one writes two atoms
 * and collects from them.
 */
import { eventImagesState, eventTitleState } from '@/core/atoms/eventDraft';
import { writeAtom } from '@/core/atoms/store';
import { API_URL } from '@/core/config/services';
import { buildEventAddPreviewData, collectEventAddPreviewPayloadFromAtoms, withoutPromotionPrice } from './previewData';

test('pictures of any origin get an address that can be shown', () => {
  // Seven entries become four. An entry whose uri is present but empty is dropped although it has
  // an asset, while the last one, without any uri, is found through its asset's url.
  const eventImages = [
    { uri: ' file:///a.png ' },
    '',
    null,
    { uri: '', asset: 'never.png' },
    'uploads/b.png',
    'https://c.example/c.png',
    { asset: { url: 'd.jpg' } },
  ];
  const { imageUrls, imageNum, images } = buildEventAddPreviewData({ eventImages });
  expect([imageNum, images]).toEqual([4, 'preview_local']);
  expect(imageUrls).toEqual([
    'file:///a.png',
    `${API_URL}/uploads/b.png`,
    'https://c.example/c.png',
    `${API_URL}/d.jpg`,
  ]);
});

test('an empty form is an empty event with the usual reward', () => {
  // null stands for a missing draft and still gives a complete event: the reward is off, yet its
  // 40 points are filled in.
  expect(buildEventAddPreviewData(null)).toMatchObject({
    title: '',
    isExceptProduct: false,
    benefit: [],
    promotionType: 'percent',
    reward_enabled: false,
    reward_point: 40,
    event_kind: 'commerce',
    coordinate: null,
    images: '',
  });
});

test('an event without a product, and a company that introduces itself, show no price', () => {
  const priced = { originPrice: '12000', isExceptProduct: false };
  expect(withoutPromotionPrice(priced)).toBe(priced);
  const free = { originPrice: null, isExceptProduct: true };
  expect(withoutPromotionPrice(priced, { contentIntent: 'company_promotion' })).toMatchObject(free);
  expect(withoutPromotionPrice({ ...priced, isExceptProduct: true })).toMatchObject(free);
});

test('the form is read as it stands', () => {
  writeAtom(eventTitleState, '소금빵 반값');
  // The picture is a bare string here, which has to work just as an object with a uri does.
  writeAtom(eventImagesState, ['file:///bread.png']);
  expect(collectEventAddPreviewPayloadFromAtoms()).toMatchObject({
    title: '소금빵 반값',
    imageUrls: ['file:///bread.png'],
  });
});
