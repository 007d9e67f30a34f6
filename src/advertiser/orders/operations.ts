import type { MaterialIcon } from '@/ui/workspaceKit/PrimaryCTA';
import type { MerchantArrivalEvent } from './arrivalInbox';

export type OperationType = 'order' | 'reservation' | 'delivery';

/** An order, a reservation or a delivery, without anything about the customer. */
export interface MerchantOperationRecord {
  id: string;
  type: OperationType;
  /** A key of `OPERATION_STATUS`, unless the server is newer than the app. */
  status: string;
  reference?: string;
  /** ISO text or milliseconds. */
  scheduledAt?: string | number;
  createdAt?: string | number;
  itemCount?: number | null;
  /** Handed back with a change, so that the server can refuse one to a record that has moved on. */
  version?: unknown;
}

export interface StatusChange {
  id: string;
  expectedVersion: unknown;
  nextStatus: string;
}

interface OwnedRecords {
  /** The server confirmed that the records belong to the member who is logged in. */
  ownerVerified?: boolean;
  records?: MerchantOperationRecord[];
}

interface ChangedRecord {
  ownerVerified?: boolean;
  /** The record was read again after the change. */
  readbackVerified?: boolean;
  record?: MerchantOperationRecord;
}

type Eventually<T> = T | Promise<T>;

/** Where a merchant's orders come from. What it leaves out, the screens don't offer. */
export interface MerchantOperationsAdapter {
  list?: () => Eventually<OwnedRecords>;
  updateAndReadback?: (change: StatusChange) => Eventually<ChangedRecord>;
  /** May answer with the way to end the subscription. */
  subscribeArrivals?: (listeners: {
    onEvent: (event: MerchantArrivalEvent) => void;
    /** "connected", or anything else once the connection is lost. */
    onStatus: (status: string) => void;
  }) => Eventually<(() => void) | undefined>;
}

export const OPERATION_TYPES: { key: OperationType; label: string; icon: MaterialIcon }[] = [
  { key: 'order', label: '주문', icon: 'receipt-long' },
  { key: 'reservation', label: '예약', icon: 'event-available' },
  { key: 'delivery', label: '배달', icon: 'local-shipping' },
];

export const OPERATION_STATUS: Record<string, string> = {
  pending: '신규 접수',
  accepted: '접수 완료',
  preparing: '준비 중',
  ready: '수령 대기',
  dispatched: '배달 중',
  completed: '완료',
  cancelled: '취소',
};

export const statusLabel = (record: MerchantOperationRecord) => OPERATION_STATUS[record.status] ?? '상태 확인 필요';

export const referenceOf = (record: MerchantOperationRecord) => record.reference || record.id;

export const isUnderWay = ({ status }: MerchantOperationRecord) => status !== 'completed' && status !== 'cancelled';

/** When the record is due, in milliseconds; records without a readable time come last. */
function dueAt({ scheduledAt, createdAt }: MerchantOperationRecord): number {
  const time = new Date(scheduledAt || createdAt || Number.NaN).getTime();
  return Number.isNaN(time) ? Number.POSITIVE_INFINITY : time;
}

const inSeoul = new Intl.DateTimeFormat('ko-KR', {
  timeZone: 'Asia/Seoul',
  month: '2-digit',
  day: '2-digit',
  hour: '2-digit',
  minute: '2-digit',
  hourCycle: 'h23',
});

export function dueText(record: MerchantOperationRecord): string {
  const time = dueAt(record);
  return Number.isFinite(time) ? inSeoul.format(time) : '시각 확인 필요';
}

export interface OperationFilter {
  type: OperationType;
  /** "active", "all" or one status. */
  filter?: string;
  query?: string;
}

export function filterOperations(
  records: readonly MerchantOperationRecord[],
  { type, filter = 'active', query = '' }: OperationFilter,
): MerchantOperationRecord[] {
  const wanted = query.trim().toLowerCase();
  const passes = (record: MerchantOperationRecord) =>
    filter === 'all' || (filter === 'active' ? isUnderWay(record) : record.status === filter);
  return records
    .filter((record) => record.type === type && passes(record))
    .filter((record) => referenceOf(record).toLowerCase().includes(wanted))
    .sort((a, b) => {
      const [one, other] = [dueAt(a), dueAt(b)];
      return one === other ? a.id.localeCompare(b.id) : one < other ? -1 : 1;
    });
}

export interface OperationAction {
  /** The status that the record takes. */
  status: string;
  /** The text of the button. */
  label: string;
}

const ORDER_ACTIONS: Record<string, OperationAction> = {
  pending: { status: 'accepted', label: '접수 확인' },
  accepted: { status: 'preparing', label: '준비 시작' },
  preparing: { status: 'ready', label: '준비 완료' },
  ready: { status: 'completed', label: '수령 완료' },
};

const ACTIONS: Record<OperationType, Record<string, OperationAction>> = {
  order: ORDER_ACTIONS,
  reservation: {
    pending: { status: 'accepted', label: '예약 확정' },
    accepted: { status: 'preparing', label: '방문 준비' },
    preparing: { status: 'ready', label: '방문 대기' },
    ready: { status: 'completed', label: '방문 완료' },
  },
  delivery: {
    ...ORDER_ACTIONS,
    ready: { status: 'dispatched', label: '배달 출발' },
    dispatched: { status: 'completed', label: '배달 완료' },
  },
};

/** The one step that a record can take next. Cancelling is never among them: it moves money. */
export function nextOperationAction({ type, status }: MerchantOperationRecord): OperationAction | null {
  return (ACTIONS[type] ?? ORDER_ACTIONS)[status] ?? null;
}

/** An answer that doesn't prove whose records these are is no answer: it must not look like an empty shop. */
export async function readOperations(
  list: NonNullable<MerchantOperationsAdapter['list']>,
): Promise<MerchantOperationRecord[]> {
  const { ownerVerified, records } = (await list()) ?? {};
  if (!ownerVerified || !Array.isArray(records)) throw new Error('OWNER_READ_REQUIRED');
  return records;
}

/** Changes a record's status and returns the record as the server holds it afterwards. */
export async function changeStatus(
  update: NonNullable<MerchantOperationsAdapter['updateAndReadback']>,
  { id, version }: MerchantOperationRecord,
  nextStatus: string,
): Promise<MerchantOperationRecord> {
  const { ownerVerified, readbackVerified, record } =
    (await update({ id, expectedVersion: version, nextStatus })) ?? {};
  const isProven = ownerVerified && readbackVerified && record?.id === id && record.status === nextStatus;
  if (!isProven) throw new Error('READBACK_REQUIRED');
  return record;
}
