/*
 * Offers a table of named overlays: message boxes, a bottom sheet, the password lock, a policy
 * document, the reload splash and the loading box, filled with long texts and edge cases. The
 * message boxes and the sheet wait behind a button; the others are set to show without a press.
 * The lock and the splash are driven through atoms of the app's shared store, which they write
 * after their first render.
 */
import { type ReactNode, useEffect, useRef, useState } from 'react';
import { View } from 'react-native';
import { isReloadSplashState, lockPasswordState } from '@/core/atoms/settings';
import { writeAtom } from '@/core/atoms/store';
import { ask, confirm, tell, toast } from '@/core/notice';
import { NextButton } from '@/ui/controls/BottomButtons';
import { BottomSheet, type BottomSheetHandle } from '@/ui/controls/BottomSheet';
import { LoadingModal } from '@/ui/controls/Loading';
import { ModalPassword } from '@/ui/controls/ModalPassword';
import { ReloadSplash } from '@/ui/controls/ReloadSplash';
import { Text } from '@/ui/controls/Text';
import { type OpenDocument, PolicyModal } from '@/ui/settings/PolicyModal';
import { Terms } from '@/ui/terms/terms';

const ignore = () => {};

/** A button, and what came of pressing it. */
function Asker({ question }: { question: () => Promise<unknown> }) {
  // String() makes whatever the promise yields visible, so a bare resolve shows as "undefined" and
  // a boolean as "true" or "false".
  const [answer, setAnswer] = useState('');
  return (
    <View style={{ padding: 24, gap: 12 }}>
      <NextButton isAlone isActive text="묻기" onPress={() => question().then((given) => setAnswer(String(given)))} />
      <Text>답: {answer}</Text>
    </View>
  );
}

/**
 * Thirty copies of one sentence test a text of great length; trim drops the space that the last
 * copy leaves.
 */
const LONG_MESSAGE = '이벤트를 지우면 참여한 손님의 기록과 남은 예산도 함께 사라집니다. '.repeat(30).trim();

function Sheet() {
  const sheet = useRef<BottomSheetHandle>(null);
  return (
    <View style={{ padding: 24 }}>
      <NextButton isAlone isActive text="정렬" onPress={() => sheet.current?.present()} />
      <BottomSheet ref={sheet}>
        <View style={{ paddingHorizontal: 24, paddingBottom: 24, gap: 16 }}>
          {['가까운 순', '최신순', '포인트 많은 순'].map((order) => (
            <NextButton key={order} isAlone isActive text={order} onPress={() => toast(`${order}으로 정렬했어요.`)} />
          ))}
        </View>
      </BottomSheet>
    </View>
  );
}

function Lock({ pin }: { pin: number[] }) {
  const [outcome, setOutcome] = useState('');
  // Effects run after the first render, so the modal is drawn once before the pin is in the store.
  // With the empty dependency list a changed pin is not written again: another pin needs a new
  // mount.
  useEffect(() => writeAtom(lockPasswordState, pin), []);
  return (
    <>
      <Text>{outcome}</Text>
      <ModalPassword
        isVisible={outcome === ''}
        setCloseState={() => setOutcome('열렸어요')}
        onBack={ignore}
        onLogin={() => setOutcome('로그인으로 갔어요')}
      />
    </>
  );
}

function Policy() {
  const [open, setOpen] = useState<OpenDocument>(Terms.TeenageProtectionPolicy);
  return <PolicyModal modalType={open} setModalType={setOpen} />;
}

function Splash() {
  useEffect(() => writeAtom(isReloadSplashState, true), []);
  return <ReloadSplash />;
}

/**
 * Entries such as Sheet and Lock use hooks, so a caller must mount them as components. Called as
 * plain functions, they would tie their hooks to the caller.
 */
export const overlays: Record<string, () => ReactNode> = {
  tell: () => (
    <Asker
      question={() =>
        tell(
          '서버 연결 실패',
          'API 서버에 연결할 수 없습니다.\n인터넷(Wi-Fi·데이터)을 확인한 뒤 다시 시도해 주세요.\n(위치·GPS 오류와는 별개입니다.)',
        )
      }
    />
  ),
  confirm: () => (
    <Asker question={() => confirm('이벤트를 삭제할까요?', LONG_MESSAGE, { yes: '삭제', destructive: true })} />
  ),
  wordy: () => (
    <Asker
      question={() =>
        confirm('등록을 그만둘까요?', undefined, { yes: '지금까지 쓴 내용 저장하기', no: '계속 작성하기' })
      }
    />
  ),
  menu: () => (
    <Asker
      question={() =>
        ask('어떤 지도로 길찾기를 하시겠습니까?', undefined, [
          { text: '네이버지도' },
          { text: '카카오맵' },
          { text: '구글맵' },
          { text: '주소 복사' },
          { text: '취소', style: 'cancel' },
        ])
      }
    />
  ),
  sheet: Sheet,
  lock: () => <Lock pin={[1, 2, 3, 4]} />,
  // The same lock with an empty array in the store, so there are no digits to compare an entry
  // with.
  lostPin: () => <Lock pin={[]} />,
  policy: Policy,
  splash: Splash,
  busy: () => <LoadingModal isVisible text="메뉴판을 읽고 있어요. 사진이 많으면 조금 더 걸릴 수 있습니다." />,
};
