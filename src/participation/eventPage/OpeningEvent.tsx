import { StyleSheet, View } from 'react-native';
import { Loading } from '@/ui/controls/Loading';
import { SimpleImageCarousel } from '@/ui/pictures/ImageCarousel';
import { QUILLORA_TOKENS } from '@/ui/theme/tokens';
import { TitleSection } from './EventSections';
import { EventTopBar } from './EventTopBar';
import type { EventPageParams } from './pageParams';
import { usePageSize } from './usePageSize';

/** The page while its event is on the way: the way back, and what the member has already seen on the pressed card. */
export function OpeningEvent({ page: { listedEvent, rmId } }: { page: EventPageParams }) {
  const { width, pictureHeight } = usePageSize(listedEvent);
  return (
    <View style={styles.window}>
      <View style={[styles.page, { width }]}>
        {listedEvent && (
          <>
            <SimpleImageCarousel
              images={listedEvent.pictures}
              notes={listedEvent.pictureNotes}
              changedAt={listedEvent.mediaChangedAt}
              width={width}
              height={pictureHeight}
            />
            <TitleSection event={listedEvent} rmId={rmId} />
          </>
        )}
        <Loading />
        <View style={styles.bar}>
          <EventTopBar isOverPicture={listedEvent !== null} />
        </View>
      </View>
    </View>
  );
}

const { colors } = QUILLORA_TOKENS;

const styles = StyleSheet.create({
  window: { flex: 1, alignItems: 'center', backgroundColor: colors.disabledSurface },
  page: { flex: 1, backgroundColor: colors.surface },
  bar: { position: 'absolute', top: 0, left: 0, right: 0 },
});
