/*
 * Lets the advertiser choose the type of a general event from a grid of cards, then lists what
 * such news should tell. A press writes the type into the form, and the checklist is looked up
 * from that value, so a type restored with a draft shows its checklist too. Only a press in this
 * picker marks the checklist as the next thing to look at.
 */
import { useState } from 'react';
import { StyleSheet, useWindowDimensions, View } from 'react-native';
import { COMMUNITY_EVENT_TYPES, findCommunityType } from '@/eventForm/communityTypes';
import { NextToFill } from '@/eventForm/components/NextToFill';
import { pageStyles } from '@/eventForm/styles/pageStyles';
import { EVENT_ADD_UI } from '@/eventForm/styles/palette';
import { useFormField } from '@/eventForm/useForm';
import { HighlightPressable } from '@/ui/controls/HighlightPressable';
import { Text } from '@/ui/controls/Text';
import { Icon } from '@/ui/icons/Icon';

/** Asks what kind of news an event without a product is, and says what such news should tell. */
export function GeneralEventTypePicker() {
  const [type, setType] = useFormField('communityType');
  // False at first, so a type that was already in the form shows its checklist without being
  // marked as next.
  const [isJustChosen, setIsJustChosen] = useState(false);
  // Follows the window: from 720 on, three cards stand in a row with the icon above the label;
  // below that, two with the icon beside it.
  const isWide = useWindowDimensions().width >= 720;
  // Comes after the hooks, which React needs in the same order on every drawing. The type
  // 'election' is not offered for change here.
  if (type === 'election') return null;
  // Finds nothing while the type is empty or not among the listed ones; the hint then takes the
  // place of the checklist.
  const chosen = findCommunityType(type);
  return (
    <View style={styles.picker}>
      <Text style={styles.heading}>어떤 소식을 등록할까요?</Text>
      <View style={styles.grid}>
        {COMMUNITY_EVENT_TYPES.map(({ id, label, icon, description }) => {
          // Compared with the form's value, not with a state of this picker, so the mark also
          // follows a type set elsewhere.
          const isChosen = id === type;
          return (
            <HighlightPressable
              key={id}
              aria-selected={isChosen}
              opacity={0.7}
              style={[styles.card, isWide ? styles.third : styles.half, isChosen && styles.chosen]}
              onPress={() => {
                // A second press on the chosen card sets the same type again: cards switch between
                // types but never clear one.
                setType(id);
                // Stays true from the first press on. The checklist is keyed by the type's id, so
                // another type mounts it anew, already marked as next.
                setIsJustChosen(true);
              }}
            >
              <View style={!isWide && styles.inRow}>
                <Icon
                  name={icon}
                  size={isWide ? 26 : 20}
                  color={isChosen ? EVENT_ADD_UI.cardBg : EVENT_ADD_UI.infoText}
                />
                <Text style={[styles.label, isChosen && styles.onBlue]}>{label}</Text>
              </View>
              <Text style={[styles.description, isChosen && styles.onBlue]}>{description}</Text>
            </HighlightPressable>
          );
        })}
      </View>
      {chosen ? (
        <NextToFill key={chosen.id} isNext={isJustChosen}>
          <View style={pageStyles.infoBox}>
            <Text style={styles.label}>{`${chosen.label} 작성 체크리스트`}</Text>
            {chosen.fields.map((field) => (
              <Text key={field} style={styles.field}>{`• ${field}`}</Text>
            ))}
            <Text style={pageStyles.hint}>
              확인된 내용만 소개에 작성하세요. 개인 연락처는 공개 범위를 검수하고, 증빙·계좌·주민번호는 게시하지 마세요.
              이 안내는 자동 입력이나 저장 완료가 아닙니다.
            </Text>
          </View>
        </NextToFill>
      ) : (
        <Text style={pageStyles.hint}>기존 일반 이벤트 분류는 그대로 유지됩니다. 필요한 경우 유형을 선택하세요.</Text>
      )}
    </View>
  );
}

/**
 * The widths leave the gaps between the cards to `space-between`: three at 31% fill 93% of a row,
 * which leaves 3.5% for each of two gaps, and two at 48% leave 4% for one. A wider card or a
 * column gap could push the last one into the next row.
 */
const styles = StyleSheet.create({
  picker: { gap: 12 },
  heading: { fontSize: 16, lineHeight: 23, fontWeight: '800', color: EVENT_ADD_UI.text },
  grid: { flexDirection: 'row', flexWrap: 'wrap', justifyContent: 'space-between', rowGap: 8 },
  card: {
    gap: 6,
    padding: 12,
    borderWidth: 1,
    borderColor: EVENT_ADD_UI.border,
    borderRadius: 16,
    backgroundColor: EVENT_ADD_UI.cardBg,
  },
  third: { width: '31%', minHeight: 136 },
  // All kinds are seen at once on a phone.
  half: { width: '48%' },
  inRow: { flexDirection: 'row', alignItems: 'center', gap: 6 },
  chosen: { borderColor: EVENT_ADD_UI.infoText, backgroundColor: EVENT_ADD_UI.infoText },
  label: { fontSize: 15, lineHeight: 22, fontWeight: '700', color: EVENT_ADD_UI.text },
  description: { fontSize: 13, lineHeight: 19, color: EVENT_ADD_UI.muted },
  onBlue: { color: EVENT_ADD_UI.cardBg },
  field: { marginTop: 4, fontSize: 14, lineHeight: 21, color: EVENT_ADD_UI.text },
});
