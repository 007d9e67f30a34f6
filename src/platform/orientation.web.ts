/** A window has the shape that its owner gives it. */
export const lockPortrait = async (): Promise<void> => {};
