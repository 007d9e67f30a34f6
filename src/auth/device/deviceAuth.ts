import { messageOf } from '@/core/values/messageOf';
import { deviceLock, type OwnerMark } from '@/platform/deviceLock';

export interface DeviceAuthCapability {
  available: boolean;
  /** What to call it to the member. */
  label: string;
  method: 'local-authentication' | 'unavailable';
}

export interface DeviceAuthResult {
  ok: boolean;
  cancelled: boolean;
  error?: string;
}

const CANCELLED = ['user_cancel', 'system_cancel', 'app_cancel'];

function getLabel(marks: OwnerMark[]): string {
  if (marks.includes('face')) return '얼굴 인증';
  if (marks.includes('fingerprint')) return '지문 인증';
  return marks.includes('iris') ? '생체 인증' : '기기 잠금';
}

export async function getDeviceAuthCapability(): Promise<DeviceAuthCapability> {
  try {
    const [available, marks] = await Promise.all([deviceLock.isSetUp(), deviceLock.marks()]);
    return { available, label: getLabel(marks), method: 'local-authentication' };
  } catch (error) {
    console.warn('[DEVICE_AUTH_CAPABILITY_FAILED]', messageOf(error));
    return { available: false, label: '기기 인증', method: 'unavailable' };
  }
}

export async function authenticateDevice(): Promise<DeviceAuthResult> {
  try {
    const { success, error } = await deviceLock.authenticate({
      title: '퀼로라 빠른 로그인',
      description: '저장된 휴대폰 계정으로 안전하게 로그인합니다.',
      cancel: '취소',
      usePasscode: '기기 암호 사용',
    });
    return { ok: success, cancelled: CANCELLED.includes(error ?? ''), error };
  } catch (error) {
    console.warn('[DEVICE_AUTH_FAILED]', messageOf(error));
    return { ok: false, cancelled: false, error: messageOf(error) || 'DEVICE_AUTH_FAILED' };
  }
}
