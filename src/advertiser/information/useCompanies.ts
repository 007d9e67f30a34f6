import { useEffect, useRef, useState } from 'react';
import { idState } from '@/core/atoms/member';
import { readAtom } from '@/core/atoms/store';
import { ask } from '@/core/notice';
import type { PictureSource } from '@/platform/pictures';
import { useOnceAtATime } from '@/ui/useOnce';
import { loadAdvertiserProfile } from '../profile/profileStore';
import {
  type AdvertiserCompany,
  type AdvertiserCompanyProfile,
  type CompanyField,
  companyFailure,
  companyProfileOf,
  EMPTY_COMPANY_PROFILE,
  findKept,
  isOtherCompany,
  keepCompany,
  listCompanies,
  loadCompany,
  readBack,
} from './companyRegistrations';
import type { Shop } from './shopInformation';
import { type TakenCertificate, takeCertificatePdf, takeCertificatePhoto } from './takeCertificate';

/** What the message is about: it stands there, where the advertiser looks. */
type Subject = 'papers' | 'form';

/** The companies of an advertiser, one of which may be open. One thing is done at a time. */
export function useCompanies(shop: Shop) {
  const [companies, setCompanies] = useState<AdvertiserCompany[]>([]);
  const [selected, setSelected] = useState<AdvertiserCompany | null>(null);
  const [known] = useState(() => companyProfileOf(shop));
  const [profile, setProfile] = useState(known);
  const [message, setMessage] = useState('회사를 선택하거나 새 회사의 서류를 올려 주세요.');
  const [subject, setSubject] = useState<Subject>('papers');
  /** What was sent for a new company without hearing what became of it. */
  const unheard = useRef<AdvertiserCompanyProfile | null>(null);

  // The phone may hold what was read from the certificate at the sign-up: it needn't be typed again.
  useEffect(() => {
    let isOpen = true;
    void loadAdvertiserProfile(readAtom(idState)).then((phone) => {
      if (phone && isOpen) setProfile((now) => (now === known ? companyProfileOf(shop, phone) : now));
    });
    return () => {
      isOpen = false;
    };
  }, []);

  const [run, isBusy] = useOnceAtATime(async (about: Subject, work: () => Promise<void>) => {
    setSubject(about);
    await work().catch((error) => setMessage(companyFailure(error)));
  });

  const select = (company: AdvertiserCompany) => {
    setSelected(company);
    setCompanies((listed) => [...listed.filter(({ id }) => id !== company.id), company]);
  };

  /** The company that the next save changes; null for a new one, undefined when the advertiser would rather not. */
  const chooseTarget = async (): Promise<AdvertiserCompany | null | undefined> => {
    if (selected) {
      if (!isOtherCompany(selected.profile, profile)) return selected;
      const warning = `선택한 회사: ${selected.profile.businessName}\n덮어쓰면 저장된 내용이 사라져요.`;
      const buttons = [{ text: '새 회사로 저장' }, { text: '선택한 회사에 덮어쓰기' }];
      const answer = await ask('다른 회사의 서류인가요?', warning, [...buttons, { text: '취소', style: 'cancel' }]);
      if (answer !== 0) return answer === 1 ? selected : undefined;
      setSelected(null);
    }
    const made = unheard.current && (await findKept(unheard.current));
    return made && !isOtherCompany(made.profile, profile) ? made : null;
  };

  const create = async () => {
    unheard.current = profile;
    const kept = await keepCompany(profile, null);
    unheard.current = null;
    return kept;
  };

  const take = (work: () => Promise<TakenCertificate | null>) =>
    run('papers', async () => {
      const taken = await work();
      if (taken?.profile) setProfile(taken.profile);
      if (taken) setMessage(taken.message);
    });

  return {
    companies,
    selected,
    profile,
    isBusy,
    message: isBusy ? '처리 중이에요…' : message,
    subject,
    list: () =>
      run('papers', async () => {
        const listed = await listCompanies();
        setCompanies(listed);
        setMessage(
          listed.length > 0
            ? '저장된 회사 목록을 불러왔어요.'
            : '저장된 회사가 아직 없어요. 기존 광고주 등록과는 별도 목록입니다. 서류를 확인하고 회사별로 저장해 주세요.',
        );
      }),
    open: (id: AdvertiserCompany['id']) =>
      run('papers', async () => {
        const company = await loadCompany(id);
        setSelected(company);
        setProfile(company.profile);
        setMessage('선택한 회사의 서버 저장 정보를 불러왔어요.');
      }),
    startNew: () => {
      unheard.current = null;
      setSelected(null);
      setProfile(EMPTY_COMPANY_PROFILE);
      setSubject('papers');
      setMessage('새 회사로 따로 저장해요. 기존 회사는 바뀌지 않아요.');
    },
    takePhoto: (source: PictureSource) => take(() => takeCertificatePhoto(source)),
    takePdf: () => take(takeCertificatePdf),
    change: (field: CompanyField, text: string) => {
      setProfile((now) => ({ ...now, [field]: text }));
      setSubject('form');
      setMessage('수정한 내용은 다시 확인하고 저장해 주세요.');
    },
    save: () =>
      run('form', async () => {
        const target = await chooseTarget();
        if (target === undefined) return;
        const kept = await (target ? keepCompany(profile, target) : create());
        // It exists from here on: if it can't be read back, the next press must not make another one.
        select(kept);
        const company = await readBack(kept, profile);
        select(company);
        setProfile(company.profile);
        setMessage('이 회사의 저장·재조회가 완료됐어요. 국세청 확인 및 기존 이벤트 연결과는 별도입니다.');
      }),
  };
}
