import { useState } from 'react';
import { confirm } from '@/core/notice';
import { withParticle } from '@/core/values/withParticle';
import { applyCandidateSearchToForm, findContradicted } from './candidateForm';
import type { FoundCandidate } from './candidateSearch';

const REPLACE = { yes: '찾은 정보로 바꾸기', no: '그대로 두기' };

/** Whom the search has found last, and what of the form still comes from there. */
export function useFoundCandidate() {
  const [found, setFound] = useState<FoundCandidate | null>(null);
  return {
    isFound: (field: 'candidateName' | 'address' | 'homepage' | 'youtube', value = '') =>
      value !== '' && found?.[field] === value,
    /** Fills the form. What the candidate has written themselves is replaced only where they agree. */
    takeFound: async (candidate: FoundCandidate) => {
      const contradicted = findContradicted(candidate, found).join('·');
      setFound(applyCandidateSearchToForm(candidate, found, { keepsOwn: contradicted !== '' }));
      if (!contradicted) return;
      const question = `직접 쓰신 ${withParticle(contradicted, '이/가')} 찾은 정보와 달라요. 찾은 정보로 바꿀까요?`;
      if (await confirm('후보자 정보', question, REPLACE)) setFound(applyCandidateSearchToForm(candidate, found));
    },
  };
}
