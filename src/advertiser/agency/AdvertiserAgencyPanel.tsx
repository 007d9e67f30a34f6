import { StyleSheet, View } from 'react-native';
import { AGENCY_COMMISSION_PERCENT } from '@/core/constants/adPackages';
import { useAnswer } from '@/core/loading';
import type { MemberId } from '@/core/records/member';
import { wonText } from '@/core/values/money';
import { Text } from '@/ui/controls/Text';
import { QUILLORA_TOKENS } from '@/ui/theme/tokens';
import { SurfaceCard } from '@/ui/workspaceKit/cards';
import { FullScreenPanel } from '@/ui/workspaceKit/FullScreenPanel';
import { PrimaryCTA } from '@/ui/workspaceKit/PrimaryCTA';
import {
  type Agency,
  type AgencyAdapter,
  type AgencyPackageExecution,
  agencyPackageCommission,
  type OwnedAgencyOverview,
  PAYOUT_LABELS,
  validateOwnedAgencyOverview,
} from './agencyCommission';

const STATUS_TEXTS = {
  loading: '현재 계정의 대행사 연결·집행 기록 확인 중',
  unconfigured: '광고주 전용 대행사 조회 API 미연결 · 담당자와 지급액을 임의 표시하지 않습니다.',
  error: '소유 기록 조회 실패 · 대행사 없음이나 집행 0건으로 처리하지 않습니다.',
};

type Load = keyof typeof STATUS_TEXTS | OwnedAgencyOverview;

interface AdvertiserAgencyPanelProps {
  visible: boolean;
  ownerId: MemberId;
  adapter?: AgencyAdapter;
  onClose: () => void;
}

async function loadOverview(read: AgencyAdapter['loadOwnedAgencyOverview'] | undefined, ownerId: MemberId) {
  try {
    return validateOwnedAgencyOverview(await read?.({ ownerId }), ownerId);
  } catch {
    return 'error';
  }
}

/** The advertiser's sales agency, and what it earned with the advertiser's packages. */
export function AdvertiserAgencyPanel({ visible, ownerId, adapter, onClose }: AdvertiserAgencyPanelProps) {
  const read = visible && ownerId ? adapter?.loadOwnedAgencyOverview : undefined;
  const [answer, askAgain] = useAnswer(
    read ? String(ownerId) : null,
    () => loadOverview(read, ownerId),
    (overview) => overview !== 'error',
  );
  const load: Load = read ? (answer ?? 'loading') : 'unconfigured';

  return (
    <FullScreenPanel visible={visible} onClose={onClose} title="내 광고대행사 관리" maxWidth={960}>
      <SurfaceCard>
        <Text style={styles.eyebrow}>AGENCY PARTNER · {AGENCY_COMMISSION_PERCENT}%</Text>
        <Text style={styles.title}>담당 대행사와 집행 근거를 한눈에</Text>
        <Text style={styles.text}>
          패키지 결제액 × {AGENCY_COMMISSION_PERCENT}%. 광고 소진액 기준이 아닙니다. 계산 예상액, 정산 원장, 실제 지급
          상태는 별도입니다.
        </Text>
      </SurfaceCard>
      {typeof load === 'string' ? (
        <Text aria-live="polite" style={styles.warning}>
          {STATUS_TEXTS[load]}
        </Text>
      ) : (
        <Overview overview={load} ownerId={ownerId} />
      )}
      <Text style={styles.note}>
        현재 담당 대행사가 변경돼도 과거 집행 귀속은 자동 변경하지 않습니다. 환불·취소·세금 처리와 지급 대상 금액은
        승인된 정산 기준 및 원장으로 확인해야 합니다. 이 화면은 송금·자동 지급을 실행하지 않습니다.
      </Text>
      <PrimaryCTA
        secondary
        icon="refresh"
        label="연결·집행 기록 새로고침"
        disabled={load === 'unconfigured' || load === 'loading'}
        onPress={askAgain}
      />
    </FullScreenPanel>
  );
}

