/** The colours, sizes and durations of the newer screens. Sizes are layout units, durations milliseconds. */
export const QUILLORA_TOKENS = {
  colors: {
    /** The brand's pink as decoration: spinners, switches, rings. */
    brandPrimary: '#FF4F8B',
    /**
     * The same where it has to be read: as text on any of the surfaces below but `brandTint`, or beneath white text, as on
     * buttons.
     */
    accent: '#D60067',
    /** A deeper one for small words on a tinted ground, and for a button that is pressed. */
    accentText: '#B00056',
    /** The ground of the logo. `public/` and `app.config.ts` name it again: they are there before the app. */
    logo: '#EF4388',
    brandGradientEnd: '#FF7A59',
    ink: '#171A2B',
    secondary: '#4E556F',
    muted: '#666D84',
    success: '#32D6A0',
    successDark: '#0F7557',
    danger: '#B3263A',
    dangerSurface: '#FDECEE',
    background: '#F7F8FC',
    surface: '#FFFFFF',
    border: '#D8DBE7',
    /** The brand's two grounds: a faint one for cards and what is chosen, and one that stands out from it and marks lines. */
    brandSurface: '#FFF1F6',
    brandTint: '#FFDFEC',
    successSurface: '#E9FFF7',
    infoSurface: '#E9F3FF',
    warningSurface: '#FFF4D9',
    aiSurface: '#F2F0FF',
    darkSurface: '#171A2B',
    primaryText: '#171A2B',
    secondaryText: '#4E556F',
    disabledSurface: '#EEF0F5',
    disabledText: '#9AA1B2',
    neutralSurface: '#F7F8FC',
    shadow: 'rgba(23,26,43,0.10)',
  },
  spacing: { xs: 4, sm: 8, md: 12, lg: 16, xl: 24, xxl: 32, xxxl: 48, xxxxl: 64 },
  radius: { input: 20, card: 26, hero: 30, pill: 999 },
  typography: {
    body: 16,
    bodyLarge: 18,
    title: 24,
    heading: 32,
    display: 48,
    /** Times the font size. */
    lineHeight: 1.45,
  },
  layout: {
    mobileMin: 360,
    mobileMax: 430,
    tablet: 768,
    desktop: 1280,
    sidebar: 240,
    rail: 88,
    aiPanel: 360,
    maxContent: 1440,
    gutter: 16,
    touchTarget: 44,
  },
  motion: { fast: 160, normal: 240, slow: 420, onboarding: 18000, reduceMotion: true },
} as const;

/** What the workflow footer and the registration funnel's buttons share. */
export const FUNNEL_BUTTON = { ctaHeight: 52, radius: 12, primary: QUILLORA_TOKENS.colors.accent } as const;
