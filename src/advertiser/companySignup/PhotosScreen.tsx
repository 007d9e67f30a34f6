import { useRef, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { registrationStyles } from '@/advertiser/shopSignup/styles';
import { signupStyles } from '@/auth/signup/styles';
import { useAtomValue } from '@/core/atoms/hooks';
import { tell } from '@/core/notice';
import type { MemberId } from '@/core/records/member';
import { speakNaturalKorean } from '@/core/speech/speak';
import { createTurn } from '@/core/turn';
import type { PictureSource } from '@/platform/pictures';
import type { BottomSheetHandle } from '@/ui/controls/BottomSheet';
import { BulletText } from '@/ui/controls/BulletText';
import { FileUpload } from '@/ui/controls/FileUpload';
import { HighlightPressable } from '@/ui/controls/HighlightPressable';
import { Picture } from '@/ui/controls/Picture';
import { Text } from '@/ui/controls/Text';
import { t } from '@/ui/copy/t';
import { useNavigation } from '@/ui/navigation/useNavigation';
import { QUILLORA_TOKENS } from '@/ui/theme/tokens';
import { AdLogoRecommandBottomModal } from './AdLogoRecommandBottomModal';
import { CompanyFrame } from './CompanyFrame';
import { companyState } from './companyFields';
import { AdSignupCompleteBottomModal, MirvoDescBottomModal } from './sheets';
import { signupAdvertiser } from './signupAdvertiser';
import { takePicture } from './takePicture';

const CONGRATULATION =
  '광고주 등록을 축하합니다. 매뉴판 사진을 올리시면 키오스크 직거래 판을 즉시 제작해 드립니다. 배달앱 수수료 없이 직접 주문받고, 지역화폐 10% 할인 혜택으로 단골을 확보하세요!';

const REGISTERED = { source: 'advertiser_signup' };

/** The company's pictures, which it can do without, and the end of its registration. */
export default function PhotosScreen() {
  const navigation = useNavigation();
  const explanation = useRef<BottomSheetHandle>(null);
  const ideas = useRef<BottomSheetHandle>(null);
  const completion = useRef<BottomSheetHandle>(null);
  const [isSending, setIsSending] = useState(false);
  // Without an end at the screen's: a member who has left it still hears that the registration has failed.
  const [begin] = useState(createTurn);
  const [advertiserId, setAdvertiserId] = useState<MemberId>();
  const company = useAtomValue(companyState);
  const goBack = () => navigation.popTo('AdvertiserRegist1');

  const send = async () => {
    const isAwaited = begin();
    setIsSending(true);
    const signup = await signupAdvertiser();
    if (isAwaited()) setIsSending(false);
    // An address in the browser leads here without it.
    if (signup.is === 'unfinished') return goBack();
    if (signup.is === 'registered') {
      setAdvertiserId(signup.advertiserId);
      completion.current?.present();
    } else if (isAwaited()) await tell('', signup.message);
  };
  const stopWaiting = () => {
    begin();
    setIsSending(false);
  };
  const startEvent = () => {
    void speakNaturalKorean(CONGRATULATION, { rate: 1, pitch: 1 });
    navigation.finishWith('EventAdd0Complete', { ...REGISTERED, advertiserId });
  };

  return (
    <CompanyFrame
      stage={3}
      busy={isSending && '광고주 등록을 진행하고 있습니다.'}
      onStopWaiting={stopWaiting}
      footer={{ onBack: goBack, onNext: send, nextText: '광고주 등록', isNextActive: !isSending }}
    >
      <View>
        <Text role="heading" style={signupStyles.title}>
          광고 이미지 업로드 (선택)
        </Text>
        <Text style={signupStyles.text}>
          업로드한 로고와 대표 상품 이미지로 움직이는 리워드 이모티콘을 만들어 드려요.
        </Text>
      </View>
      <View style={styles.advice}>
        <Text style={styles.label}>이미지 안내</Text>
        <BulletText style={registrationStyles.note} text={t('RM_ELECTIONCANDIDATEEDIT2_92553071')} />
        <Link text="리워드 이모티콘 생성 구조" onPress={() => explanation.current?.present()} />
      </View>
      <Upload
        title="전체 로고"
        caption={t('RM_EVENTADVERTISERUPDATE2_JSX_2CA146FE')}
        uri={company.logo}
        onTake={(source) => takePicture('logo', source)}
      />
      <Link text="AI로 로고 생성하기" onPress={() => ideas.current?.present()} />
      <Upload
        title="대표 상품 이미지"
        caption="업로드한 이미지"
        uri={company.product}
        onTake={(source) => takePicture('product', source)}
      />
      <AdLogoRecommandBottomModal ref={ideas} />
      <MirvoDescBottomModal ref={explanation} onClose={() => explanation.current?.dismiss()} />
      <AdSignupCompleteBottomModal ref={completion} next={startEvent} />
    </CompanyFrame>
  );
}

const Link = ({ text, onPress }: { text: string; onPress: () => void }) => (
  <HighlightPressable opacity={0.5} style={styles.link} onPress={onPress}>
    <Text style={styles.linkText}>{text}</Text>
  </HighlightPressable>
);

interface UploadProps {
  title: string;
  caption: string;
  uri: string;
  onTake: (source: PictureSource) => void;
}

const Upload = ({ title, caption, uri, onTake }: UploadProps) => (
  <View style={styles.upload}>
    <Text style={styles.label}>{`${title} (${uri ? 1 : 0}/1)`}</Text>
    <FileUpload onPress={() => onTake('library')} />
    <FileUpload title="촬영으로 업로드" onPress={() => onTake('camera')} />
    {uri !== '' && (
      <>
        <Text style={signupStyles.hint}>{caption}</Text>
        <Picture accessibilityLabel={caption} source={{ uri }} contentFit="cover" style={styles.picture} />
      </>
    )}
  </View>
);

const { colors, layout, spacing } = QUILLORA_TOKENS;

const styles = StyleSheet.create({
  advice: {
    gap: spacing.sm,
    padding: spacing.lg,
    paddingBottom: spacing.xs,
    borderRadius: 16,
    backgroundColor: colors.background,
  },
  label: { fontSize: 15, lineHeight: 22, fontWeight: '700', color: colors.ink },
  link: { minHeight: layout.touchTarget, justifyContent: 'center' },
  linkText: { fontSize: 14, fontWeight: '700', textDecorationLine: 'underline', color: colors.accent },
  upload: { gap: spacing.md },
  picture: { width: 160, height: 160, borderRadius: 20 },
});
