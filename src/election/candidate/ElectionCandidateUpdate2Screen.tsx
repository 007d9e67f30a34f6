/*
 * Lets a candidate take or choose a symbol, optimizes it on the phone, has the server crop it and
 * puts the result in the form's logo field. Choose hands the picture to take, which runs prepare
 * while the loading modal is up. A prepared symbol opens the celebration, and its end calls goOn,
 * the same function that Next calls. If returnToPreview takes the candidate back, neither the
 * celebration nor the move to the next page follows.
 */
import { useState } from 'react';
import { StyleSheet } from 'react-native';
import { pickPictures } from '@/core/images/pickPictures';
import { optimizeElectionSymbolBeforeUpload } from '@/core/images/prepare';
import { ask, tell } from '@/core/notice';
import { messageOf } from '@/core/values/messageOf';
import { pageStyles } from '@/eventForm/styles/pageStyles';
import { useFormField } from '@/eventForm/useForm';
import type { Picture as Picked } from '@/platform/pictures';
import { StepFrame } from '@/registration/frame/StepFrame';
import { flushRegistrationDraftBeforeNav, returnToPreview } from '@/registration/funnel/stepMoves';
import { useStepRefusal } from '@/registration/funnel/useStepRefusal';
import { HighlightPressable } from '@/ui/controls/HighlightPressable';
import { LoadingModal } from '@/ui/controls/Loading';
import { Picture } from '@/ui/controls/Picture';
import { Text } from '@/ui/controls/Text';
import type { ScreenProps } from '@/ui/navigation/route';
import { useNavigation } from '@/ui/navigation/useNavigation';
import { QUILLORA_TOKENS } from '@/ui/theme/tokens';
import { useOnceAtATime } from '@/ui/useOnce';
import { navigateElectionCandidatePage2ToEventAdd1 } from '../identity/candidateData';
import { ElectionCandidateSymbolCompleteModal } from './ElectionCandidateSymbolCompleteModal';
import { smartCropElectionSymbolOnServer } from './symbol';
import { useCandidateFlow } from './useCandidateFlow';

const ELECTION_STEP2_PAGE_TITLE = '후보자 등록 페이지 2';

/**
 * The order has to match the buttons in choose, because the answer of ask is used as an index: 0
 * gives camera, 1 gives library, and 2, the cancel button, gives undefined.
 */
const SOURCES = ['camera', 'library'] as const;

const FAILED = { title: '심볼 업로드', message: '이미지를 불러오는 중 오류가 발생했습니다.' };
/**
 * Keyed by the entries of SOURCES, so that choose can look up the right text; another source needs
 * its own entry here.
 */
const REFUSED = {
  camera: { title: '안내', message: '카메라 권한이 필요합니다. 설정에서 권한을 허용해 주세요.' },
  library: { title: '안내', message: '갤러리 권한이 필요합니다. 설정에서 권한을 허용해 주세요.' },
};

