import { useState } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { tell } from '@/core/notice';
import { type Row, readText } from '@/core/values/read';
import { AboveKeyboard } from '@/ui/controls/AboveKeyboard';
import { CancelButton } from '@/ui/controls/IconButtons';
import { Text } from '@/ui/controls/Text';
import { TextInput } from '@/ui/controls/TextInput';
import { t } from '@/ui/copy/t';
import type { ScreenProps } from '@/ui/navigation/route';
import { useNavigation } from '@/ui/navigation/useNavigation';
import { QUILLORA_TOKENS } from '@/ui/theme/tokens';
import { useOnce } from '@/ui/useOnce';
import { WORKFLOW_CONTENT_MAX_WIDTH } from '@/ui/workflow/inset';
import { PrimaryCTA } from '@/ui/workspaceKit/PrimaryCTA';
import { SHOP_LENGTHS } from '../shopRules';
import { type AnalysedShop, autoRegister, confidenceOf, menusOf, missingIn, shopOf } from './autoRegister';
import { FeedbackLine } from './FeedbackLine';
import { registrationStyles } from './styles';

const REQUIRED: (keyof AnalysedShop)[] = ['businessName', 'phone', 'address'];

const fields = (): [field: keyof AnalysedShop, label: string, placeholder: string][] => [
  ['ownerName', t('RM_ADVERTISERREGISTERAUTO_JSX_953380E5'), t('RM_ADVERTISERREGISTERAUTO_D79AC5CC')],
  ['businessName', t('RM_ADVERTISERREGISTERAUTO_JSX_56E6BA4B'), t('RM_ADVERTISERREGISTERAUTO_92C57080')],
  ['phone', t('RM_ADVERTISERREGISTERAUTO_JSX_2CA2E595'), t('RM_ADVERTISERREGISTERAUTO_BA8DF023')],
  ['address', t('RM_ADVERTISERREGISTERAUTO_JSX_CB51C547'), t('EVENT_ADD_LABEL_ADDRESS_REWARD')],
  ['intro', t('RM_ADVERTISERREGISTERAUTO_JSX_CB45D591'), t('RM_ADVERTISERREGISTERAUTO_ADF7930E')],
];

const menuLine = (menu: Row) => [readText(menu, 'name'), readText(menu, 'price')].filter(Boolean).join(' / ');

/** Registers a shop that an assistant has made out of photos, once its owner has looked it through. */
export default function AutoRegisterScreen({ route }: ScreenProps<'AdvertiserRegisterAuto'>) {
  const navigation = useNavigation();
  const { top, bottom } = useSafeAreaInsets();
  const analysis = route.params?.analysisPayload ?? {};
  const [shop, setShop] = useState(() => shopOf(analysis));
  const { run, isWaiting } = useOnce();
  const missing = missingIn(shop);
  const menus = menusOf(analysis).map(menuLine).filter(Boolean);
  const suffix = missing.length > 0 ? t('RM_ADVERTISERREGISTERAUTO_AB8645C3') : '';

  const register = () =>
    run(async (wait) => {
      const trimmed = Object.fromEntries(Object.entries(shop).map(([name, text]) => [name, text.trim()]));
      const { ownerName: _, intro: _intro, ...confirmed } = trimmed;
      const result = await wait(autoRegister({ ...shop, ...trimmed }, analysis));
      if (result.is === 'refused') return tell(result.title, result.message);
      const { eventad_prefill, kiosk_json } = analysis;
      const homepageData = { ...confirmed, menuItems: menusOf(analysis) };
      const draft = { homepageData, eventad_prefill, kiosk_json };
      // The form beneath is that of a shop which is registered by now.
      navigation.finishWith('MerchantKioskPreview', {
        analysisPayload: { ...analysis, draft },
        draftId: result.draftId,
      });
    });

  return (
    <AboveKeyboard style={[styles.page, { paddingTop: top }]}>
      <View style={styles.head}>
        <CancelButton />
        <Text role="heading" aria-level={1} style={styles.title}>
          {t('RM_ADVERTISERREGISTERAUTO_JSX_39A09E84')}
        </Text>
      </View>
      <ScrollView keyboardShouldPersistTaps="handled" style={styles.scroll} contentContainerStyle={styles.column}>
        {analysis.needs_user_review === true && (
          <FeedbackLine feedback={{ text: t('RM_ADVERTISERREGISTERAUTO_JSX_417F870E'), isProblem: true }} />
        )}
        <Text style={registrationStyles.note}>
          {`분석 신뢰도: ${Math.round(confidenceOf(analysis) * 100)}%${suffix}`}
        </Text>
        {fields().map(([field, label, placeholder]) => (
          <View key={field}>
            <Text style={styles.label}>{label}</Text>
            <TextInput
              accessibilityLabel={label}
              placeholder={placeholder}
              keyboardType={field === 'phone' ? 'phone-pad' : 'default'}
              multiline={field === 'intro'}
              maxLength={field === 'intro' ? undefined : SHOP_LENGTHS.record[field]}
              style={[
                registrationStyles.input,
                field === 'intro' && styles.lines,
                REQUIRED.includes(field) && !shop[field].trim() && styles.missing,
              ]}
              value={shop[field]}
              onChangeText={(text) => setShop((known) => ({ ...known, [field]: text }))}
            />
          </View>
        ))}
        <View>
          <Text style={styles.label}>{t('RM_ADVERTISERREGISTERAUTO_JSX_287D1284')}</Text>
          <Text style={registrationStyles.note}>{menus.join('\n') || '—'}</Text>
        </View>
      </ScrollView>
      <View style={[styles.footer, { paddingBottom: Math.max(bottom, 12) }]}>
        <PrimaryCTA
          label={t(isWaiting ? 'RM_ADVERTISERREGISTERAUTO_0851FC0A' : 'RM_ADVERTISERREGISTERAUTO_C4A096C6')}
          disabled={isWaiting}
          onPress={register}
        />
      </View>
    </AboveKeyboard>
  );
}

const { colors, spacing } = QUILLORA_TOKENS;

const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: colors.surface },
  head: { minHeight: 52, justifyContent: 'center', paddingHorizontal: spacing.lg },
  title: {
    position: 'absolute',
    left: 64,
    right: 64,
    fontSize: 18,
    lineHeight: 26,
    fontWeight: '800',
    textAlign: 'center',
    color: colors.ink,
  },
  scroll: { flex: 1 },
  column: {
    width: '100%',
    maxWidth: WORKFLOW_CONTENT_MAX_WIDTH,
    alignSelf: 'center',
    gap: spacing.lg,
    padding: spacing.lg,
  },
  label: { marginBottom: 6, fontSize: 14, lineHeight: 20, fontWeight: '700', color: colors.ink },
  lines: { minHeight: 96, paddingVertical: 12, lineHeight: 23 },
  missing: { borderColor: '#E53935' },
  footer: { alignSelf: 'center', width: '100%', maxWidth: 480, paddingTop: 12, paddingHorizontal: spacing.lg },
});
