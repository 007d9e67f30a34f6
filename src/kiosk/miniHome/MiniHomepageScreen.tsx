/*
 * Shows one shop's page under two routes, as its owner's editing view or as the customers' view.
 * `useShopPage` loads the page and supplies the way to change it; this screen chooses between the
 * page, a waiting text and a retry button, and leaves the content to `ShopPageContent`. For
 * previews of the local sample boards it adds a row of chips, whose choice goes into the route's
 * params and from there back through the hook.
 */
import { ScrollView, StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { RetryButton } from '@/ui/controls/RetryButton';
import { Text } from '@/ui/controls/Text';
import { t } from '@/ui/copy/t';
import { lazy } from '@/ui/lazy';
import type { ScreenProps } from '@/ui/navigation/route';
import { useNavigation } from '@/ui/navigation/useNavigation';
import { pageColumn } from '@/ui/theme/pageColumn';
import { QUILLORA_TOKENS } from '@/ui/theme/tokens';
import { PageHeader } from '../PageHeader';
import type { MiniHomepageRouteParams, WayBack } from '../routeParams';
import { ShopPageContent } from './ShopPageContent';
import { useShopPage } from './useShopPage';

/**
 * The named export is wrapped as `default`, the shape that a lazy component is loaded from. The
 * dynamic import keeps the sample boards out of this module's static imports, as only previews
 * need them.
 */
const SampleBoards = lazy(async () => ({ default: (await import('./SampleBoards')).SampleBoards }));

/** A shop on one page: its merchant makes it, and its customers order from it. */
export default function MiniHomepageScreen({ route }: ScreenProps<'MiniHomepage' | 'MiniHomepageStandalone'>) {
  // The route's name alone decides who is looking; the params have no say in it.
  const isOwner = route.name === 'MiniHomepageStandalone';
  // `previewIndex` is turned into a number further down, and one that is missing or not numeric
  // becomes 0, the first board.
  const params: MiniHomepageRouteParams & WayBack = route.params ?? {};
  const navigation = useNavigation<'MiniHomepage'>();
  const { bottom } = useSafeAreaInsets();
  // Without a `page` the screen shows the waiting text, and only `isUnanswered` swaps it for the
  // other message with a retry button. Once there is a page, it is shown whatever `isUnanswered`
  // says. `page.id` is the key of the content, so switching to another shop remounts it and no
  // component state is carried over from the last one.
  const { page, isSaved, change, isUnanswered, tryAgain } = useShopPage(params, isOwner);
  return (
    <View style={styles.page}>
      <PageHeader
        title={t(isOwner ? 'RM_MINIHOMEPAGE_F624C457' : 'RM_MINIHOMEPAGE_HOME')}
        leaveLabel={t('RM_ADVERTISERAGENT_47CD824D')}
        onLeave={navigation.leave}
      />
      {page && (
        <ScrollView
          keyboardShouldPersistTaps="handled"
          contentContainerStyle={[styles.content, { paddingBottom: bottom + spacing.xxl }]}
        >
          {params.previewSource === 'local-menu-list' && (
            <View style={styles.toEdge}>
              <SampleBoards
                shown={Number(params.previewIndex) || 0}
                onShow={(previewIndex) => navigation.setParams({ previewIndex })}
              />
            </View>
          )}
          <ShopPageContent
            key={page.id}
            page={page}
            change={change}
            isOwner={isOwner}
            isSaved={isSaved}
            back={params}
          />
        </ScrollView>
      )}
      {!page && (
        <View style={styles.waiting} aria-live="polite">
          <Text style={styles.text}>{t(isUnanswered ? 'RM_MINIHOMEPAGE_753F83F2' : 'MINIHOME_LOADING')}</Text>
          {isUnanswered && <RetryButton onPress={tryAgain} />}
        </View>
      )}
    </View>
  );
}

const { colors, layout, spacing } = QUILLORA_TOKENS;

const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: colors.background },
  content: { ...pageColumn, gap: spacing.lg, paddingTop: spacing.lg },
  toEdge: { marginHorizontal: -layout.gutter },
  waiting: { alignItems: 'center', gap: spacing.lg, padding: spacing.xl, paddingTop: spacing.xxxxl },
  text: { fontSize: 15, lineHeight: 23, textAlign: 'center', color: colors.secondary },
});