/** The picture by which voters know the candidate. */
export default function ElectionCandidateUpdate2Screen({
  route,
}: ScreenProps<'PartyLogoUpload' | 'ElectionCandidateUpdate2'>) {
  // The page has two routes, and one rule.
  const flow = { ...useCandidateFlow(route), refusal: useStepRefusal('ElectionCandidateUpdate2', true) };
  const navigation = useNavigation();
  const [symbol, setSymbol] = useFormField('logo');
  const [isCelebrating, setIsCelebrating] = useState(false);
  /** Ends the waiting for the server: the symbol is good enough as the phone made it. */
  const [doWithout, setDoWithout] = useState<() => void>();

  const goOn = async () => {
    // The celebration doesn't unmount itself and relies on its onEnd, which is this function, to
    // do so. After a press on Next the flag is false already.
    setIsCelebrating(false);
    if (await returnToPreview(navigation, flow.params)) return;
    const kept = await flushRegistrationDraftBeforeNav(flow.params, 'next_PartyLogoUpload');
    // If the flush gives no params, the candidate stays on this page and can press Next again.
    if (kept) navigateElectionCandidatePage2ToEventAdd1(navigation, kept);
  };
  const prepare = async (picture: Picked) => {
    const { uri } = await optimizeElectionSymbolBeforeUpload(picture);
    // React calls a function given to a state setter, so the outer arrow is there to return the
    // one to be stored. Without it, resolve(null) would run during the state update and the server
    // would lose the race at once.
    const isEnough = new Promise<null>((resolve) => setDoWithout(() => () => resolve(null)));
    // The first to settle wins: the server's crop, or null from closing the modal. Null falls back
    // to uri, the picture as the phone optimized it. Closing doesn't cancel the request, but a
    // late answer is ignored. If the server's call rejects first, the catch in take handles it and
    // the former symbol stays.
    setSymbol((await Promise.race([smartCropElectionSymbolOnServer(uri), isEnough])) ?? uri);
    if (!(await returnToPreview(navigation, flow.params))) setIsCelebrating(true);
  };
  // The modal's onClose is undefined until prepare has set doWithout, so the optimizing on the
  // phone can't be skipped. The finally clears it after success and failure alike; otherwise the
  // next picture would start with a closer that belongs to the last one.
  const [take, isBusy] = useOnceAtATime((picture: Picked) =>
    prepare(picture)
      .catch((error) => {
        console.warn('[ELECTION_CANDIDATE_UPDATE2][SYMBOL_PREPROCESS]', messageOf(error));
        void tell('심볼 업로드', '이미지를 처리하는 중 오류가 발생했습니다. 다시 시도해 주세요.');
      })
      .finally(() => setDoWithout(undefined)),
  );
  const choose = async () => {
    const buttons = [{ text: '카메라' }, { text: '갤러리' }, { text: '취소', style: 'cancel' as const }];
    const source = SOURCES[await ask('후보자 심볼', '카메라 또는 갤러리에서 심볼을 선택하세요.', buttons)];
    // Cancel leaves source undefined, so the list is empty, picture is undefined and the symbol
    // stays as it was. A pick that yields no picture ends the same way.
    const [picture] = source ? await pickPictures(source, { refused: REFUSED[source], failed: FAILED }) : [];
    if (picture) take(picture);
  };

  return (
    <StepFrame
      flow={flow}
      title={ELECTION_STEP2_PAGE_TITLE}
      question="후보자 심볼을 등록해주세요"
      nextText={symbol ? '선거 홍보 등록으로 이동' : '심볼 등록 후 계속'}
      onNext={goOn}
      showExecutivePreview={false}
    >
      <HighlightPressable accessibilityLabel="후보자 심볼 업로드" style={styles.box} opacity={0.85} onPress={choose}>
        {symbol ? (
          <Picture source={{ uri: symbol }} accessibilityLabel="후보자 심볼" contentFit="cover" style={styles.symbol} />
        ) : (
          <Text style={styles.invitation}>+ 심볼 업로드</Text>
        )}
      </HighlightPressable>
      <Text style={[pageStyles.hint, styles.hint]}>카메라·갤러리 선택 시 512px 정사각형으로 자동 최적화됩니다.</Text>
      <LoadingModal isVisible={isBusy} text="AI가 심볼을 자동 최적화하는 중입니다..." onClose={doWithout} />
      {isCelebrating && <ElectionCandidateSymbolCompleteModal onEnd={goOn} />}
    </StepFrame>
  );
}

const { colors } = QUILLORA_TOKENS;

const styles = StyleSheet.create({
  box: {
    width: 200,
    height: 200,
    alignSelf: 'center',
    alignItems: 'center',
    justifyContent: 'center',
    borderWidth: 2,
    borderStyle: 'dashed',
    borderColor: colors.accent,
    borderRadius: 20,
    backgroundColor: colors.surface,
    overflow: 'hidden',
  },
  symbol: { width: '100%', height: '100%' },
  invitation: { fontSize: 16, lineHeight: 23, fontWeight: '700', color: colors.accent },
  hint: { textAlign: 'center' },
});
