/*
 * Lists the candidates who promote themselves around the browsed place, with a search field above
 * the cards and a button for adding an event. What is typed lives in filter, and only ask copies
 * it into asked, from which the request is built, so typing alone leaves the shown list as it is.
 * The answer is undefined while loading, null when it failed and otherwise an array. Each card
 * leads to ElectionDetail with its candidate's rmId.
 */
import { useState } from 'react';
import { ActivityIndicator, FlatList, StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { useAnswer } from '@/core/loading';
import { AuthorMark } from '@/event/candidates/AuthorMark';
import { aboutReward } from '@/event/candidates/rewardLock';
import { useBrowsedPlace } from '@/location/browsedPlace';
import { RewardMarketAddEvent } from '@/registration/entry/RegisterFab';
import { AboveKeyboard } from '@/ui/controls/AboveKeyboard';
import { HighlightPressable } from '@/ui/controls/HighlightPressable';
import { RetryButton } from '@/ui/controls/RetryButton';
import { Text } from '@/ui/controls/Text';
import { TextInput } from '@/ui/controls/TextInput';
import { t } from '@/ui/copy/t';
import { useNavigation } from '@/ui/navigation/useNavigation';
import { TopView } from '@/ui/settings/TopView';
import { listColumn } from '@/ui/theme/pageColumn';
import { QUILLORA_TOKENS } from '@/ui/theme/tokens';
import { StatusChip } from '@/ui/workspaceKit/cards';
import { PrimaryCTA } from '@/ui/workspaceKit/PrimaryCTA';
import { CandidatePhoto } from '../board/CandidatePhoto';
import { candidateListRequest, loadPromotedCandidates, type PromotedCandidate } from './promotedCandidates';

/** The last card can be scrolled out from under the button. */
const BELOW_BUTTON = 120;

/** The candidates who promote themselves where the member browses, and the way for others to do so too. */
export default function ElectionListScreen() {
  // Added to BELOW_BUTTON at the end of the list: an inset of 34 makes a padding of 154.
  const { bottom } = useSafeAreaInsets();
  // Its coordinate and nationwide flag go into the request; its address only puts the rows in
  // order after they have arrived.
  const place = useBrowsedPlace();
  const [filter, setFilter] = useState('');
  // What was last asked for, apart from what is being typed. The counter tells a repeated question
  // from the one before, even when the filter is the same.
  const [asked, setAsked] = useState({ filter: '', tries: 0 });
  // Built from asked.filter, not from filter; the text is trimmed there, and a blank one sends no
  // region.
  const request = candidateListRequest(place, asked.filter);
  // The key holds all that the answer depends on. Pressing refresh with the same filter turns "0
  // …" into "1 …" and so asks again. The address is named separately because it isn't part of the
  // request, yet decides the order.
  const [candidates] = useAnswer(`${asked.tries} ${place.address} ${JSON.stringify(request)}`, (isSeen) =>
    loadPromotedCandidates(request, place.address, isSeen),
  );
  // Shared by the keyboard's search key, the refresh button and the retry button, so retrying also
  // takes up whatever has been typed since.
  const ask = () => setAsked({ filter, tries: asked.tries + 1 });

  // Loading, failure and an empty region all give the FlatList no rows, and its empty component
  // tells them apart by undefined, null and []. The header is passed as an element: an inline
  // component would be a new type on each render, and the field would lose its focus with every
  // letter. Handled taps let the buttons react while the keyboard is open.
  return (
    <AboveKeyboard style={styles.page}>
      <TopView title={t('RM_ELECTIONLIST_JSX_8651E049')} />
      <FlatList
        data={candidates ?? []}
        keyExtractor={({ rmId }) => rmId}
        renderItem={({ item }) => <Card candidate={item} />}
        keyboardShouldPersistTaps="handled"
        contentContainerStyle={[styles.list, { paddingBottom: bottom + BELOW_BUTTON }]}
        ListHeaderComponent={
          <View style={styles.head}>
            <Text style={styles.notice}>
              {aboutReward(t('RM_ELECTIONLIST_JSX_F486E479')) || '승인된 선거 이벤트만 표시됩니다.'}
            </Text>
            <Text style={styles.label}>{t('RM_ELECTIONLIST_JSX_1823295D')}</Text>
            <TextInput
              accessibilityLabel={t('RM_ELECTIONLIST_JSX_1823295D')}
              placeholder={t('RM_ELECTIONLIST_F19EFF82')}
              value={filter}
              autoCorrect={false}
              returnKeyType="search"
              style={styles.field}
              onChangeText={setFilter}
              onSubmitEditing={ask}
            />
            <PrimaryCTA secondary icon="refresh" label={t('RM_ELECTIONLIST_JSX_F3CD3A74')} onPress={ask} />
          </View>
        }
        ListEmptyComponent={
          <View style={styles.empty}>
            {candidates === undefined ? (
              <ActivityIndicator size="large" accessibilityLabel="불러오는 중" color={colors.brandPrimary} />
            ) : (
              <Text aria-live="polite" style={styles.text}>
                {t(candidates ? 'RM_ELECTIONLIST_JSX_01C14603' : 'RM_ELECTIONDETAIL_JSX_6D3C8B9C')}
              </Text>
            )}
            {candidates === null && <RetryButton onPress={ask} />}
          </View>
        }
      />
      <RewardMarketAddEvent currentTab="election" />
    </AboveKeyboard>
  );
}

/**
 * Fixed, so the column of texts beside the photo takes whatever width remains.
 */
const PHOTO_SIZE = 88;

/**
 * One candidate of the list. Office, election name, summary and reward policy are empty strings
 * where the row doesn't tell them, and their lines are then left out without a gap.
 */
function Card({ candidate }: { candidate: PromotedCandidate }) {
  const { rmId, picture, name, isFromCommission, subtitle, office, electionName, rewardPolicy, summary, author } =
    candidate;
  const navigation = useNavigation();
  /** Who stands beside the name, and needn't be named again above the words. */
  const holder = isFromCommission ? 'commission' : 'candidate';
  // Comparing with '' gives false, which React renders as nothing, whereas a bare empty string
  // would itself land inside a View. The author is marked only where it differs from the holder: a
  // candidate's own summary goes without a mark, one by 'draft' gets it. Commission rows have
  // 'commission' on both sides.
  return (
    <HighlightPressable opacity={0.7} style={styles.card} onPress={() => navigation.push('ElectionDetail', { rmId })}>
      <CandidatePhoto address={picture} size={PHOTO_SIZE} />
      <View style={styles.texts}>
        <View style={styles.nameRow}>
          <Text numberOfLines={1} style={styles.name}>
            {name}
          </Text>
          <StatusChip label={isFromCommission ? t('RM_ELECTIONLIST_JSX_9DA6AA33') : '후보자 측 등록'} />
        </View>
        <Text numberOfLines={2} style={styles.text}>
          {subtitle}
        </Text>
        {office !== '' && <Text style={styles.office}>{office}</Text>}
        {electionName !== '' && <Text style={styles.text}>{electionName}</Text>}
        {summary !== '' && (
          <View style={styles.said}>
            {author !== holder && <AuthorMark author={author} />}
            <Text numberOfLines={3} style={styles.summary}>
              {summary}
            </Text>
          </View>
        )}
        {rewardPolicy !== '' && (
          <Text numberOfLines={2} style={styles.policy}>
            {rewardPolicy}
          </Text>
        )}
      </View>
    </HighlightPressable>
  );
}

const { colors, radius, spacing } = QUILLORA_TOKENS;

/**
 * In nameRow the name may shrink and the row may wrap, so a long name doesn't push the chip out of
 * the card.
 */
const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: colors.background },
  list: { ...listColumn, gap: spacing.md, paddingHorizontal: spacing.lg },
  head: { gap: spacing.sm },
  notice: {
    padding: spacing.md,
    borderRadius: 14,
    backgroundColor: colors.warningSurface,
    fontSize: 14,
    lineHeight: 21,
    color: colors.ink,
  },
  label: { marginTop: spacing.sm, fontSize: 15, lineHeight: 22, fontWeight: '700', color: colors.ink },
  field: {
    height: 48,
    paddingHorizontal: spacing.lg,
    borderWidth: 1,
    borderColor: colors.border,
    borderRadius: radius.input,
    backgroundColor: colors.surface,
    fontSize: 16,
    color: colors.ink,
  },
  empty: { alignItems: 'center', gap: spacing.lg, paddingVertical: spacing.xxxl },
  card: {
    flexDirection: 'row',
    gap: spacing.md,
    padding: spacing.md,
    borderWidth: 1,
    borderColor: colors.border,
    borderRadius: radius.input,
    backgroundColor: colors.surface,
  },
  texts: { flex: 1, gap: 2 },
  nameRow: { flexDirection: 'row', flexWrap: 'wrap', alignItems: 'center', gap: spacing.sm },
  name: { flexShrink: 1, fontSize: 17, lineHeight: 25, fontWeight: '800', color: colors.ink },
  text: { fontSize: 14, lineHeight: 21, color: colors.secondary },
  office: { fontSize: 15, lineHeight: 22, fontWeight: '700', color: colors.ink },
  said: { marginTop: spacing.xs },
  summary: { fontSize: 15, lineHeight: 22, color: colors.ink },
  policy: { fontSize: 13, lineHeight: 19, color: colors.secondary },
});
