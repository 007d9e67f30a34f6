/** How one kind of dish is drawn on its plate. */
export interface DishProfile {
  /**
   * Different for each row of the table; plainDish gives 'generic', which no row uses.
   */
  key: string;
  /** Stands under the name. */
  subtitle: string;
  /**
   * The main colour of the kind. plainDish puts the colour of the category here and in the
   * garnish, so an unknown dish still shows where it belongs.
   */
  base: string;
  /**
   * White where nothing wet or loose lies on the plate: the cake, the cookies, the bread and the
   * covered dish.
   */
  broth: string;
  sauce: string;
  garnish: string;
  /**
   * True for the stews, the rice and the ramen; false for what is fried, baked or drunk, and for
   * the covered dish.
   */
  steam: boolean;
  /**
   * Finished SVG elements in one shared set of coordinates, so moving one piece doesn't move the
   * others. SVG paints later elements over earlier ones, so the order counts: the chips come after
   * the cookies and the cuts after the loaf, or they would be hidden.
   */
  ingredients: readonly string[];
}

/**
 * Without a label this gives the empty string, which leaves no trace in the markup around it. SVG
 * sets text on its baseline, so the 6 added to y brings the letters down to about the middle of
 * the piece. The label goes in unescaped: it has to be a fixed word without markup characters, not
 * the name of a dish.
 */
const labelAt = (x: number, y: number, size: number, label: string) =>
  label &&
  `<text x="${x}" y="${y + 6}" text-anchor="middle" font-family="Arial, sans-serif" font-size="${size}" font-weight="800" fill="#FFFFFF">${label}</text>`;

/**
 * The label grows with the circle, at seven tenths of the radius and never below 13: a radius of
 * 24 gives 168 / 10 = 16.8, while one of 18 would give 12.6 and gets 13. Dividing a rounded whole
 * number by ten keeps the size to one decimal. The outline is centred on the edge, so the circle
 * reaches 2.5 further out than its radius.
 */
const ingredientCircle = (x: number, y: number, r: number, fill: string, label = '') =>
  `<g><circle cx="${x}" cy="${y}" r="${r}" fill="${fill}" stroke="#FFFFFF" stroke-width="5"/>${labelAt(x, y, Math.max(13, Math.round(r * 7) / 10), label)}</g>`;

/**
 * Takes the upper left corner and the size, unlike the circle, which is placed by its centre. Each
 * option has its own default, so a piece names just what differs. A strip lower than twice the
 * radius gets fully rounded ends, since SVG limits the corner to half the height.
 */
function ingredientRect(
  [x, y]: [number, number],
  [width, height]: [number, number],
  fill: string,
  { rotation = 0, label = '', radius = 12 } = {},
): string {
  // The centre serves both the turning and the label: a corner at 250, 247 with a size of 92 by 46
  // gives 296, 270.
  const [middle, centre] = [x + width / 2, y + height / 2];
  // The centre has to be given to rotate, which would otherwise turn the piece about the origin of
  // the drawing and carry it away from its place. The label stands inside the group and so tilts
  // with the piece. Its size is fixed at 16, whatever the width, so a long word needs a wide
  // piece.
  return `<g transform="rotate(${rotation} ${middle} ${centre})"><rect x="${x}" y="${y}" width="${width}" height="${height}" rx="${radius}" fill="${fill}" stroke="#FFFFFF" stroke-width="5"/>${labelAt(middle, centre, 16, label)}</g>`;
}

/**
 * For outlines that are neither round nor straight. It has no label and no rotation; the path
 * holds its own position. Small parts take a thinner outline than the usual 8, down to 4 for the
 * icing, and details that need none, such as the eye of the fish, are written out as plain
 * elements instead.
 */
const shape = (d: string, fill: string, outline = 8) =>
  `<path d="${d}" fill="${fill}" stroke="#FFFFFF" stroke-width="${outline}"/>`;

