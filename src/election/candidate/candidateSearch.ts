import { callServer } from '@/core/http/callServer';
import type { Coordinate } from '@/core/records/place';
import { IS } from '@/core/text/polite';
import { type Row, readText } from '@/core/values/read';
import { readCoordinate } from '@/location/coordinate';

/** A candidate as the server's search knows them; empty where it doesn't say. */
export interface FoundCandidate {
  candidateName: string;
  address: string;
  coordinate: Coordinate | null;
  partyName: string;
  districtName: string;
  homepage: string;
  youtube: string;
}

export interface CandidateSearchResult {
  candidate: FoundCandidate | null;
  /** What the assistant says to the member. */
  reply: string;
}

const LABEL = /^(후보자\s*이름|이름|후보자|검색)\s*[:：]?\s*/;
const ENDING = new RegExp(String.raw`(입니다|${IS}|이야)\s*$`);

/** The name in "후보자 이름: 한누리입니다"; empty where there is none. */
export function extractCandidateNameFromChatMessage(message: string): string {
  const [name = ''] = message.trim().replace(LABEL, '').replace(ENDING, '').trim().split('\n');
  return name.trim().length < 2 ? '' : name.trim().slice(0, 20);
}

const readFound = (candidate: Row): FoundCandidate => ({
  candidateName: readText(candidate, 'candidateName'),
  address: readText(candidate, 'candidateAddress'),
  coordinate: readCoordinate(candidate),
  partyName: readText(candidate, 'partyName'),
  districtName: readText(candidate, 'districtName'),
  homepage: readText(candidate, 'homepageUrl'),
  youtube: readText(candidate, 'officialYoutubeUrl', 'subYoutubeUrl'),
});

/** Never fails: the assistant answers whatever happens. */
export async function fetchCandidateSearchByName(name: string): Promise<CandidateSearchResult> {
  const reply = await callServer('election/candidateSearch', { name }, { timeoutMs: 20_000 });
  if (reply.is !== 'done') {
    const isLost = reply.is === 'unknown' && reply.lost;
    const failed = '후보자 검색에 실패했습니다. 네트워크를 확인한 뒤 다시 시도해 주세요.';
    return { candidate: null, reply: isLost ? '후보자 검색 중 오류가 발생했습니다.' : failed };
  }
  const { candidate, aiReply } = reply.said;
  if (!candidate || !readText(candidate, 'candidateName')) {
    return { candidate: null, reply: aiReply || `"${name}" 후보자 정보를 찾지 못했습니다. 직접 입력해 주세요.` };
  }
  const found = `${name} 후보자 정보를 찾았습니다. 폼을 확인한 뒤 [다음]으로 이동하세요.`;
  return { candidate: readFound(candidate), reply: aiReply || found };
}
