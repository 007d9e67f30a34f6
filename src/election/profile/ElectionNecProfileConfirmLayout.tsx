/*
 * Shows the official record of a candidate in three read-only sections, with an introduction below
 * that can be edited. The parent owns both the profile and the introduction; only whether the
 * editor is open is kept here. An undefined profile means loading and puts skeletons where the
 * contents will be. Once it is there, its source decides what the badge and the hint say about
 * where the data comes from.
 */
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { createDualContent } from '@/event/summaries';
import { StepTextField } from '@/eventForm/components/StepTextField';
import { pageStyles } from '@/eventForm/styles/pageStyles';
import { EVENT_ADD_UI } from '@/eventForm/styles/palette';
import { HighlightPressable } from '@/ui/controls/HighlightPressable';
import { Text } from '@/ui/controls/Text';
import { t } from '@/ui/copy/t';
import { OwnTextAgreement } from '../copy/OwnTextAgreement';
import { useTypedText } from '../copy/useTypedText';
import type { ProfileSection } from '../identity/electionBundle';
import type { NecAgenticProfileResult } from './loadOfficialProfile';
import { NO_PROFILE_SECTIONS } from './officialProfile';
import { ProfileSkeleton } from './ProfileSkeleton';
import { PROFILE_LENGTH } from './profileText';

interface ElectionNecProfileConfirmLayoutProps {
  /** Undefined while it is on its way. */
  profile: NecAgenticProfileResult | undefined;
  /**
   * Comes separately from the profile, so it can already be shown and edited while the profile is
   * loading.
   */
  introduction: string;
  onIntroductionChange: (text: string) => void;
}

/**
 * For any source but nec_api it tells two cases apart: the commission's data was read but didn't
 * contain the person, or it couldn't be loaded. Both end by saying that the entered details were
 * used. The particle after 자료 differs, so it belongs to the variable part.
 */
function badgeOf({ source, isNobodyKnown }: NecAgenticProfileResult): string {
  if (source === 'nec_api') return t('RM_EVENTADD7_NEC_BADGE');
  return `선관위 자료${isNobodyKnown ? '에서 찾지 못해' : '를 불러오지 못해'} 입력하신 내용으로 준비했어요`;
}

/**
 * While the profile is loading, its source is undefined and the wording for official data is used.
 */
function hintOf(profile: NecAgenticProfileResult | undefined): string {
  const check = '학력·경력·공적 기록을 확인해 주세요.';
  if (profile?.source !== 'local_fallback') return `중앙선관위 공개 자료를 바탕으로 ${check}`;
  // Past the return above, the profile is sure to be there, so it is read without a check.
  const { education, career, publicRecord } = profile.curatedProfile.profileSections;
  // One item in any section is enough to ask for a check. With all three empty there is nothing to
  // check, and the candidate is asked to write into the introduction.
  const isAnythingKnown = [education, career, publicRecord].some(({ items }) => items.length > 0);
  return isAnythingKnown ? check : '학력·경력은 아래 소개글에 직접 적어 주세요.';
}

/** What is known officially of a candidate, and how they introduce themselves. */
export function ElectionNecProfileConfirmLayout({
  profile,
  introduction,
  onIntroductionChange,
}: ElectionNecProfileConfirmLayoutProps) {
  // The empty sections supply labels and keys during loading, so the three cards stand there from
  // the start.
  const { education, career, publicRecord } = profile?.curatedProfile.profileSections ?? NO_PROFILE_SECTIONS;
  return (
    <>
      <View style={pageStyles.card}>
        {profile && <Text style={styles.badge}>{badgeOf(profile)}</Text>}
        <Text style={styles.hint}>{hintOf(profile)}</Text>
      </View>
      {[education, career, publicRecord].map((section) => (
        <Section key={section.key} section={section} isLoading={!profile} />
      ))}
      <OwnTextAgreement field="profile" text={introduction}>
        <Introduction isLoading={!profile} text={introduction} onChange={onIntroductionChange} />
      </OwnTextAgreement>
    </>
  );
}

/**
 * Shows exactly one of three things: the skeleton, a dash for an empty section, or the items. The
 * item text is the React key, so the items of a section have to differ from each other.
 */
function Section({ section: { label, items }, isLoading }: { section: ProfileSection; isLoading: boolean }) {
  return (
    <View style={pageStyles.card}>
      <Text role="heading" aria-level={3} style={styles.label}>
        {label}
      </Text>
      {isLoading && <ProfileSkeleton />}
      {!isLoading && items.length === 0 && <Text style={styles.none}>—</Text>}
      {!isLoading &&
        items.map((item) => (
          <View key={item} style={styles.item}>
            <Text style={styles.bullet}>•</Text>
            <Text style={styles.story}>{item}</Text>
          </View>
        ))}
    </View>
  );
}

