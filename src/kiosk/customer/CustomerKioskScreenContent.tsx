/*
 * Builds a shop's board from route parameters and picks its form by who looks and what is sold.
 * The parameters are read into a catalogue, whose `kind` then steers the title, the store details
 * and the choice made in `board`. Hero images are the one thing that can change here: an owner's
 * preview edits them in local state, and the result flows back down into the order view.
 */
import { type ReactNode, useEffect, useMemo, useState } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';
import { BarRoom } from '@/ui/controls/BarRoom';
import { useNavigation } from '@/ui/navigation/useNavigation';
import { QUILLORA_TOKENS } from '@/ui/theme/tokens';
import { PageHeader } from '../PageHeader';
import type { CustomerKioskParams } from '../routeParams';
import { CustomerKioskOrderView } from './CustomerKioskOrderView';
import { readCatalogue } from './catalogue';
import { HeroImageUploadZone } from './heroImages/HeroImageUploadZone';
import { IncentivePackageStore } from './IncentivePackageStore';
import { OrderboardMarketExit } from './OrderboardMarketExit';
import { OwnerOrderView } from './OwnerOrderView';
import { OwnerProgress } from './OwnerProgress';
import { storeOf } from './orderViewCopy';
import { PreviewStrip } from './PreviewStrip';

interface CustomerKioskScreenContentProps {
  params: CustomerKioskParams;
  /**
   * Who looks: a customer, or the owner at a first draft or at the finished board. No route shows the draft: that is for
   * a screen which holds the board within itself and leads on from it, with "DraftFooter" beneath.
   */
  face?: 'customer' | 'draft' | 'approval';
  /** Stays in view beneath the board. */
  footer?: ReactNode;
  onCheckoutReviewComplete?: () => void;
}

/** A shop's board with all that stands around it. */
export function CustomerKioskScreenContent(props: CustomerKioskScreenContentProps) {
  const { params, face = 'customer', footer, onCheckoutReviewComplete } = props;
  const { menuItems, itemImages: pictures, storeName, intro, catalogType, logoUri: logo, previewMode } = params;
  const { eventCategory } = params;
  const navigation = useNavigation();
  // Each input is listed on its own, so the catalogue is read again when one of them changes and
  // not merely because `params` is a new object.
  const catalogue = useMemo(
    () => readCatalogue(menuItems, { pictures, storeName, intro, catalogType, logo, eventCategory }),
    [menuItems, pictures, storeName, intro, catalogType, logo, eventCategory],
  );
  const { kind, products } = catalogue;
  const store = storeOf(params, kind);
  // The route's images only seed this state. A later change of `params.heroImages` does not reach
  // a board that is already mounted.
  const [heroImages, setHeroImages] = useState<readonly string[]>(() => params.heroImages ?? NO_IMAGES);
  // Hero images win as a whole and are not mixed with promotional ones. With no hero image and two
  // promotional ones, those two are shown; with one hero image, just that one.
  const shownImages = heroImages.length > 0 ? heroImages : (params.promoImages ?? NO_IMAGES);
  // The flag counts for the customer face alone, so a draft or an approval never gets the strip or
  // the image editor.
  const isPreview = face === 'customer' && previewMode === true;
  const counts = { heroCount: heroImages.length, promoCount: params.promoImages?.length ?? 0 };
  // Turned into a string so that the effect below compares contents. A fresh object would differ
  // on each render and be logged each time.
  const shown = JSON.stringify({
    ...counts,
    resolvedCount: shownImages.length,
    isOwnerPreview: isPreview,
    previewMode,
  });
  useEffect(() => console.log('[CUSTOMER_ORDER_HERO_IMAGES]', shown), [shown]);
  // An edit starts from the images on show, not from the state. Adding one to two promotional
  // images therefore stores three hero images, which take over from then on.
  const heroEditor = isPreview && (
    <HeroImageUploadZone
      images={shownImages}
      storeName={store.name}
      category={params.category ?? ''}
      menuNames={products.slice(0, 3).map(({ name }) => name)}
      price={products[0]?.price ?? null}
      onImagesChange={(change) => setHeroImages(change(shownImages))}
    />
  );

  // The order of the cases matters: a draft is settled before the kind is looked at, so packages
  // in a draft get the owner's view too.
  const board = () => {
    if (face === 'draft') {
      return (
        <ScrollView contentContainerStyle={styles.draft}>
          <OwnerProgress kind={kind} count={products.length} />
          <OwnerOrderView store={store} catalogue={catalogue} />
          <BarRoom />
        </ScrollView>
      );
    }
    // Limited to customers. An owner approving packages falls through to the order view, which can
    // report a finished checkout through `onCheckoutReviewComplete`.
    if (kind === 'incentive_package' && face === 'customer') {
      return <IncentivePackageStore items={products} storeName={store.name} />;
    }
    // Media images are handed on only with `showRewardCompletion`, whereas the notes go along
    // regardless.
    return (
      <CustomerKioskOrderView
        store={store}
        catalogue={catalogue}
        advertised={params.representativeMenuName}
        mediaImages={params.showRewardCompletion ? params.mediaImages : undefined}
        mediaNotes={params.mediaNotes}
        heroImages={shownImages}
        heroEditor={heroEditor || undefined}
        isForApproval={face === 'approval'}
        locale={params.locale}
        currency={params.currency}
        onCheckoutReviewComplete={onCheckoutReviewComplete}
      />
    );
  };
  return (
    <View style={styles.page}>
      <PageHeader title={TITLES[face][kind]} leaveLabel="뒤로 가기" onLeave={navigation.leave} />
      {face === 'customer' && params.showRewardCompletion && !isPreview && <OrderboardMarketExit />}
      {isPreview && <PreviewStrip />}
      {board()}
      {footer}
    </View>
  );
}

/**
 * Looked up by face and then by kind, so a new face or kind needs an entry here.
 */
const TITLES = {
  customer: { menu: '주문하기', incentive_package: '주문하기' },
  draft: { menu: '키오스크 미리보기', incentive_package: '패키지 판매판 미리보기' },
  approval: { menu: '완성 판매판 보기', incentive_package: '완성 판매판 보기' },
};

/**
 * One shared array, so that boards without images keep the same reference from render to render.
 */
const NO_IMAGES: readonly string[] = [];

const { colors, spacing } = QUILLORA_TOKENS;

const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: colors.surface },
  draft: { gap: spacing.lg, padding: spacing.lg },
});
