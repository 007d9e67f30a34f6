/** What voters elect one of their own in. No town is called so: 라선거구 is no 구, and 분당구 을 lies within one. */
const CONSTITUENCY =
  /(?:제?\s?\d{1,2}|[가나다라마바사아자차카타파하])\s?선거구$|비례(?:대표)?$|(?<=[시군구]\s?)[갑을병정무]$/;

/** 성남시라선거구 is 라선거구 of 성남시. Either may be missing. */
export function splitConstituency(name: string): { place: string; constituency: string } {
  const text = name.trim();
  const constituency = CONSTITUENCY.exec(text)?.[0] ?? '';
  return { place: text.slice(0, text.length - constituency.length).trim(), constituency };
}

/** The cities and districts in a name, which may stand there without a gap: 성남시분당구, 중구성동구갑. */
export const districtsIn = (name: string): string[] =>
  splitConstituency(name)
    .place.replace(/\s/g, '')
    .match(/.[^시군구]*[시군구]/g) ?? [];
