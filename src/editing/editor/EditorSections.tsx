/*
 * Draws the body of the event editor: the sections a member sees, with rows of buttons between
 * them that open the page for each part. `EditorSections` derives one event from the edited state
 * and picks the candidate's or the shop's version of a section by `candidacy`. `Entries` turns
 * route names into buttons and appears only while `isEditing` holds. Nothing is changed in these
 * components: a press only navigates, and new values come back through the `edited` prop.
 */
import { StyleSheet, View } from 'react-native';
import { eventOperatingHoursLabel } from '@/event/eventOperatingHoursLabel';
import type { EventPageModel } from '@/event/eventRecord';
import { StaticMap } from '@/location/map/StaticMap';
import { CandidateTexts, CandidateTitle, PledgeSection } from '@/participation/eventPage/CandidateSections';
import { DetailSection, LinksSection, ProductSection, TitleSection } from '@/participation/eventPage/EventSections';
import { Section } from '@/participation/eventPage/Section';
import { HoursSection } from '@/participation/eventPage/VisitSections';
import { HighlightPressable } from '@/ui/controls/HighlightPressable';
import { Text } from '@/ui/controls/Text';
import { t } from '@/ui/copy/t';
import { Icon } from '@/ui/icons/Icon';
import { useNavigation } from '@/ui/navigation/useNavigation';
import { QUILLORA_TOKENS } from '@/ui/theme/tokens';
import { ElectionSection } from '../election/ElectionSection';
import { type EditedEvent, eventWithChanges } from './editedEvent';
import { ReviewNote } from './ReviewNote';

/**
 * Each key is passed to `navigate` as it stands, so it has to match a route name exactly. Each
 * value serves as the button's text and, with ' 수정' added, as its spoken label: '로고' is read out
 * as '로고 수정'.
 */
const NAMES = {
  EventEditImage: '사진',
  EventEditDate: '이벤트 기간',
  EventEditTitle: '이벤트 제목',
  EventEditAdvertiser1: '매장 정보·링크',
  EventEditAdvertiser2: '로고',
  ElectionCandidateEdit1: '후보자 정보·링크',
  ElectionCandidateEdit2: '후보자 이미지',
  EventEditProduct: '상품·가격',
  EventEditCommon: '행사 안내',
  EventEditCopywrite: '이벤트 특징',
  EventEditIntroduce: '상세내용',
  EventEditHour: '영업시간',
  EventEditInquire: '문의',
};

/**
 * Titles a candidate's hours section and also replaces '영업시간' on the button above it, so that the
 * two keep the same wording.
 */
const SHOWN_HOURS = '홍보 노출 시간';

/**
 * Derived from the labels, so a route without a label can't be put into a row: it fails to
 * compile.
 */
type SectionRoute = keyof typeof NAMES;

/**
 * These two rows are chosen by `electionMode`, as in `offerRoutesOf`, while the sections around
 * them go by `candidacy`. Changing one condition doesn't move the other.
 */
const SHOP: SectionRoute[] = ['EventEditAdvertiser1', 'EventEditAdvertiser2'];
const CANDIDATE: SectionRoute[] = ['ElectionCandidateEdit1', 'ElectionCandidateEdit2'];

/**
 * The order returned is the order of the buttons. With `electionMode` off, a true
 * `isExceptProduct` gives 행사 안내 and 이벤트 특징, a false one 상품·가격 and 이벤트 특징. With it on, an empty
 * `copywrite` leaves 행사 안내 alone.
 */
function offerRoutesOf({ electionMode, isExceptProduct, copywrite }: EventPageModel): SectionRoute[] {
  // A candidate sells nothing that has a feature. Some promotions have a line of their own beside the pledges.
  if (electionMode) return copywrite ? ['EventEditCommon', 'EventEditCopywrite'] : ['EventEditCommon'];
  // A shop keeps the entry for its feature even while `copywrite` is empty, as this is where the
  // first one gets written.
  return [isExceptProduct ? 'EventEditCommon' : 'EventEditProduct', 'EventEditCopywrite'];
}

interface EntriesProps {
  /**
   * A route is also the React key of its button, so it may stand only once in a row.
   */
  routes: SectionRoute[];
  /** Where a candidate's part is called otherwise than a shop's. */
  name?: string;
}

