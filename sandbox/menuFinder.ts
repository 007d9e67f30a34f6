export interface FoundMenu {
  name: string;
  price: number;
}

const PRICED = /^(.{0,60}?)\s*[₩￦]?\s*(\d{1,3}(?:,\d{3})+|\d{3,7})\s*원$/;

/** The menus in a text: each name with its price behind it, or on the next line. */
export function menusIn(lines: readonly string[]): FoundMenu[] {
  const found = lines.flatMap((line, place) => {
    const [, beside = '', price = ''] = PRICED.exec(line) ?? [];
    const name = beside || (lines[place - 1] ?? '');
    return price && name && name.length <= 60 && !PRICED.test(name)
      ? { name, price: Number(price.replaceAll(',', '')) }
      : [];
  });
  return found.filter(({ name }, place) => found.findIndex((other) => other.name === name) === place);
}

const SIGNS: Record<string, string> = { amp: '&', lt: '<', gt: '>', quot: '"', nbsp: ' ', '#39': "'", '#8361': '₩' };

/** What a visitor reads on a page, line by line. */
export const linesOnPage = (html: string): string[] =>
  html
    .replace(/<(script|style|noscript|template)\b[\s\S]*?<\/\1>/gi, '')
    .replace(/<\/?(?:b|i|em|strong|span|a|small|u|font)\b[^>]*>/gi, ' ')
    .split(/<[^>]*>|\n/)
    .map((line) =>
      line
        .replace(/&([\w#]+);/g, (entity, name) => SIGNS[name] ?? entity)
        .replace(/\s+/g, ' ')
        .trim(),
    )
    .filter(Boolean);
