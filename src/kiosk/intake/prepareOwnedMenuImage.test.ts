import { tokenState } from '@/core/atoms/session';
import { writeAtom } from '@/core/atoms/store';
import { APIfetch } from '@/core/http/calls';
import { wait } from '@/core/wait';
import { prepareOwnedMenuImage } from './prepareOwnedMenuImage';

const server = { makesMenuImages: true };
jest.mock('@/core/config/abilities', () => server);
jest.mock('@/core/http/calls', () => ({ APIfetch: jest.fn() }));
jest.mock('@/core/wait', () => ({ wait: jest.fn() }));
const pauses = wait as jest.Mock;

const menu = { id: 'a', name: '라떼' };
const OWNER = { ownerId: 7, environment: 'production' } as const;
const READY = {
  status: 'READY',
  menuId: 'a',
  sourceSignature: 's',
  imageSource: { type: 'ai_generated_example' },
  imageKey: 'k',
  imageUrl: '/k',
  width: 1024,
  height: 1024,
  readbackVerified: true,
};

/** The answers to the polls; the last one stays. */
function work(...polls: object[]): void {
  (APIfetch as jest.Mock).mockImplementation(async (path: string) => {
    const told = path.endsWith('start')
      ? { jobId: 'j', sourceSignature: 's' }
      : polls.length > 1
        ? polls.shift()
        : polls[0];
    return { status: 200, data: { environment: 'production', ownerId: '7', ...told } };
  });
}

beforeEach(() => {
  pauses.mockClear();
  writeAtom(tokenState, 'token');
});

test('a picture is waited for, and taken only if it is this menu’s', async () => {
  work({ status: 'WORKING' }, READY);
  expect(await prepareOwnedMenuImage(menu, OWNER)).toMatchObject({ imageKey: 'k', imageVerified: false });
  expect(pauses.mock.calls).toEqual([[2000]]);
  work({ ...READY, sourceSignature: 'other' });
  await expect(prepareOwnedMenuImage(menu, OWNER)).rejects.toThrow('IMAGE_READBACK_MISMATCH');
  work({ ...READY, ownerId: 8 });
  await expect(prepareOwnedMenuImage(menu, OWNER)).rejects.toThrow('IMAGE_OWNER_READBACK_FAILED');
  work({ status: 'FAILED', code: 'IMAGE_API_NOT_ENABLED' });
  await expect(prepareOwnedMenuImage(menu, OWNER)).rejects.toThrow('IMAGE_API_NOT_ENABLED');
});

test('nobody waits for ever, or in the next member’s name', async () => {
  work({ status: 'WORKING' });
  await expect(prepareOwnedMenuImage(menu, OWNER)).rejects.toThrow('IMAGE_PREPARATION_PENDING');
  expect(pauses).toHaveBeenCalledTimes(99);
  pauses.mockImplementationOnce(async () => {
    await null;
    writeAtom(tokenState, 'the next member’s');
  });
  const goOn = jest.fn();
  prepareOwnedMenuImage(menu, OWNER).then(goOn, goOn);
  await new Promise((resolve) => setTimeout(resolve));
  expect(goOn).not.toHaveBeenCalled();
});
