/*
 * Builds the pages on which details are read: a fixed top bar over a scrolling column.
 * InformationPage puts a name and its lines into InformationFrame, and TextSection gives a titled
 * list to place among the children. NothingToRead takes the place of the whole page, with a
 * spinner while loading and otherwise a notice with a button to try again.
 */
import { useRoute } from '@react-navigation/native';
import type { ReactNode } from 'react';
import { ActivityIndicator, ScrollView, type ScrollViewProps, StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { normalizeText } from '@/core/values/read';
import { BulletText } from '@/ui/controls/BulletText';
import { Text } from '@/ui/controls/Text';
import { t } from '@/ui/copy/t';
import type { RouteName } from '@/ui/navigation/route';
import { useNavigation } from '@/ui/navigation/useNavigation';
import { TopView } from '@/ui/settings/TopView';
import { listColumn } from '@/ui/theme/pageColumn';
import { QUILLORA_TOKENS } from '@/ui/theme/tokens';
import { PrimaryCTA } from '@/ui/workspaceKit/PrimaryCTA';
import { CentredNotice } from './CentredNotice';

/**
 * Whatever else a ScrollView takes passes through to it, such as a refresh control.
 */
interface InformationFrameProps extends ScrollViewProps {
  /** Where the page's information comes from; empty where that goes without saying. */
  source: string;
  children: ReactNode;
}

/**
 * Each line of about is its own React key, so the lines have to differ from each other.
 */
interface InformationPageProps extends InformationFrameProps {
  name: string;
  /** A candidate's party, region and the like, a line for each; empty ones are left out. */
  about: readonly string[];
}

/**
 * Shared by the frame and NothingToRead, so the top bar keeps its words when the content arrives.
 */
const TITLE = '상세 정보';

/**
 * The frame sets contentContainerStyle after spreading the caller's props, so its own column and
 * padding win over one passed in.
 */
export function InformationFrame({ source, children, ...scroll }: InformationFrameProps) {
  // Added to the padding at the end, so that the last line can be scrolled clear of the phone's
  // bottom edge: an inset of 34 makes it spacing.xl + 34.
  const { bottom } = useSafeAreaInsets();
  return (
    <View style={styles.page}>
      <TopView title={TITLE} />
      <ScrollView {...scroll} contentContainerStyle={[styles.content, { paddingBottom: bottom + spacing.xl }]}>
        {source !== '' && <Text style={styles.source}>{source}</Text>}
        {children}
      </ScrollView>
    </View>
  );
}

/** All that is known of a candidate, a benefit or the like, to be read from top to bottom. */
export const InformationPage = ({ name, about, children, ...frame }: InformationPageProps) => (
  <InformationFrame {...frame}>
    <View>
      <Text accessibilityRole="header" style={styles.name}>
        {name}
      </Text>
      {about.filter(Boolean).map((line) => (
        <Text key={line} style={styles.about}>
          {line}
        </Text>
      ))}
    </View>
    {children}
  </InformationFrame>
);

interface TextSectionProps {
  title: string;
  lines: readonly string[];
}

export function TextSection({ title, lines }: TextSectionProps) {
  // Without lines the heading goes too, so a caller can pass an empty list unchecked.
  if (lines.length === 0) return null;
  // Lines are normalized before the Set compares them, so those that become equal are shown once,
  // at the place of the first. If normalizing leaves them as they are, A, B, A becomes "· A" and
  // "· B", one below the other.
  return (
    <View style={styles.section}>
      <Text role="heading" style={styles.sectionTitle}>
        {title}
      </Text>
      <BulletText
        text={[...new Set(lines.map(normalizeText))].map((line) => `· ${line}`).join('\n')}
        style={styles.text}
      />
    </View>
  );
}

/** Stands in for the page until there is something to read, or where there is nothing. */
export function NothingToRead({ isLoading }: { isLoading: boolean }) {
  const navigation = useNavigation();
  // Trying again replaces this route with the same name and parameters, so the page needs no
  // reload function from its caller. useRoute types the name as a plain string, hence the cast.
  const { name, params } = useRoute();
  return (
    <View style={styles.page}>
      <TopView title={TITLE} />
      {isLoading ? (
        <ActivityIndicator
          size="large"
          accessibilityLabel="불러오는 중"
          color={colors.brandPrimary}
          style={styles.waiting}
        />
      ) : (
        <CentredNotice icon="error-outline" title={t('RM_ELECTIONDETAIL_JSX_6D3C8B9C')}>
          <PrimaryCTA icon="refresh" label="다시 시도" onPress={() => navigation.replace(name as RouteName, params)} />
        </CentredNotice>
      )}
    </View>
  );
}

const { colors, spacing } = QUILLORA_TOKENS;

/**
 * The source's negative margin cancels the side padding of the content, so its band spans the
 * column, and its own padding brings the text back in line with the rest.
 */
const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: colors.surface },
  waiting: { flex: 1 },
  content: { ...listColumn, gap: spacing.md, paddingHorizontal: spacing.lg },
  source: {
    marginHorizontal: -spacing.lg,
    paddingHorizontal: spacing.lg,
    paddingVertical: spacing.md,
    backgroundColor: colors.disabledSurface,
    fontSize: 13,
    lineHeight: 20,
    color: colors.secondary,
  },
  name: { fontSize: 24, lineHeight: 34, fontWeight: '900', color: colors.ink },
  about: { fontSize: 16, lineHeight: 24, color: colors.secondary },
  section: { gap: spacing.xs },
  sectionTitle: { fontSize: 18, lineHeight: 26, fontWeight: '800', color: colors.ink },
  text: { fontSize: 16, lineHeight: 26, color: colors.ink },
});
