/** A menu by its exact name, with the picture that stands in for its photo. */
export interface MenuExample {
  name: string;
  picture: number;
}

/** The menus of one shop of the test server. Its event is known by a name that its title holds. */
export interface ExampleShop {
  menuAssets: readonly MenuExample[];
  eventTitle: string;
}

export const sampleShop: ExampleShop = {
  menuAssets: [
    { name: '우유식빵', picture: require('@/assets/menuExamples/bakery/loaf.png') },
    { name: '소금빵', picture: require('@/assets/menuExamples/bakery/salt_bread.png') },
    { name: '딸기 생크림 케이크', picture: require('@/assets/menuExamples/bakery/cake.png') },
    { name: '버터쿠키 상자', picture: require('@/assets/menuExamples/bakery/cookies.png') },
  ],
  eventTitle: '딸기 생크림 케이크',
};

/** The first restaurant whose whole menu was pictured. */
export const dadezeMenuAssets: readonly MenuExample[] = [
  { name: '고르곤졸라', picture: require('@/assets/menuExamples/pizzeria/gorgonzola.png') },
  { name: '레몬에이드', picture: require('@/assets/menuExamples/pizzeria/lemonade.png') },
  { name: '루꼴라 피자', picture: require('@/assets/menuExamples/pizzeria/arugula.png') },
  { name: '마르게리타', picture: require('@/assets/menuExamples/pizzeria/margherita.png') },
  { name: '수제 버거', picture: require('@/assets/menuExamples/pizzeria/burger.png') },
  { name: '아메리카노', picture: require('@/assets/menuExamples/pizzeria/americano.png') },
  { name: '우유 젤라또', picture: require('@/assets/menuExamples/pizzeria/gelato.png') },
  { name: '자몽에이드', picture: require('@/assets/menuExamples/pizzeria/grapefruit_ade.png') },
  { name: '토마토 수프', picture: require('@/assets/menuExamples/pizzeria/soup.png') },
  { name: '티라미수 케이크', picture: require('@/assets/menuExamples/pizzeria/tiramisu.png') },
  { name: '화덕 치킨', picture: require('@/assets/menuExamples/pizzeria/chicken.png') },
];

export const EXAMPLE_SHOPS: readonly ExampleShop[] = [
  sampleShop,
  { menuAssets: dadezeMenuAssets, eventTitle: '마르게리타' },
];
