import { useState } from 'react';
import { ActivityIndicator, ScrollView, StyleSheet, View } from 'react-native';
import { tell } from '@/core/notice';
import type { EventId } from '@/core/records/event';
import { type Row, readRecord, readText } from '@/core/values/read';
import { aboutReward } from '@/event/candidates/rewardLock';
import { BarRoom } from '@/ui/controls/BarRoom';
import { HighlightPressable } from '@/ui/controls/HighlightPressable';
import { RetryButton } from '@/ui/controls/RetryButton';
import { Text } from '@/ui/controls/Text';
import { t } from '@/ui/copy/t';
import type { ScreenProps } from '@/ui/navigation/route';
import { useNavigation } from '@/ui/navigation/useNavigation';
import { TopView } from '@/ui/settings/TopView';
import { QUILLORA_TOKENS } from '@/ui/theme/tokens';
import { readRmId } from '../eventPage/pageParams';
import { StoryPicture } from '../pictures/StoryPicture';
import { electionQuiz } from '../quizSheet/quizSource';
import { Unavailable } from '../Unavailable';
import type { CampaignQuiz } from './campaignQuiz';
import { useCampaignQuiz } from './useCampaignQuiz';

export default function EventQuizScreen({ route }: ScreenProps<'EventQuiz'>) {
  const rmId = readRmId(route.params);
  return rmId === null ? <Unavailable /> : <EventQuiz key={rmId} rmId={rmId} params={route.params ?? {}} />;
}

function readFixedQuiz(params: Row): CampaignQuiz | null {
  const quiz = params.quizMode === 'fixed' ? electionQuiz(readRecord(params, 'fixedQuiz')) : null;
  return quiz && { question: quiz.fixedQuestion, options: quiz.quizOptions };
}

function EventQuiz({ rmId, params }: { rmId: EventId; params: Row }) {
  const navigation = useNavigation();
  const [fixedQuiz] = useState(() => readFixedQuiz(params));
  const isElection = params.electionMode === true;
  const rewardPolicy = readText(params, 'rewardPolicy');
  const title = isElection ? t('RM_EVENTQUIZ_1A4EE7A9') : rewardPolicy ? '퀴즈 참여' : t('RM_EVENTQUIZ_06F44035');
  const note = isElection ? aboutReward(t('RM_EVENTQUIZ_JSX_F10D5EBD')) : rewardPolicy;
  const { quiz, isBusy, hint, handleSelect, reload } = useCampaignQuiz({
    rmId,
    fixedQuiz,
    isElection,
    onSolved: async (outcome) => {
      if (outcome.next === 'reward') return navigation.replace('EventRewardPopup', { rmId });
      await tell('제출 완료', outcome.message);
      navigation.leave();
    },
  });

  return (
    <View style={styles.page}>
      <TopView title={title} />
      {quiz === undefined ? (
        <View style={styles.waiting}>
          <ActivityIndicator size="large" color={colors.brandPrimary} accessibilityLabel={t('RM_EVENTQUIZ_359D85D5')} />
        </View>
      ) : (
        <ScrollView contentContainerStyle={styles.content}>
          <View style={styles.picture}>
            <StoryPicture name={hint || !quiz ? 'think' : 'ask'} />
          </View>
          {note !== '' && <Text style={styles.note}>{note}</Text>}
          <Text style={styles.question}>{quiz ? quiz.question : '퀴즈를 불러오지 못했습니다.'}</Text>
          {quiz ? (
            quiz.options.map(({ text, place }) => (
              <HighlightPressable
                key={place}
                style={[styles.option, isBusy && styles.dimmed]}
                opacity={0.6}
                disabled={isBusy}
                onPress={() => handleSelect(place)}
              >
                <Text style={styles.optionText}>{text}</Text>
              </HighlightPressable>
            ))
          ) : (
            <RetryButton onPress={reload} />
          )}
          <Text aria-live="polite" style={styles.hint}>
            {hint}
          </Text>
          <BarRoom />
        </ScrollView>
      )}
    </View>
  );
}

const { colors } = QUILLORA_TOKENS;

const styles = StyleSheet.create({
  waiting: { flex: 1, alignItems: 'center', justifyContent: 'center' },
  page: { flex: 1, backgroundColor: colors.surface },
  content: {
    flexGrow: 1,
    justifyContent: 'center',
    width: '100%',
    maxWidth: 560,
    alignSelf: 'center',
    gap: 12,
    padding: 24,
  },
  picture: { width: 200, aspectRatio: 4 / 3, alignSelf: 'center' },
  note: { textAlign: 'center', fontSize: 14, lineHeight: 21, color: colors.muted },
  question: {
    marginBottom: 12,
    textAlign: 'center',
    fontSize: 24,
    lineHeight: 34,
    fontWeight: '800',
    color: colors.ink,
  },
  option: {
    minHeight: 60,
    alignItems: 'center',
    justifyContent: 'center',
    paddingVertical: 14,
    paddingHorizontal: 18,
    borderWidth: 1.5,
    borderColor: colors.border,
    borderRadius: 20,
    backgroundColor: colors.surface,
  },
  dimmed: { opacity: 0.5 },
  optionText: { textAlign: 'center', fontSize: 18, lineHeight: 26, fontWeight: '600', color: colors.ink },
  hint: {
    minHeight: 48,
    textAlign: 'center',
    fontSize: 16,
    lineHeight: 24,
    fontWeight: '600',
    color: colors.secondary,
  },
});
