import { existsSync } from 'node:fs';
import { registerHooks } from 'node:module';
import { fileURLToPath } from 'node:url';

const SOURCES = new URL('../src/', import.meta.url).href;

/** The client's modules name each other as its bundler finds them. */
registerHooks({
  resolve(name, context, next) {
    try {
      return next(name, context);
    } catch (error) {
      const { parentURL = '' } = context;
      const file = parentURL.startsWith(SOURCES) && new URL(`${name.replace('@/', SOURCES)}.ts`, parentURL);
      if (!file || !existsSync(fileURLToPath(file))) throw error;
      return next(file.href, context);
    }
  },
});

export interface BoardDish {
  name: string;
  /** As the photo shows it; missing where it shows none. */
  priceText?: string;
}

/** What stands on a photo of a board, by the same rules as on the owner's phone. */
export async function dishesOnBoard(text: string): Promise<BoardDish[]> {
  const { parseSalesAsset } = await import('../src/menu/parseSalesAsset.ts');
  const lines = text.split('\n');
  return parseSalesAsset(text).menuItems.map(({ name, price }) => {
    const line = lines.find((one) => one.startsWith(`${name} `)) ?? '';
    const priceText = line.slice(name.length).trim() || (price === null ? undefined : String(price));
    return { name, priceText };
  });
}
