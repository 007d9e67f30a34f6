/*
 * Edits one of three texts of an event, with suggestions and, for the introduction, examples to
 * read. The route's name picks a row of PAGES, which gives the field, the words of the page and
 * the sheet of suggestions. The text is held in state, where typing and an applied suggestion both
 * replace it as a whole. Saving checks it against the editor's limits, writes the trimmed text
 * into the edited event and goes back.
 */
import { useRef, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { TEXT_LIMITS } from '@/core/constants/eventTexts';
import { tell } from '@/core/notice';
import { lettersIn } from '@/core/text/letters';
import {
  CopywriteRecommandBottomModal,
  IntroduceRecommandBottomModal,
  TitleRecommandBottomModal,
} from '@/eventForm/components/eventSuggestions';
import { IntroductionExamples } from '@/eventForm/components/IntroductionExamples';
import { StepTextField } from '@/eventForm/components/StepTextField';
import { formOf, type RegistrationForm } from '@/eventForm/formFields';
import { type EventText, textRefusal } from '@/eventForm/textLimits';
import type { BottomSheetHandle } from '@/ui/controls/BottomSheet';
import { HighlightPressable } from '@/ui/controls/HighlightPressable';
import { Text } from '@/ui/controls/Text';
import { type CopyKey, t } from '@/ui/copy/t';
import { Icon } from '@/ui/icons/Icon';
import type { ScreenProps } from '@/ui/navigation/route';
import { useNavigation } from '@/ui/navigation/useNavigation';
import { QUILLORA_TOKENS } from '@/ui/theme/tokens';
import { changeEditedEvent, type EditedEvent, eventWithChanges } from '../editor/editedEvent';
import { SectionPage } from '../editor/SectionPage';
import { useEditedEvent } from '../editor/useEditedEvent';

type TextRoute = 'EventEditTitle' | 'EventEditCopywrite' | 'EventEditIntroduce';

interface TextPage {
  field: EventText;
  title: CopyKey;
  heading: CopyKey;
  label: CopyKey;
  placeholder: CopyKey;
  suggest: CopyKey;
  /**
   * The type is borrowed from one of the three sheets, so the others must accept the same props.
   */
  Sheet: typeof CopywriteRecommandBottomModal;
}

/**
 * The Record type demands a row for each TextRoute, so a new route without one doesn't compile.
 */
const PAGES: Record<TextRoute, TextPage> = {
  EventEditTitle: {
    field: 'title',
    title: 'RM_EVENTEDITTITLE_JSX_3F84320D',
    heading: 'RM_EVENTADD2_JSX_3E74A676',
    label: 'RM_EVENTADD2_B1778D9B',
    placeholder: 'RM_EVENTADD2_61FCF361',
    suggest: 'RM_EVENTADD2_JSX_1C13DC96',
    Sheet: TitleRecommandBottomModal,
  },
  EventEditCopywrite: {
    field: 'copywrite',
    title: 'RM_EVENTEDITCOPYWRITE_JSX_9CFEB39A',
    heading: 'RM_EVENTADD7_8D1A3FC7',
    label: 'RM_EVENTADD7_D65AEC43',
    placeholder: 'RM_EVENTADD7_FC557F98',
    suggest: 'RM_EVENTADD7_96284F17',
    Sheet: CopywriteRecommandBottomModal,
  },
  EventEditIntroduce: {
    field: 'introduce',
    title: 'RM_EVENTEDITINTRODUCE_JSX_8130DC3D',
    heading: 'RM_EVENTADD8_01BE796E',
    label: 'RM_EVENTADD8_A3FDAA08',
    placeholder: 'RM_EVENTADD8_0D3D65F5',
    suggest: 'RM_EVENTADD8_JSX_8D0836CB',
    Sheet: IntroduceRecommandBottomModal,
  },
};

/**
 * Looked up once, when the module is loaded, and not again on a later render.
 */
const EXAMPLE = { title: t('RM_EVENTEDITINTRODUCE_JSX_E9168ECA'), contents: t('RM_EVENTEDITINTRODUCE_5AE74B11') };
const EXAMPLES = Array.from({ length: 6 }, () => EXAMPLE);

/** Changes the title, the feature or the introduction of an event. */
export default function EventEditTextScreen({ route }: ScreenProps<TextRoute>) {
  // TextEditor takes its first text from the event, so it has to wait until there is one.
  const edited = useEditedEvent();
  return edited && <TextEditor page={PAGES[route.name]} edited={edited} />;
}

/** What a text is suggested for. The discount lies in the prices. */
function offerIn(edited: EditedEvent): RegistrationForm {
  // These two are read from the event with its changes applied, while the other fields of the form
  // come from `changed` itself. A discount of 0 or none becomes an empty salePercent.
  const { isExceptProduct, discount } = eventWithChanges(edited);
  return formOf({ ...edited.changed, isExceptProduct, salePercent: discount || '' });
}

function TextEditor({ page, edited }: { page: TextPage; edited: EditedEvent }) {
  const { field, Sheet } = page;
  const { changed } = edited;
  // The limit for editing, which textRefusal is asked about too by its name 'editor'.
  const most = TEXT_LIMITS[field].editor;
  const navigation = useNavigation();
  const sheet = useRef<BottomSheetHandle>(null);
  const [isShowingExamples, setIsShowingExamples] = useState(false);
  const [text, setText] = useState(changed[field]);
  // Starts at the limit or at the length of the saved text, whichever is greater, and never falls.
  // With a limit of 30 and a saved text of 34 letters it is 34; applying a suggestion of 40
  // letters raises it to 40, and a shorter one changes nothing.
  const [longest, setLongest] = useState(() => Math.max(most, lettersIn(text)));
  // A refused text is told to the user and stays on the page as typed. A blank one doesn't get
  // this far by way of a page that isn't ready, since isReady looks at the trimmed text.
  const save = () => {
    const refusal = textRefusal(field, text, 'editor');
    if (refusal) return void tell('', refusal);
    changeEditedEvent({ [field]: text.trim() });
    navigation.goBack();
  };
  // The suggestion replaces the text instead of being added to it. The bound is raised along with
  // it, so that a suggestion longer than the limit isn't held against the old one; save still asks
  // textRefusal.
  const apply = (suggestion: string) => {
    setText(suggestion);
    setLongest(Math.max(longest, lettersIn(suggestion)));
  };
  return (
    <>
      <SectionPage
        title={t(page.title)}
        heading={t(page.heading)}
        entered={text}
        isReady={text.trim() !== ''}
        onSave={save}
      >
        <StepTextField
          isRequired
          label={t(page.label)}
          placeholder={t(page.placeholder)}
          multiline={field !== 'title'}
          maxLength={most}
          longest={longest}
          value={text}
          onChangeText={setText}
        />
        <View style={styles.helps}>
          <Help text={t(page.suggest)} icon="auto-awesome" onPress={() => sheet.current?.present()} />
          {field === 'introduce' && (
            <Help text={t('RM_EVENTADD8_JSX_8E7E6553')} icon="description" onPress={() => setIsShowingExamples(true)} />
          )}
        </View>
      </SectionPage>
      <IntroductionExamples
        examples={EXAMPLES}
        visible={isShowingExamples}
        onClose={() => setIsShowingExamples(false)}
      />
      <Sheet sheet={sheet} keyword={text} about={offerIn(edited)} onApply={apply} />
    </>
  );
}

interface HelpProps {
  text: string;
  icon: 'auto-awesome' | 'description';
  onPress: () => void;
}

/**
 * Reads `colors` and `styles`, which are declared further down. That works because the function
 * runs only when it is rendered, after the whole module has been evaluated.
 */
const Help = ({ text, icon, onPress }: HelpProps) => (
  <HighlightPressable style={styles.help} opacity={0.5} onPress={onPress}>
    <Icon name={icon} size={20} color={colors.accent} />
    <Text style={styles.helpText}>{text}</Text>
  </HighlightPressable>
);

const { colors, layout, spacing } = QUILLORA_TOKENS;

const styles = StyleSheet.create({
  helps: { flexDirection: 'row', flexWrap: 'wrap', columnGap: spacing.xl },
  help: { flexDirection: 'row', alignItems: 'center', gap: spacing.xs, minHeight: layout.touchTarget },
  helpText: { fontSize: 15, lineHeight: 22, fontWeight: '700', color: colors.accent },
});
