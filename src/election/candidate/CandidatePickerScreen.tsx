/*
 * Finds a province, loads its candidates, and lets the member pick one of them before registration
 * goes on. The province comes from the member's location unless one is picked in the sheet, and it
 * decides which list is asked for. The typed text only narrows what is shown of that list, while
 * the choice is kept as an id and looked up in the list itself. Going on hands the chosen
 * candidate and the province over, then opens the next screen with the flow's params.
 */
import { useMemo, useRef, useState } from 'react';
import { ActivityIndicator, ScrollView, StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { useAnswer } from '@/core/loading';
import { CategorySheet } from '@/eventForm/components/CategorySheet';
import { FloatingFooter } from '@/eventForm/components/FloatingFooter';
import { PickerField } from '@/eventForm/components/PickerField';
import { readEventAddParams } from '@/eventForm/routeParams';
import { pageStyles } from '@/eventForm/styles/pageStyles';
import { getNationwideSidoList, normalizeSidoName } from '@/location/koreaRegions';
import { PremiumDraftHeader } from '@/registration/frame/PremiumDraftHeader';
import { EventAddFunnelProgress } from '@/registration/frame/StepProgress';
import { jumpToRegistrationStep } from '@/registration/funnel/stepMoves';
import { useEventAddDraftScreen } from '@/registration/funnel/useEventAddDraftScreen';
import { AboveKeyboard } from '@/ui/controls/AboveKeyboard';
import type { BottomSheetHandle } from '@/ui/controls/BottomSheet';
import { HighlightPressable } from '@/ui/controls/HighlightPressable';
import { RetryButton } from '@/ui/controls/RetryButton';
import { SearchField } from '@/ui/controls/SearchField';
import { Text } from '@/ui/controls/Text';
import { t } from '@/ui/copy/t';
import { Icon } from '@/ui/icons/Icon';
import type { ScreenProps } from '@/ui/navigation/route';
import { useNavigation } from '@/ui/navigation/useNavigation';
import { QUILLORA_TOKENS } from '@/ui/theme/tokens';
import { WORKFLOW_CONTENT_MAX_WIDTH } from '@/ui/workflow/inset';
import type { NecRegistrationCandidate } from '../board/necRegistrationCandidate';
import { buildElectionCandidateFlowParams } from '../identity/candidateData';
import { resolveLocalCandidateLocation } from './localCandidateLocation';
import { loadCandidates, takeCandidate } from './pickedCandidate';

const SCREEN = 'EventAdd0_CandidatePicker';
/**
 * Built once, outside the component, so the sheet gets the same list on every render and the
 * current province can be found in it as the very same object.
 */
const PROVINCES = getNationwideSidoList().map((name) => ({ name, tag: name }));

/** Lets a candidate for governor find themselves in the election commission's list, and begin with what it says. */
export default function CandidatePickerScreen({ route }: ScreenProps<typeof SCREEN>) {
  const navigation = useNavigation();
  const { top } = useSafeAreaInsets();
  // Kept until the route's params change, so the draft, the step jumps and the move onward all
  // work with one object.
  const params = useMemo(() => buildElectionCandidateFlowParams(readEventAddParams(route.params)), [route.params]);
  useEventAddDraftScreen(SCREEN, params);

  const provinces = useRef<Pick<BottomSheetHandle, 'present'>>(null);
  // Empty until a province is picked in the sheet; from then on it wins over the location.
  const [picked, setPicked] = useState('');
  const [typed, setTyped] = useState('');
  const [chosenId, setChosenId] = useState('');
  // A lookup that throws becomes null rather than undefined. That keeps "could not be found" apart
  // from "still looking", which the province below depends on.
  const [here] = useAnswer(
    'here',
    () => resolveLocalCandidateLocation().catch(() => null),
    (found) => found?.ok === true,
  );
  // Without a usable location, the province named in the app's copy is the one to begin with.
  const own = here?.ok ? normalizeSidoName(here.sdName) : t('RM_EVENTADD0_CANDIDATEPICKER_913633EE');
  // While the location is still unknown this is '', and the field shows its placeholder. Once the
  // lookup has ended, well or badly, it is never empty again. A picked province counts at once,
  // even before the lookup ends.
  const province = picked || (here === undefined ? '' : own);
  // The province is the key of the question, so another province means another list. An empty one
  // becomes null, as there is nothing to ask for yet. An answer counts as good only if its failure
  // text is empty; otherwise that text appears with a button to ask again.
  const [list, askAgain] = useAnswer(
    province || null,
    () => loadCandidates(province),
    ({ failure }) => failure === '',
  );
  // Looked up in the whole list, not the narrowed one: a choice stays valid while the search text
  // hides it. After a change of province it is gone, unless the new list has the same id.
  const chosen = list?.candidates.find(({ huboId }) => huboId === chosenId);
  // Blanks around the text and the case of letters don't matter, and an empty text matches
  // everyone. Before the list is there this is undefined, not empty, so the note that nobody has
  // this name doesn't show during loading.
  const shown = list?.candidates.filter(({ name }) => name.toLowerCase().includes(typed.trim().toLowerCase()));

  const goOn = () => {
    // The footer is given a refusal in this case too; the check also tells the type checker that
    // there is a candidate below.
    if (!chosen) return;
    // Comes before the move, so the choice is already handed over when the next screen is asked
    // for.
    takeCandidate(chosen, province);
    // The source stands after the spread so that it replaces one that the params may already
    // carry.
    navigation.navigate('EventAdd0', { ...params, source: 'election_board' });
  };
  return (
    <AboveKeyboard style={pageStyles.screen}>
      <View style={[styles.head, { paddingTop: top }]}>
        <PremiumDraftHeader title={t('FUNNEL_MODE_ELECTION')} onCancel={() => navigation.leave()} />
        <EventAddFunnelProgress
          screen={SCREEN}
          kind="election"
          onStepPress={(step) => void jumpToRegistrationStep(navigation, SCREEN, step, params)}
        />
      </View>
      <ScrollView keyboardShouldPersistTaps="handled" contentContainerStyle={pageStyles.column}>
        <View style={pageStyles.infoBox}>
          <Text style={pageStyles.infoText}>🗄 {t('RM_EVENTADD0_CANDIDATEPICKER_JSX_7BECB4C9')}</Text>
        </View>
        <View style={[pageStyles.card, styles.fields]}>
          <View>
            <Text style={pageStyles.fieldLabel}>{t('RM_EVENTADD0_CANDIDATEPICKER_71FC4BD6')}</Text>
            <Text style={pageStyles.optionTitle}>{t('RM_EVENTADD0_CANDIDATEPICKER_67399F75')}</Text>
            <Text style={pageStyles.hint}>{t('RM_EVENTADD0_CANDIDATEPICKER_JSX_A36FB5C5')}</Text>
          </View>
          <PickerField
            label={t('RM_EVENTADD0_7B25E92B')}
            value={province}
            placeholder="내 지역을 찾고 있어요…"
            onPress={() => provinces.current?.present()}
          />
          <View>
            <Text style={pageStyles.fieldLabel}>{t('RM_EVENTADD0_CANDIDATEPICKER_JSX_67A2EB5E')}</Text>
            <View style={styles.search}>
              <SearchField label={t('RM_EVENTADD0_CANDIDATEPICKER_84A4422C')} text={typed} onChange={setTyped} />
            </View>
          </View>
        </View>
        {list === undefined && <ActivityIndicator size="large" color={colors.accent} />}
        {!!list?.failure && (
          <View style={styles.failure}>
            <Text style={styles.note}>{list.failure}</Text>
            <RetryButton onPress={askAgain} />
          </View>
        )}
        {shown?.length === 0 && !list?.failure && <Text style={styles.note}>이 이름의 후보가 없습니다.</Text>}
        {shown?.map((candidate) => (
          <ListedCandidate
            key={candidate.huboId}
            candidate={candidate}
            isChosen={candidate === chosen}
            onChoose={() => setChosenId(candidate.huboId)}
          />
        ))}
      </ScrollView>
      <FloatingFooter onBack={() => navigation.leave()} onNext={goOn} refusal={chosen ? '' : '후보를 선택해 주세요.'} />
      <CategorySheet
        ref={provinces}
        title="선거구(시·도)"
        text="광역단체장 선거 기준 시·도를 선택하세요."
        categories={PROVINCES}
        category={PROVINCES.find(({ name }) => name === province) ?? ''}
        onChoose={({ name }) => setPicked(name)}
      />
    </AboveKeyboard>
  );
}

interface ListedCandidateProps {
  candidate: NecRegistrationCandidate;
  /**
   * Compared by identity with the chosen candidate, which works because filtering the list keeps
   * its objects.
   */
  isChosen: boolean;
  onChoose: () => void;
}

/**
 * One row of the list, announced as a radio button with name and party. A ballot number of 0 means
 * there is none yet, so a dash is shown in its place.
 */
const ListedCandidate = ({ candidate: { sggNumber, name, partyName }, isChosen, onChoose }: ListedCandidateProps) => (
  <HighlightPressable
    accessibilityRole="radio"
    accessibilityLabel={`${name}, ${partyName}`}
    aria-checked={isChosen}
    opacity={0.8}
    style={[pageStyles.option, styles.candidate, isChosen && pageStyles.optionChosen]}
    onPress={onChoose}
  >
    <Text style={[styles.number, isChosen && pageStyles.optionTitleChosen]}>{sggNumber > 0 ? sggNumber : '—'}</Text>
    <View style={styles.names}>
      <Text style={pageStyles.optionTitle}>{name}</Text>
      <Text style={pageStyles.optionText}>{partyName}</Text>
    </View>
    {isChosen && <Icon name="check" color={colors.accent} />}
  </HighlightPressable>
);

/**
 * The components above read these only while rendering, after the whole module has run; the styles
 * below need them right away, so this line has to stay before them.
 */
const { colors, spacing } = QUILLORA_TOKENS;

const styles = StyleSheet.create({
  head: { width: '100%', maxWidth: WORKFLOW_CONTENT_MAX_WIDTH, alignSelf: 'center' },
  fields: { gap: 20 },
  search: { flexDirection: 'row' },
  failure: { alignItems: 'center', gap: spacing.md },
  note: { fontSize: 15, lineHeight: 23, textAlign: 'center', color: colors.secondary },
  candidate: { flexDirection: 'row', alignItems: 'center', gap: spacing.lg },
  number: { minWidth: 32, fontSize: 20, lineHeight: 29, fontWeight: '800', textAlign: 'center', color: colors.ink },
  names: { flex: 1 },
});
