import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { useAtomValue } from '@/core/atoms/hooks';
import { idState } from '@/core/atoms/member';
import { getPaymentBannerType } from '@/core/constants/adPackages';
import { useAnswer } from '@/core/loading';
import { ownKey } from '@/core/storage/entryKey';
import { loadText, saveText } from '@/core/storage/keyValueStore';
import { HighlightPressable } from '@/ui/controls/HighlightPressable';
import { Text } from '@/ui/controls/Text';
import { t } from '@/ui/copy/t';
import { Icon } from '@/ui/icons/Icon';
import { QUILLORA_TOKENS } from '@/ui/theme/tokens';
import { PAYMENT_BANNER_STORAGE_KEY } from './paymentBanner';

const TEXTS = {
  starter: 'RM_ELECTIONCANDIDATEUPDATE1_46919B99',
  basic_or_more: 'RM_ELECTIONCANDIDATEUPDATE1_64D5131A',
} as const;

const CLOSED = '1';

/** Thanks for a purchase, until the advertiser has closed it. */
export function PaymentBanner({ paidAmount }: { paidAmount?: number }) {
  const myId = useAtomValue(idState);
  const [closedKey, setClosedKey] = useState('');
  const type = getPaymentBannerType(paidAmount);
  const key = type && ownKey(PAYMENT_BANNER_STORAGE_KEY(myId, type), myId);
  const [stored] = useAnswer(key, async () => key && loadText(key).catch(() => null));
  if (!key || stored === undefined || stored === CLOSED || closedKey === key) return null;
  const close = () => {
    setClosedKey(key);
    saveText(key, CLOSED).catch(() => {});
  };
  return (
    <View style={styles.banner}>
      <Text style={styles.text}>{t(TEXTS[type])}</Text>
      <HighlightPressable
        accessibilityLabel={t('RM_ELECTIONCANDIDATEUPDATE1_889AF013')}
        opacity={0.5}
        style={styles.close}
        onPress={close}
      >
        <Icon name="close" size={20} color={colors.successDark} />
      </HighlightPressable>
    </View>
  );
}

const { colors, layout } = QUILLORA_TOKENS;

const styles = StyleSheet.create({
  banner: { flexDirection: 'row', alignItems: 'center', borderRadius: 16, backgroundColor: colors.successSurface },
  text: {
    flex: 1,
    paddingVertical: 12,
    paddingLeft: 16,
    fontSize: 14,
    lineHeight: 21,
    fontWeight: '700',
    color: colors.successDark,
  },
  close: { width: layout.touchTarget, height: layout.touchTarget, alignItems: 'center', justifyContent: 'center' },
});
