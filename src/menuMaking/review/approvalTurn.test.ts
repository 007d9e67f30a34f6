import { beginApproval } from './approvalTurn';

test('a menu that was approved later is the last to arrive', async () => {
  const arrived: string[] = [];
  let arrive = () => {};
  const first = beginApproval();
  const sentFirst = first.send(async () => {
    await new Promise<void>((done) => {
      arrive = done;
    });
    arrived.push('first');
  });
  await Promise.resolve();
  const second = beginApproval();
  const sentSecond = second.send(async () => arrived.push('second'));
  arrive();
  await Promise.all([sentFirst, sentSecond]);
  expect(arrived).toEqual(['first', 'second']);
});

test('what was overtaken before it was sent never is, and a failure holds up nobody', async () => {
  const older = beginApproval();
  const newer = beginApproval();
  await expect(newer.send(() => Promise.reject(new Error('lost')))).rejects.toThrow('lost');
  expect(await older.send(async () => 'older')).toBeNull();
  expect(older.isOvertaken()).toBe(true);
  expect(await newer.send(async () => 'newer')).toBe('newer');
});
