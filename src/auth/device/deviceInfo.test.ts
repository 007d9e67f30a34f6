import { loadDeviceUuid } from '@/core/storage/deviceUuid';
import { KEYS } from '@/core/storage/keys';
import { installationId } from '@/platform/installation';
import { entries, failNextWrites } from '@/platform/keyValue.memory';
import { getDeviceInfo } from './deviceInfo';

jest.mock('@/platform/installation', () => ({ installationId: jest.fn(async () => null) }));
const phone = jest.mocked(installationId);

beforeEach(() => {
  jest.spyOn(console, 'log').mockImplementation(() => {});
  entries.clear();
});

test('a phone without an id of its own gets one that lasts', async () => {
  entries.set(KEYS.deviceUuid, 'unknown');
  const { deviceUuid, fcmToken } = await getDeviceInfo();
  expect(deviceUuid).toMatch(/^quillora_[a-z\d]+_[a-z\d]{1,13}$/);
  expect(fcmToken).toBeNull();
  phone.mockRejectedValueOnce(new Error('no such service'));
  expect([await loadDeviceUuid(), entries.get(KEYS.deviceUuid)]).toEqual([deviceUuid, deviceUuid]);
});

test('a full phone still gets an id, and the phone’s own id comes first', async () => {
  failNextWrites(1);
  expect(await loadDeviceUuid()).toMatch(/^quillora_/);
  expect(entries.size).toBe(0);
  phone.mockResolvedValueOnce('android-id');
  expect(await loadDeviceUuid()).toBe('android-id');
});
