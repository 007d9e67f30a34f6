/*
 * Leads a new member through a welcome, the choice of a town and the choice of interests.
 * useOnboarding holds the step, the town and the interests, and each step component reads from
 * that one object and calls back into it. The page itself keeps just the town text that is being
 * typed, until it is submitted. Every step can be put off: by the footer's back button on the
 * first, and by a separate link on the later two.
 */
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { AuthButton } from '@/auth/login/AuthButton';
import { AuthField } from '@/auth/login/AuthField';
import { useInputScroll } from '@/auth/login/inputScroll';
import { useAtomValue } from '@/core/atoms/hooks';
import { nameState } from '@/core/atoms/member';
import { HighlightPressable } from '@/ui/controls/HighlightPressable';
import { Text } from '@/ui/controls/Text';
import { Icon } from '@/ui/icons/Icon';
import type { ScreenProps } from '@/ui/navigation/route';
import { QUILLORA_TOKENS } from '@/ui/theme/tokens';
import { Desc } from './form/Desc';
import { INTERESTS, MOST_INTERESTS } from './onboarding';
import { SignupFrame } from './SignupFrame';
import { signupStyles } from './styles';
import { useOnboarding } from './useOnboarding';

/**
 * One entry for each step, in order. The footer texts and the bodies below are matched to the same
 * numbers 1 to 3, so a step can't be added or moved here alone.
 */
const STAGES = ['환영', '동네 선택', '관심사'] as const;

/**
 * Taken from the hook itself, so the step components follow whatever it returns without a second
 * definition to keep in line.
 */
type Onboarding = ReturnType<typeof useOnboarding>;

/** Asks a new member where they live and what they like, so that they are told of what fits. */
export default function OnboardingScreen({ route }: ScreenProps<'OnboardingWelcome'>) {
  const onboarding = useOnboarding();
  const { scrollProps } = useInputScroll();
  const { step } = onboarding;
  // Steps count from 1 and the array of button texts from 0, hence step - 1: step 2 reads index 1,
  // '다음'. On step 1 the back button is already labelled '나중에', which is why the skip link of the
  // same name is drawn only from step 2 on.
  return (
    <SignupFrame
      title="시작 설정"
      process="시작 설정"
      stages={STAGES}
      stage={step}
      footer={{
        onBack: onboarding.goBack,
        backText: step === 1 ? '나중에' : '이전',
        onNext: onboarding.goOn,
        nextText: ['시작하기', '다음', '완료'][step - 1],
        isNextActive: onboarding.isStepReady,
      }}
      busy={onboarding.isSaving && '저장하는 중입니다.'}
      scrollProps={scrollProps}
    >
      {step === 1 && <Welcome userName={route.params?.userName} />}
      {step === 2 && <TownStep onboarding={onboarding} />}
      {step === 3 && <InterestStep onboarding={onboarding} />}
      {step > 1 && (
        <HighlightPressable opacity={0.6} style={styles.skip} onPress={() => void onboarding.skip()}>
          <Text style={signupStyles.hint}>나중에</Text>
        </HighlightPressable>
      )}
    </SignupFrame>
  );
}

function Welcome({ userName }: { userName?: string }) {
  // Uses || rather than ??, so an empty name falls through like a missing one: with '' in the atom
  // and no userName in the route, the greeting reads '사용자님'. The stored name wins over the one
  // from the route.
  const name = useAtomValue(nameState) || userName || '사용자';
  return (
    <View style={styles.welcome}>
      <Text style={styles.party}>🎉</Text>
      <Text accessibilityRole="header" style={signupStyles.title}>
        가입을 환영합니다!
      </Text>
      <Text style={styles.name}>{name}님</Text>
      <Text style={[signupStyles.text, styles.centred]}>{'우리동네를 설정하고\n맞춤 소식을 받아보세요'}</Text>
      <View style={styles.plan}>
        <Text style={[signupStyles.text, styles.centred]}>
          {'📍 위치 설정 → 🎯 관심사 선택\n단 2단계만 완료하면 준비 끝!'}
        </Text>
      </View>
    </View>
  );
}

/**
 * Offers two ways to a town, by position or by name, which both end in the same town object. An
 * empty address means that none is set yet and hides the card; a position on the town labels it as
 * the current location, its absence as an address that was set.
 */
