/*
 * Lets a merchant correct a record's names and prices in a full-screen panel and saves the result
 * as a new record. RevisionForm keeps the typed rows, and revisedMenus turns them at each render
 * into menus or into a text on what is wrong, which blocks saving. A save reads the owned kiosk,
 * sends the revision and then hands both to takeCorrection, whose answer goes to onSaved. The lock
 * against double saving lives in RevisionEditor, because the panel needs it as well as the form.
 */
import { useRef, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { newId } from '@/core/newId';
import { messageOf } from '@/core/values/messageOf';
import { findOwnedKioskMenu } from '@/menu/loadOwnedKioskMenu';
import { PriceField } from '@/ui/controls/PriceField';
import { Text } from '@/ui/controls/Text';
import { TextInput } from '@/ui/controls/TextInput';
import { QUILLORA_TOKENS } from '@/ui/theme/tokens';
import { useOnceAtATime } from '@/ui/useOnce';
import { WORKFLOW_CONTENT_MAX_WIDTH } from '@/ui/workflow/inset';
import { FullScreenPanel } from '@/ui/workspaceKit/FullScreenPanel';
import { PrimaryCTA } from '@/ui/workspaceKit/PrimaryCTA';
import type { KioskRecord } from './kioskRecord';
import { managementStyles } from './managementStyles';
import { type MenuRow, revisedMenus, reviseKiosk, rowsOf, saleTextOf } from './reviseKiosk';
import { takeCorrection } from './takeCorrection';

interface RevisionEditorProps {
  /** Null while none is being corrected. */
  record: KioskRecord | null;
  /**
   * Expected to set record to null, which closes the panel. A successful save calls only onSaved,
   * so that has to do the same if the panel is to close.
   */
  onClose: () => void;
  /** `offSale`: which of the corrected dishes aren't sold any more. */
  onSaved: (offSale: string[]) => void;
}

/** Corrects the names and prices of a record. The record itself stays as it is. */
export function RevisionEditor({ record, onClose, onSaved }: RevisionEditorProps) {
  // The save is passed in as an argument because it is made in the form, where the rows are.
  const [run, isSaving] = useOnceAtATime((save: () => Promise<void>) => save());
  return (
    <FullScreenPanel
      visible={record !== null}
      locked={isSaving}
      title="선택한 주문판 수정"
      maxWidth={WORKFLOW_CONTENT_MAX_WIDTH}
      onClose={onClose}
    >
      {record && <RevisionForm {...{ record, isSaving, run, onClose, onSaved }} />}
    </FullScreenPanel>
  );
}

interface RevisionFormProps extends RevisionEditorProps {
  /**
   * Narrowed from the editor's props: the form is rendered only when there is a record.
   */
  record: KioskRecord;
  isSaving: boolean;
  /** Saves once at a time; the panel can't be closed meanwhile. */
  run: (save: () => Promise<void>) => void;
}

function RevisionForm({ record, isSaving, run, onClose, onSaved }: RevisionFormProps) {
  // Read from the record once, when the form mounts. Passing through null unmounts it, so the next
  // record starts with its own rows; swapping one record directly for another would keep the old
  // ones.
  const [rows, setRows] = useState(() => rowsOf(record));
  const [isFailed, setIsFailed] = useState(false);
  // The last menus sent and their request id. A ref, because changing it needs no new render.
  const sent = useRef({ menus: '', requestId: '' });
  // Menus when all rows are in order, otherwise the text that is shown as a warning above the
  // buttons.
  const revised = revisedMenus(rows);
  const isReady = typeof revised !== 'string';

  // Builds on the latest rows and not on those of this render, so that two quick changes don't
  // undo each other. The id has to be unique, or two dishes would change together.
  const change = (id: string, changes: Partial<MenuRow>) =>
    setRows((now) => now.map((row) => (row.id === id ? { ...row, ...changes } : row)));

  const save = async () => {
    // Besides guarding the press, this tells the compiler that revised is no text from here on.
    if (!isReady) return;
    setIsFailed(false);
    // The menus as text, so that two attempts can be compared by content.
    const menus = saleTextOf(revised);
    // If saving a price of 9000 fails, a second press sends 9000 under the same id. Once it is
    // changed to 9500 the text differs and a new id is made.
    if (sent.current.menus !== menus) sent.current = { menus, requestId: newId('revision') };
    try {
      // Without it the correction would be saved, and wait on no phone.
      const kioskJson = await findOwnedKioskMenu();
      // The id goes along with the correction, so a repeated attempt carries the one from before.
      const newRecord = await reviseKiosk(record, revised, sent.current.requestId);
      // Still inside the try: if this fails after the record was saved, the merchant sees the
      // failure too, and the next press repeats both steps under the same id.
      onSaved(await takeCorrection(record.menus, revised, newRecord, kioskJson));
    } catch (error) {
      // The cause goes to the log only. The form stays open with its rows, as the alert promises.
      console.warn('[KIOSK_REVISION]', messageOf(error));
      setIsFailed(true);
    }
  };

  return (
    <>
      <Text style={managementStyles.text}>{`${record.createdAt} · 원본은 보존됩니다.`}</Text>
      {rows.map(({ id, name, price }, place) => (
        <View key={id} style={styles.menu}>
          <Text style={styles.label}>{`메뉴 ${place + 1}`}</Text>
          <View style={styles.fields}>
            <TextInput
              accessibilityLabel={`메뉴 ${place + 1} 이름`}
              placeholder="메뉴명"
              editable={!isSaving}
              style={[styles.field, styles.name, !name.trim() && styles.missing]}
              value={name}
              onChangeText={(text) => change(id, { name: text })}
            />
            <View style={styles.price}>
              <PriceField
                label={`메뉴 ${place + 1} 가격`}
                placeholder="가격"
                missing="가격을 적어 주세요"
                editable={!isSaving}
                price={price}
                onChange={(typed) => change(id, { price: typed })}
              />
            </View>
          </View>
        </View>
      ))}
      <Text style={managementStyles.text}>
        기존 사진과 메뉴 ID는 유지합니다. 수정본은 검수 대기 기록으로 저장됩니다.
      </Text>
      {!isReady && (
        <Text role="status" style={managementStyles.warning}>
          {revised}
        </Text>
      )}
      {isFailed && (
        <Text role="alert" style={managementStyles.warning}>
          수정본 저장에 실패했어요. 입력은 유지됩니다.
        </Text>
      )}
      <PrimaryCTA
        icon="save"
        label={isSaving ? '저장 중…' : '수정본을 새 기록으로 저장'}
        disabled={isSaving || !isReady}
        onPress={() => run(save)}
      />
      <PrimaryCTA secondary icon="close" label="저장하지 않고 닫기" disabled={isSaving} onPress={onClose} />
    </>
  );
}

/**
 * Declared after the components, which read it at render, but before the styles, which need it at
 * once.
 */
const { colors, spacing } = QUILLORA_TOKENS;

const styles = StyleSheet.create({
  menu: { gap: 6 },
  label: { fontSize: 14, lineHeight: 20, fontWeight: '700', color: colors.ink },
  fields: { flexDirection: 'row', alignItems: 'flex-start', gap: spacing.sm },
  field: {
    minHeight: 52,
    minWidth: 0,
    paddingHorizontal: 12,
    borderWidth: 1,
    borderColor: colors.border,
    borderRadius: 12,
    fontSize: 16,
    color: colors.ink,
    backgroundColor: colors.surface,
  },
  name: { flex: 4 },
  missing: { borderColor: '#E53935' },
  price: { flex: 3 },
});
