/**
 * Runs in the page: names every text that is cut off or shortened and every button that a thumb would miss,
 * as soon as the fonts have come and none of them moves any more.
 */
export async function findFaults(): Promise<string[]> {
  // Position and width of each text and button as one string, so that two frames can be compared
  // at once.
  const places = () =>
    [...document.querySelectorAll('[dir], [role=button]')].map((element) => {
      const { x, y, width } = element.getBoundingClientRect();
      return `${x} ${y} ${width}`;
    });
  let seen = '';
  // Ends after three frames in a row that equal the one before; a single movement sets the count
  // back to 0. The fonts are awaited in each round, since new text can call for another one.
  for (let stillFrames = 0; stillFrames < 3; ) {
    await document.fonts.ready;
    await new Promise(requestAnimationFrame);
    const now = places().join();
    stillFrames = now === seen ? stillFrames + 1 : 0;
    seen = now;
  }

  const faults: string[] = [];
  // An open dialog covers the page, so only its own content is measured.
  const front = document.querySelector('[role=dialog]') ?? document.body;
  // Allows one pixel on each side for rounded positions.
  const inside = (inner: DOMRect, outer: { left: number; top: number; right: number; bottom: number }) =>
    inner.left >= outer.left - 1 &&
    inner.right <= outer.right + 1 &&
    inner.top >= outer.top - 1 &&
    inner.bottom <= outer.bottom + 1;

  const texts = document.createTreeWalker(front, NodeFilter.SHOW_TEXT);
  while (texts.nextNode()) {
    const text = texts.currentNode;
    // What stays in one piece within a text is shortened along with it.
    const element = text.parentElement?.closest('[dir]') ?? text.parentElement;
    if (!text.textContent?.trim() || !element || /^(SCRIPT|STYLE|NOSCRIPT)$/.test(element.tagName)) continue;
    // A range gives the box of the letters themselves, which can reach beyond the element that
    // holds them.
    const range = document.createRange();
    range.selectNodeContents(text);
    const box = range.getBoundingClientRect();
    // Open above and below because the page scrolls that way; only leaving it sideways counts.
    const page = { left: 0, top: Number.NEGATIVE_INFINITY, right: innerWidth, bottom: Number.POSITIVE_INFINITY };
    const button = element.closest('[role=button]')?.getBoundingClientRect();
    const { overflowX, textOverflow } = getComputedStyle(element);
    const isCut = element.scrollWidth > element.clientWidth + 1 && overflowX === 'hidden';
    // The caller sorts out faults by this prefix, so the two must agree.
    if (isCut && textOverflow === 'ellipsis') faults.push(`shortened: ${text.textContent}`);
    else if (isCut || !inside(box, page) || (button && !inside(box, button))) faults.push(`cut: ${text.textContent}`);
  }

  for (const button of front.querySelectorAll(':is([role=button], [role=radio]):not([aria-disabled=true])')) {
    const { left, right, top, bottom } = button.getBoundingClientRect();
    const middle = { x: (left + right) / 2, y: (top + bottom) / 2 };
    // Four points, 21 pixels from the middle, must hit the button or something in it. One 40 high
    // with its middle at 100 ends at 80 and 120, and is missed at 79 and 121.
    const reach = 21;
    const touched = [
      [0, -reach],
      [0, reach],
      [-reach, 0],
      [reach, 0],
    ].every(([x = 0, y = 0]) => button.contains(document.elementFromPoint(middle.x + x, middle.y + y)));
    // Outside the window `elementFromPoint` finds nothing, so a button with a point out there is
    // passed over rather than reported.
    const isOnScreen =
      middle.y + reach < innerHeight && middle.y > reach && middle.x + reach < innerWidth && middle.x > reach;
    if (isOnScreen && !touched) faults.push(`too small: ${button.getAttribute('aria-label') ?? button.textContent}`);
  }
  return faults;
}
