/*
 * Edits one menu item in a bottom sheet with two modes: a list of choices, and a form for the
 * texts and the price. The form starts from the item with any pending changes laid over it, and on
 * saving it is turned back into changes against that item. Nothing is stored here: actions that
 * leave the sheet go through `closeAnd`, which is given the parent's handler to run.
 */
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { tell } from '@/core/notice';
import type { KioskMenuItem } from '@/core/records/kioskMenuItem';
import { isSameData } from '@/core/values/canonicalText';
import { pageStyles } from '@/eventForm/styles/pageStyles';
import { EVENT_ADD_UI } from '@/eventForm/styles/palette';
import { priceText } from '@/menu/menuPrice';
import type { PictureSource } from '@/platform/pictures';
import { BottomSheet } from '@/ui/controls/BottomSheet';
import { HighlightPressable } from '@/ui/controls/HighlightPressable';
import { Picture } from '@/ui/controls/Picture';
import { Text } from '@/ui/controls/Text';
import { useOpenedSheet } from '@/ui/controls/useOpenedSheet';
import { WideButton } from '@/ui/controls/WideButton';
import { menuStyles } from '../menuStyles';
import { buildInitialState, changesOf, type ItemField, isFoodShop, itemRefusal } from './itemForm';
import { MenuItemFields } from './MenuItemFields';
import { shownName } from './reviewedMenu';

export interface PhotoEnrichment {
  /**
   * While true, the card shows a progress text and passes over `description`, even if there is
   * one.
   */
  isUnderWay: boolean;
  /** What the AI has made of the item's new photo. */
  description: string;
}

interface EventAdd0KioskMenuEditModalProps {
  item: KioskMenuItem;
  /** The shop's trade, as far as it is known. */
  industryKey: string;
  /**
   * Changes the button's text, is passed to the check on saving, and removes the way back from the
   * form to the choices, which are meant for an existing item.
   */
  isNewItem: boolean;
  /**
   * Read at mounting; a later change of this prop doesn't switch the mode of an open sheet.
   */
  initialMode: 'choose' | 'text';
  /**
   * Handed to the form fields, so it has no effect while the choices are showing.
   */
  initialField?: ItemField;
  /** What the owner has asked for, and hasn't seen yet. */
  changes?: Partial<KioskMenuItem>;
  /** Absent while no photo of this item was looked at. */
  enrichment?: PhotoEnrichment;
  /**
   * Receives changes rather than a whole item, so the parent has to merge them into its own
   * record.
   */
  onSave: (changes: Partial<KioskMenuItem>) => void;
  /**
   * The button for this speaks of hiding the item; what becomes of it is up to the parent.
   */
  onDelete: () => void;
  onPickPhoto: (source: PictureSource) => void;
  /** Reads the whole board anew; absent where the menu comes from no photo. */
  onRetakeForOcr?: () => void;
  /**
   * Tied to the sheet's own dismissal, so the parent hears of it apart from the handler of the
   * chosen action.
   */
  onClosed: () => void;
}

/** The sheet in which an owner puts an item right, or writes a new one. */
export function EventAdd0KioskMenuEditModal(props: EventAdd0KioskMenuEditModalProps) {
  const { item, industryKey, isNewItem, initialMode, initialField, changes, enrichment, onRetakeForOcr } = props;
  const { sheet, closeAnd } = useOpenedSheet();
  const [mode, setMode] = useState(initialMode);
  // The baseline for telling whether anything was edited. It leaves out `changes`, and as initial
  // state it stays fixed even if `item` is passed anew while the sheet is open.
  const [opened] = useState(() => buildInitialState(item, industryKey));
  // Pending changes win over the item's values. If a price of 7000 is to become 8000, the form
  // opens with 8000 while `opened` holds 7000, so the sheet has unsaved changes before the owner
  // types anything.
  const [form, setForm] = useState(() => buildInitialState({ ...item, ...changes }, industryKey));

  const handleSave = () => {
    // A refusal is a list of arguments for `tell`. Returning here leaves the sheet open and the
    // form as typed, so the owner can correct it.
    const refusal = itemRefusal(form, isNewItem);
    if (refusal) return void tell(...refusal);
    // Compared with `item` and not with what the form first showed; otherwise a pending change
    // that the owner accepts untouched would count as no change and be lost.
    closeAnd(() => props.onSave(changesOf(form, item, industryKey)));
  };
  // Taken from the form, so the heading, the photo's label and the placeholder initial follow the
  // typing.
  const name = shownName(form);
  // The sheet passes on just the source; picking the photo and putting it on the item are the
  // parent's part.
  const pickPhoto = (source: PictureSource) => closeAnd(() => props.onPickPhoto(source));
  // Placed in the footer in `text` mode alone, since the choices act at once and leave nothing to
  // save.
  const saveButton = (
    <View style={styles.footer}>
      <WideButton text={isNewItem ? '메뉴 추가' : '저장'} onPress={handleSave} />
    </View>
  );
  // `form` and `opened` are separate objects from the start, so they are compared by their data; a
  // reference check would report changes in an untouched sheet. The picture comes from `item`, as
  // the form's edits don't replace it, and an item without one gets the first letter of its name.
  return (
    <BottomSheet
      ref={sheet}
      footer={mode === 'text' && saveButton}
      hasChanges={!isSameData(form, opened)}
      onDismiss={props.onClosed}
    >
      <View style={styles.form}>
        <View style={styles.head}>
          {item.imageUri ? (
            <Picture source={{ uri: item.imageUri }} accessibilityLabel={`${name} 사진`} style={styles.photo} />
          ) : (
            <View aria-hidden style={[styles.photo, styles.none]}>
              <Text style={styles.initial}>{name.charAt(0)}</Text>
            </View>
          )}
          <View style={styles.texts}>
            <Text role="heading" numberOfLines={2} style={pageStyles.cardTitle}>
              {name}
            </Text>
            <Text style={styles.price}>{priceText(form.price)}</Text>
            <Text numberOfLines={2} style={pageStyles.cardSubtitle}>
              {form.introLine || form.description || '손님이 메뉴를 눌렀을 때 보일 소개 문구를 바로 고칠 수 있습니다.'}
            </Text>
          </View>
        </View>
        {mode === 'choose' ? (
          <>
            {enrichment && <EnrichmentCard {...enrichment} />}
            <View>
              <Text style={pageStyles.fieldLabel}>사진 빠른 수정</Text>
              <Text style={styles.explanation}>사진만 바꿔도 메뉴명, 가격, 소개글을 다시 보완할 수 있습니다.</Text>
              <View style={styles.pair}>
                <Choice title="카메라" text="새로 촬영" onPress={() => pickPhoto('camera')} />
                <Choice title="갤러리" text="사진 선택" onPress={() => pickPhoto('library')} />
              </View>
            </View>
            <View>
              <Text style={pageStyles.fieldLabel}>이 메뉴만 직접 다듬기</Text>
              <Choice title="이름 · 가격 · 소개글 · 상세글 수정" onPress={() => setMode('text')} />
            </View>
            {onRetakeForOcr && (
              <View>
                <Text style={pageStyles.fieldLabel}>전체 메뉴판 기준으로 다시 읽기</Text>
                <Choice title="메뉴판 전체 재촬영" onPress={() => closeAnd(onRetakeForOcr)} />
              </View>
            )}
            <HighlightPressable style={styles.quiet} opacity={0.6} onPress={() => closeAnd(props.onDelete)}>
              <Text style={styles.remove}>이 메뉴 숨기기</Text>
            </HighlightPressable>
          </>
        ) : (
          <>
            {!isNewItem && (
              <HighlightPressable style={styles.back} opacity={0.6} onPress={() => setMode('choose')}>
                <Text style={menuStyles.linkText}>‹ 이전으로 돌아가기</Text>
              </HighlightPressable>
            )}
            <MenuItemFields
              form={form}
              isFood={isFoodShop(industryKey)}
              initialField={initialField}
              item={item}
              onChange={setForm}
            />
          </>
        )}
      </View>
    </BottomSheet>
  );
}

