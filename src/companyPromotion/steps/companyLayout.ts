const MAX_WIDTH = 760;

/** Anything but a width counts as that of a phone. */
export const companyEventResponsiveLayout = (width: unknown) => ({
  maxWidth: MAX_WIDTH,
  padding: typeof width === 'number' && Number.isFinite(width) && width >= 700 ? 24 : 16,
});

export interface CompanyCardLayout {
  maxWidth: number;
  padding: number;
  cellWidth: '48.5%' | '100%';
  headingSize: number;
}

/** Two cards stand side by side where their letters leave room for it. */
export function eventStep3Responsive(width?: number, fontScale = 1): CompanyCardLayout {
  const known = Number.isFinite(width) ? Math.max(Number(width), 280) : 360;
  const isWide = known / Math.max(fontScale || 1, 1) >= 640;
  return {
    maxWidth: MAX_WIDTH,
    padding: !isWide && known < 380 ? 12 : 20,
    cellWidth: isWide ? '48.5%' : '100%',
    headingSize: isWide ? 26 : 23,
  };
}
