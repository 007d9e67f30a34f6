/*
 * Shows a document inside the page where canShowDocument allows it, with a link below that opens
 * it outside. Both a press on the link and a failed load inside the page end in the same
 * openOutside, which tells the member if that fails too. InformationDocument adds a heading to it,
 * while DocumentView can stand alone with just the address.
 */
import { StyleSheet, useWindowDimensions, View } from 'react-native';
import { toast } from '@/core/notice';
import { PAGE_SCHEMES } from '@/platform/linkScheme';
import { openLink } from '@/platform/links';
import { canShowDocument, SitePage } from '@/platform/sitePage';
import { HighlightPressable } from '@/ui/controls/HighlightPressable';
import { MissingPage } from '@/ui/controls/MissingPage';
import { Text } from '@/ui/controls/Text';
import { t } from '@/ui/copy/t';
import { listColumn } from '@/ui/theme/pageColumn';
import { QUILLORA_TOKENS } from '@/ui/theme/tokens';

interface InformationDocumentProps {
  title: string;
  address: string;
}

/** What somebody has printed for readers, such as a candidate's pledges. */
export const InformationDocument = ({ title, address }: InformationDocumentProps) => (
  <View style={styles.section}>
    <Text role="heading" style={styles.title}>
      {title}
    </Text>
    <DocumentView address={address} />
  </View>
);

/** A browser shows the document where the app can't. */
export function DocumentView({ address }: Pick<InformationDocumentProps, 'address'>) {
  // Followed live, so the box changes with the window. Its height is 1.1 times the width, which
  // counts no further than the column's maximum: 400 gives 440 if the column may be that wide.
  const { width } = useWindowDimensions();
  const openOutside = async () => {
    // The toast is the last resort, as no other way to the document is left to try.
    if (!(await openLink(address, PAGE_SCHEMES))) toast('문서를 열지 못했어요.');
  };
  // The link is drawn in either case, so an address that can't be shown here still leads
  // somewhere.
  return (
    <View style={styles.section}>
      {canShowDocument(address) && (
        <View style={[styles.document, { height: Math.min(width, listColumn.maxWidth) * 1.1 }]}>
          <SitePage
            address={address}
            onMove={() => true}
            onLoading={() => {}}
            onFail={() => void openOutside()}
            renderMissing={(again) => <MissingPage onRetry={again} />}
          />
        </View>
      )}
      <HighlightPressable
        accessibilityRole="link"
        opacity={0.6}
        style={styles.outside}
        onPress={() => void openOutside()}
      >
        <Text style={styles.outsideText}>{t('RM_ELECTIONDETAIL_JSX_19312FC0')}</Text>
      </HighlightPressable>
    </View>
  );
}

const { colors, spacing } = QUILLORA_TOKENS;

const styles = StyleSheet.create({
  section: { gap: spacing.xs },
  title: { fontSize: 18, lineHeight: 26, fontWeight: '800', color: colors.ink },
  document: { overflow: 'hidden', borderWidth: 1, borderColor: colors.border, borderRadius: 14 },
  outside: { minHeight: 44, justifyContent: 'center', alignSelf: 'flex-start' },
  outsideText: { fontSize: 16, fontWeight: '700', color: '#174EA6' },
});
