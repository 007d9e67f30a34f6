import { exampleAnswers } from '../exampleAnswers';

exampleAnswers({
  'merchant/menu-image-candidates': [
    [
      200,
      '{"ok":true,"items":[{"imageUrl":"/a.jpg"},null]}',
      { isFound: true, rows: [{ imageUrl: '/a.jpg' }], template: null, productType: '', usePlaceholder: false },
    ],
    [
      200,
      '{"ok":false,"template":{"hint":"국밥"},"usePlaceholder":1}',
      { isFound: false, rows: [], template: { hint: '국밥' }, productType: '', usePlaceholder: true },
    ],
    [503, '{}', 'unknown'],
  ],
  'ai/image/menu-item': [
    [200, '{"ok":true}', { ok: true }],
    [200, '{"ok":false,"imageUrl":"/a.jpg"}', 'refused'],
    [500, '', 'unknown'],
  ],
  'ai/enrich/menu-item': [
    [200, '{"ok":true,"menuFeature":"진한 국물"}', { ok: true, menuFeature: '진한 국물' }],
    [200, '{}', 'unknown'],
  ],
  'ai/image/enhance': [
    [201, '{"ok":true}', { ok: true }],
    [200, '{"ok":false,"message":"한도 초과"}', '한도 초과'],
    [200, '{}', 'IMAGE_ENHANCEMENT_FAILED'],
    [500, '{"ok":true}', 'AI Enhancement API Error: 500'],
  ],
});