interface IntroductionProps {
  /**
   * Matters only while the text is blank and the editor is closed.
   */
  isLoading: boolean;
  text: string;
  onChange: (text: string) => void;
}

/**
 * The order of the cases counts. An open editor comes first, so that a change in loading doesn't
 * take the field away from somebody typing. The skeleton follows only if there is no text but
 * white space; an existing text is shown even during loading.
 */
function Introduction({ isLoading, text, onChange }: IntroductionProps) {
  // The button merely opens and closes the editor. Closing neither saves nor discards anything by
  // itself, as changes go through onChange.
  const [isEditing, setIsEditing] = useState(false);
  const label = t('RM_EVENTADD7_PROFILE_SECTION');
  return (
    <View style={pageStyles.card}>
      <View style={styles.head}>
        <Text role="heading" aria-level={3} style={styles.label}>
          {label}
        </Text>
        <HighlightPressable
          aria-expanded={isEditing}
          opacity={0.6}
          style={styles.edit}
          onPress={() => setIsEditing(!isEditing)}
        >
          <Text style={styles.editText}>
            {t(isEditing ? 'RM_EVENTADD7_PROFILE_EDIT_DONE' : 'RM_EVENTADD7_PROFILE_EDIT')}
          </Text>
        </HighlightPressable>
      </View>
      {isEditing ? (
        <Editor label={label} text={text} onChange={onChange} />
      ) : isLoading && !text.trim() ? (
        <ProfileSkeleton />
      ) : (
        <Summary text={text.trim()} />
      )}
    </View>
  );
}

/**
 * The visible label is empty because the heading above already names the field; screen readers get
 * the name through accessibilityLabel. The field and useTypedText take the same upper limit and
 * should be changed together.
 */
const Editor = ({ label, text, onChange }: Pick<IntroductionProps, 'text' | 'onChange'> & { label: string }) => (
  <StepTextField
    multiline
    autoFocus
    label=""
    accessibilityLabel={label}
    placeholder={t('RM_EVENTADD7_PROFILE_PLACEHOLDER')}
    maxLength={PROFILE_LENGTH.most}
    {...useTypedText(text, PROFILE_LENGTH.most, onChange)}
  />
);

/**
 * Expects trimmed text, as its caller passes it. The whole text appears only if it differs from
 * the summary, so a short introduction that is its own summary isn't printed twice. An empty
 * summary becomes a dash.
 */
function Summary({ text }: { text: string }) {
  const summary = createDualContent(text, 'profile').summary_content;
  return (
    <>
      <Text style={styles.caption}>핵심 요약 (메인 노출)</Text>
      <Text style={[styles.story, styles.summary]}>{summary || '—'}</Text>
      {text !== '' && text !== summary && <Text style={styles.whole}>{text}</Text>}
      <Text style={styles.caption}>상세 페이지에는 전체 프로필이 노출됩니다.</Text>
    </>
  );
}

/**
 * The same colour as rgba(21,101,192) in the badge below: 15, 65 and C0 in hexadecimal are 21, 101
 * and 192. A change here needs the border and the background changed too.
 */
const BLUE = '#1565C0';

/**
 * The label and the story may shrink within their rows, so long text wraps beside the button or
 * the bullet instead of pushing past the edge.
 */
const styles = StyleSheet.create({
  badge: {
    alignSelf: 'flex-start',
    marginBottom: 10,
    paddingVertical: 6,
    paddingHorizontal: 12,
    borderWidth: 1,
    borderColor: 'rgba(21,101,192,0.22)',
    borderRadius: 16,
    backgroundColor: 'rgba(21,101,192,0.1)',
    fontSize: 12,
    lineHeight: 18,
    fontWeight: '700',
    color: BLUE,
  },
  hint: { fontSize: 14, lineHeight: 21, color: EVENT_ADD_UI.muted },
  label: { flexShrink: 1, fontSize: 14, lineHeight: 20, fontWeight: '700', color: EVENT_ADD_UI.primaryText },
  none: { marginTop: 10, fontSize: 16, lineHeight: 26, color: EVENT_ADD_UI.placeholder },
  item: { flexDirection: 'row', gap: 8, marginTop: 8 },
  bullet: { fontSize: 16, lineHeight: 26, color: EVENT_ADD_UI.primary },
  story: { flexShrink: 1, fontSize: 16, lineHeight: 26, color: EVENT_ADD_UI.text },
  head: { flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between', gap: 8 },
  edit: { minHeight: 44, justifyContent: 'center', paddingLeft: 12 },
  editText: { fontSize: 14, lineHeight: 20, fontWeight: '700', color: EVENT_ADD_UI.primaryText },
  caption: { fontSize: 12, lineHeight: 18, color: EVENT_ADD_UI.muted },
  summary: { marginTop: 4, marginBottom: 8, fontWeight: '700' },
  whole: { marginBottom: 8, fontSize: 14, lineHeight: 21, color: EVENT_ADD_UI.muted },
});
