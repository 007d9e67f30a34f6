import type { KioskMenuItem } from '@/core/records/kioskMenuItem';
import { readText } from '@/core/values/read';
import { withParticle } from '@/core/values/withParticle';
import type { KioskReview } from '@/kiosk/kioskReview';
import { askForTexts, type StoreOfTexts } from '@/menu/enrichment/enrichMenuItem';
import { type EditCommand, EXAMPLES, readEditCommands, type SpokenChanges } from './editCommand';
import { buildInitialState } from './itemForm';
import { missingForApproval } from './reviewedMenu';
import type { TextField } from './spokenFields';

const LABELS = { name: '메뉴명', introLine: '소개글', detailDescription: '상세글', unitPrice: '가격' };

interface ReviewActions {
  /**
   * Approves the menu and leads on to an event. False when the owner has changed their mind, or has been told what failed;
   * null where no event can begin.
   */
  startEvent: (() => Promise<boolean>) | null;
  findPhotos: (item: KioskMenuItem) => void;
  change: (id: string, changes: Partial<KioskMenuItem>) => void;
  /** Opens a new dish with what was said of it, which counts once its owner has saved it. */
  add: (dish: Pick<KioskMenuItem, 'name' | 'unitPrice'>) => void;
  /** Lets the owner see the changes in the dish's sheet. Answers the dish as they have left it, if it is still there. */
  look: (
    item: KioskMenuItem,
    changes: SpokenChanges,
    field?: TextField | 'price',
  ) => Promise<KioskMenuItem | undefined>;
  /** The industry's label and the shop's name, for texts that are written. */
  about: () => Promise<StoreOfTexts>;
}

export interface EditReply {
  ok: boolean;
  message: string;
  /** The dishes that may be meant: the same sentence counts for the one that the owner chooses. */
  items?: KioskMenuItem[];
}

/** Does what the owner says of their menu in one sentence, and tells them what came of it. */
export async function runAiEditCommand(
  sentence: string,
  review: KioskReview,
  actions: ReviewActions,
  chosen?: KioskMenuItem,
): Promise<EditReply> {
  const replies: EditReply[] = [];
  for (const command of readEditCommands(sentence, review.editableMenuItems, chosen)) {
    replies.push(await run(command, review, actions));
  }
  const message = replies.map((reply) => reply.message).join(' ');
  return { ok: replies.every(({ ok }) => ok), message, items: replies[0]?.items };
}

const nameOf = ({ name }: KioskMenuItem) => name.trim() || '선택한 메뉴';

const FIELDS = ['name', 'introLine', 'detailDescription', 'unitPrice'] as const;

function written(item: KioskMenuItem, changed: readonly string[]): EditReply {
  const labels = FIELDS.filter((field) => changed.includes(field)).map((field) => LABELS[field]);
  return { ok: true, message: `${nameOf(item)}의 ${withParticle(labels.join(', '), '을/를')} 반영했어요.` };
}

/** The texts that the AI writes, each for the field that was named. Null where it doesn't write them all. */
async function writeTexts(item: KioskMenuItem, fields: readonly TextField[], about: ReviewActions['about']) {
  const answer = fields.length > 0 ? await askForTexts(item, await about()) : null;
  const texts = fields.map((field) => [
    field,
    readText(answer, field === 'introLine' ? 'menuFeature' : 'menuDescription'),
  ]);
  return texts.every(([, text]) => text) ? (Object.fromEntries(texts) as SpokenChanges) : null;
}

/** As the dish's sheet shows it, which fills an empty text with another. */
function shownOf(item: KioskMenuItem) {
  const { name, introLine, detailDescription, price: unitPrice } = buildInitialState(item, '');
  return { name, introLine, detailDescription, unitPrice };
}

/** Nothing that may be meant otherwise, or that a machine has written, counts before the owner has saved it. */
async function lookAtChanges(
  { item, changes, toWrite, field }: EditCommand & { kind: 'look' },
  { look, about }: ReviewActions,
): Promise<EditReply> {
  const name = nameOf(item);
  const texts = await writeTexts({ ...item, ...changes }, toWrite, about);
  if (!texts)
    return {
      ok: false,
      message: `지금은 AI가 글을 쓸 수 없어 ${name} 메뉴를 그대로 두었어요. 잠시 후 다시 말씀해 주세요.`,
    };
  const left = await look(item, { ...texts, ...changes }, field);
  if (!left) return { ok: true, message: '' };
  const [before, after] = [shownOf(item), shownOf(left)];
  const changed = FIELDS.filter((key) => before[key] !== after[key]);
  if (changed.length > 0) return written(item, changed);
  return { ok: false, message: field && field !== 'price' ? `${name} 메뉴는 그대로 두었어요.` : EXAMPLES };
}

async function run(command: EditCommand, review: KioskReview, actions: ReviewActions): Promise<EditReply> {
  const { startEvent, findPhotos, change } = actions;
  if (command.kind === 'unclear') return { ok: false, message: command.reply };
  if (command.kind === 'add') {
    actions.add(command.dish);
    return { ok: true, message: '' };
  }
  if (command.kind === 'which') return { ok: false, message: '어느 메뉴인가요?', items: command.items };
  if (command.kind === 'start') {
    if (!startEvent) return { ok: false, message: '여기서는 이벤트 등록을 시작할 수 없어요. 메뉴는 그대로 두었어요.' };
    const missing = missingForApproval(review);
    if (missing.length > 0) {
      return {
        ok: false,
        message: `아직 바로 시작할 수 없어요. 먼저 ${withParticle(missing.join(', '), '을/를')} 완료해 주세요.`,
      };
    }
    return (await startEvent())
      ? { ok: true, message: '검수 내용을 저장하고 `+ 이벤트 등록` 0단계로 바로 이동할게요.' }
      : { ok: false, message: '이벤트 등록은 시작하지 않았어요. 메뉴는 그대로 있어요.' };
  }
  if (command.kind === 'photo') {
    findPhotos(command.item);
    return {
      ok: true,
      message: `${nameOf(command.item)} 메뉴 사진 후보를 다시 찾고 있어요. 잠시 뒤 사진 바꾸기에서 바로 고를 수 있습니다.`,
    };
  }
  if (command.kind === 'look') return lookAtChanges(command, actions);
  change(command.item.id, command.changes);
  return written(command.item, Object.keys(command.changes));
}
