/** Brackets begin only behind the host: "a.kr(예약)" names a page and says what it is for. */
const FOUND = /(?:https?:\/\/|www\.)[^\s<>"'()[\]{}/?#]+(?:[/?#][^\s<>"']*)?/gi;

const LONE_PARTICLE = /^(?:에서|에|으로|로|은|는|이|가|을|를|와|과|랑|도|의)[.,!?)]*$/;
/** Of these hardly a page's name ends in one, as "고양이" and "제주도" do in others. */
const SURE_PARTICLE = /(?:에서|으로|를)[.,!?)]*$/;
/** Korean belongs to an ASCII name only as the note that tells it from others: "Line_(수인분당선)". */
const KOREAN_BEHIND = /(?<!_\([^)]*)[가-힣].*$/;

/** What of a part, such as "정자역에서" in "/w/정자역에서", is the address's own. */
function ownOf(part: string): string {
  if (LONE_PARTICLE.test(part)) return '';
  return part.replace(/^[가-힣]/.test(part) ? SURE_PARTICLE : KOREAN_BEHIND, '');
}

const OPENING: Record<string, string> = { ')': '(', ']': '[', '}': '{' };

const countOf = (text: string, letter: string) => text.split(letter).length - 1;

/** Whether the last letter belongs to the sentence: a full stop, or a bracket that wasn't opened within the address. */
function endsInSentence(address: string): boolean {
  const last = address.at(-1) ?? '';
  const opening = OPENING[last];
  return opening ? countOf(address, last) > countOf(address, opening) : /[.,!?([{]/.test(last);
}

function addressIn(found: string): string {
  let address = '';
  for (const part of found.split(/(?<=[/=])/)) {
    const own = ownOf(part);
    address += own;
    if (own !== part) break;
  }
  while (endsInSentence(address)) address = address.slice(0, -1);
  return /^(?:https?:\/\/|www\.)./i.test(address) ? address : '';
}

/** A text cut at its web addresses, as people write them into it: these stand at every second place. */
export function splitAtAddresses(text: string): string[] {
  const parts: string[] = [];
  let end = 0;
  for (const { 0: found, index } of text.matchAll(FOUND)) {
    const address = addressIn(found);
    if (!address) continue;
    parts.push(text.slice(end, index), address);
    end = index + address.length;
  }
  return [...parts, text.slice(end)];
}
