/*
 * Shows the agreements of a signup as checkboxes under one that ticks them all, and opens the
 * document behind a row for reading. The ticks belong to the parent: each press hands it a
 * complete new set through `onChange`, and the list redraws from the props that come back. Its
 * only own state is which document is open.
 */
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { HighlightPressable } from '@/ui/controls/HighlightPressable';
import { Text } from '@/ui/controls/Text';
import { Icon } from '@/ui/icons/Icon';
import { Terms } from '@/ui/terms/terms';
import { QUILLORA_TOKENS } from '@/ui/theme/tokens';
import { type AgreementKey, type AgreementOffer, type Agreements, isAllAgreed, toggleAll } from './agreements';
import { TermsReader } from './TermsReader';

/**
 * `offer` decides the sections, rows and wording, `agreements` what is ticked.
 */
interface AgreementListProps {
  offer: AgreementOffer;
  agreements: Agreements;
  /**
   * Gets the whole set, not just the change, so the parent can store it as it is.
   */
  onChange(agreements: Agreements): void;
}

/**
 * `isOn` comes from outside; a press only reports and changes nothing here.
 */
interface TickProps {
  label: string;
  isOn: boolean;
  /**
   * Larger, bolder text, for the box that stands for all the others.
   */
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
export function AgreementList({ offer, agreements, onChange }: AgreementListProps) {
  // Null while no document is open. `key` is the agreement to tick when the reader agrees, `name`
  // the text to show. Agreeing there sets the tick to true and never toggles it, so reading a
  // document already agreed to can't undo it.
  const [open, setOpen] = useState<{ key: AgreementKey; name: keyof typeof Terms } | null>(null);
  // A section takes its key from its first row, since its title may be missing. A row without a
  // document gets no button to read it.
  return (
    <View>
      <View style={styles.all}>
        <Tick
          isStrong
          label={offer.all}
          isOn={isAllAgreed(offer, agreements)}
          onPress={() => onChange(toggleAll(offer, agreements))}
        />
      </View>
      {offer.sections.map(({ title, rows }) => (
        <View key={rows[0]?.key}>
          {title && <Text style={styles.section}>{title}</Text>}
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
                  onPress={() => setOpen({ key, name })}
                >
                  {offer.read ? (
                    <Text style={styles.readText}>{offer.read}</Text>
                  ) : (
                    <Icon name="chevron-right" color={colors.muted} />
                  )}
                </HighlightPressable>
              )}
            </View>
          ))}
        </View>
      ))}
      {open && (
        <TermsReader
          document={Terms[open.name]}
          onAgree={() => onChange({ ...agreements, [open.key]: true })}
          onClose={() => setOpen(null)}
        />
      )}
    </View>
  );
}

/**
 * Must stand above `styles`, which reads it while the module loads. The components above use both
 * only when they render, by which time they are set.
 */
const { colors } = QUILLORA_TOKENS;

/**
 * `flex` on the tick gives it the row's remaining width beside the read button, and `flexShrink`
 * lets a long label wrap instead of pushing that button out.
 */
const styles = StyleSheet.create({
  all: { paddingHorizontal: 12, borderRadius: 14, backgroundColor: colors.background },
  section: { marginTop: 18, marginBottom: 2, fontSize: 13, fontWeight: '700', color: colors.muted },
  row: { flexDirection: 'row', alignItems: 'center' },
  tick: { flex: 1, minHeight: 52, flexDirection: 'row', alignItems: 'center', gap: 10 },
  label: { flexShrink: 1, fontSize: 15, color: colors.ink },
  strong: { fontSize: 16, fontWeight: '700' },
  readText: { fontSize: 14, fontWeight: '600', textDecorationLine: 'underline', color: colors.secondary },
  read: { width: 44, height: 44, alignItems: 'center', justifyContent: 'center' },
});
