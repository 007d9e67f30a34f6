import { useRef, useState } from 'react';
import { ActivityIndicator, StyleSheet, useWindowDimensions, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { AdvertiserLegacyProgress } from '@/advertiser/companySignup/AdvertiserLegacyProgress';
import { SignupHeader } from '@/auth/signup/SignupHeader';
import { writeAtom } from '@/core/atoms/store';
import { CenterPin } from '@/location/map/MapPin';
import { MapView } from '@/location/map/MapView';
import { PostalAddressSearch } from '@/location/PostalAddressSearch';
import type { MapHandle } from '@/platform/mapView';
import { HighlightPressable } from '@/ui/controls/HighlightPressable';
import { Text } from '@/ui/controls/Text';
import { Icon } from '@/ui/icons/Icon';
import type { ScreenProps } from '@/ui/navigation/route';
import { useNavigation } from '@/ui/navigation/useNavigation';
import { QUILLORA_TOKENS } from '@/ui/theme/tokens';
import { type MaterialIcon, PrimaryCTA } from '@/ui/workspaceKit/PrimaryCTA';
import { chosenShopPlaceState } from './useShopPlace';
import { LOOKING, useStorePlace } from './useStorePlace';

/** How far from the shop its events are shown. */
const REACH_M = 8000;

/** Where a shop is. `useShopPlace` opens this and gets the answer. */
export default function AdvertiserLocationScreen({ route }: ScreenProps<'AdvertiserLocation'>) {
  const navigation = useNavigation();
  const { top, bottom } = useSafeAreaInsets();
  const { height } = useWindowDimensions();
  const map = useRef<MapHandle>(null);
  const [isSearching, setIsSearching] = useState(false);
  const { shop, title, isCompanyStep } = route.params ?? {};
  const store = useStorePlace(map, shop);
  const { place, isLocating, isMoving, canConfirm } = store;

  const confirm = () => {
    if (!place) return;
    writeAtom(chosenShopPlaceState, { address: place.address, point: place.point });
    navigation.leave();
  };
  const pickAddress = (address: string) => {
    setIsSearching(false);
    void store.search(address);
  };

  return (
    <View style={[styles.page, { paddingTop: top }]}>
      <View style={styles.column}>
        <SignupHeader title={title ?? '매장 위치 확인'} closeLabel="닫기" onBack={navigation.leave} />
        {isCompanyStep && <AdvertiserLegacyProgress currentStep={2} />}
      </View>
      <View style={[styles.map, { minHeight: height * 0.3 }]}>
        <MapView
          ref={map}
          tag="AdvertiserLocation"
          start={store.start}
          style={StyleSheet.absoluteFill}
          circle={place && store.seesReach ? { center: place.point, radiusM: REACH_M } : null}
          onReady={store.begin}
          onMoveStart={store.startMove}
          onMoveEnd={store.endMove}
        />
        <CenterPin isFaded={isMoving || !place} />
        <View style={styles.tools}>
          <Tool icon="add" label="지도 확대" onPress={() => store.zoom(1)} />
          <Tool icon="remove" label="지도 축소" onPress={() => store.zoom(-1)} />
          <Tool icon="my-location" label="현재 위치 찾기" onPress={store.locate} />
        </View>
        {isLocating && (
          <View style={styles.locating} aria-live="polite">
            <ActivityIndicator size="large" color={colors.brandPrimary} />
            <Text style={styles.locatingText}>현재 위치 찾는중</Text>
          </View>
        )}
      </View>
      <View style={[styles.panel, { paddingBottom: bottom + spacing.md }]}>
        <Text aria-live="polite" style={styles.address}>
          {isMoving ? LOOKING : (place?.address ?? '주소를 검색하거나 지도를 움직여 위치를 찾아 주세요.')}
        </Text>
        {store.askAgain && !isMoving ? (
          <PrimaryCTA icon="refresh" label="주소 다시 확인" onPress={store.askAgain} />
        ) : (
          <PrimaryCTA icon="check" label="이 위치로 설정" disabled={!canConfirm} onPress={confirm} />
        )}
        <Text style={styles.caption}>우편·도로명 검색: 위 패널(좌표·주소) 바로 아래에서 눌러 입력창을 엽니다.</Text>
        <PrimaryCTA secondary icon="search" label="주소 검색" onPress={() => setIsSearching(true)} />
      </View>
      <PostalAddressSearch visible={isSearching} onClose={() => setIsSearching(false)} onPick={pickAddress} />
    </View>
  );
}

const Tool = ({ icon, label, onPress }: { icon: MaterialIcon; label: string; onPress: () => void }) => (
  <HighlightPressable accessibilityLabel={label} opacity={0.7} style={styles.tool} onPress={onPress}>
    <Icon name={icon} size={22} color={colors.ink} />
  </HighlightPressable>
);

const { colors, layout, spacing } = QUILLORA_TOKENS;

const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: colors.surface },
  column: { width: '100%', maxWidth: 560, alignSelf: 'center' },
  map: { flex: 1 },
  tools: { position: 'absolute', right: spacing.md, bottom: spacing.md, gap: spacing.sm },
  tool: {
    width: layout.touchTarget,
    height: layout.touchTarget,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: 12,
    backgroundColor: colors.surface,
    boxShadow: '0 2px 6px rgba(23, 26, 43, 0.2)',
  },
  locating: {
    position: 'absolute',
    inset: 0,
    alignItems: 'center',
    justifyContent: 'center',
    gap: spacing.md,
    backgroundColor: 'rgba(255, 255, 255, 0.7)',
    pointerEvents: 'none',
  },
  locatingText: { fontSize: 16, fontWeight: '700', color: colors.ink },
  panel: {
    width: '100%',
    maxWidth: 540,
    alignSelf: 'center',
    gap: spacing.sm,
    paddingTop: spacing.md,
    paddingHorizontal: spacing.lg,
  },
  caption: { fontSize: 12, lineHeight: 18, textAlign: 'center', color: colors.secondary },
  address: { minHeight: 46, fontSize: 16, lineHeight: 23, fontWeight: '600', textAlign: 'center', color: colors.ink },
});
