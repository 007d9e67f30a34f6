import { type ComponentProps, useRef } from 'react';
import { StyleSheet, type TextInputInstance, View } from 'react-native';
import { AuthField } from '@/auth/login/AuthField';
import { useInputScroll } from '@/auth/login/inputScroll';
import { signupStyles } from '@/auth/signup/styles';
import { useAtomValue } from '@/core/atoms/hooks';
import type { Coordinate } from '@/core/records/place';
import { HighlightPressable } from '@/ui/controls/HighlightPressable';
import { Text } from '@/ui/controls/Text';
import { t } from '@/ui/copy/t';
import { Icon } from '@/ui/icons/Icon';
import { useNavigation } from '@/ui/navigation/useNavigation';
import { QUILLORA_TOKENS } from '@/ui/theme/tokens';
import { PUBLIC_ADDRESS, SHOP_LENGTHS } from '../shopRules';
import { useShopPlace } from '../storeLocation/useShopPlace';
import { CompanyFrame } from './CompanyFrame';
import { changeCompany, companyRefusal, companyState, PROMOTION_LINKS, withLink } from './companyFields';

const LONGEST = SHOP_LENGTHS.company;
const WEB_ADDRESS = { inputMode: 'url', autoCapitalize: 'none', maxLength: LONGEST.homepage } as const;

/** Who advertises, and where customers find them. */
export default function CompanyScreen() {
  const navigation = useNavigation();
  const { scrollProps, follow } = useInputScroll();
  const company = useAtomValue(companyState);
  const { businessName, address, point, links } = company;
  const refusal = companyRefusal(company);
  const takePlace = (chosen: string, where: Coordinate) => changeCompany({ address: chosen, point: where });
  const openMap = useShopPlace({ address, point }, takePlace, { isCompanyStep: true });

  return (
    <CompanyFrame
      stage={2}
      scrollProps={scrollProps}
      footer={{
        onBack: navigation.leave,
        onNext: () => navigation.navigate('AdvertiserRegist2'),
        isNextActive: refusal === '',
        hint: refusal,
      }}
    >
      <Text role="heading" style={signupStyles.title}>
        {t('EVENT_ADD_LABEL_COMPANY_INFO_REWARD')}
      </Text>
      <Field
        label={`${t('EVENT_ADD_LABEL_NAME_HINT_REWARD')} *`}
        accessibilityLabel={t('EVENT_ADD_LABEL_NAME_HINT_REWARD')}
        placeholder="입력해주세요."
        maxLength={LONGEST.businessName}
        value={businessName}
        onChangeText={(text) => changeCompany({ businessName: text })}
        onEnter={follow}
      />
      <View style={styles.explained}>
        <View>
          <Text style={styles.label}>주소 *</Text>
          <HighlightPressable
            accessibilityLabel={address ? `주소, ${address}` : '지도에서 위치 선택하기'}
            opacity={0.7}
            style={styles.address}
            onPress={openMap}
          >
            <Text style={[styles.addressText, !address && styles.none]}>{address || '지도에서 위치 선택하기'}</Text>
            <Icon name="map" color={colors.brandPrimary} />
          </HighlightPressable>
        </View>
        <Text style={signupStyles.hint}>{PUBLIC_ADDRESS}</Text>
      </View>
      <View style={styles.explained}>
        <Field
          label="상세 주소"
          placeholder={t('EVENT_ADD_LABEL_ADDRESS_DETAIL_REWARD')}
          maxLength={LONGEST.detailAddress}
          value={company.detailAddress}
          onChangeText={(text) => changeCompany({ detailAddress: text })}
          onEnter={follow}
        />
        <Text style={signupStyles.hint}>{t('RM_EVENTADVERTISERUPDATE1_DF4C33B6')}</Text>
      </View>
      <Field
        {...WEB_ADDRESS}
        label={t('EVENT_ADD_LABEL_HOMEPAGE_REWARD')}
        placeholder={t('EVENT_ADD_LABEL_HOMEPAGE_PLACEHOLDER_REWARD')}
        value={company.homepage}
        onChangeText={(text) => changeCompany({ homepage: text })}
        onEnter={follow}
      />
      {PROMOTION_LINKS.map((place) => (
        <Field
          {...WEB_ADDRESS}
          key={place}
          label={`${t('EVENT_ADD_LABEL_PROMO_URL')} ${place + 1}`}
          placeholder={t('EVENT_ADD_LABEL_PROMO_URL_PLACEHOLDER')}
          value={links[place] ?? ''}
          onChangeText={(text) => changeCompany({ links: withLink(links, place, text) })}
          onEnter={follow}
        />
      ))}
    </CompanyFrame>
  );
}

interface FieldProps extends ComponentProps<typeof AuthField> {
  onEnter: (input: TextInputInstance | null) => void;
}

function Field({ onEnter, ...props }: FieldProps) {
  const input = useRef<TextInputInstance>(null);
  return <AuthField {...props} ref={input} onFocus={() => onEnter(input.current)} />;
}

const { colors, spacing } = QUILLORA_TOKENS;

const styles = StyleSheet.create({
  explained: { gap: spacing.sm },
  label: { marginBottom: 6, fontSize: 14, fontWeight: '600', color: colors.secondary },
  address: {
    minHeight: 56,
    flexDirection: 'row',
    alignItems: 'center',
    gap: spacing.sm,
    paddingVertical: spacing.md,
    paddingHorizontal: spacing.lg,
    borderWidth: 1,
    borderColor: colors.border,
    borderRadius: 14,
    backgroundColor: colors.surface,
  },
  addressText: { flex: 1, fontSize: 16, lineHeight: 23, color: colors.ink },
  none: { color: colors.muted },
});
