/*
 * Loads the stored pictures of a job on request and pages through them in a full-screen panel. The
 * loaded list also decides whether the panel is open: filling it opens the panel, emptying it
 * closes it. A job is shown only if it passes isWholeSet for the current subject; otherwise an
 * error line appears and the list stays as it was. Everything is kept in local state, and the form
 * is neither read nor written.
 */
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { useLoader } from '@/core/loading';
import { messageOf } from '@/core/values/messageOf';
import { type Row, readRows, readText } from '@/core/values/read';
import { EVENT_ADD_UI } from '@/eventForm/styles/palette';
import { LineButton } from '@/ui/controls/LineButton';
import { Picture } from '@/ui/controls/Picture';
import { Text } from '@/ui/controls/Text';
import { WORKFLOW_CONTENT_MAX_WIDTH } from '@/ui/workflow/inset';
import { FullScreenPanel } from '@/ui/workspaceKit/FullScreenPanel';
import type { CompanyMediaSubject } from './companyMedia';
import { COMPANY_PICTURES, isWholeSet, loadMediaJob } from './makeCompanyMedia';
import { mediaPanelStyles } from './mediaPanelStyles';

const UNREAD = '저장본 재조회를 완료하지 못했어요. 현재 편집 사진은 그대로 유지합니다.';

/**
 * Frames and duration are named only for a picture with a GIF address; without one it is captioned
 * as a still.
 */
const captionOf = ({ gifUri, gifFrames, gifDurationMs }: Row) =>
  gifUri ? `실제 GIF ${gifFrames}프레임 · ${gifDurationMs}ms 반복 재생` : 'AI 생성 예시 · 정지 사진';

interface SavedCompanyMediaPreviewProps {
  subject: CompanyMediaSubject | null;
  /** Of the job that made the chosen pictures; empty without any. */
  jobId: string;
}

/** Shows the pictures as the server keeps them. It changes nothing in the registration. */
export function SavedCompanyMediaPreview({ subject, jobId }: SavedCompanyMediaPreviewProps) {
  const [stored, setStored] = useState<Row[]>([]);
  // Counts from 0 in the stored list; the captions add 1.
  const [place, setPlace] = useState(0);
  const [isLoading, setIsLoading] = useState(false);
  const [error, setError] = useState('');
  // Receives the images once ask has succeeded. The place goes back to 0, so a preview opened
  // again starts with the first picture and not where the last one was left.
  const loader = useLoader<Row[]>((images) => {
    setIsLoading(false);
    setPlace(0);
    setStored(images);
  });

  // An earlier error is cleared before the request, so a second try doesn't show the failure of
  // the first while it loads.
  const open = () => {
    if (!subject) return;
    setIsLoading(true);
    setError('');
    const ask = async () => {
      const job = await loadMediaJob(jobId);
      // Throwing here sends an incomplete or foreign job down the same path as a failed request,
      // so no part of it is shown.
      if (!isWholeSet(job, subject)) throw new Error('MEDIA_READBACK_FAILED');
      return readRows(job, 'images');
    };
    // The loading flag must be reset here too, as the loader's callback does that only for images
    // that arrived; otherwise the button would stay disabled.
    loader.load(jobId, ask).catch((failure) => {
      console.warn('[SAVED_COMPANY_MEDIA]', messageOf(failure));
      setIsLoading(false);
      setError(UNREAD);
    });
  };
  const close = () => setStored([]);
  // Adding the full count before the remainder keeps the place from turning negative. With ten
  // pictures, going back from 0 gives (0 - 1 + 10) % 10 = 9, and going on from 9 gives 20 % 10 =
  // 0.
  const step = (by: number) => setPlace((place + by + COMPANY_PICTURES) % COMPANY_PICTURES);
  const isOff = !jobId || !subject || isLoading;
  // Undefined while the list is empty, which is why the picture and its caption are rendered
  // conditionally.
  const asset = stored[place];
  return (
    <>
      <LineButton
        isAccent
        disabled={isOff}
        text={isLoading ? '서버 저장본 확인 중…' : '저장본 미리보기 · 편집 유지'}
        onPress={open}
      />
      {error !== '' && (
        <Text role="alert" style={mediaPanelStyles.text}>
          {error}
        </Text>
      )}
      <FullScreenPanel
        visible={stored.length > 0}
        title="서버 저장 미디어 검수"
        maxWidth={WORKFLOW_CONTENT_MAX_WIDTH}
        onClose={close}
      >
        <View>
          <Text style={mediaPanelStyles.title}>이미지 10장 · GIF 2개 · 저장 재조회 확인</Text>
          <Text style={mediaPanelStyles.text}>{`${subject?.name} · 현재 편집 사진은 변경하지 않아요.`}</Text>
        </View>
        {asset && (
          <>
            <Picture
              key={place}
              source={{ uri: readText(asset, 'gifUri', 'uri') }}
              accessibilityLabel={`${place + 1}번째 저장 사진`}
              contentFit="contain"
              style={styles.picture}
              onError={() => setError('저장본 미디어 재생 오류')}
            />
            <Text style={mediaPanelStyles.text}>{`${place + 1}/${COMPANY_PICTURES} · ${captionOf(asset)}`}</Text>
          </>
        )}
        <View style={styles.row}>
          <Choice text="대표 GIF" onPress={() => setPlace(0)} />
          <Choice text="홍보 GIF" onPress={() => setPlace(1)} />
        </View>
        <View style={styles.row}>
          <Choice text="이전" onPress={() => step(-1)} />
          <Choice text="다음" onPress={() => step(1)} />
        </View>
        <Choice text="검수 화면으로 돌아가기" onPress={close} />
      </FullScreenPanel>
    </>
  );
}

const Choice = ({ text, onPress }: { text: string; onPress: () => void }) => (
  <LineButton isAccent text={text} style={styles.choice} onPress={onPress} />
);

const styles = StyleSheet.create({
  picture: { width: '100%', aspectRatio: 16 / 9, borderRadius: 12, backgroundColor: EVENT_ADD_UI.cardBg },
  row: { flexDirection: 'row', gap: 8 },
  choice: { flexGrow: 1, backgroundColor: EVENT_ADD_UI.cardBg },
});
