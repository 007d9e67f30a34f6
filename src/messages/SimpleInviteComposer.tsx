import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { POINT_PER_PARTICIPANT } from '@/core/constants/adPackages';
import { copyText } from '@/platform/clipboard';
import { shareText } from '@/platform/share';
import { HighlightPressable } from '@/ui/controls/HighlightPressable';
import { StoreVoiceInput } from '@/ui/controls/StoreVoiceInput';
import { Text } from '@/ui/controls/Text';
import { TextInput } from '@/ui/controls/TextInput';
import { QUILLORA_TOKENS } from '@/ui/theme/tokens';
import { FullScreenPanel } from '@/ui/workspaceKit/FullScreenPanel';
import { labelOf, type MessageFavorite } from './favourites';
import { buildFriendInvite } from './invitation';
import { buildMessageDraft, LONGEST_DETAILS } from './messageDraft';
import { fieldStyle, Heading, MESSAGE_BLUE, MessageButton, Note, StatusLine } from './parts';
import { useMessageFavorites } from './useMessageFavorites';

const SIGNUP_LABEL = '가입 안내';

type Step = 1 | 2 | 3;
/** How the invitation left. */
type Outcome = 'copy' | 'share';
type Message = Pick<MessageFavorite, 'label' | 'body'>;
/** What a sentence of the member's own is made of, and whether its form is open. */
interface OwnSentence {
  isOpen: boolean;
  details: string;
}

/** Helps a member to invite friends in three steps. It sends nothing itself. */
export function SimpleInviteComposer({ triggerLabel = '초대장 만들기' }: { triggerLabel?: string }) {
  const [isOpen, setIsOpen] = useState(false);
  const [opening, setOpening] = useState(0);
  const [step, setStep] = useState<Step>(1);
  const close = () => setIsOpen(false);
  const start = () => {
    setOpening(opening + 1);
    setStep(1);
    setIsOpen(true);
  };
  return (
    <>
      <MessageButton label={triggerLabel} onPress={start} />
      <FullScreenPanel visible={isOpen} title="친구 초대하기" closeSize={56} maxWidth={680} step={step} onClose={close}>
        {/* Every opening starts afresh. */}
        <Steps key={opening} step={step} setStep={setStep} isOpen={isOpen} onClose={close} />
      </FullScreenPanel>
    </>
  );
}

interface StepsProps {
  step: Step;
  setStep: (step: Step) => void;
  isOpen: boolean;
  onClose: () => void;
}

function Steps({ step, setStep, isOpen, onClose }: StepsProps) {
  const [message, setMessage] = useState<Message>(() => ({ label: SIGNUP_LABEL, body: buildFriendInvite() }));
  const [outcome, setOutcome] = useState<Outcome>('copy');
  const [status, setStatus] = useState('');
  const [ownSentence, setOwnSentence] = useState<OwnSentence>({ isOpen: false, details: '' });
  const { favorites, save } = useMessageFavorites(isOpen);

  const take = (taken: Message, said: string) => {
    setMessage(taken);
    setStatus(said);
    setStep(2);
  };
  const leaveBy = (way: Outcome) => {
    setOutcome(way);
    setStep(3);
  };
  const copy = () =>
    copyText(message.body).then(
      () => leaveBy('copy'),
      () => setStatus('복사하지 못했어요. 한 번 더 눌러 주세요.'),
    );
  const share = async () => {
    const shared = await shareText(message.body);
    if (shared === 'failed') setStatus('공유 앱을 열지 못했어요. 복사를 이용해 주세요.');
    else leaveBy(shared === 'copied' ? 'copy' : 'share');
  };
  const saveFavorite = () =>
    save(message.body, message.label).then(
      () => setStatus('이 문장을 즐겨찾기에 저장했어요.'),
      () => setStatus('문장을 저장하지 못했어요.'),
    );
  const go = (next: Step) => {
    setStatus('');
    setStep(next);
  };

  return (
    <>
      <StepDots step={step} />
      {step === 1 && (
        <SentenceStep
          ownSentence={ownSentence}
          setOwnSentence={setOwnSentence}
          favorites={favorites}
          status={status}
          setStatus={setStatus}
          onTake={take}
        />
      )}
      {step === 2 && (
        <>
          <Title text="어떻게 보낼까요?" note="쉬운 방법 하나만 고르세요." />
          <Chosen message={message} />
          <MessageButton large label="☆ 이 문장 즐겨찾기에 저장" onPress={() => void saveFavorite()} />
          <MessageButton large main label="카카오톡 등 공유하기" onPress={() => void share()} />
          <MessageButton large main label="초대장 복사하기" onPress={() => void copy()} />
          <MessageButton large label="이전" onPress={() => go(1)} />
          <StatusLine text={status} />
        </>
      )}
      {step === 3 && (
        <>
          <Text style={styles.done}>✓</Text>
          <Title
            text={outcome === 'copy' ? '복사했어요!' : '공유창을 열었어요!'}
            note={
              outcome === 'copy' ? '카카오톡에 붙여넣고 친구에게 보내세요.' : '친구를 고르고 보내기 버튼을 눌러 주세요.'
            }
          />
          <View style={styles.box}>
            <Text style={styles.boxText}>{'퀼로라는 자동으로 보내지 않아요.\n마지막 보내기는 직접 눌러요.'}</Text>
          </View>
          <MessageButton large main label="끝" onPress={onClose} />
          <MessageButton large label="다른 방법으로 보내기" onPress={() => go(2)} />
        </>
      )}
    </>
  );
}

interface SentenceStepProps {
  ownSentence: OwnSentence;
  setOwnSentence: (sentence: OwnSentence) => void;
  favorites: MessageFavorite[];
  status: string;
  setStatus: (status: string) => void;
  onTake: (message: Message, status: string) => void;
}

