/*
 * Takes somebody from a photo of a card to confirmed fields, or lets them type without any photo.
 * Choosing a picture only stores where it is; recognition is a separate press, and what it reads
 * is merged so that text already standing in a field wins. Choosing, reading and confirming share
 * one message line, so the latest of them replaces what was said before. While a reading runs, the
 * buttons are disabled and the inputs can't be edited. The fields leave the component only through
 * `onConfirm`.
 */
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { pickPictures } from '@/core/images/pickPictures';
import { messageOf } from '@/core/values/messageOf';
import { Image } from '@/platform/image';
import { type PictureSource, pictures } from '@/platform/pictures';
import { LineButton } from '@/ui/controls/LineButton';
import { Text } from '@/ui/controls/Text';
import { TextInput } from '@/ui/controls/TextInput';
import { QUILLORA_TOKENS } from '@/ui/theme/tokens';
import { useOnceAtATime } from '@/ui/useOnce';
import { PrimaryCTA } from '@/ui/workspaceKit/PrimaryCTA';
import { type BusinessCardReviewFields, fillBlank, NO_FIELDS, readOwnCard, reasonText } from './ownCard';

/**
 * The order here is the order on the page. The key is what an input reads and writes `fields` by.
 * The compiler rejects an unknown key but not a forgotten one: a field added to the type gets no
 * input until it is listed here.
 */
const INPUTS: [field: keyof BusinessCardReviewFields, label: string, keyboard?: 'phone-pad' | 'email-address'][] = [
  ['representativeName', '이름'],
  ['phone', '휴대전화', 'phone-pad'],
  ['email', '이메일', 'email-address'],
  ['companyName', '회사명'],
  ['jobTitle', '직책'],
];

const SOURCES: [PictureSource, string][] = [
  ['camera', '명함 촬영'],
  ['library', '갤러리에서 선택'],
];

/**
 * Being a Record, this needs a text for each source, so a new source without one doesn't compile.
 * `SOURCES` gives no such warning.
 */
const PICKED: Record<PictureSource, string> = {
  camera: '명함 사진을 촬영했습니다. 인식을 실행하세요.',
  library: '사진을 선택했습니다. 로컬 인식을 실행하거나 직접 입력하세요.',
};

interface BusinessCardReviewProps {
  /** Called with what stands in the fields when the member confirms them. */
  onConfirm?: (fields: BusinessCardReviewFields) => void;
}

/** Lets somebody fill in their card by photo or by hand. Keeps nothing. */
export function BusinessCardReview({ onConfirm }: BusinessCardReviewProps) {
  // The uri of the chosen picture. Until there is one, the preview is left out and recognition
  // stays disabled.
  const [photo, setPhoto] = useState('');
  const [fields, setFields] = useState(NO_FIELDS);
  const [message, setMessage] = useState('');

  const choose = async (source: PictureSource) => {
    // Only the camera is asked about here. A refusal ends the choice with a hint at the gallery
    // and leaves an earlier photo and the fields alone.
    if (source === 'camera' && !(await pictures.mayUse(source))) {
      return setMessage('카메라 권한이 없어 갤러리에서 선택할 수 있습니다.');
    }
    const [picture] = await pickPictures(source);
    // No picture came back: the former photo and message stay as they were.
    if (!picture) return;
    setPhoto(picture.uri);
    setMessage(PICKED[source]);
  };

  const [read, isReading] = useOnceAtATime(async () => {
    setMessage('명함 인식 중…');
    try {
      const card = await readOwnCard(photo);
      // The updater form merges into the fields as they stand when the answer arrives. With a
      // phone typed and the email blank, the phone stays and only the email is filled in. Text
      // from an earlier reading counts as typed too, so a second card doesn't replace it.
      setFields((typed) => fillBlank(typed, card));
      setMessage('인식 완료 · 빈 항목은 읽지 못한 값입니다. 수정 후 확정하세요.');
    } catch (error) {
      // `readOwnCard` throws the server's code as the error's message, and `reasonText` turns it
      // into a sentence, with a general one for codes it doesn't list. Neither photo nor fields
      // may be cleared here, since that sentence says they were kept.
      setMessage(reasonText(messageOf(error)));
    }
  });

  const confirm = () => {
    // Hands the fields over as they stand, blank ones included; nothing is checked here.
    onConfirm?.(fields);
    setMessage('입력을 확정했습니다. 휴대폰 인증은 별도로 필요합니다.');
  };

  // The hint about typing by hand shows until the first message is set. The live region lets a
  // screen reader speak a new message without the focus moving there.
  return (
    <View style={styles.panel}>
      <Text accessibilityRole="header" style={styles.heading}>
        명함 입력
      </Text>
      <View style={styles.sources}>
        {SOURCES.map(([source, label]) => (
          <LineButton
            key={source}
            disabled={isReading}
            text={label}
            style={styles.source}
            onPress={() => choose(source)}
          />
        ))}
      </View>
      {photo !== '' && (
        <Image accessibilityLabel="명함 사진" source={photo} contentFit="contain" style={styles.photo} />
      )}
      <PrimaryCTA
        label={isReading ? '인식 중…' : '명함 인식 실행'}
        icon="document-scanner"
        disabled={isReading || photo === ''}
        onPress={read}
      />
      <Text accessibilityLiveRegion="polite" style={styles.message}>
        {message || 'OCR 없이 직접 입력할 수도 있습니다.'}
      </Text>
      {INPUTS.map(([field, label, keyboard]) => (
        <View key={field}>
          <Text style={styles.label}>{label}</Text>
          <TextInput
            accessibilityLabel={`명함 ${label}`}
            editable={!isReading}
            keyboardType={keyboard}
            value={fields[field]}
            onChangeText={(text) => setFields((typed) => ({ ...typed, [field]: text }))}
            style={styles.input}
          />
        </View>
      ))}
      <PrimaryCTA label="수정한 내용 확정 / 수동 입력 적용" icon="check" disabled={isReading} onPress={confirm} />
    </View>
  );
}

const { colors, radius } = QUILLORA_TOKENS;

/**
 * The photo's frame is fixed at 220 by 130. With `contain` the whole card stays visible in it,
 * with bare margins where the proportions differ.
 */
const styles = StyleSheet.create({
  panel: { gap: 12 },
  heading: { fontSize: 18, fontWeight: '800', color: colors.ink },
  sources: { flexDirection: 'row', gap: 8 },
  source: { flex: 1 },
  photo: { alignSelf: 'center', width: 220, height: 130, borderRadius: 8 },
  message: { fontSize: 14, lineHeight: 20, color: colors.secondary },
  label: { marginBottom: 6, fontSize: 14, fontWeight: '600', color: colors.secondary },
  input: {
    minHeight: 48,
    paddingHorizontal: 14,
    borderWidth: 1,
    borderColor: colors.border,
    borderRadius: radius.input,
    backgroundColor: colors.surface,
    fontSize: 16,
    color: colors.ink,
  },
});
