import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { HighlightPressable } from '@/ui/controls/HighlightPressable';
import { Text } from '@/ui/controls/Text';
import { Icon } from '@/ui/icons/Icon';
import type { TermsDocument } from '@/ui/terms/document';
import { Terms } from '@/ui/terms/terms';
import { QUILLORA_TOKENS } from '@/ui/theme/tokens';
import { AGREEMENT_SECTIONS, type Agreements, isAllAgreed, toggleAll } from './agreements';
import { TermsReader } from './TermsReader';

interface AgreementListProps {
  agreements: Agreements;
  onChange(agreements: Agreements): void;
}

interface TickProps {
  label: string;
  isOn: boolean;
  isStrong?: boolean;
  onPress(): void;
}

function Tick({ label, isOn, isStrong = false, onPress }: TickProps) {
  return (
    <HighlightPressable
      accessibilityRole="checkbox"
      accessibilityLabel={label}
      aria-checked={isOn}
      opacity={0.7}
      style={styles.tick}
      onPress={onPress}
    >
      <Icon
        name={isOn ? 'check-circle' : 'radio-button-unchecked'}
        color={isOn ? colors.brandPrimary : colors.disabledText}
      />
      <Text style={[styles.label, isStrong && styles.strong]}>{label}</Text>
    </HighlightPressable>
  );
}

/** What a new member agrees to, each with its document to read. */
export function AgreementList({ agreements, onChange }: AgreementListProps) {
  const [document, setDocument] = useState<TermsDocument | null>(null);
  return (
    <View>
      <View style={styles.all}>
        <Tick
          isStrong
          label="전체 동의"
          isOn={isAllAgreed(agreements)}
          onPress={() => onChange(toggleAll(agreements))}
        />
      </View>
      {AGREEMENT_SECTIONS.map(({ title, rows }) => (
        <View key={title}>
          <Text style={styles.section}>{title}</Text>
          {rows.map(({ key, label, document: name }) => (
            <View key={key} style={styles.row}>
              <Tick
                label={label}
                isOn={agreements[key]}
                onPress={() => onChange({ ...agreements, [key]: !agreements[key] })}
              />
              {name && (
                <HighlightPressable
                  accessibilityLabel={`${label} 읽기`}
                  opacity={0.5}
                  style={styles.read}
                  onPress={() => setDocument(Terms[name])}
                >
                  <Icon name="chevron-right" color={colors.muted} />
                </HighlightPressable>
              )}
            </View>
          ))}
        </View>
      ))}
      {document && <TermsReader document={document} onClose={() => setDocument(null)} />}
    </View>
  );
}

const { colors } = QUILLORA_TOKENS;

const styles = StyleSheet.create({
  all: { paddingHorizontal: 12, borderRadius: 14, backgroundColor: colors.background },
  section: { marginTop: 18, marginBottom: 2, fontSize: 13, fontWeight: '700', color: colors.muted },
  row: { flexDirection: 'row', alignItems: 'center' },
  tick: { flex: 1, minHeight: 52, flexDirection: 'row', alignItems: 'center', gap: 10 },
  label: { flexShrink: 1, fontSize: 15, color: colors.ink },
  strong: { fontSize: 16, fontWeight: '700' },
  read: { width: 44, height: 44, alignItems: 'center', justifyContent: 'center' },
});
