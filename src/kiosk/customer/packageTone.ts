import { svgAddress } from '@/menu/pictures/svg';

/** The colours of a package's tier, which its name tells. */
export interface PackageTone {
  accent: string;
  soft: string;
  border: string;
}

type Tiers = readonly (readonly [tier: string, tone: PackageTone])[];

const tone = (accent: string, soft: string, border: string): PackageTone => ({ accent, soft, border });

const ON_BOARD: Tiers = [
  ['스타터', tone('#087F73', '#F4FCFA', '#B7E8E2')],
  ['스탠다드', tone('#C51657', '#FFF7FA', '#F6BED3')],
  ['프리미엄', tone('#A95000', '#FFFBF2', '#F2D29A')],
  ['', tone('#5B36B2', '#F8F6FF', '#D8CCF7')],
];

const FOR_OWNER: Tiers = [
  ['스타터', tone('#0F8F83', '#ECFDF9', '#99E6DC')],
  ['스탠다드', tone('#D81B60', '#FFF1F6', '#F9A8C8')],
  ['프리미엄', tone('#B85C00', '#FFF8E8', '#F7C873')],
  ['', tone('#6138C7', '#F5F1FF', '#CBB8FF')],
];

// The last row is in every name.
const toneIn = (tiers: Tiers, name: string) => tiers.find(([tier]) => name.includes(tier))?.[1] as PackageTone;

export const getPackageTone = (name: string): PackageTone => toneIn(ON_BOARD, name);

/** Stronger: in the sheet where an owner checks one product, it colours the buttons. */
export const getOwnerCardTone = (name: string): PackageTone => toneIn(FOR_OWNER, name);

/** The app's own sign in the colour of the tier, for packages without a picture. It has to be read at any size. */
export const packageSymbol = (name: string): string =>
  svgAddress(
    `<svg xmlns="http://www.w3.org/2000/svg" width="300" height="300" viewBox="0 0 100 100">
      <rect width="100" height="100" fill="${getPackageTone(name).accent}"/>
      <circle cx="50" cy="47" r="13" fill="none" stroke="#FFFFFF" stroke-width="6"/>
      <path d="M55 52l9 10" stroke="#FFFFFF" stroke-width="6" stroke-linecap="round"/>
    </svg>`,
  );
