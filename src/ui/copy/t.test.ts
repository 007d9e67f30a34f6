/*
 * Holds the copy table against the files it is built from, then tries `t` with good, odd and
 * missing input. The locale is module state shared by these tests, so a test that really changed
 * it would have to set it back.
 */
import { readdirSync } from 'node:fs';
import { join } from 'node:path';
import { KO_COPY_TABLE } from './koCopyTable';
import { getLocale, setLocale, t } from './t';

/** The lookup as untyped data meets it: any key, any values. */
const look = t as (key: string, values?: Record<string, string | number | null>) => string;

test('every row of the area files is in the table, and no key stands in two of them', () => {
  const folder = join(__dirname, 'ko');
  const rows = readdirSync(folder).flatMap((file) =>
    Object.values(require(join(folder, file))).flatMap((area) => Object.entries(area as Record<string, string>)),
  );
  expect(Object.fromEntries(rows)).toEqual(KO_COPY_TABLE);
  // `fromEntries` keeps one row of each key, so only the count betrays a key that stands twice
  // with the same text.
  expect(Object.keys(KO_COPY_TABLE)).toHaveLength(rows.length);
  // An empty text counts as found: `t` would show nothing instead of the key.
  expect(rows.filter(([, text]) => text === '')).toEqual([]);
});

// Null fills its gap with nothing, a value left out leaves the gap in sight, and one without a gap
// is ignored. `$&` must stay as typed, not act as a replacement pattern. `toString` is inherited
// by every object but is no row.
test.each([
  ['COMMON_CONFIRM', {}, '확인'],
  ['FUNNEL_BANNER', { mode: '이벤트 등록', progress: 3, total: 11 }, '이벤트 등록 · 3/11'],
  ['FUNNEL_BANNER', { mode: '후보자 등록' }, '후보자 등록 · {{progress}}/{{total}}'],
  ['KIOSK_STRIP_SUB_COUNT', { count: 12, store: null }, '메뉴 12개 · '],
  ['KIOSK_STRIP_SUB_COUNT', { count: 1, store: "$& $1 $'" }, "메뉴 1개 · $& $1 $'"],
  ['RM_EVENTADD3_COMMAND_PREDICTED_CTR', { ctr: 5.3, rank: 1 }, '예상 CTR 5.3%'],
  ['{{max}} of {{max}}', { max: 2 }, '2 of 2'],
  ['RM_EVENTADD9_00000000', {}, 'RM_EVENTADD9_00000000'],
  ['toString', {}, 'toString'],
])('%s with %j', (key, values, text) => expect(look(key, values)).toBe(text));

test('a locale without a table changes nothing', () => {
  setLocale('en');
  // Inherited by the object of tables too, so a plain `in` would accept it.
  setLocale('constructor');
  expect(getLocale()).toBe('ko');
  expect(t('COMMON_CANCEL')).toBe('취소');
});

test('the compiler refuses a missing row and a missing value; on the phone both only stay visible', () => {
  // @ts-expect-error no such row
  expect(t('COMMON_CONFRIM')).toBe('COMMON_CONFRIM');
  // @ts-expect-error the text has gaps
  expect(t('FUNNEL_BANNER')).toBe('{{mode}} · {{progress}}/{{total}}');
  // @ts-expect-error `total` is missing
  expect(t('FUNNEL_BANNER', { mode: t('FUNNEL_MODE_REWARD'), progress: 3 })).toBe('이벤트 등록 · 3/{{total}}');
});