function SentenceStep({ ownSentence, setOwnSentence, favorites, status, setStatus, onTake }: SentenceStepProps) {
  const { isOpen, details } = ownSentence;
  const setDetails = (written: string) => setOwnSentence({ isOpen, details: written });
  const makeCustomInvite = () => {
    const label = labelOf(details) || '내 문장';
    try {
      onTake({ label, body: buildMessageDraft({ details }) }, '새 문장을 만들었어요.');
    } catch {
      setStatus('전하고 싶은 말을 한 줄 적어 주세요.');
    }
  };
  return (
    <>
      <Title text="보낼 문장을 골라요" note="별표 버튼 하나만 누르세요." />
      <HighlightPressable
        accessibilityLabel="즐겨찾기 가입 안내 불러오기"
        opacity={0.8}
        style={styles.signup}
        onPress={() => onTake({ label: SIGNUP_LABEL, body: buildFriendInvite() }, '가입 안내를 불러왔어요.')}
      >
        <Text style={styles.signupText}>★ 가입 안내</Text>
        <Text style={styles.signupNote}>{`접속 → 가입 → +${POINT_PER_PARTICIPANT}P 확인`}</Text>
      </HighlightPressable>
      <MessageButton
        large
        label="다른 문장 만들기"
        onPress={() => {
          setOwnSentence({ isOpen: !isOpen, details });
          setStatus('');
        }}
      />
      {isOpen && (
        <View style={styles.form}>
          <Heading text="전하고 싶은 말을 적거나 말해요" />
          <Note text="예: 단골 고객에게 주말 할인 소식을 친근하게 알려줘." />
          <StoreVoiceInput
            label="전할 말"
            example="이번 주말 전 메뉴 20% 할인"
            onApply={(heard) => setDetails(heard.slice(0, LONGEST_DETAILS))}
          />
          <TextInput
            accessibilityLabel="다른 문장 요청"
            placeholder="예: 친구에게 신메뉴 소식을 짧게 알려줘"
            multiline
            maxLength={LONGEST_DETAILS}
            value={details}
            onChangeText={setDetails}
            style={[fieldStyle.field, fieldStyle.long]}
          />
          <MessageButton large main label="문장 만들기" onPress={makeCustomInvite} />
          <StatusLine text={status} />
        </View>
      )}
      {favorites.length > 0 && <Heading text="내 즐겨찾기" />}
      {favorites.map((favorite) => (
        <MessageButton
          key={favorite.body}
          large
          oneLine
          label={`★ ${favorite.label}`}
          onPress={() => onTake(favorite, `${favorite.label} 문장을 불러왔어요.`)}
        />
      ))}
    </>
  );
}

function Chosen({ message }: { message: Message }) {
  const [isUnfolded, setIsUnfolded] = useState(false);
  return (
    <View style={styles.box}>
      <Text style={styles.boxText}>{`✓ ${message.label} 문장을 불러왔어요`}</Text>
      <HighlightPressable
        aria-expanded={isUnfolded}
        opacity={0.6}
        style={styles.unfold}
        onPress={() => setIsUnfolded(!isUnfolded)}
      >
        <Text style={styles.unfoldText}>{isUnfolded ? '내용 접기' : '내용 보기'}</Text>
      </HighlightPressable>
      {isUnfolded && (
        <Text selectable style={styles.message}>
          {message.body}
        </Text>
      )}
    </View>
  );
}

function StepDots({ step }: { step: Step }) {
  return (
    <View role="img" accessibilityLabel={`${step}단계, 전체 3단계`} style={styles.dots}>
      {[1, 2, 3].map((dot) => (
        <View key={dot} style={[styles.dot, dot <= step && styles.reached, dot === step && styles.here]} />
      ))}
    </View>
  );
}

const Title = ({ text, note }: { text: string; note: string }) => (
  <View>
    <Text role="heading" style={styles.title}>
      {text}
    </Text>
    <Text style={styles.titleNote}>{note}</Text>
  </View>
);

const { colors, spacing } = QUILLORA_TOKENS;

const styles = StyleSheet.create({
  dots: { flexDirection: 'row', justifyContent: 'center', gap: spacing.sm },
  dot: { width: 12, height: 12, borderRadius: 6, backgroundColor: '#D7DFEA' },
  reached: { backgroundColor: MESSAGE_BLUE },
  here: { width: 42 },
  title: { fontSize: 30, lineHeight: 42, fontWeight: '900', textAlign: 'center', color: colors.ink },
  titleNote: { marginTop: 4, fontSize: 18, lineHeight: 27, textAlign: 'center', color: colors.secondary },
  signup: {
    minHeight: 92,
    alignItems: 'center',
    justifyContent: 'center',
    padding: spacing.md,
    borderRadius: 24,
    backgroundColor: MESSAGE_BLUE,
  },
  signupText: { fontSize: 24, lineHeight: 34, fontWeight: '900', color: '#fff' },
  signupNote: { fontSize: 17, lineHeight: 25, fontWeight: '600', color: '#fff' },
  form: { gap: spacing.md },
  box: { gap: spacing.xs, padding: spacing.lg, borderRadius: 20, backgroundColor: colors.infoSurface },
  boxText: { fontSize: 18, lineHeight: 28, fontWeight: '700', textAlign: 'center', color: colors.ink },
  unfold: { minHeight: 48, alignItems: 'center', justifyContent: 'center' },
  unfoldText: { fontSize: 17, fontWeight: '700', color: MESSAGE_BLUE },
  message: { fontSize: 17, lineHeight: 27, color: colors.ink },
  done: { fontSize: 72, lineHeight: 88, fontWeight: '900', textAlign: 'center', color: MESSAGE_BLUE },
});
