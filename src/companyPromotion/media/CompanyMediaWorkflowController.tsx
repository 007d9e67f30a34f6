/*
 * Shows how far the making of a company's pictures is, and offers to start or repeat it while the
 * form has none. The pictures chosen so far come from the form's images field, the progress from
 * useCompanyMediaJob, which takes the subject and the onWork callback. The job id found on the
 * pictures links them to the refresh and to the preview. A change of subject or job id remounts
 * the preview, so that no pictures of an earlier job stay in it.
 */
import { ActivityIndicator, View } from 'react-native';
import { failureReason } from '@/core/http/failureReason';
import { EVENT_ADD_UI } from '@/eventForm/styles/palette';
import { useFormField } from '@/eventForm/useForm';
import { LineButton } from '@/ui/controls/LineButton';
import { Text } from '@/ui/controls/Text';
import type { CompanyMediaSubject } from './companyMedia';
import { COMPANY_PICTURES } from './makeCompanyMedia';
import { mediaPanelStyles } from './mediaPanelStyles';
import { RefreshSelectedCompanyMedia } from './RefreshSelectedCompanyMedia';
import { RegisteredEventMediaSkillStatus } from './RegisteredEventMediaSkillStatus';
import { SavedCompanyMediaPreview } from './SavedCompanyMediaPreview';
import { type MediaWork, useCompanyMediaJob } from './useCompanyMediaJob';

export const UNREACHED = '서버에 연결하지 못하고 있어요. 연결되면 이어서 준비해요.';

/** What the advertiser reads; the codes are for engineers, who find them in the log. */
const REASONS = {
  EXISTING_PHOTOS_PRESERVED: '다른 내용으로 만든 사진이 있어요',
  DRAFT_CONTEXT_CHANGED: '준비하는 동안 내용이 바뀌었어요',
  WORKFLOW_TIMEOUT: '시간이 너무 오래 걸렸어요',
};

/**
 * The phase is asked before the code, so a code next to a running or succeeded phase isn't shown.
 * Without a code, hasMedia tells restored pictures from a form that has no verified ones yet.
 */
function statusOf({ phase, code }: ReturnType<typeof useCompanyMediaJob>, hasMedia: boolean): string {
  if (phase === 'running') return '실제 상품 사진 기반 이미지 → GIF 2개 → 서버 저장·재조회를 진행해요.';
  if (phase === 'succeeded') return '이미지 10장과 GIF 2개의 서버 저장·재조회 완료. 미리보기에서 확인해요.';
  if (code === 'COMPANY_MEDIA_NOT_SUPPORTED') return '회사 홍보 미디어 서버 보정·배포를 기다리고 있어요.';
  if (code) {
    return `준비를 완료하지 못했어요 (${failureReason(code, REASONS)}). 기존 사진과 완료 자산은 보존합니다.`;
  }
  return hasMedia
    ? '이전 저장 미디어를 복원했어요. 서버 미디어 다시 확인으로 재조회할 수 있어요.'
    : '소유 대표 메뉴 확인 후 자동으로 시작해요.';
}

interface CompanyMediaWorkflowControllerProps {
  subject: CompanyMediaSubject | null;
  work: MediaWork;
  onWork: (work: MediaWork) => void;
}

/** Has the company's pictures made, and tells how far they are. */
export function CompanyMediaWorkflowController({ subject, work, onWork }: CompanyMediaWorkflowControllerProps) {
  const [images] = useFormField('images');
  const job = useCompanyMediaJob(subject, onWork);
  // The first picture with a job id speaks for the whole list. Without one the id is empty, which
  // makes the refresh do nothing and keeps the button of the preview disabled.
  const jobId = images.find((item) => item.workflowJobId)?.workflowJobId ?? '';
  const verified = images.filter((item) => item.kind === 'company_ai_generated' && item.serverReadbackVerified);
  // While the job is idle the count comes from the form, so a restored draft with ten verified
  // pictures reads 10 without a job having run.
  const count = job.phase === 'idle' ? verified.length : job.count;
  return (
    <>
      <RefreshSelectedCompanyMedia subject={subject} jobId={jobId} />
      <Text style={mediaPanelStyles.title}>{`AI 미디어 자동 준비 · ${count}/${COMPANY_PICTURES}장`}</Text>
      <Text role="status" aria-live="polite" style={mediaPanelStyles.text}>
        {work === 'unreached' ? UNREACHED : statusOf(job, verified.length > 0)}
      </Text>
      {job.phase === 'running' && (
        <View style={mediaPanelStyles.link}>
          <ActivityIndicator color={EVENT_ADD_UI.primaryText} />
        </View>
      )}
      {job.phase !== 'running' && images.length === 0 && (
        <LineButton
          isAccent
          disabled={!subject}
          text={job.phase === 'failed' ? '실패한 단계 다시 준비' : '미디어 준비 시작'}
          onPress={job.retry}
        />
      )}
      <SavedCompanyMediaPreview key={JSON.stringify([subject, jobId])} subject={subject} jobId={jobId} />
      <RegisteredEventMediaSkillStatus />
    </>
  );
}
