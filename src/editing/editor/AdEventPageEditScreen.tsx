import { type ReactNode, useEffect, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import type { EventId } from '@/core/records/event';
import { usePageSize } from '@/participation/eventPage/usePageSize';
import { AboveKeyboard } from '@/ui/controls/AboveKeyboard';
import { BarredScroll } from '@/ui/controls/BarredScroll';
import { EditSaveButton } from '@/ui/controls/BottomButtons';
import { CustomRadioButton } from '@/ui/controls/CustomRadioButton';
import { Loading, LoadingModal } from '@/ui/controls/Loading';
import { Text } from '@/ui/controls/Text';
import { t } from '@/ui/copy/t';
import { Icon } from '@/ui/icons/Icon';
import type { ScreenProps } from '@/ui/navigation/route';
import { useNavigation } from '@/ui/navigation/useNavigation';
import { SimpleImageCarousel } from '@/ui/pictures/ImageCarousel';
import { TopView } from '@/ui/settings/TopView';
import { QUILLORA_TOKENS } from '@/ui/theme/tokens';
import { EventAddBalancedFooterActions } from '@/ui/workflow/EventAddBalancedFooterActions';
import { WORKFLOW_CONTENT_MAX_WIDTH } from '@/ui/workflow/inset';
import { EditorSections } from './EditorSections';
import { type EditedEvent, eventWithChanges } from './editedEvent';
import { useEventEditor } from './useEventEditor';

/** An advertiser's own event, to be looked at, changed, deleted or, once it is over, held again. */
export default function AdEventPageEditScreen({ route }: ScreenProps<'AdEventPageEdit'>) {
  const navigation = useNavigation();
  const rmId = route.params?.rmId;
  useEffect(() => {
    if (!rmId) navigation.leave();
  }, [rmId, navigation]);
  return <View style={styles.page}>{rmId ? <Editor key={rmId} rmId={rmId} /> : null}</View>;
}

function Editor({ rmId }: { rmId: EventId }) {
  const editor = useEventEditor(rmId);
  const head = <TopView isModal title={t('RM_ADEVENTPAGEEDIT_E7D09AC1')} closeModal={editor.leave} />;
  return editor.edited ? (
    <EventEditor {...editor} head={head} edited={editor.edited} />
  ) : (
    <>
      {head}
      <Loading />
    </>
  );
}

type EventEditorProps = ReturnType<typeof useEventEditor> & { edited: EditedEvent; head: ReactNode };

function EventEditor({ edited, head, setMode, hasChanges, save, remove, revert, ...calls }: EventEditorProps) {
  const navigation = useNavigation();
  const { bottom } = useSafeAreaInsets();
  const [answer, setAnswer] = useState(NO);
  const event = eventWithChanges(edited);
  const { width, pictureHeight } = usePageSize(event);
  const isOver = ['end', 'stop'].includes(event.rm_state);
  // With a new period come other changes, which are saved together.
  const mode = isOver && hasChanges ? 'edit' : calls.mode;

  const decide = () => {
    if (answer === YES) return remove();
    setMode('view');
  };
  const askToDelete = () => {
    setAnswer(NO);
    setMode('delete');
  };
  const extend = () => navigation.navigate('EventDateExtend', { rmId: edited.rmId });
  const toPictures = { label: '이벤트 사진 고치기', open: () => navigation.navigate('EventEditImage') };
  const toList = () => navigation.popTo('MyRewardMarketList');
  const single = {
    delete: { text: t('COMMON_CONFIRM'), onPress: decide },
    gone: { text: t('COMMON_CONFIRM'), onPress: toList },
    extend: { text: t('RM_ADEVENTPAGEEDIT_77F3E893'), onPress: extend },
  };
  const alone = isOver && !hasChanges ? single.extend : mode === 'delete' || mode === 'gone' ? single[mode] : null;

  const bar = (
    <View style={[styles.bar, { paddingBottom: Math.max(bottom, spacing.md) }]}>
      <View style={styles.actions}>
        {alone && <EditSaveButton isAlone isActive {...alone} />}
        {!alone && mode === 'view' && (
          <EventAddBalancedFooterActions
            isBackDangerous
            backText={t('RM_ADEVENTPAGEEDIT_A907F2C1')}
            onBack={askToDelete}
            nextText={t('RM_ADEVENTPAGEEDIT_57D44562')}
            isNextActive
            onNext={() => setMode('edit')}
          />
        )}
        {!alone && mode === 'edit' && (
          <EventAddBalancedFooterActions
            backText={t('RM_ADEVENTPAGEEDIT_7FC7FBFB')}
            onBack={revert}
            nextText={t('RM_ADEVENTPAGEEDIT_0357B047')}
            isNextActive={hasChanges}
            onNext={save}
          />
        )}
      </View>
    </View>
  );

  return (
    <AboveKeyboard style={styles.page}>
      <BarredScroll
        keyboardShouldPersistTaps="handled"
        head={head}
        foot={bar}
        contentStyle={[styles.content, { width }]}
      >
        <SimpleImageCarousel
          images={event.pictures}
          width={width}
          height={pictureHeight}
          link={mode === 'edit' ? toPictures : undefined}
        />
        {mode === 'delete' && <DeleteQuestion answer={answer} onAnswer={setAnswer} />}
        {mode === 'gone' && (
          <View role="status" aria-live="polite" style={styles.question}>
            <Icon name="check-circle" size={56} color={colors.successDark} />
            <Text style={styles.heading}>{t('RM_ADEVENTPAGEEDIT_JSX_6759A019')}</Text>
          </View>
        )}
        {(mode === 'view' || mode === 'edit') && <EditorSections edited={edited} isEditing={mode === 'edit'} />}
      </BarredScroll>
      <LoadingModal isVisible={calls.isWaiting} text="이벤트를 처리하고 있습니다." onClose={calls.stopWaiting} />
    </AboveKeyboard>
  );
}

const YES = t('RM_ADEVENTPAGEEDIT_D7EBE924');
const NO = t('COMMON_NO');

const DeleteQuestion = ({ answer, onAnswer }: { answer: string; onAnswer: (answer: string) => void }) => (
  <View style={styles.question}>
    <Text role="heading" aria-level={2} style={styles.heading}>
      {t('RM_ADEVENTPAGEEDIT_JSX_AFB8E444')}
    </Text>
    <View role="radiogroup" style={styles.answers}>
      <CustomRadioButton name={YES} value={answer} setValue={onAnswer} />
      <CustomRadioButton name={NO} value={answer} setValue={onAnswer} />
    </View>
  </View>
);

const { colors, spacing } = QUILLORA_TOKENS;

const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: colors.background },
  content: { alignSelf: 'center', paddingBottom: spacing.xl },
  question: { alignItems: 'center', gap: spacing.lg, padding: spacing.xl, backgroundColor: colors.surface },
  heading: { fontSize: 20, lineHeight: 28, fontWeight: '800', textAlign: 'center', color: colors.ink },
  answers: { width: '100%', maxWidth: 320 },
  bar: { borderTopWidth: 1, borderColor: colors.border, backgroundColor: colors.surface },
  actions: {
    width: '100%',
    maxWidth: WORKFLOW_CONTENT_MAX_WIDTH,
    alignSelf: 'center',
    paddingTop: spacing.md,
    paddingHorizontal: spacing.lg,
  },
});
