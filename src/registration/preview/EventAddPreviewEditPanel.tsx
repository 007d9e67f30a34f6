/*
 * Renders a collapsible list of the parts of a registration, each with a button that reports the
 * part's id to the parent. The heading toggles local state, and the list is mounted only while
 * that is open. Which parts appear is decided by getPreviewEditFields from the mode, the route
 * parameters and the form, so labels and order are changed there and not here.
 */
import { useState } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';
import { HighlightPressable } from '@/ui/controls/HighlightPressable';
import { Text } from '@/ui/controls/Text';
import { Icon } from '@/ui/icons/Icon';
import { QUILLORA_TOKENS } from '@/ui/theme/tokens';
import { getPreviewEditFields } from '../parts/registrationParts';

interface EventAddPreviewEditPanelProps {
  isElectionMode: boolean;
  /**
   * Receives the id of a part, not its screen: 'eventType' and 'product' both lie on EventAdd3, so
   * only the id tells which of them was pressed.
   */
  onEditField: (fieldId: string) => void;
}

/** Leads from the preview to the step behind each part of it. Closed, it leaves the screen to what is previewed. */
export function EventAddPreviewEditPanel({ isElectionMode, onEditField }: EventAddPreviewEditPanelProps) {
  const [isOpen, setIsOpen] = useState(false);
  return (
    <View>
      <HighlightPressable
        style={styles.heading}
        opacity={0.6}
        aria-expanded={isOpen}
        onPress={() => setIsOpen(!isOpen)}
      >
        <Text style={styles.title}>항목별 수정</Text>
        <Icon name={isOpen ? 'expand-more' : 'expand-less'} size={24} color={colors.secondary} />
      </HighlightPressable>
      {isOpen && <EditList isElectionMode={isElectionMode} onEditField={onEditField} />}
    </View>
  );
}

/**
 * Reads the parts anew on each render without subscribing to the form, so a change of newsTeller
 * shows only at the next render. For a candidate without an election part the list is empty and
 * the hint stands alone.
 */
function EditList({ isElectionMode, onEditField }: EventAddPreviewEditPanelProps) {
  return (
    <>
      <Text style={styles.hint}>수정을 누르면 해당 단계로 이동하며, 입력하신 내용은 그대로 불러옵니다.</Text>
      <ScrollView nestedScrollEnabled style={styles.list}>
        {getPreviewEditFields(isElectionMode).map(({ id, label, description }) => (
          <View key={id} style={styles.row}>
            <View style={styles.texts}>
              <Text style={styles.label}>{label}</Text>
              {description && <Text style={styles.hint}>{description}</Text>}
            </View>
            <HighlightPressable
              style={styles.button}
              opacity={0.6}
              accessibilityLabel={`${label} 수정`}
              onPress={() => onEditField(id)}
            >
              <Text style={styles.buttonText}>수정</Text>
            </HighlightPressable>
          </View>
        ))}
      </ScrollView>
    </>
  );
}

/**
 * Must stay above the styles, which read it while the module loads; the components above use it
 * only once they render.
 */
const { colors } = QUILLORA_TOKENS;

const styles = StyleSheet.create({
  heading: { flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between', minHeight: 44 },
  title: { fontSize: 16, lineHeight: 22, fontWeight: '800', color: colors.ink },
  hint: { marginTop: 2, fontSize: 13, lineHeight: 19, color: colors.muted },
  list: { maxHeight: 220, marginTop: 8 },
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    minHeight: 48,
    borderBottomWidth: StyleSheet.hairlineWidth,
    borderColor: colors.border,
  },
  texts: { flex: 1, paddingVertical: 6 },
  label: { fontSize: 15, lineHeight: 21, color: colors.ink },
  button: {
    minWidth: 56,
    minHeight: 36,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: 10,
    borderWidth: 1,
    borderColor: colors.border,
  },
  buttonText: { fontSize: 14, fontWeight: '700', color: colors.secondary },
});
