/*
 * Carries out one sentence about the menu: `readEditCommand` turns it into a command, and each
 * kind ends in a callback of the review or in a refusal. An empty reply means there is nothing to
 * add.
 */
import { withParticle } from '@/core/values/withParticle';
import { readEditCommand } from '@/menu/editCommand';
import type { MiniHomeMenuItem } from '@/menu/miniHome';
import { writeDescription } from './writeDescription';

/**
 * Its keys are the fields a reply can name, in this order; a change to another field goes unnamed.
 */
const LABELS = { name: '메뉴명', description: '상세글', unitPrice: '가격' };

interface ReviewActions {
  storeName: string;
  /** What keeps the menu from being approved, if anything. */
  refusal: string;
  approve: () => Promise<void>;
  edit: (item: MiniHomeMenuItem) => void;
  change: (id: string, changes: Partial<MiniHomeMenuItem>) => void;
}

/** Does what the owner says of their menu, and tells them what came of it. */
export async function changeBySentence(
  sentence: string,
  menus: readonly MiniHomeMenuItem[],
  { storeName, refusal, approve, edit, change }: ReviewActions,
): Promise<{ isDone: boolean; reply: string }> {
  // The kinds that change no field return early, so what remains below has an item and changes to
  // apply.
  const command = readEditCommand(sentence, menus);
  if (command.kind === 'unclear') return { isDone: false, reply: command.reply };
  if (command.kind === 'approve') {
    if (refusal) return { isDone: false, reply: `아직 바로 시작할 수 없어요. ${refusal}.` };
    await approve();
    return { isDone: true, reply: '' };
  }
  const { item } = command;
  if (command.kind === 'photo') {
    edit(item);
    return { isDone: true, reply: '' };
  }
  const changes = command.kind === 'write' ? { description: await writeDescription(item, storeName) } : command.changes;
  if (changes.description === '') {
    return { isDone: false, reply: '지금은 글을 쓰지 못했어요. 잠시 후 다시 말씀해 주세요.' };
  }
  change(item.id, changes);
  // Changes to `unitPrice` and `name` give "메뉴명, 가격". The item is named as it was before the
  // change.
  const labels = Object.entries(LABELS).flatMap(([field, label]) => (field in changes ? [label] : []));
  return { isDone: true, reply: `${item.name}의 ${withParticle(labels.join(', '), '을/를')} 반영했어요.` };
}
