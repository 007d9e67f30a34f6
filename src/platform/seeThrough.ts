import { File, FileMode } from 'expo-file-system';

/** All that says so stands ahead of the picture itself. */
const HEAD = 4096;

async function headOf(uri: string): Promise<Uint8Array> {
  if (uri.startsWith('data:')) {
    const start = uri.indexOf(',') + 1;
    return Uint8Array.from(atob(uri.slice(start, start + HEAD)), (letter) => letter.charCodeAt(0));
  }
  const file = new File(uri).open(FileMode.ReadOnly);
  try {
    return await file.readBytes(HEAD);
  } finally {
    file.close();
  }
}

/** Whether the picture may have a transparent ground, as logos and dishes that were cut out do. */
export async function isSeeThrough(uri: string): Promise<boolean> {
  const head = await headOf(uri).catch(() => new Uint8Array());
  const text = String.fromCharCode(...head);
  const has = (place: number, bits: number) => ((head[place] ?? 0) & bits) !== 0;
  if (text.startsWith('\x89PNG')) return has(25, 4) || text.includes('tRNS');
  if (!text.startsWith('RIFF') || text.slice(8, 12) !== 'WEBP') return text.startsWith('GIF8');
  const kind = text.slice(12, 16);
  return (kind === 'VP8X' && has(20, 16)) || (kind === 'VP8L' && has(24, 16));
}
