import { useIsFocused } from '@react-navigation/native';
import { type ReactNode, useState } from 'react';
import { StatusBar, StyleSheet, useWindowDimensions, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { ZoomablePhoto } from '@/chat/media/ZoomablePhoto';
import { IMAGE_CACHE_POLICY } from '@/core/constants/limits';
import type { IconChoice } from '@/platform/glyph';
import { HighlightPressable } from '@/ui/controls/HighlightPressable';
import { WhiteCancelButton } from '@/ui/controls/IconButtons';
import { Layer } from '@/ui/controls/Layer';
import { Picture } from '@/ui/controls/Picture';
import { BasicProfileImage } from '@/ui/controls/ProfileImage';
import { Text } from '@/ui/controls/Text';
import { Icon } from '@/ui/icons/Icon';
import { QUILLORA_TOKENS } from '@/ui/theme/tokens';
import { useOnceAtATime } from '@/ui/useOnce';

interface ProfileCardProps {
  /** The address of the photo behind everything; empty for a member without one. */
  background: string;
  onClose: () => void;
  /** At the upper right. */
  corner?: ReactNode;
  /** The photo and what stands beneath it. */
  children: ReactNode;
  actions: ReactNode;
}

/** A member over the whole screen. */
export function ProfileCard({ background, onClose, corner, children, actions }: ProfileCardProps) {
  const insets = useSafeAreaInsets();
  const isInFront = useIsFocused();
  return (
    <View style={styles.screen}>
      {isInFront && <StatusBar barStyle="light-content" />}
      {background !== '' && <Picture source={background} contentFit="cover" style={StyleSheet.absoluteFill} />}
      <View style={[styles.veil, background !== '' && styles.overPhoto, { paddingTop: insets.top }]}>
        <View style={styles.header}>
          <WhiteCancelButton onPress={onClose} />
          {corner}
        </View>
        <View style={styles.member}>{children}</View>
        <View style={[styles.actions, { paddingBottom: insets.bottom }]}>{actions}</View>
      </View>
    </View>
  );
}

interface ProfilePhotoProps {
  /** Empty for a member without a photo. */
  address: string;
  /** What the enlarged picture shows where it isn't the same. */
  zoomedAddress?: string;
}

export function ProfilePhoto({ address, zoomedAddress = address }: ProfilePhotoProps) {
  const [isZoomed, setIsZoomed] = useState(false);
  return (
    <>
      <HighlightPressable
        accessibilityLabel="프로필 사진 크게 보기"
        opacity={0.8}
        style={styles.photo}
        onPress={() => setIsZoomed(true)}
      >
        <PhotoOrPerson key={address} address={address} />
      </HighlightPressable>
      <Layer visible={isZoomed} transparent animationType="none" onClose={() => setIsZoomed(false)}>
        <PhotoViewer address={zoomedAddress} onClose={() => setIsZoomed(false)} />
      </Layer>
    </>
  );
}

function PhotoOrPerson({ address }: { address: string }) {
  const [hasFailed, setHasFailed] = useState(false);
  if (!address || hasFailed) return <BasicProfileImage style={StyleSheet.absoluteFill} />;
  return <Picture source={address} style={StyleSheet.absoluteFill} onError={() => setHasFailed(true)} />;
}

function PhotoViewer({ address, onClose }: { address: string; onClose: () => void }) {
  const insets = useSafeAreaInsets();
  const { width, height } = useWindowDimensions();
  const room = height - insets.top - insets.bottom - HEADER;
  const side = Math.min(width, room);
  return (
    <View style={[styles.viewer, { paddingTop: insets.top }]}>
      <StatusBar barStyle="light-content" />
      <View style={styles.header}>
        <WhiteCancelButton onPress={onClose} />
      </View>
      <View style={[styles.zoomed, { height: room }]}>
        {address ? (
          <ZoomablePhoto address={address} width={width} height={room} cachePolicy={IMAGE_CACHE_POLICY} />
        ) : (
          <BasicProfileImage style={{ width: side, height: side }} />
        )}
      </View>
    </View>
  );
}

interface ActionCellProps {
  icon: IconChoice;
  label: string;
  disabled?: boolean;
  /** For what can be on or off. */
  isOn?: boolean;
  /** Fails when no answer came, of which the member has been told. */
  onPress: () => Promise<void>;
}

/** Something to do with the member. It takes no second press while the first one is under way. */
export function ActionCell({ icon, label, disabled = false, isOn, onPress }: ActionCellProps) {
  const [press, isBusy] = useOnceAtATime(() => onPress().catch(() => {}));
  return (
    <HighlightPressable
      accessibilityLabel={label}
      aria-selected={isOn}
      disabled={disabled || isBusy}
      opacity={0.6}
      style={[styles.action, disabled && styles.faint]}
      onPress={press}
    >
      <Icon {...icon} size={26} color="#fff" />
      <Text style={styles.actionLabel}>{label}</Text>
    </HighlightPressable>
  );
}

const HEADER = 56;

const { colors, spacing } = QUILLORA_TOKENS;

const column = { width: '100%', maxWidth: 480, alignSelf: 'center' } as const;

const styles = StyleSheet.create({
  screen: {
    flex: 1,
    backgroundColor: colors.accent,
    // White letters stand on its lower half.
    backgroundImage: `linear-gradient(${colors.brandPrimary}, ${colors.accent} 70%)`,
  },
  veil: { flex: 1, backgroundColor: 'rgba(0,0,0,0.15)' },
  // White letters stand at both ends, and photos may be as bright as they are.
  overPhoto: {
    backgroundImage: 'linear-gradient(rgba(0,0,0,0.45), transparent 25%, transparent 40%, rgba(0,0,0,0.7) 75%)',
  },
  header: {
    height: HEADER,
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    paddingHorizontal: spacing.lg,
  },
  member: { ...column, flex: 1, alignItems: 'center', justifyContent: 'flex-end', paddingBottom: spacing.xl },
  photo: {
    width: 113,
    height: 113,
    marginBottom: spacing.lg,
    overflow: 'hidden',
    borderRadius: 30,
    backgroundColor: '#C9C9C9',
  },
  actions: { ...column, flexDirection: 'row', borderTopWidth: 1, borderTopColor: 'rgba(255,255,255,0.2)' },
  action: { flex: 1, minHeight: 96, alignItems: 'center', justifyContent: 'center', gap: spacing.sm },
  faint: { opacity: 0.2 },
  actionLabel: { fontSize: 13, lineHeight: 19, fontWeight: '700', color: '#fff' },
  viewer: { flex: 1, backgroundColor: '#000' },
  zoomed: { alignItems: 'center', justifyContent: 'center', overflow: 'hidden' },
});
