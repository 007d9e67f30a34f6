/** Drinks are found better by their English names. The first row that fits decides, so particular ones stand above. */
export const DRINK_QUERY_RULES: readonly (readonly [drink: RegExp, queries: readonly string[]])[] = [
  [/아메리카노|americano/i, ['americano coffee', 'hot americano coffee', 'iced americano coffee']],
  [/바닐라라떼|바닐라 라떼|vanilla latte/i, ['vanilla latte', 'vanilla latte coffee']],
  [/말차라떼|녹차라떼|matcha latte/i, ['matcha latte', 'green tea latte']],
  [/초코라떼|핫초코|hot chocolate/i, ['hot chocolate drink', 'chocolate latte']],
  [/카페라떼|카페 라떼|라떼|cafe latte|caffe latte|latte/i, ['cafe latte', 'latte coffee', 'hot cafe latte']],
  [/카푸치노|cappuccino/i, ['cappuccino coffee', 'hot cappuccino', 'cappuccino latte art']],
  [/카페모카|카페 모카|모카|cafe mocha|caffe mocha|mocha/i, ['cafe mocha', 'caffe mocha coffee', 'mocha latte']],
  [/에스프레소|espresso/i, ['espresso shot', 'espresso coffee']],
  [/콜드브루|cold brew/i, ['cold brew coffee', 'iced cold brew']],
  [/카라멜마끼아또|카라멜 마끼아또|카라멜마키아또|caramel macchiato/i, ['caramel macchiato', 'iced caramel macchiato']],
  [/레몬에이드|에이드|ade/i, ['lemon ade drink', 'fruit ade beverage']],
  [/스무디|smoothie/i, ['fruit smoothie', 'fresh smoothie drink']],
  [/소주|soju/i, ['soju bottle', 'korean soju drink']],
  [/맥주|beer/i, ['beer glass', 'draft beer']],
  [/청하|cheongha/i, ['cheongha korean liquor', 'korean rice wine bottle']],
  [/복분자|bokbunja/i, ['bokbunja wine bottle', 'korean berry wine']],
];
