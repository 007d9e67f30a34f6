/*
 * Shows a framed notice whose title, sentence and colours depend on one variant, with the place
 * put into the sentence by the caller.
 */
import { StyleSheet, View } from 'react-native';
import { pageStyles } from '@/eventForm/styles/pageStyles';
import { EVENT_ADD_UI } from '@/eventForm/styles/palette';
import { Text } from '@/ui/controls/Text';

/**
 * The bodies are functions because the place stands in the middle of the sentence: entry with "홈"
 * gives "심사 후 홈에 노출됩니다." on its second line. The keys are also the permitted values of variant, so
 * a new notice is added here alone.
 */
const NOTICES = {
  entry: { title: '등록 안내', body: (place: string) => `이벤트를 등록 신청하면\n심사 후 ${place}에 노출됩니다.` },
  preview: { title: '등록 신청 전 확인', body: (place: string) => `승인 후 ${place}에 노출됩니다.` },
};

interface NoticeProps {
  variant?: keyof typeof NOTICES;
  /** Where members will find the event. */
  place: string;
}

/** Tells advertisers, before they begin or before they apply, that a review stands between them and their customers. */
export function RegistrationReviewNoticeBanner({ variant = 'entry', place }: NoticeProps) {
  const { title, body } = NOTICES[variant];
  // The later style wins, so entry replaces the background of notice and keeps its border and
  // spacing; a false in the list adds nothing.
  return (
    <View style={[styles.notice, variant === 'entry' && styles.entry]}>
      <Text style={[pageStyles.optionTitle, variant === 'preview' && pageStyles.optionTitleChosen]}>{title}</Text>
      <Text style={pageStyles.optionText}>{body(place)}</Text>
    </View>
  );
}

const styles = StyleSheet.create({
  notice: {
    marginTop: 16,
    padding: 16,
    borderWidth: 1,
    borderColor: EVENT_ADD_UI.primary,
    borderRadius: 12,
    backgroundColor: EVENT_ADD_UI.cardBg,
  },
  entry: { backgroundColor: EVENT_ADD_UI.primarySurface },
});