/** The ways to the pages that change what is shown below them. */
function Entries({ routes, name }: EntriesProps) {
  // Only the route name is handed over, with no parameters, so the page that opens has to find the
  // edited event by itself.
  const navigation = useNavigation();
  // A given `name` replaces the label of every route in the row, so it suits a row with a single
  // route, as with the hours.
  return (
    <View style={styles.entries}>
      {routes.map((route) => (
        <HighlightPressable
          key={route}
          style={styles.entry}
          opacity={0.6}
          accessibilityLabel={`${name ?? NAMES[route]} 수정`}
          onPress={() => navigation.navigate(route)}
        >
          <Icon name="edit" size={18} color={colors.accent} />
          <Text style={styles.entryText}>{name ?? NAMES[route]}</Text>
        </HighlightPressable>
      ))}
    </View>
  );
}

interface EditorSectionsProps {
  edited: EditedEvent;
  isEditing: boolean;
}

/** The event as members see it and, while it is edited, the ways to change its parts. */
export function EditorSections({ edited, isEditing }: EditorSectionsProps) {
  // Worked out anew on each render and not kept in state, so a change shows as soon as `edited`
  // does.
  const event = eventWithChanges(edited);
  const { candidacy } = event;
  // A row of entries stands above the section it changes, so the two have to be moved together.
  // Address lines and phone numbers pass through `filter(Boolean)` before they are joined: an
  // empty `detailAdress` leaves no blank line, and a missing landline no stray comma.
  // `ElectionSection` takes `edited.changed` instead of the derived event, and is drawn whether or
  // not the event is being edited.
  return (
    <>
      <ReviewNote review={event.review} />
      {isEditing && <Entries routes={['EventEditImage', 'EventEditDate', 'EventEditTitle']} />}
      {candidacy ? (
        <CandidateTitle event={event} candidacy={candidacy} rmId={null} isPageTitle={false} />
      ) : (
        <TitleSection event={event} rmId={null} isPageTitle={false} />
      )}
      {isEditing && <Entries routes={offerRoutesOf(event)} />}
      {candidacy ? <PledgeSection event={event} candidacy={candidacy} /> : <ProductSection event={event} isOver />}
      {isEditing && <Entries routes={['EventEditIntroduce']} />}
      {candidacy ? <CandidateTexts event={event} candidacy={candidacy} /> : <DetailSection event={event} />}
      {isEditing && <Entries routes={event.electionMode ? CANDIDATE : SHOP} />}
      <LinksSection event={event} />
      <Section title={t('RM_ADEVENTPAGEEDIT_JSX_D8744554')} icon="place">
        <Text style={styles.text}>{[event.adress, event.detailAdress].filter(Boolean).join('\n')}</Text>
        <StaticMap tag="AdEventPageEdit" coordinate={event.coordinate} title={event.businessName} />
      </Section>
      {isEditing && <Entries routes={['EventEditHour']} name={candidacy ? SHOWN_HOURS : undefined} />}
      {candidacy ? (
        <Section title={SHOWN_HOURS} icon="schedule">
          <Text style={styles.text}>{eventOperatingHoursLabel(event.openHour, event.closeHour, event.isAllday)}</Text>
        </Section>
      ) : (
        <HoursSection event={event} />
      )}
      {isEditing && <Entries routes={['EventEditInquire']} />}
      <Section title={t('RM_ADEVENTPAGEEDIT_JSX_3E70ACA6')}>
        <Text style={styles.text}>채팅 문의: {event.isInquireChat ? 'ON' : 'OFF'}</Text>
        <Text style={styles.text}>
          전화 문의: {event.isInquirePhone ? [event.phoneNumber, event.landline].filter(Boolean).join(', ') : 'OFF'}
        </Text>
      </Section>
      <ElectionSection event={edited.changed} isEditing={isEditing} />
    </>
  );
}

/**
 * The components above can use these constants because they read them only when they render, after
 * the whole module has run. Code at module level above this line could not.
 */
const { colors, layout, radius, spacing } = QUILLORA_TOKENS;

const styles = StyleSheet.create({
  entries: {
    flexDirection: 'row',
    flexWrap: 'wrap',
    gap: spacing.sm,
    paddingTop: spacing.lg,
    paddingHorizontal: 20,
    backgroundColor: colors.surface,
  },
  entry: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: spacing.xs,
    minHeight: layout.touchTarget,
    paddingHorizontal: 14,
    borderWidth: 1,
    borderColor: colors.accent,
    borderRadius: radius.pill,
    backgroundColor: colors.brandSurface,
  },
  entryText: { fontSize: 15, lineHeight: 22, fontWeight: '700', color: colors.accent },
  text: { marginBottom: spacing.xs, fontSize: 15, lineHeight: 24, color: colors.secondary },
});
