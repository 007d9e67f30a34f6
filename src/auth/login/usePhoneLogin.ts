import { useEffect, useRef, useState } from 'react';
import { getDeviceAuthCapability } from '@/auth/device/deviceAuth';
import { verifyLoginKakao } from '@/auth/kakao/verifyLoginKakao';
import { askForOtherLogin } from '@/auth/session/askForOtherLogin';
import { isMemberExpected, type RestoreOutcome, restoreSession } from '@/auth/session/restoreSession';
import { contents, type TabLabel } from '@/core/constants/tabs';
import { LOGIN_EXPIRED } from '@/core/http/failureReason';
import { sessionToken } from '@/core/http/session';
import { useAskAgain } from '@/core/loading';
import { confirm, tell } from '@/core/notice';
import { KEYS } from '@/core/storage/keys';
import { removeItem } from '@/core/storage/keyValueStore';
import { normalizePhoneLoginId } from '@/core/storage/loginIdentity';
import { loadStoredSession, watchStoredSession } from '@/core/storage/storedSession';
import { formatPhoneDisplay, normalizePhone } from '@/core/text/phoneNumbers';
import { useNavigation } from '@/ui/navigation/useNavigation';
import { loginByPhone } from './loginByPhone';
import { getLoginIdCandidate, type LoginFormValue, type LoginRouteParams, parseRouteLoginInfo } from './loginForm';
import { completeLogin, isOwnerPresent, loadSavedLogin } from './quickStart';
import { createPhoneLoginRequestGate } from './requestGate';
import type { LoginStatus } from './useLoginStatus';

/**
 * What the login shows. `progress`: the app has just begun, and may know the member from the last time. `unanswered`: it
 * does, and the server hasn't said anything to that yet.
 */
type LoginPage = 'progress' | 'unanswered' | 'form';

const PAGES: Partial<Record<RestoreOutcome['state'], LoginPage>> = { restored: 'progress', unanswered: 'unanswered' };

