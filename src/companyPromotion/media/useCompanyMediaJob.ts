import { useEffect, useEffectEvent, useRef, useState } from 'react';
import { useAtomValue } from '@/core/atoms/hooks';
import { idState } from '@/core/atoms/member';
import { readAtom } from '@/core/atoms/store';
import { preparesCompanyPromotions } from '@/core/config/abilities';
import { messageOf } from '@/core/values/messageOf';
import { textOf } from '@/core/values/read';
import { readForm } from '@/eventForm/formFields';
import { useFormField } from '@/eventForm/useForm';
import { type CompanyMediaSubject, companyContextKey } from './companyMedia';
import { COMPANY_PICTURES, makeCompanyMedia } from './makeCompanyMedia';

interface JobState {
  phase: 'idle' | 'running' | 'succeeded' | 'failed';
  /** Finished pictures. */
  count: number;
  code: string;
}

/** What the step waits for: the pictures, or a server that can't be reached at the moment. */
export type MediaWork = 'none' | 'making' | 'unreached';

/**
 * Has a company's pictures made while its step is open. That begins by itself once for each product and title, and only
 * into an empty list: what the advertiser has there is never replaced.
 */
export function useCompanyMediaJob(subject: CompanyMediaSubject | null, onWork: (work: MediaWork) => void) {
  const ownerId = useAtomValue(idState);
  const [title] = useFormField('title');
  const [images, setImages] = useFormField('images');
  const [state, setState] = useState<JobState>({ phase: 'idle', count: 0, code: '' });
  const isOpen = useRef(false);
  const isWorking = useRef(false);
  const startedFor = useRef('');
  const latest = useRef(subject);
  useEffect(() => {
    latest.current = subject;
  }, [subject]);

  const start = async (retry: boolean) => {
    if (isWorking.current || !subject || subject.ownerId !== textOf(ownerId) || !preparesCompanyPromotions) return;
    const held = readForm().images;
    if (held.length > 0) {
      const isOwn = held.every((item) => item.companyContextKey === companyContextKey(subject, title));
      return setState({ phase: isOwn ? 'idle' : 'failed', count: 0, code: isOwn ? '' : 'EXISTING_PHOTOS_PRESERVED' });
    }
    const isWanted = () =>
      isOpen.current &&
      readAtom(idState) === ownerId &&
      latest.current?.sourceDraftId === subject.sourceDraftId &&
      readForm().title === title &&
      readForm().images.length === 0;
    isWorking.current = true;
    onWork('making');
    setState({ phase: 'running', count: 0, code: '' });
    try {
      const onProgress = (count: number) => {
        setState({ phase: 'running', count, code: '' });
        onWork('making');
      };
      const onUnreached = () => onWork('unreached');
      setImages(await makeCompanyMedia({ subject, title, retry, isWanted, onProgress, onUnreached }));
      setState({ phase: 'succeeded', count: COMPANY_PICTURES, code: '' });
    } catch (error) {
      const code = messageOf(error);
      console.warn('[COMPANY_MEDIA]', code);
      setState(({ count }) => ({ phase: 'failed', count, code: code || 'COMPANY_MEDIA_FAILED' }));
    }
    isWorking.current = false;
    if (isOpen.current) onWork('none');
  };

  const startOnce = useEffectEvent(() => {
    const key = subject && JSON.stringify([textOf(ownerId), subject.sourceDraftId, subject.version, title]);
    if (!key || key === startedFor.current || images.length > 0) return;
    startedFor.current = key;
    void start(false);
  });
  useEffect(() => startOnce(), [subject, ownerId, title, images]);

  const leave = useEffectEvent(() => onWork('none'));
  useEffect(() => {
    isOpen.current = true;
    return () => {
      isOpen.current = false;
      leave();
    };
  }, []);

  return { ...state, retry: () => void start(true) };
}
