/*
 * Shows a menu's photo in a fixed square, or a short text when there is none or it failed to load.
 * A failure is remembered together with its address, which is how a replaced photo gets its own
 * chance.
 */
import { useState } from 'react';
import { ActivityIndicator, StyleSheet, View } from 'react-native';
import type { KioskSourceMenu } from '@/core/wire/rest/kioskSource';
import { Picture } from '@/ui/controls/Picture';
import { Text } from '@/ui/controls/Text';
import { QUILLORA_TOKENS } from '@/ui/theme/tokens';
import { isExample } from './menuCandidates';

interface MenuPhotoProps {
  menu: KioskSourceMenu;
  /** The address under which it can be shown. */
  shown: string;
  /**
   * Lays a spinner over the square without removing the photo beneath it.
   */
  isSaving: boolean;
}

/** By this whoever helps a merchant knows why a photo doesn't come. */
const reasonOf = (error: string): string =>
  /ssl|cert|trust/i.test(error) ? 'TLS' : (/\b40[34]\b/.exec(error)?.[0] ?? 'NETWORK');

export function MenuPhoto({ menu, shown, isSaving }: MenuPhotoProps) {
  // Holds the address that failed, not a mere flag: as soon as `shown` differs, the new photo is
  // tried without any reset. The same address isn't tried again until this is mounted anew.
  const [broken, setBroken] = useState({ address: '', reason: '' });
  // The check for an empty address is needed because `broken` starts with one: without it, a menu
  // that has no photo would be reported as a failed load with no reason.
  const isBroken = shown !== '' && shown === broken.address;
  return (
    <View style={styles.frame}>
      {shown && !isBroken ? (
        <Picture
          source={shown}
          contentFit="contain"
          accessibilityLabel={`${menu.name} ${isExample(menu) ? 'AI 생성 예시' : '출처 제품 사진 · 검수 필요'}`}
          style={StyleSheet.absoluteFill}
          onError={({ error }) => {
            console.warn('[KIOSK_MENU_PHOTO]', error);
            // "SSL handshake failed" gives TLS and "HTTP 404" gives 404, while "HTTP 500" ends as
            // NETWORK.
            setBroken({ address: shown, reason: reasonOf(error) });
          }}
        />
      ) : (
        <View accessible accessibilityLabel="제품 사진 미연결">
          <Text style={styles.missing}>{isBroken ? `사진 로드 실패\n${broken.reason}` : '사진 확인\n필요'}</Text>
        </View>
      )}
      {isSaving && <ActivityIndicator color={colors.accent} style={[StyleSheet.absoluteFill, styles.saving]} />}
    </View>
  );
}

const { colors } = QUILLORA_TOKENS;

const styles = StyleSheet.create({
  frame: {
    width: 72,
    height: 72,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: 12,
    overflow: 'hidden',
    backgroundColor: colors.neutralSurface,
  },
  missing: { fontSize: 12, lineHeight: 17, textAlign: 'center', color: colors.secondary },
  saving: { backgroundColor: 'rgba(255,255,255,0.7)' },
});