/** The first whose words stand in the name, without its blanks, is drawn. */
export const DISH_PROFILES: readonly (DishProfile & { words: RegExp })[] = [
  {
    words: /김치찌[개게]/,
    key: 'kimchi-stew',
    subtitle: '묵은지와 두부가 살아있는 칼칼한 김치찌개',
    base: '#B91C1C',
    broth: '#DC2626',
    sauce: '#7F1D1D',
    garnish: '#16A34A',
    steam: true,
    ingredients: [
      ingredientRect([250, 247], [92, 46], '#EF4444', { rotation: -13, label: '김치' }),
      ingredientRect([374, 256], [78, 48], '#F8FAFC', { rotation: 10, label: '두부' }),
      ingredientCircle(470, 316, 24, '#FCA5A5', '고기'),
      ingredientRect([296, 315], [62, 30], '#22C55E', { rotation: 8 }),
    ],
  },
  {
    words: /부대찌[개게]/,
    key: 'budae-stew',
    subtitle: '햄, 소시지, 라면사리가 들어간 푸짐한 부대찌개',
    base: '#BE123C',
    broth: '#E11D48',
    sauce: '#9F1239',
    garnish: '#FACC15',
    steam: true,
    ingredients: [
      ingredientCircle(270, 274, 29, '#F97316', '햄'),
      ingredientRect([380, 246], [116, 34], '#F43F5E', { rotation: 13, label: '소시지' }),
      ingredientRect([310, 320], [128, 28], '#FDBA74', { rotation: -7, label: '라면' }),
      ingredientCircle(484, 330, 22, '#F8FAFC', '치즈'),
    ],
  },
  {
    words: /동태찌[개게]|동태탕|생태찌개/,
    key: 'pollack-stew',
    subtitle: '동태와 무, 쑥갓 향이 어우러진 시원한 매운탕',
    base: '#0E7490',
    broth: '#0284C7',
    sauce: '#075985',
    garnish: '#22C55E',
    steam: true,
    ingredients: [
      shape('M246 292c52-48 143-48 196 0-53 49-144 49-196 0z', '#E0F2FE', 7),
      '<circle cx="405" cy="286" r="7" fill="#0F172A"/>',
      shape('M240 292l-46-28 10 28-10 28z', '#BAE6FD', 6),
      ingredientRect([438, 318], [72, 35], '#F8FAFC', { rotation: -8, label: '무' }),
      ingredientRect([292, 232], [62, 27], '#22C55E', { rotation: 16 }),
    ],
  },
  {
    words: /튀김/,
    key: 'fried-shrimp',
    subtitle: '바삭하게 튀긴 고소한 새우튀김',
    base: '#D97706',
    broth: '#F59E0B',
    sauce: '#92400E',
    garnish: '#F97316',
    steam: false,
    ingredients: [
      shape('M254 300c35-56 103-58 126 0-39 44-94 46-126 0z', '#FDBA74'),
      shape('M378 298c27-37 83-35 103 4-32 32-75 34-103-4z', '#F97316'),
      ingredientCircle(510, 274, 18, '#EF4444'),
      ingredientRect([278, 348], [170, 22], '#FDE68A', { rotation: -4 }),
    ],
  },
  {
    words: /볶음밥|주먹밥|공기밥/,
    key: 'rice',
    subtitle: '고슬고슬한 밥알과 고명이 어우러진 든든한 메뉴',
    base: '#059669',
    broth: '#FDE68A',
    sauce: '#047857',
    garnish: '#22C55E',
    steam: true,
    ingredients: [
      ingredientCircle(312, 284, 34, '#FEF3C7'),
      ingredientCircle(386, 276, 34, '#FEF3C7'),
      ingredientCircle(450, 316, 30, '#FDE68A'),
      ingredientRect([286, 326], [170, 24], '#22C55E', { rotation: 4 }),
    ],
  },
  {
    words: /라[멘면]/,
    key: 'ramen',
    subtitle: '국물과 면, 토핑 구성이 살아있는 라멘 메뉴',
    base: '#F59E0B',
    broth: '#FDE68A',
    sauce: '#D97706',
    garnish: '#22C55E',
    steam: true,
    ingredients: [
      shape('M254 292c36-46 102-60 150-28 41 28 49 78 11 112-55 16-126 11-161-34-18-23-18-34 0-50z', '#FDE68A'),
      ingredientRect([348, 252], [140, 24], '#F8E16C', { rotation: 9, label: '면' }),
      ingredientCircle(472, 316, 24, '#F8FAFC', '계란'),
      ingredientRect([282, 330], [120, 22], '#22C55E', { rotation: -8 }),
    ],
  },
  {
    words: /맥주|소주|음료|콜라|사이다/,
    key: 'drink',
    subtitle: '시원하게 곁들이기 좋은 음료 메뉴',
    base: '#2563EB',
    broth: '#BAE6FD',
    sauce: '#1D4ED8',
    garnish: '#38BDF8',
    steam: false,
    ingredients: [
      ingredientRect([288, 226], [74, 142], '#BAE6FD', { radius: 24, label: 'ICE' }),
      ingredientRect([404, 226], [74, 142], '#FDE68A', { radius: 24, label: 'COOL' }),
      ingredientCircle(386, 250, 14, '#FFFFFF'),
    ],
  },
  {
    words: /케이크|케익|타르트|티라미수/,
    key: 'cake',
    subtitle: '한 조각씩 나누기 좋은 부드러운 케이크',
    base: '#BE185D',
    broth: '#FFFFFF',
    sauce: '#FCE7F3',
    garnish: '#F472B6',
    steam: false,
    ingredients: [
      shape('M246 262q0-18 18-18h192q18 0 18 18v82q0 14-14 14H260q-14 0-14-14z', '#FFF7ED', 5),
      '<path d="M248 302h224v20H248z" fill="#F9A8D4"/>',
      shape(
        'M242 262q0-24 24-24h188q24 0 24 24c-8 26-36 26-46 4-12 26-40 26-50 0-12 26-38 26-48 0-12 26-38 26-48 0-10 22-36 22-44-4z',
        '#FBCFE8',
        4,
      ),
      ...[296, 360, 424].map((x) => `<path d="M${x} 242c-36-22-26-50 0-44 26-6 36 22 0 44z" fill="#E11D48"/>`),
    ],
  },
  {
    words: /쿠키|비스킷|마카롱|마들렌|휘낭시에/,
    key: 'cookies',
    subtitle: '바삭하고 고소하게 구운 과자',
    base: '#B45309',
    broth: '#FFFFFF',
    sauce: '#FEF3C7',
    garnish: '#F59E0B',
    steam: false,
    ingredients: [
      ingredientCircle(290, 306, 50, '#D97706'),
      ingredientCircle(430, 306, 50, '#D97706'),
      ingredientCircle(360, 260, 54, '#F59E0B'),
      ...[
        [340, 244],
        [380, 254],
        [354, 284],
        [270, 306],
        [298, 328],
        [424, 322],
        [450, 300],
      ].map(([x, y]) => `<circle cx="${x}" cy="${y}" r="8" fill="#78350F"/>`),
    ],
  },
  {
    words: /빵|앙버터|바게트|베이글|크루아상|토스트|스콘/,
    key: 'bread',
    subtitle: '오븐에서 노릇하게 구운 빵',
    base: '#B45309',
    // Nothing lies under a loaf but its plate.
    broth: '#FFFFFF',
    sauce: '#FEF3C7',
    garnish: '#F59E0B',
    steam: false,
    ingredients: [
      shape('M246 312c-30-62 22-104 114-104s144 42 114 104c-9 22-219 22-228 0z', '#D97706'),
      ...[300, 360, 420].map(
        (x) =>
          `<path d="M${x - 14} 232q26 26 16 66" fill="none" stroke="#FDE68A" stroke-width="13" stroke-linecap="round"/>`,
      ),
    ],
  },
];

/** Any other dish, in the colour of its category: under a cover, since it isn't known what it looks like. */
export const plainDish = (color: string): DishProfile => ({
  key: 'generic',
  subtitle: '메뉴 특성에 맞춰 보기 좋게 구성한 AI 메뉴 이미지',
  base: color,
  broth: '#FFFFFF',
  sauce: '#F3F4F6',
  garnish: color,
  steam: false,
  ingredients: [
    ingredientCircle(360, 190, 15, color),
    shape('M240 330c0-168 240-168 240 0z', color),
    '<path d="M272 304q10-62 62-80" fill="none" stroke="#FFFFFF" stroke-width="11" stroke-linecap="round" opacity="0.6"/>',
  ],
});
