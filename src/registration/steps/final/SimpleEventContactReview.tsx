/*
 * Offers the ways to ask as checkboxes and keeps each choice in the shared registration form, not
 * in local state. A tap writes the channel's flag with `writeForm`, and `useForm` brings the
 * changed form back, from which the ticks, the badges and the summary are worked out anew. A
 * chosen channel that needs an address or a number opens a text field below it, which writes to
 * the same form. Only two things stay local: whether the further channels are unfolded, and
 * whether a contact was confirmed.
 */
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { StepTextField } from '@/eventForm/components/StepTextField';
import {
  badgeOf,
  type Contact,
  type InquiryChannel,
  MAIN_CHANNELS,
  MORE_CHANNELS,
} from '@/eventForm/contact/inquiryChannels';
import { writeForm } from '@/eventForm/formFields';
import { pageStyles } from '@/eventForm/styles/pageStyles';
import { EVENT_ADD_UI } from '@/eventForm/styles/palette';
import { useForm } from '@/eventForm/useForm';
import { HighlightPressable } from '@/ui/controls/HighlightPressable';
import { Text } from '@/ui/controls/Text';
import { Icon } from '@/ui/icons/Icon';

/** The ways in which customers may ask about the event, several at once. */
export function SimpleEventContactReview() {
  const form = useForm();
  const isOpen = ({ flag }: InquiryChannel) => form[flag];
  // The initialiser runs on the first render alone: the further channels start unfolded if one of
  // them is chosen by then, and afterwards only the button folds or unfolds them.
  const [isExpanded, setIsExpanded] = useState(() => MORE_CHANNELS.some(isOpen));
  // Takes in the further channels even while they are folded, so a hidden choice still shows in
  // the summary. The order is that of the two lists, not of the taps.
  const chosen = [...MAIN_CHANNELS, ...MORE_CHANNELS].filter(isOpen).map(({ title }) => title);

  // The title serves as the key, so it has to be unique within its list. Unticking a channel
  // unmounts its contact field but leaves the typed contact in the form, where ticking it again
  // finds it.
  const row = (channel: InquiryChannel) => {
    const { title, flag, contact } = channel;
    const isChosen = isOpen(channel);
    const toggle = () => writeForm({ [flag]: !isChosen });
    return (
      <View key={title}>
        <ChannelRow channel={channel} isChosen={isChosen} badge={badgeOf(channel, form)} onPress={toggle} />
        {isChosen && contact && <ContactField contact={contact} value={form[contact.field]} />}
      </View>
    );
  };

  return (
    <View style={pageStyles.card}>
      <Text role="heading" aria-level={3} style={pageStyles.cardTitle}>
        어떻게 문의받을까요?
      </Text>
      <Text style={pageStyles.cardSubtitle}>원하는 방법을 선택하세요. 여러 개도 가능해요.</Text>
      <View style={styles.channels}>
        {MAIN_CHANNELS.map(row)}
        <HighlightPressable
          style={styles.more}
          opacity={0.6}
          aria-expanded={isExpanded}
          onPress={() => setIsExpanded(!isExpanded)}
        >
          <Text style={styles.moreText}>{isExpanded ? '추가 방법 접기 −' : '이메일·매장 전화·AI 상담 ＋'}</Text>
        </HighlightPressable>
        {isExpanded && MORE_CHANNELS.map(row)}
      </View>
      <Text style={styles.summary}>{chosen.join(' · ') || '문의 방법을 선택하지 않았어요.'}</Text>
      <Text style={pageStyles.hint}>다음으로 이벤트 카드를 확인해요. 아직 신청·공개되지 않습니다.</Text>
    </View>
  );
}

/** Where the customers' questions go. The button is for the advertiser's own eye: nothing waits for it. */
function ContactField({ contact: { field, label, placeholder }, value }: { contact: Contact; value: string }) {
  // Starts as false with each mount, so folding the list or unticking the channel forgets it. A
  // value of nothing but spaces is trimmed to nothing and can't be confirmed.
  const [isConfirmed, setIsConfirmed] = useState(false);
  const change = (text: string) => {
    writeForm({ [field]: text });
    // The yes was to the earlier text, so each edit withdraws it.
    setIsConfirmed(false);
  };
  return (
    <View style={styles.contact}>
      <StepTextField
        label={label}
        placeholder={placeholder}
        inputMode={field === 'email' ? 'email' : 'tel'}
        autoCapitalize="none"
        value={value}
        onChangeText={change}
      />
      <HighlightPressable style={styles.confirm} opacity={0.6} onPress={() => setIsConfirmed(value.trim() !== '')}>
        <Text style={styles.moreText}>{isConfirmed ? '✓ 확인했어요' : '연락처 확인'}</Text>
      </HighlightPressable>
    </View>
  );
}

interface ChannelRowProps {
  channel: InquiryChannel;
  isChosen: boolean;
  badge: string;
  onPress: () => void;
}

/**
 * Reads nothing from the form: the tick and the badge come in from the parent, which has to render
 * anew for a tap to show.
 */
function ChannelRow({ channel: { title, description }, isChosen, badge, onPress }: ChannelRowProps) {
  return (
    <HighlightPressable
      accessibilityRole="checkbox"
      aria-checked={isChosen}
      style={[pageStyles.option, styles.channel, isChosen && pageStyles.optionChosen]}
      opacity={0.85}
      onPress={onPress}
    >
      <View style={styles.texts}>
        <Text style={[pageStyles.optionTitle, isChosen && pageStyles.optionTitleChosen]}>
          {title} <Text style={styles.badge}>{badge}</Text>
        </Text>
        <Text style={pageStyles.optionText}>{description}</Text>
      </View>
      <Icon
        name={isChosen ? 'check-circle' : 'radio-button-unchecked'}
        color={isChosen ? EVENT_ADD_UI.primary : EVENT_ADD_UI.border}
      />
    </HighlightPressable>
  );
}

/**
 * `texts` takes the width that is left, which keeps the icon at the right edge however long the
 * description is.
 */
const styles = StyleSheet.create({
  channels: { gap: 10, marginTop: 16 },
  channel: { minHeight: 76, flexDirection: 'row', alignItems: 'center', gap: 12 },
  texts: { flex: 1 },
  badge: { fontSize: 12, fontWeight: '600', color: EVENT_ADD_UI.muted },
  contact: { paddingTop: 12 },
  confirm: { minHeight: 44, alignItems: 'center', justifyContent: 'center' },
  more: { minHeight: 48, alignItems: 'center', justifyContent: 'center' },
  moreText: { fontSize: 14, lineHeight: 20, fontWeight: '700', color: EVENT_ADD_UI.primaryText },
  summary: { marginTop: 16, fontSize: 15, lineHeight: 22, fontWeight: '700', color: EVENT_ADD_UI.text },
});
