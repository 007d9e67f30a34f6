const ENTITIES: Readonly<Record<string, string>> = {
  '&': '&amp;',
  '<': '&lt;',
  '>': '&gt;',
  '"': '&quot;',
  "'": '&apos;',
};

export const escapeXml = (text: string): string => text.replace(/[&<>"']/g, (sign) => ENTITIES[sign] ?? sign);

/** The same number for the same text, on every device. */
export function hashText(text: string): number {
  let hash = 2166136261;
  for (let place = 0; place < text.length; place += 1) {
    hash = Math.imul(hash ^ text.charCodeAt(place), 16777619);
  }
  return hash >>> 0;
}

/** A drawing as an address, which needs no upload and no network. Half of an emoji can't be written into one. */
export const svgAddress = (svg: string, encoding = 'charset=UTF-8'): string =>
  `data:image/svg+xml;${encoding},${encodeURIComponent(svg.replace(/\n\s*/g, ''))}`;

/** A line of Korean in this size, or in a smaller one where it would be wider than its place. */
export const fitText = (text: string, size: number, width: number): number =>
  Math.min(size, Math.floor(width / Math.max(1, text.length)));
