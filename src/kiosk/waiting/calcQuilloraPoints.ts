/** What a purchase of this many won would earn. */
export const calcQuilloraPoints = (amount: number): number => Math.max(0, Math.floor((amount || 0) * 0.002));