function TownStep({ onboarding }: { onboarding: Onboarding }) {
  const { town, isLocating } = onboarding;
  // Local on purpose of scope: half-typed text isn't a town, and reaches useOnboarding only
  // through search. It is lost when the step is left, as the component is unmounted then.
  const [typed, setTyped] = useState('');
  const text = typed.trim();

  // Shared by the keyboard's submit and the search button. The button is disabled without text but
  // the keyboard isn't, so the check for blank input has to stay in here.
  function search(): void {
    if (!text) return;
    // Clears the field before the lookup has finished. typeTown still gets the right words,
    // because text is a constant of this render: for ' 역삼동 ' it is passed '역삼동'.
    setTyped('');
    void onboarding.typeTown(text);
  }

  return (
    <View style={signupStyles.step}>
      <Desc title="우리동네 설정" content="동네 소식과 행사를 받아볼 지역을 설정해주세요." />
      <AuthButton
        isQuiet
        disabled={isLocating}
        text={isLocating ? '📍 위치 확인 중...' : '📍 현재 위치 사용'}
        onPress={() => void onboarding.locate()}
      />
      {town.address !== '' && (
        <View style={styles.card}>
          <Text style={signupStyles.hint}>{town.position ? '현재 위치' : '설정된 주소'}</Text>
          <Text style={styles.cardTitle}>{town.address}</Text>
        </View>
      )}
      <Text style={[signupStyles.hint, styles.centred]}>또는</Text>
      <AuthField
        label="주소로 검색"
        placeholder="동네 이름을 입력하세요"
        returnKeyType="search"
        value={typed}
        onChangeText={setTyped}
        onSubmitEditing={search}
      />
      <AuthButton disabled={!text} text="검색" onPress={search} />
    </View>
  );
}

/**
 * Shows how many interests are chosen against MOST_INTERESTS, but doesn't hold anybody to that
 * limit: a press goes to toggle whatever the count is, and the rows stay pressable when it is
 * reached.
 */
function InterestStep({ onboarding: { interests, toggle } }: { onboarding: Onboarding }) {
  return (
    <View style={signupStyles.step}>
      <Desc title="관심사 선택" content="추천 관심사가 자동 선택되었습니다. 원하시면 변경하세요." />
      <Text
        style={signupStyles.hint}
      >{`최대 ${MOST_INTERESTS}개까지 선택 가능 (${interests.length}/${MOST_INTERESTS})`}</Text>
      {INTERESTS.map(({ id, title, icon, text }) => {
        // One flag sets the checked state for screen readers, the highlighted card and the tick
        // icon, so that they can't disagree.
        const isChosen = interests.includes(id);
        return (
          <HighlightPressable
            key={id}
            accessibilityRole="checkbox"
            aria-checked={isChosen}
            accessibilityLabel={title}
            opacity={0.7}
            style={[styles.card, styles.interest, isChosen && styles.chosen]}
            onPress={() => toggle(id)}
          >
            <Text style={styles.icon}>{icon}</Text>
            <View style={styles.interestText}>
              <Text style={styles.cardTitle}>{title}</Text>
              <Text style={signupStyles.hint}>{text}</Text>
            </View>
            {isChosen && <Icon name="check-circle" color={colors.brandPrimary} />}
          </HighlightPressable>
        );
      })}
    </View>
  );
}

/**
 * Declared below the components that use it, which works because they read it when they render,
 * after the module has run. The style sheet beneath reads it at once, so this line has to stay
 * above it.
 */
const { colors } = QUILLORA_TOKENS;

/**
 * In a chosen row, chosen comes after card in the style array, so its border colour replaces the
 * one from card while width and radius stay.
 */
const styles = StyleSheet.create({
  centred: { textAlign: 'center' },
  skip: { minHeight: 44, alignSelf: 'center', justifyContent: 'center', paddingHorizontal: 20 },
  welcome: { alignItems: 'center', gap: 10, paddingTop: 24 },
  party: { fontSize: 56, lineHeight: 72 },
  name: { fontSize: 18, fontWeight: '700', color: colors.ink },
  plan: { marginTop: 12, padding: 20, borderRadius: 14, backgroundColor: colors.brandSurface },
  card: { padding: 14, borderWidth: 1, borderColor: colors.border, borderRadius: 14 },
  cardTitle: { fontSize: 16, lineHeight: 24, fontWeight: '700', color: colors.ink },
  interest: { flexDirection: 'row', alignItems: 'center', gap: 12 },
  chosen: { borderColor: colors.brandPrimary, backgroundColor: colors.brandSurface },
  icon: { fontSize: 26, lineHeight: 34 },
  interestText: { flex: 1 },
});
