import { useIsFocused } from '@react-navigation/native';
import { useEffect, useEffectEvent, useState } from 'react';
import { StyleSheet, useWindowDimensions, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { CandidateLine } from '@/advertiser/CandidateLine';
import { confirm } from '@/core/notice';
import { useIsInFront } from '@/core/useIsInFront';
import { useIsTyping } from '@/core/useIsTyping';
import { AboveKeyboard } from '@/ui/controls/AboveKeyboard';
import { HighlightPressable } from '@/ui/controls/HighlightPressable';
import { CancelButton } from '@/ui/controls/IconButtons';
import { Picture } from '@/ui/controls/Picture';
import { Text } from '@/ui/controls/Text';
import { t } from '@/ui/copy/t';
import type { ScreenProps } from '@/ui/navigation/route';
import { useNavigation } from '@/ui/navigation/useNavigation';
import { listColumn } from '@/ui/theme/pageColumn';
import { QUILLORA_TOKENS } from '@/ui/theme/tokens';
import { WorkflowHeader } from '@/ui/workflow/WorkflowHeader';
import { AgentInput } from './AgentInput';
import { Answers } from './Answers';
import { createConversation } from './conversation';
import { ListeningSign } from './ListeningSign';
import { Messages } from './Messages';
import { fillFromKiosk, isAgentsRegistration } from './ownRegistration';

/** In a lower window the conversation needs all the room. */
const LOWEST = 500;

const ASK = { yes: t('RM_ADVERTISERAGENT_38D9FFC3'), no: t('COMMON_CANCEL') };

/** An advertiser tells of their shop and their event, aloud or in writing, and finds the registration filled. */
export default function AdvertiserAgentScreen({ route }: ScreenProps<'AdvertiserAgentScreen'>) {
  const navigation = useNavigation();
  const insets = useSafeAreaInsets();
  const isTyping = useIsTyping();
  const isLow = useWindowDimensions().height < LOWEST;
  const [params] = useState(() => route.params ?? {});
  const [agent] = useState(() => createConversation(params));
  const [now, setNow] = useState(agent.opening);
  const {
    messages,
    answers,
    offer,
    promptIndex,
    hasConsent,
    isListening,
    isCandidate,
    isLost,
    campaign,
    oneSentence,
    caption,
  } = now;

  const isFocused = useIsFocused();
  const isAppInFront = useIsInFront();
  const isSeen = isFocused && isAppInFront;
  useEffect(() => agent.follow(setNow), [agent]);
  useEffect(() => (isSeen ? agent.enter() : undefined), [agent, isSeen]);

  const askForMicrophone = useEffectEvent(async () => {
    if (await confirm('', t('RM_ADVERTISERAGENT_CBDE21D2'), ASK)) agent.handleConsent();
  });
  useEffect(() => {
    if (params.consentRequired) void askForMicrophone();
  }, [params]);

  const openElection = () => navigation.push('ElectionList');
  const register = () => {
    if (agent.asksFirst()) return;
    // The registration from which the member came shows the shop as they have told it here.
    if (params.entry === 'register' && navigation.canGoBack()) return navigation.goBack();
    fillFromKiosk();
    navigation.push('OneClickOnboarding', {
      from: 'advertiser_agent',
      mode: 'existing_advertiser_ai',
      isAgreed: isAgentsRegistration(),
    });
  };
  const hasBegun = now.isTold || promptIndex >= 0 || oneSentence?.stage === 'complete';

  return (
    <AboveKeyboard style={[styles.page, { paddingTop: insets.top }]}>
      <WorkflowHeader
        title={t('RM_ADVERTISERAGENT_3109192C')}
        left={<CancelButton />}
        right={
          campaign?.status === 'pending_review' && (
            <HeaderButton text={t('RM_ADVERTISERAGENT_51C77E58')} onPress={agent.approve} />
          )
        }
      />
      {!isTyping && !isLow && <ListeningSign isListening={isListening} />}
      {oneSentence && hasConsent && !isTyping && (
        <View style={styles.notice}>
          <Picture source={require('@/assets/smallIcon.webp')} style={styles.appIcon} />
          <Text style={styles.noticeText}>{t('RM_ADVERTISERAGENT_F535DEF6')}</Text>
        </View>
      )}
      {oneSentence && caption !== '' && <Text style={styles.caption}>{caption}</Text>}
      <View style={styles.messages}>
        <Messages messages={messages} />
      </View>
      {answers.length > 0 && <Answers answers={answers} onAnswer={agent.handleSend} />}
      {!isTyping && answers.length === 0 && offer !== '' && <Text style={styles.offer}>{offer}</Text>}
      {!isTyping && isLost && !now.isTold && (
        <View style={styles.elsewhere}>
          <CandidateLine onPress={openElection} />
        </View>
      )}
      {!isTyping && (
        <View style={styles.actions}>
          {isCandidate && <ActionButton key="election" text="선거판 열기" onPress={openElection} />}
          {hasBegun && <ActionButton key="register" text="이대로 등록하기" onPress={register} />}
          {!hasBegun && !isCandidate && !oneSentence && (
            <ActionButton key="begin" text={t('RM_ADVERTISERAGENT_6707FC6A')} onPress={agent.startOnboarding} />
          )}
          {oneSentence?.stage !== 'complete' && (
            <ActionButton
              key={hasConsent ? 'stop' : 'listen'}
              isPlain
              text={hasConsent ? '마이크 끄기' : t('RM_ADVERTISERAGENT_68520209')}
              onPress={hasConsent ? agent.stopListening : agent.handleConsent}
            />
          )}
        </View>
      )}
      {/* The page can't keep this room: its own end belongs to the keyboard. */}
      <View style={{ paddingBottom: insets.bottom }}>
        <AgentInput onSend={agent.handleSend} />
      </View>
    </AboveKeyboard>
  );
}

interface ButtonProps {
  text: string;
  onPress: () => void;
}

const HeaderButton = ({ text, onPress }: ButtonProps) => (
  <HighlightPressable opacity={0.5} style={styles.headerButton} onPress={onPress}>
    <Text style={styles.headerText}>{text}</Text>
  </HighlightPressable>
);

const ActionButton = ({ text, onPress, isPlain = false }: ButtonProps & { isPlain?: boolean }) => (
  <HighlightPressable opacity={0.8} style={[styles.action, isPlain && styles.plainAction]} onPress={onPress}>
    <Text style={[styles.actionText, isPlain && styles.plainText]}>{text}</Text>
  </HighlightPressable>
);

const { colors, layout, radius } = QUILLORA_TOKENS;

const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: colors.surface },
  headerButton: { minWidth: layout.touchTarget, minHeight: layout.touchTarget, justifyContent: 'center' },
  headerText: { fontSize: 16, lineHeight: 22, fontWeight: '800', textAlign: 'right', color: colors.accent },
  notice: {
    ...listColumn,
    flexDirection: 'row',
    alignItems: 'center',
    gap: 10,
    paddingHorizontal: 16,
    paddingBottom: 10,
  },
  appIcon: { width: 36, height: 36, borderRadius: 10 },
  noticeText: { flex: 1, fontSize: 14, lineHeight: 20, color: colors.secondary },
  caption: {
    ...listColumn,
    paddingHorizontal: 16,
    paddingBottom: 12,
    fontSize: 24,
    lineHeight: 32,
    fontWeight: '800',
    textAlign: 'center',
    color: colors.ink,
  },
  messages: { flex: 1, backgroundColor: colors.background },
  offer: {
    ...listColumn,
    paddingTop: 10,
    paddingHorizontal: 16,
    fontSize: 15,
    lineHeight: 21,
    fontWeight: '700',
    textAlign: 'center',
    color: colors.ink,
  },
  elsewhere: { ...listColumn, paddingHorizontal: 16 },
  actions: { ...listColumn, flexDirection: 'row', gap: 8, paddingTop: 10, paddingHorizontal: 12 },
  action: {
    flex: 1,
    minHeight: 48,
    alignItems: 'center',
    justifyContent: 'center',
    paddingHorizontal: 12,
    paddingVertical: 8,
    borderWidth: 1,
    borderColor: colors.accent,
    borderRadius: radius.input,
    backgroundColor: colors.accent,
  },
  plainAction: { backgroundColor: colors.surface },
  actionText: { fontSize: 15, lineHeight: 20, fontWeight: '800', textAlign: 'center', color: '#fff' },
  plainText: { color: colors.accent },
});
