/*
 * Holds back the pictures of a promotion until their addresses have been loaded anew. The
 * component asks `confirmMedia` for them under a key made of the draft, the chosen media and their
 * number, and shows a spinner or a failure text meanwhile. Its `children` is a function that runs
 * only with the confirmed addresses, so whatever plays the pictures cannot mount before that.
 */
import type { ReactNode } from 'react';
import { ActivityIndicator, StyleSheet, View } from 'react-native';
import { confirmsCompanyMedia } from '@/core/config/abilities';
import { useAnswer } from '@/core/loading';
import type { SourceDraftId } from '@/core/wire/rest/kioskSource';
import { readForm } from '@/eventForm/formFields';
import { readEventAddParams } from '@/eventForm/routeParams';
import { useFormField } from '@/eventForm/useForm';
import { LineButton } from '@/ui/controls/LineButton';
import { Text } from '@/ui/controls/Text';
import { QUILLORA_TOKENS } from '@/ui/theme/tokens';
import { refreshSelectedMedia } from '../media/companyMedia';
import { loadCompanyMedia } from '../media/loadCompanyMedia';

/** The current addresses of the pictures that the advertiser chose for a company promotion. */
async function confirmMedia(sourceDraftId: SourceDraftId | undefined, count: number): Promise<string[]> {
  const selected = readForm().images;
  // The number of pictures to play must equal the number in the form: three handed over against
  // two chosen fails here, before anything is loaded.
  if (!confirmsCompanyMedia || selected.length !== count) throw new Error('MEDIA_UNCONFIRMED');
  const { stored } = await loadCompanyMedia(selected, sourceDraftId);
  // An entry without an address becomes an empty string, so the list keeps one place for each
  // entry.
  return refreshSelectedMedia(selected, stored).map(({ uri = '' }) => uri);
}

interface PreviewedPicturesProps {
  pictures: readonly string[];
  onClose: () => void;
  children: (confirmed: readonly string[]) => ReactNode;
}

/** The pictures of a company promotion are shown only once the server has confirmed them. */
export function PreviewedPictures({ pictures, onClose, children }: PreviewedPicturesProps) {
  const { sourceDraftId } = readEventAddParams();
  const [media] = useFormField('images');
  // The `catch` turns a rejection into the answer `'failed'`, so the screen can tell it from
  // undefined, which means still waiting. The last argument is false for that answer alone.
  const [confirmed] = useAnswer(
    JSON.stringify([sourceDraftId, media, pictures.length]),
    () => confirmMedia(sourceDraftId, pictures.length).catch(() => 'failed' as const),
    (answer) => answer !== 'failed',
  );
  // `'failed'` is a non-empty string and thus truthy, so both checks are needed before `children`
  // may run.
  if (confirmed && confirmed !== 'failed') return children(confirmed);
  const isFailed = confirmed === 'failed';
  return (
    <View style={styles.middle}>
      {!isFailed && <ActivityIndicator size="large" color={colors.brandPrimary} />}
      <Text style={styles.headline}>
        {isFailed ? '미디어 연결을 확인하지 못했어요' : '등록한 미디어를 준비하고 있어요'}
      </Text>
      <Text style={styles.text}>
        {isFailed
          ? '선택한 사진은 유지됩니다. 닫고 다시 참여해 주세요. 로딩 실패를 시청 완료로 처리하지 않아요.'
          : '선택한 사진 순서대로, 최신 접근 주소를 확인합니다.'}
      </Text>
      <LineButton text="닫기" style={styles.close} onPress={onClose} />
    </View>
  );
}

const { colors } = QUILLORA_TOKENS;

const styles = StyleSheet.create({
  middle: { flex: 1, alignItems: 'center', justifyContent: 'center', gap: 16 },
  headline: { textAlign: 'center', fontSize: 20, lineHeight: 28, fontWeight: '800', color: colors.ink },
  text: { textAlign: 'center', fontSize: 16, lineHeight: 25, color: colors.secondary },
  close: { minWidth: 140 },
});
