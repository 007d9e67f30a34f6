import { firstPresent, type Row, readRecord, readText, textOf } from '@/core/values/read';
import { UNNAMED_CANDIDATE } from '../copy/aiContext';
import type { ElectionMeta, NecCuratedProfile, ProfileSections } from '../identity/electionBundle';

const SECTION_LABELS = { education: '학력', career: '주요 경력', publicRecord: '공적 기록' };

type SectionItems = Record<keyof ProfileSections, string[]>;

/** The sections in the order in which they are read. */
const sectionsOf = ({ education, career, publicRecord }: SectionItems): ProfileSections => ({
  education: { key: 'education', label: SECTION_LABELS.education, items: education },
  career: { key: 'career', label: SECTION_LABELS.career, items: career },
  publicRecord: { key: 'publicRecord', label: SECTION_LABELS.publicRecord, items: publicRecord },
});

export const NO_PROFILE_SECTIONS = sectionsOf({ education: [], career: [], publicRecord: [] });

/** A list, or a text with an item on each line. Some of them bring their bullets along. */
function linesOf(value: unknown): string[] {
  const lines = Array.isArray(value) ? value.map(textOf) : textOf(value).split('\n');
  return lines.map((line) => line.replace(/^\s*[-•·]\s*/, '').trim()).filter(Boolean);
}

const KEY_CAREERS = 3;

/** What somebody did and does. What they promise is no career. */
function keyCareers(meta: ElectionMeta): string[] {
  const career = linesOf(meta.career);
  const job = readText(meta, 'job');
  return (career.length >= KEY_CAREERS || !job ? career : [...new Set([job, ...career])]).slice(0, KEY_CAREERS);
}

const WHERE_RECORDS_ARE = '중앙선거관리위원회가 공개한 후보자 정보에서 확인하실 수 있습니다.';

/** The commission publishes the record of everybody who stands under one of its numbers. */
const isListed = (meta: ElectionMeta) => readText(meta, 'candidateId', 'necCandidateId', 'huboId', 'huboid') !== '';

/** A profile out of what is known of a candidate. Of a record that nobody has read it says nothing but where it is. */
export function curateProfileFromNecMeta(meta: ElectionMeta): NecCuratedProfile {
  const candidateName = readText(meta, 'candidateName') || UNNAMED_CANDIDATE;
  const partyName = readText(meta, 'partyName', 'party');
  const region = readText(meta, 'region', 'sggName', 'sdName');
  const educationLines = linesOf(meta.education);
  const topCareers = keyCareers(meta);
  const integrityNote =
    readText(meta, 'criminalRecord', 'criminal_record', 'regViolations') || (isListed(meta) ? WHERE_RECORDS_ARE : '');
  const intro = [
    `${region && `${region} `}${candidateName} 후보${partyName && ` (${partyName})`}입니다.`,
    educationLines.length > 0 && `학력: ${educationLines.join(', ')}`,
    topCareers.length > 0 && ['핵심 경력', ...topCareers.map((line) => `• ${line}`)].join('\n'),
    integrityNote && `공적 기록: ${integrityNote}`,
  ];
  return {
    intro: intro.filter(Boolean).join('\n\n'),
    topCareers,
    education: readText(meta, 'education'),
    integrityNote,
    profileSections: sectionsOf({
      education: educationLines,
      career: topCareers,
      publicRecord: linesOf(integrityNote),
    }),
    candidateName,
    partyName,
    region,
    source: 'nec_local_curator',
  };
}

function readSections(value: unknown): ProfileSections {
  const items = (name: string) => linesOf(firstPresent(readRecord(value, name), 'items'));
  return sectionsOf({ education: items('education'), career: items('career'), publicRecord: items('publicRecord') });
}

/** The profile that the server wrote. */
export function readCuratedProfile(answer: Row): NecCuratedProfile {
  const curated = readRecord(answer, 'curatedProfile') ?? {};
  return {
    intro: readText(answer, 'profileIntro') || readText(curated, 'intro'),
    topCareers: linesOf(curated.topCareers),
    education: readText(curated, 'education'),
    integrityNote: readText(curated, 'integrityNote'),
    profileSections: readSections(readRecord(answer, 'profileSections') ?? curated.profileSections),
    candidateName: readText(curated, 'candidateName'),
    partyName: readText(curated, 'partyName'),
    region: readText(curated, 'region'),
    source: readText(curated, 'source'),
  };
}
