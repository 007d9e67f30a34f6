/** The owner asks for a name instead of saying one, and none is made up here: "예쁘게 지어줘", "추천해 주세요", … */
const ASKS_FOR_NAME =
  /(?:^추천|(?:^|\s)(?:(?:추천|작성|생성|정리)\s?(?:해|받|좀)|지어|지을|만들|정해|골라|알려|다듬|써(?=\s?[주줘줄]))\S*|부탁\S*|좋을까\S*|\?)(?:\s(?:줘|주[세시실]|줄|수|있|봐|싶|부탁|좀)\S*)*[.!?]*$/;

/** … "뭘로 하지", "좀 더 예쁘게". */
const LEAVES_NAME_OPEN = /^(?:뭐|뭘|무엇|어떻게)(?!든)|^(?:좀|더)\s.*게$/;

/** "찹쌀순대야", "찹쌀떡이에요" */
const SAYS_IT_IS = /(?:(?<=[가-힣]{2})야|에요)[.!]*$/;
const SAYS_POLITELY = /(?:예요|입니다|인데)[.!]*$/;

/** These end in 이 themselves, as all names do that have a vowel before it: 떡볶이, 계란말이, 골뱅이; 구이, 오이. */
const ENDS_IN_I = /(?:볶|말|랭|냉|뱅|송|팽|렁|옹심|못난|어린)이$/;
const VOWEL_BEFORE_I = /[\u1161-\u1175]\u110b\u1175$/;

/** "김치찜이" of "김치찜이라고" without what only joins the two. */
export const withoutLink = (name: string): string =>
  ENDS_IN_I.test(name) || VOWEL_BEFORE_I.test(name.normalize('NFD')) ? name : name.replace(/이$/, '');

/** "찹쌀순대고 가격은 …", "김밥이고 …"; 망고 ends so itself. */
const SAYS_MORE = /(?<![망당빙])고$/;

/** What is only said of the present name: "맞고", "그냥 두고". A 만두 is none of these. */
const SAID_OF_IT = /(?:^|\s)(?:맞|좋|같|괜찮|예쁘|이쁘|싫|(?:내버려|놔|냅)?두|놓|하)고$/;
/** "했고", "없고", "모르겠고": no name ends in these consonants. */
const VERB_BEFORE_GO = /[\u11b9\u11bb]\u1100\u1169$/;

/** The name in what was said of it; empty where that says none. */
export function nameIn(said: string): string {
  if (SAID_OF_IT.test(said) || VERB_BEFORE_GO.test(said.normalize('NFD'))) return '';
  const link = [SAYS_IT_IS, SAYS_MORE].find((ending) => ending.test(said));
  return link ? withoutLink(said.replace(link, '')) : said.replace(SAYS_POLITELY, '');
}

/** Whether words ask for a name in place of giving one. */
export const asksForName = (text: string): boolean => ASKS_FOR_NAME.test(text) || LEAVES_NAME_OPEN.test(text);
