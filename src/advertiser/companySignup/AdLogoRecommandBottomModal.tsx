import { type Ref, useState } from 'react';
import { Keyboard, StyleSheet, View } from 'react-native';
import { AuthField } from '@/auth/login/AuthField';
import { tell } from '@/core/notice';
import { BottomSheet, type BottomSheetHandle } from '@/ui/controls/BottomSheet';
import { LoadingModal } from '@/ui/controls/Loading';
import { Picture } from '@/ui/controls/Picture';
import { Text } from '@/ui/controls/Text';
import { QUILLORA_TOKENS } from '@/ui/theme/tokens';
import { useOnce } from '@/ui/useOnce';
import { PrimaryCTA } from '@/ui/workspaceKit/PrimaryCTA';
import { type LogoWishes, recommendLogo } from './recommendLogo';

const QUESTIONS = [
  {
    name: 'brandImage',
    label: '브랜드 이미지',
    example: '예) 모던, 전통적인, 밝은, 친근함 등',
    placeholder: '가게나 회사의 분위기나 컨셉',
    missing: '브랜드 이미지를 입력해주세요.',
  },
  {
    name: 'brandColor',
    label: '선호 색상',
    example: '예) 분홍, 연한 분홍색, 하늘 파랑 그라데이션 등',
    placeholder: '특정한 색상이나 색상 조합',
    missing: '선호 색상을 입력해주세요.',
  },
  {
    name: 'brandPoint',
    label: '특징',
    example: '예) 고깃집, 빵집, 민들레, 돼지 등',
    placeholder: '로고에 포함하고 싶은 것이나 업종',
    missing: '특징을 입력해주세요.',
  },
] as const;

/** Draws logos after a few words, for a company that has none yet. */
export const AdLogoRecommandBottomModal = ({ ref }: { ref: Ref<BottomSheetHandle> }) => (
  <BottomSheet ref={ref}>
    <LogoIdeas />
  </BottomSheet>
);

function LogoIdeas() {
  const [wishes, setWishes] = useState<LogoWishes>({ brandImage: '', brandColor: '', brandPoint: '' });
  const { run, isWaiting } = useOnce();
  const [images, setImages] = useState<string[]>([]);

  const recommend = () =>
    run(async (wait) => {
      const gap = QUESTIONS.find(({ name }) => wishes[name] === '');
      if (gap) return tell(gap.missing);
      Keyboard.dismiss();
      const drawn = await wait(recommendLogo(wishes));
      if (drawn.length > 0) setImages(drawn);
    });

  return (
    <View style={styles.content}>
      <LoadingModal isVisible={isWaiting} text="로고를 생성하는 중 입니다." />
      <Text role="heading" style={styles.title}>
        AI로 로고 생성하기
      </Text>
      {QUESTIONS.map(({ name, label, example, placeholder }) => (
        <View key={name}>
          <AuthField
            label={label}
            placeholder={placeholder}
            maxLength={20}
            value={wishes[name]}
            onChangeText={(text) => setWishes((known) => ({ ...known, [name]: text }))}
          />
          <Text style={styles.example}>{example}</Text>
        </View>
      ))}
      {images.length > 0 && (
        <View style={styles.ideas}>
          <Text style={styles.label}>로고</Text>
          <Text style={styles.example}>참고용 시안이에요. 등록할 로고는 가지고 계신 이미지로 올려 주세요.</Text>
          <View style={styles.images}>
            {images.map((uri, place) => (
              <Picture
                key={uri}
                accessibilityLabel={`추천 로고 ${place + 1}`}
                source={{ uri }}
                contentFit="cover"
                style={styles.image}
              />
            ))}
          </View>
        </View>
      )}
      <PrimaryCTA icon="auto-awesome" label="로고 추천" onPress={recommend} />
    </View>
  );
}

const { colors, spacing } = QUILLORA_TOKENS;

const styles = StyleSheet.create({
  content: { gap: spacing.lg, paddingHorizontal: spacing.xl, paddingBottom: spacing.xl },
  title: { fontSize: 20, lineHeight: 29, fontWeight: '800', textAlign: 'center', color: colors.ink },
  example: { marginTop: spacing.xs, fontSize: 13, lineHeight: 19, color: colors.secondary },
  label: { fontSize: 14, fontWeight: '600', color: colors.secondary },
  ideas: { gap: spacing.sm },
  images: { flexDirection: 'row', gap: spacing.sm },
  image: { flex: 1, aspectRatio: 1, borderRadius: 16 },
});
