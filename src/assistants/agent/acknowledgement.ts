import { namesHouse } from '@/core/text/koreanAddress';
import type { RegistrationForm } from '@/eventForm/formFields';
import { t } from '@/ui/copy/t';
import type { Fact } from './factNames';
import { readFacts } from './facts';
import { houseIn } from './places';

const WANTS_HOUSE = '가게 주소는 번지까지 있어야 적을 수 있습니다. 「정자일로 95」처럼 말씀해 주세요.';

export const knownPlace = (adress: string) =>
  `제가 아는 가게 주소는 「${adress}」입니다. 옮기셨다면 새 주소를 시·군·구부터 번지까지 말씀해 주세요.`;

/** "Near the station" replaces no address that customers find on the map, nor does a street without its town. */
function isPlaceLeftOut(text: string, adress: string, asked?: Fact): boolean {
  const { facts, rest } = readFacts(text, asked);
  const said = houseIn(facts.adress ?? rest)?.adress ?? facts.adress ?? '';
  return said !== '' && namesHouse(adress) && !adress.includes(said);
}

interface Understood {
  text: string;
  /** What the question before it was about. */
  asked?: Fact;
  written: Partial<RegistrationForm>;
  /** What the advertiser promises in words that no field holds. */
  promise?: string;
}

/** What the agent says of a sentence that it has written down, and what it still needs. `known` is the shop's address. */
export function acknowledgement({ text, asked, written, promise }: Understood, known: string): string {
  if (isPlaceLeftOut(text, known, asked)) return `주소 외에 말씀하신 정보를 입력에 반영했습니다. ${knownPlace(known)}`;
  const { adress, ...others } = written;
  const isHalfPlace = adress !== undefined && !namesHouse(adress);
  const isOnlyPlace = isHalfPlace && Object.keys(others).every((name) => /^(?:detailAdress|coordinate)$/.test(name));
  const parts = [
    !isOnlyPlace && t('RM_ADVERTISERAGENT_1E7BC4F1'),
    promise && `「${promise}」, 이 말씀은 그대로 고객에게 보여 드립니다.`,
    isHalfPlace && WANTS_HOUSE,
  ];
  return parts.filter(Boolean).join(' ');
}