/**
 * Tells how far the AI has come with the item's new photo. The polite live region lets a screen
 * reader announce the move from under way to done without cutting off other speech.
 */
function EnrichmentCard({ isUnderWay, description }: PhotoEnrichment) {
  // An empty `description` after the work is done falls back to a general sentence, so the card
  // never stands without text.
  return (
    <View role="status" aria-live="polite" style={pageStyles.infoBox}>
      <Text style={pageStyles.infoText}>{isUnderWay ? 'AI가 메뉴 내용을 정리하고 있습니다' : '자동 정리 완료'}</Text>
      <Text numberOfLines={2} style={styles.explanation}>
        {isUnderWay
          ? '메뉴명, 가격, 소개글, 특징과 태그를 순서대로 보강하고 있습니다.'
          : description || '메뉴 설명과 태그를 다시 읽어 광고주가 바로 다듬을 수 있게 준비했습니다.'}
      </Text>
    </View>
  );
}

/**
 * One option of the sheet. Without `text` just the title is drawn, as for editing the fields or
 * photographing the whole board again.
 */
function Choice({ title, text, onPress }: { title: string; text?: string; onPress: () => void }) {
  return (
    <HighlightPressable style={[pageStyles.option, styles.choice]} opacity={0.7} onPress={onPress}>
      <Text style={pageStyles.optionTitle}>{title}</Text>
      {text && <Text style={pageStyles.optionText}>{text}</Text>}
    </HighlightPressable>
  );
}

/**
 * `none` is laid over `photo`, so the placeholder keeps the 88 by 88 size and the texts beside it
 * don't shift. `minWidth: 0` lets that text column shrink, so a long name wraps instead of
 * widening the row. `choice` grows, which makes the camera and gallery options fill their row.
 */
const styles = StyleSheet.create({
  form: { gap: 20, padding: 20, paddingTop: 0 },
  head: { flexDirection: 'row', alignItems: 'center', gap: 16 },
  photo: { width: 88, height: 88, borderRadius: 12 },
  none: { alignItems: 'center', justifyContent: 'center', backgroundColor: EVENT_ADD_UI.primarySurface },
  initial: { fontSize: 32, lineHeight: 44, fontWeight: '800', color: EVENT_ADD_UI.primaryText },
  texts: { flex: 1, minWidth: 0 },
  price: { fontSize: 15, lineHeight: 22, fontWeight: '700', color: EVENT_ADD_UI.primaryText },
  explanation: { marginBottom: 8, fontSize: 13, lineHeight: 20, color: EVENT_ADD_UI.muted },
  pair: { flexDirection: 'row', gap: 8 },
  choice: { flexGrow: 1 },
  quiet: { minHeight: 48, alignItems: 'center', justifyContent: 'center' },
  remove: { fontSize: 15, lineHeight: 22, fontWeight: '600', color: EVENT_ADD_UI.counterWarn },
  back: { minHeight: 44, justifyContent: 'center' },
  footer: { paddingVertical: 12, paddingHorizontal: 20, borderTopWidth: 1, borderColor: EVENT_ADD_UI.border },
});