/** The stored session first, then number and password, of which the phone may know either. */
export function usePhoneLogin(params: LoginRouteParams, { run, setMessage }: LoginStatus) {
  const navigation = useNavigation();
  const [gate] = useState(() => createPhoneLoginRequestGate());
  const [form, setForm] = useState<LoginFormValue>({ phoneLoginId: '', password: '' });
  const [requirePassword, setRequirePassword] = useState(false);
  const [passwordSetupPhone, setPasswordSetupPhone] = useState('');
  const [isKakaoWanted, setKakaoWanted] = useState(false);
  const [quickStart, setQuickStart] = useState({ phone: '', label: '' });

  const loginInfo = parseRouteLoginInfo(params.loginInfo);
  const isIdentityGiven = Object.keys(loginInfo).length > 0;
  const isKakaoGiven = loginInfo.type === 'kakao';
  const isForced = params.forceLoginScreen === true || params.forceLoginScreen === 'true';
  /** A second restoring beside the first would lead to Home again, over the page that a link has opened there. */
  const restoring = useRef(Promise.resolve());
  /** Who asked for the form is left there, whatever becomes of the stored session, here or in another tab. */
  const isOtherWanted = useRef(false);
  const [page, setPage] = useState<LoginPage>(() =>
    !isIdentityGiven && !isForced && isMemberExpected() ? 'progress' : 'form',
  );

  async function fillKnownPhone(): Promise<void> {
    const [saved, device] = await Promise.all([loadSavedLogin(), getDeviceAuthCapability()]);
    const { phoneLoginId, isStored } = completeLogin({ phoneLoginId: '', password: '' }, saved);
    setQuickStart({ phone: normalizePhone(phoneLoginId), label: isStored && device.available ? device.label : '' });
    const isTyped = (now: LoginFormValue) => now.phoneLoginId !== '' || now.password !== '';
    setForm((now) => (isTyped(now) ? now : { ...now, phoneLoginId: formatPhoneDisplay(phoneLoginId) }));
  }

  /** A password manager fills in both fields at once. */
  function changeForm(change: Partial<LoginFormValue>): void {
    setForm((now) => ({ ...now, ...change }));
  }

  async function login(credentials: LoginFormValue, initialTab: TabLabel): Promise<void> {
    const outcome = await loginByPhone(credentials, gate);
    if (outcome.userId) {
      return navigation.reset('Load', { userId: outcome.userId, initialTab });
    }
    setRequirePassword(gate.requiresManualPassword());
    if (outcome.message) setMessage(outcome.message);
    if (outcome.clearPassword) setForm((now) => ({ ...now, password: '' }));
    if (outcome.passwordSetupPhone) setPasswordSetupPhone(outcome.passwordSetupPhone);
    if (outcome.alert) void tell(outcome.alert.title, outcome.alert.text);
  }

  /** Logs in with what was typed, completed by what this phone knows. */
  const start = (initialTab: TabLabel = contents.rewardMarket): Promise<void> =>
    run(async () => {
      const saved = await loadSavedLogin();
      const { isStored, ...credentials } = completeLogin(form, saved, { requirePassword });
      if (!credentials.phoneLoginId) {
        return setMessage('저장된 휴대폰 번호가 없습니다. 번호와 비밀번호를 직접 입력해 주세요.');
      }
      if (!credentials.password) {
        setForm((now) => ({ ...now, phoneLoginId: credentials.phoneLoginId }));
        return setMessage('이 기기에 저장된 비밀번호가 없습니다. 기존 비밀번호를 입력해 주세요.');
      }
      if (isStored && !(await isOwnerPresent())) return;
      await login(credentials, initialTab);
    });

  async function restore(): Promise<void> {
    // Without the sign of a login under way: most phones hold no session, and a new visitor is typing already.
    const outcome = isKakaoGiven ? await run(() => verifyLoginKakao(loginInfo)) : await restoreSession();
    if (isOtherWanted.current) return;
    setPage((outcome && PAGES[outcome.state]) ?? 'form');
    if (!outcome || outcome.state === 'none' || outcome.state === 'unanswered') return;

    // A login that the member has begun meanwhile goes before it.
    const found = await run(async () =>
      outcome.state === 'refused' ? { ...outcome, other: await askForOtherLogin(outcome.myId ?? '') } : outcome,
    );
    if (found?.state === 'restored') navigation.reset('Load');
    if (found?.state === 'failed') void tell('로그인 실패', found.told);
    if (found?.state === 'expired') void tell('로그인 만료', `${LOGIN_EXPIRED}.`);
    if (found?.state !== 'refused') return;

    if (found.other === 'unreachable') {
      void tell('로그인 확인 실패', '채팅 서버에 연결할 수 없습니다. 잠시 후 다시 시도해 주세요.');
    } else if (found.other === 'late') {
      void tell(
        '안내',
        '로그인 확인 응답이 지연되었습니다.\n네트워크·채팅 서버 연결을 확인한 뒤 다시 로그인해 주세요.',
      );
    } else if (!found.other || (await confirmTakeover())) {
      // Only Kakao can vouch for its members anew.
      if (found.type === 'kakao') setKakaoWanted(true);
      else await start(contents.home);
    }
  }

  /** One browser, one member: what another tab has made of the session counts here too. */
  function restoreAgain(): void {
    const follow = async () => {
      if (isOtherWanted.current || sessionToken()) return;
      if (await loadStoredSession()) await restore();
      else setPage('form');
    };
    restoring.current = restoring.current.then(follow, follow);
  }

  function askServerAgain(): void {
    setPage('progress');
    restoreAgain();
  }

  function openForm(): void {
    isOtherWanted.current = true;
    setPage('form');
  }

  async function finishPasswordSetup(credentials: LoginFormValue): Promise<void> {
    setPasswordSetupPhone('');
    setForm(credentials);
    await run(() => login(credentials, contents.home));
  }

  useEffect(() => {
    if (!isIdentityGiven) return;
    setForm({ phoneLoginId: normalizePhoneLoginId(getLoginIdCandidate(loginInfo)), password: '' });
  }, [params.loginInfo, params.clearedAfterReset]);

  useEffect(() => {
    void clearEmailStorage();
    if ((!isIdentityGiven || isKakaoGiven) && !isForced) restoring.current = restore();
    // A member who came here to change the account doesn't want the stored one, nor another tab's.
    return isForced ? undefined : watchStoredSession(restoreAgain);
  }, []);

  useAskAgain(page === 'unanswered', restoreAgain);

  useEffect(() => {
    void fillKnownPhone();
    return navigation.addListener('focus', fillKnownPhone);
  }, [navigation]);

  const isQuick = !requirePassword && form.password === '' && normalizePhone(form.phoneLoginId) === quickStart.phone;
  return {
    form,
    changeForm,
    start,
    page,
    askServerAgain,
    openForm,
    /** How the phone recognises its owner, when that is enough to log in. */
    quickStartLabel: isQuick ? quickStart.label : '',
    requirePassword,
    isKakaoWanted,
    passwordSetupPhone,
    cancelPasswordSetup: () => setPasswordSetupPhone(''),
    finishPasswordSetup,
  };
}

async function clearEmailStorage(): Promise<void> {
  await Promise.all(KEYS.outdatedEmails.map(removeItem));
  console.log('[LOGIN_ROLLBACK] Email related storage cleared.');
}

const confirmTakeover = () =>
  confirm('중복 로그인', '기존 로그인을 해제하고 새로 로그인하시겠습니까?', { yes: '예', no: '아니요' });