function Overview({ overview, ownerId }: { overview: OwnedAgencyOverview; ownerId: MemberId }) {
  const { agency, packageExecutions } = overview;
  return (
    <>
      <SurfaceCard>
        <Text style={styles.title}>현재 담당 대행사</Text>
        {agency ? (
          <AgencyLines agency={agency} />
        ) : (
          <Text style={styles.text}>현재 계정에 확인된 대행사 연결이 없습니다.</Text>
        )}
      </SurfaceCard>
      <Text accessibilityRole="header" style={styles.title}>
        인센티브 광고 패키지 집행 기록
      </Text>
      {packageExecutions.length === 0 && <Text style={styles.text}>확인된 집행 기록이 없습니다.</Text>}
      {packageExecutions.map((execution) => (
        <ExecutionCard key={execution.id} execution={execution} ownerId={ownerId} />
      ))}
    </>
  );
}

function AgencyLines({ agency }: { agency: Agency }) {
  return (
    <View>
      <Text style={styles.name}>{agency.name}</Text>
      <Text style={styles.text}>대행사 식별: {agency.id}</Text>
      <Text style={styles.text}>담당자: {agency.representativeName || '확인 필요'}</Text>
      <Text style={styles.text}>연결 상태: 서버 확인 완료</Text>
    </View>
  );
}

const ROUTES: Record<string, string | undefined> = { agency: '대행사 경유', direct: '직접 집행' };

function routeOf({ attributionVerified, salesChannel = '' }: AgencyPackageExecution): string {
  return attributionVerified ? (ROUTES[salesChannel] ?? '확인 필요') : '귀속 확인 필요';
}

function ExecutionCard({ execution, ownerId }: { execution: AgencyPackageExecution; ownerId: MemberId }) {
  const result = agencyPackageCommission(execution, ownerId);
  return (
    <SurfaceCard>
      <Text style={styles.name}>{execution.packageName || '패키지명 확인 필요'}</Text>
      <View>
        <Text style={styles.text}>집행 식별: {execution.id}</Text>
        <Text style={styles.text}>집행 경로: {routeOf(execution)}</Text>
        <Text style={styles.text}>집행 당시 대행사: {execution.agencyName || execution.agencyId || '확인 필요'}</Text>
      </View>
      {'calculatedKrw' in result ? (
        <View>
          <Text style={styles.figure}>
            기준: {result.basisLabel} · {wonText(execution.commissionBasisKrw ?? 0)} × {AGENCY_COMMISSION_PERCENT}%
          </Text>
          <Text style={styles.figure}>
            {result.status === 'VERIFIED_LEDGER' ? '원장 일치 금액' : '계산 예상액 · 원장 미확인'}:{' '}
            {wonText(result.calculatedKrw)}
          </Text>
          <Text style={styles.figure}>{PAYOUT_LABELS[result.payoutStatus]} · 원 미만 내림</Text>
        </View>
      ) : (
        <Text style={styles.missing}>
          {'label' in result ? result.label : `대행 귀속·${AGENCY_COMMISSION_PERCENT}% 적용 기준금액 확인 필요`}
        </Text>
      )}
    </SurfaceCard>
  );
}

const { colors, spacing } = QUILLORA_TOKENS;
const AMBER = '#765500';

const styles = StyleSheet.create({
  eyebrow: { fontSize: 13, fontWeight: '800', letterSpacing: 0.8, color: '#55449B' },
  title: { fontSize: 18, lineHeight: 26, fontWeight: '800', color: colors.ink },
  name: { fontSize: 17, lineHeight: 26, fontWeight: '800', color: colors.ink },
  text: { fontSize: 15, lineHeight: 23, color: colors.secondary },
  warning: {
    padding: spacing.lg,
    borderRadius: 16,
    backgroundColor: colors.warningSurface,
    fontSize: 14,
    lineHeight: 21,
    color: AMBER,
  },
  missing: { fontSize: 15, lineHeight: 23, fontWeight: '700', color: AMBER },
  figure: { fontSize: 15, lineHeight: 24, fontWeight: '700', color: '#55449B' },
  note: { fontSize: 13, lineHeight: 20, color: colors.secondary },
});
