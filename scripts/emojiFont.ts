/*
 * Cuts a colour emoji font down to the shapes of a few characters and packs it as WOFF2. The font
 * is unpacked into a map of tables: cmap turns codes into shape numbers, COLR tells which plain
 * shapes these are layered from, and the outlines of both are kept. Shapes keep their numbers
 * throughout, which is why cmap, hmtx and others can be copied unchanged. A missing table or
 * another kind of cmap makes it throw.
 */
import { convert } from 'fontverter';

type Tables = Map<string, Buffer>;

const HEAD = 12;
/**
 * An entry holds the table's name, checksum, start and length, four bytes each.
 */
const ENTRY = 16;

function readTables(font: Buffer): Tables {
  const entries = Array.from({ length: font.readUInt16BE(4) }, (_, place) => font.subarray(HEAD + place * ENTRY));
  return new Map(
    entries.map((entry) => {
      const start = entry.readUInt32BE(8);
      // A view into the font, not a copy: writing to a table would change the font's own bytes.
      return [entry.toString('latin1', 0, 4), font.subarray(start, start + entry.readUInt32BE(12))];
    }),
  );
}

/** Without checksums: the packer and the browsers reckon them themselves. */
function writeTables(tables: Tables): Buffer {
  const head = Buffer.alloc(HEAD + tables.size * ENTRY);
  head.writeUInt32BE(0x00010000, 0);
  head.writeUInt16BE(tables.size, 4);
  const parts = [head];
  let end = head.length;
  // The directory has to be in order of the names' bytes, where capitals come first: OS/2 stands
  // before cmap.
  for (const [place, [name, table]] of [...tables].sort(([a], [b]) => (a < b ? -1 : 1)).entries()) {
    const entry = head.subarray(HEAD + place * ENTRY);
    entry.write(name, 'latin1');
    entry.writeUInt32BE(end, 8);
    entry.writeUInt32BE(table.length, 12);
    // Tables start at multiples of four: 10 bytes get 2 more, 12 get none. The entry above keeps
    // the length without the filling.
    const filled = Buffer.concat([table, Buffer.alloc(-table.length & 3)]);
    parts.push(filled);
    end += filled.length;
  }
  return Buffer.concat(parts);
}

function tableOf(tables: Tables, name: string): Buffer {
  const table = tables.get(name);
  if (!table) throw new Error(`The emoji font has no table ${name}.`);
  return table;
}

/** Which shape stands for a character; 0 where none does. */
function findShapes(cmap: Buffer): (code: number) => number {
  const maps = Array.from({ length: cmap.readUInt16BE(2) }, (_, place) =>
    cmap.subarray(cmap.readUInt32BE(8 + place * 8)),
  );
  // Format 12 has codes of 32 bits; emoji beyond U+FFFF don't fit into the 16 bits of format 4.
  const map = maps.find((found) => found.readUInt16BE(0) === 12);
  if (!map) throw new Error('The emoji font maps its characters in another way than before.');
  const groups = Array.from({ length: map.readUInt32BE(12) }, (_, place) => {
    const at = 16 + place * 12;
    return { first: map.readUInt32BE(at), last: map.readUInt32BE(at + 4), shape: map.readUInt32BE(at + 8) };
  });
  return (code) => {
    const group = groups.find(({ first, last }) => first <= code && code <= last);
    // Codes of a group run alongside its shapes: if it starts at code 1000 with shape 50, code
    // 1002 has shape 52.
    return group ? group.shape + code - group.first : 0;
  };
}

/** Leaves of the coloured shapes those that are wanted, and says which plain ones they are made of. */
function pickColours(colr: Buffer, isWanted: (shape: number) => boolean): { colours: Buffer; parts: Set<number> } {
  const [shapes, layers] = [colr.subarray(colr.readUInt32BE(4)), colr.subarray(colr.readUInt32BE(8))];
  const kept: Buffer[] = [];
  const keptLayers: Buffer[] = [];
  for (let place = 0; place < colr.readUInt16BE(2); place++) {
    // Copied, because its first layer is rewritten below. A record holds the shape, its first
    // layer and their count, two bytes each.
    const shape = Buffer.from(shapes.subarray(place * 6, place * 6 + 6));
    if (!isWanted(shape.readUInt16BE(0))) continue;
    const [first, count] = [shape.readUInt16BE(2), shape.readUInt16BE(4)];
    // Layers are counted anew: if the first kept shape has three, the second starts at layer 3.
    // Going through the records in their old order keeps them sorted by shape, as readers search
    // them.
    shape.writeUInt16BE(keptLayers.length, 2);
    kept.push(shape);
    for (let layer = first; layer < first + count; layer++) keptLayers.push(layers.subarray(layer * 4, layer * 4 + 4));
  }
  const head = Buffer.alloc(14);
  head.writeUInt16BE(kept.length, 2);
  head.writeUInt32BE(head.length, 4);
  head.writeUInt32BE(head.length + kept.length * 6, 8);
  head.writeUInt16BE(keptLayers.length, 12);
  return {
    colours: Buffer.concat([head, ...kept, ...keptLayers]),
    parts: new Set(keptLayers.map((layer) => layer.readUInt16BE(0))),
  };
}

/** Empties all other shapes, which keep their numbers. */
function pickOutlines(loca: Buffer, glyf: Buffer, isWanted: (shape: number) => boolean) {
  const places = Buffer.alloc(loca.length);
  const outlines: Buffer[] = [];
  let end = 0;
  // The table has one place more than there are shapes, for the end of the last one. Places are
  // read as four bytes each.
  for (let shape = 0; shape < loca.length / 4 - 1; shape++) {
    // Written before the shape may be skipped: one that starts where the next starts is empty.
    places.writeUInt32BE(end, shape * 4);
    if (!isWanted(shape)) continue;
    const outline = glyf.subarray(loca.readUInt32BE(shape * 4), loca.readUInt32BE(shape * 4 + 4));
    outlines.push(outline);
    end += outline.length;
  }
  places.writeUInt32BE(end, loca.length - 4);
  return { places, outlines: Buffer.concat(outlines) };
}

/**
 * A font of a few emoji, none of them put together of several characters. `subset-font` takes the colours away.
 */
export async function pickEmoji(font: Buffer, codes: number[]): Promise<Buffer> {
  const tables = readTables(await convert(font, 'sfnt'));
  const shapes = new Set(codes.map(findShapes(tableOf(tables, 'cmap'))));
  const { colours, parts } = pickColours(tableOf(tables, 'COLR'), (shape) => shapes.has(shape));
  const isShown = (shape: number) => shapes.has(shape) || parts.has(shape);
  const { places, outlines } = pickOutlines(tableOf(tables, 'loca'), tableOf(tables, 'glyf'), isShown);
  // Names of the shapes, which nobody reads.
  const post = Buffer.from(tableOf(tables, 'post').subarray(0, 32));
  // Version 3 of this table holds no names, so its 32 bytes of header are enough.
  post.writeUInt32BE(0x00030000, 0);
  const kept = ['CPAL', 'OS/2', 'cmap', 'head', 'hhea', 'hmtx', 'maxp', 'name'];
  const few = new Map(kept.map((name) => [name, tableOf(tables, name)]));
  few.set('COLR', colours).set('glyf', outlines).set('loca', places).set('post', post);
  return convert(writeTables(few), 'woff2');
}
