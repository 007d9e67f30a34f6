import { loadableAddress } from './loadableAddress';

test('a drawing reaches the phone as its bytes, and other addresses as they are or protected', () => {
  const svg = '<svg><text>김치찌개 100%</text></svg>';
  const [kind, bytes = ''] = loadableAddress(`data:image/svg+xml;charset=UTF-8,${encodeURIComponent(svg)}`).split(',');
  expect(kind).toBe('data:image/svg+xml;base64');
  expect(Buffer.from(bytes, 'base64').toString()).toBe(svg);
  const local = ['http://localhost:8080/1.jpg', 'http://localhost/1.jpg', 'http://192.168.0.7/1.jpg'];
  for (const other of [`${kind},${bytes}`, 'data:image/png;base64,AA', 'https://shop.example/%EA.jpg', ...local]) {
    expect(loadableAddress(other)).toBe(other);
  }
  expect(loadableAddress('http://shop.example/1.jpg?at=10:30')).toBe('https://shop.example/1.jpg?at=10:30');
});
