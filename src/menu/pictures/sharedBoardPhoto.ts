/** The addresses of pictures by the ids of their items. */
export type ItemImages = Readonly<Record<string, string | null | undefined>>;

/** The one photo of the whole board that every item was given, instead of one cut out for each. */
export function detectMenuBoardUri(images: ItemImages): string | null {
  const [first, ...others] = Object.values(images).filter(Boolean);
  return first && others.length > 0 && others.every((uri) => uri === first) ? first : null;
}
