import { loadableAddress } from './loadableAddress';

test('a drawing reaches the phone as its bytes, and every other address as it is', () => {
  const svg = '<svg><text>김치찌개 100%</text></svg>';
  const [kind, bytes = ''] = loadableAddress(`data:image/svg+xml;charset=UTF-8,${encodeURIComponent(svg)}`).split(',');
  expect(kind).toBe('data:image/svg+xml;base64');
  expect(Buffer.from(bytes, 'base64').toString()).toBe(svg);
  for (const other of [`${kind},${bytes}`, 'data:image/png;base64,AA', 'https://shop.example/%EA.jpg']) {
    expect(loadableAddress(other)).toBe(other);
  }
});
