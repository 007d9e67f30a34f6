/*
 * Shows the closing page of a registration, with a way back to the home screen. The two ids in the
 * route params feed a reference line and a console log, and nothing is loaded or saved here.
 */
import { useEffect } from 'react';
import { StyleSheet, View } from 'react-native';
import { pageStyles } from '@/eventForm/styles/pageStyles';
import { EVENT_ADD_UI } from '@/eventForm/styles/palette';
import { HighlightPressable } from '@/ui/controls/HighlightPressable';
import { Text } from '@/ui/controls/Text';
import { t } from '@/ui/copy/t';
import type { ScreenProps } from '@/ui/navigation/route';
import { useNavigation } from '@/ui/navigation/useNavigation';
import { FUNNEL_BUTTON, QUILLORA_TOKENS } from '@/ui/theme/tokens';

/**
 * The event's id comes before the draft's. Both are tested for being truthy, so 0 or an empty text
 * counts as no id. Without either the result is empty, and the page leaves the line out.
 */
function referenceOf(eventId: unknown, draftEventId: unknown): string {
  if (eventId) return `이벤트 ID (t_reward_market): ${eventId}`;
  return draftEventId ? `참조: ${draftEventId}` : '';
}

/** Says that an event was saved and waits for its approval. */
export default function AiOnboardingCompleteScreen({ route }: ScreenProps<'AiOnboardingComplete'>) {
  const navigation = useNavigation();
  // The params may be absent altogether, and an id that is missing from them becomes null.
  const { eventId = null, draftEventId = null } = route.params ?? {};
  // Runs after rendering, and again when one of the ids changes, so other renders add no further
  // log entry.
  useEffect(() => console.log('[EVENT_FUNNEL_SUBMITTED]', { eventId, draftEventId }), [eventId, draftEventId]);
  const reference = referenceOf(eventId, draftEventId);
  return (
    <View style={styles.page}>
      <Text role="heading" style={pageStyles.pageTitle}>
        {t('RM_AIONBOARDINGCOMPLETE_JSX_0A8F2D66')}
      </Text>
      <Text style={styles.text}>
        {'승인 대기 상태로 저장되었습니다.\n이어서 이벤트 등록 단계에서 초안을 다듬을 수 있습니다.'}
      </Text>
      {reference !== '' && <Text style={pageStyles.hint}>{reference}</Text>}
      <HighlightPressable style={styles.button} opacity={0.9} onPress={() => navigation.reset('Home')}>
        <Text style={styles.buttonText}>{t('RM_AIONBOARDINGCOMPLETE_JSX_CC1A8B6B')}</Text>
      </HighlightPressable>
    </View>
  );
}

/**
 * `page` centres its children, so the button is only as wide as its content; `minWidth` keeps it
 * at 200 under a short label.
 */
const styles = StyleSheet.create({
  page: {
    flex: 1,
    alignItems: 'center',
    justifyContent: 'center',
    padding: QUILLORA_TOKENS.spacing.xl,
    backgroundColor: EVENT_ADD_UI.primarySurface,
  },
  text: { marginTop: 12, fontSize: 16, lineHeight: 25, textAlign: 'center', color: EVENT_ADD_UI.text },
  button: {
    minWidth: 200,
    height: FUNNEL_BUTTON.ctaHeight,
    marginTop: 28,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: FUNNEL_BUTTON.radius,
    backgroundColor: EVENT_ADD_UI.primaryText,
  },
  buttonText: { fontSize: 16, fontWeight: '700', color: '#FFFFFF' },
});
