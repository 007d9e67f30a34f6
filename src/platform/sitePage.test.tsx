/*
 * Checks which addresses a browser may show within the page, and that the frame for another site
 * lacks the right to navigate the whole window.
 */
import { render, screen } from '@testing-library/react';
import { canShowDocument, SitePage } from './sitePage';

// The third address begins with the page's own origin but belongs to another host: only the slash
// that the check puts after the origin tells them apart. The second shows that a query doesn't
// hide a PDF.
test.each([
  [`${location.origin}/pledges/1`, true],
  [`${location.origin}/pledges/1.pdf?page=2`, false],
  [`${location.origin}.example.kr/book`, false],
  ['https://example.kr/book', false],
])('whether a browser can show %s within the page: %s', (address, can) => expect(canShowDocument(address)).toBe(can));

test('a page of another site can put nothing in the place of the app', () => {
  render(
    <SitePage address="https://example.kr/book" onMove={() => true} onLoading={() => {}} renderMissing={() => <></>} />,
  );
  // Without the leading "allow-" and any ending, this also catches longer forms such as
  // `allow-top-navigation-by-user-activation`.
  expect(screen.getByTitle('웹').getAttribute('sandbox')).not.toContain('top-navigation');
});
