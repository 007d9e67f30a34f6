/*
 * Draws the card at the head of a step: the step count from `flow.copy` with a tag beside it, a
 * heading, a line of text and a row of three stages. It keeps no state of its own, and `flow` is
 * read for its two numbers only. The stage whose position equals `current` is set in bold.
 */
import { Fragment } from 'react';
import { StyleSheet, View } from 'react-native';
import { keepsDrafts } from '@/core/config/abilities';
import { pageStyles } from '@/eventForm/styles/pageStyles';
import { EVENT_ADD_UI } from '@/eventForm/styles/palette';
import { Text } from '@/ui/controls/Text';
import type { RegistrationOrchestrator } from '../funnel/useRegistrationOrchestrator';

interface KioskStepCardProps {
  flow: RegistrationOrchestrator;
  /**
   * Left out, it speaks of automatic saving where `keepsDrafts` holds and is empty elsewhere. An
   * empty string that is passed stays empty, since the default applies to undefined alone.
   */
  tag?: string;
  title: string;
  text: string;
  /** The way through the registration in three parts. */
  stages: readonly [string, string, string];
  /** Which of them is under way. */
  current: 0 | 1 | 2;
}

/** Begins a step for a shop that comes from its approved kiosk: what to do here, and what is left. */
export function KioskStepCard({
  flow,
  tag = keepsDrafts ? '자동 저장' : '',
  title,
  text,
  stages,
  current,
}: KioskStepCardProps) {
  // The stage names serve as React keys, so the three have to differ. A line precedes each stage
  // but the first, which makes two lines for three stages.
  return (
    <View style={pageStyles.card}>
      <View style={styles.head}>
        <Text style={pageStyles.badge}>{`${flow.copy.progress} / ${flow.copy.total}단계`}</Text>
        <Text style={styles.tag}>{tag}</Text>
      </View>
      <Text role="heading" aria-level={2} style={pageStyles.pageTitle}>
        {title}
      </Text>
      <Text style={pageStyles.cardSubtitle}>{text}</Text>
      <View style={styles.stages}>
        {stages.map((stage, index) => (
          <Fragment key={stage}>
            {index > 0 && <View style={styles.line} />}
            <Text style={[styles.stage, index === current && styles.current]}>{stage}</Text>
          </Fragment>
        ))}
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  head: { flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between', marginBottom: 8 },
  tag: { fontSize: 13, lineHeight: 19, color: EVENT_ADD_UI.muted },
  stages: { flexDirection: 'row', alignItems: 'center', gap: 6, marginTop: 16 },
  line: { flex: 1, height: 1, backgroundColor: EVENT_ADD_UI.border },
  stage: { fontSize: 13, lineHeight: 19, color: EVENT_ADD_UI.muted },
  current: { fontWeight: '700', color: EVENT_ADD_UI.primaryText },
});
