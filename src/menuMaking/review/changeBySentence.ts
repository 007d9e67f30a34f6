import { confirm } from '@/core/notice';
import type { KioskMenuItem } from '@/core/records/kioskMenuItem';
import { withParticle } from '@/core/values/withParticle';
import type { KioskReview } from '@/kiosk/kioskReview';
import { enrichMenuItem } from '@/menu/enrichment/enrichMenuItem';
import { type EditCommand, readEditCommands } from './editCommand';
import { missingForApproval, shownName } from './reviewedMenu';

const LABELS = { name: '메뉴명', introLine: '소개글', detailDescription: '상세글', unitPrice: '가격' };

interface ReviewActions {
  /**
   * Approves the menu and leads on to an event. False when either failed, which the owner has been told; null where no
   * event can begin.
   */
  startEvent: (() => Promise<boolean>) | null;
  findPhotos: (item: KioskMenuItem) => void;
  change: (id: string, changes: Partial<KioskMenuItem>) => void;
  /** The industry's label and the shop's name, for texts that are written. */
  about: () => Promise<{ category: string; storeName: string }>;
}

export interface EditReply {
  ok: boolean;
  message: string;
}

/** Does what the owner says of their menu in one sentence, and tells them what came of it. */
export async function runAiEditCommand(
  sentence: string,
  review: KioskReview,
  actions: ReviewActions,
): Promise<EditReply> {
  const replies: EditReply[] = [];
  for (const command of readEditCommands(sentence, review.editableMenuItems)) {
    replies.push(await run(command, review, actions));
  }
  return { ok: replies.every(({ ok }) => ok), message: replies.map(({ message }) => message).join(' ') };
}

/** What the owner means of a change: a remark such as "이름은 좋은 편" would be sold as a name. */
async function askForMeant({ item, changes, doubtful }: EditCommand & { kind: 'change' }) {
  if (doubtful.length === 0) return changes;
  const lines = doubtful.map((field) => `${LABELS[field]}: ${changes[field]}`);
  const isMeant = await confirm(`${shownName(item)}, 이렇게 바꿀까요?`, lines.join('\n'), {
    yes: '바꾸기',
    no: '아니요',
  });
  if (isMeant) return changes;
  return Object.fromEntries(Object.entries(changes).filter(([field]) => !doubtful.some((other) => other === field)));
}

async function run(
  command: EditCommand,
  review: KioskReview,
  { startEvent, findPhotos, change, about }: ReviewActions,
): Promise<EditReply> {
  if (command.kind === 'unclear') return { ok: false, message: command.reply };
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
      : { ok: false, message: '이벤트 등록을 시작하지 못했어요. 잠시 후 다시 말씀해 주세요.' };
  }
  const { item } = command;
  const name = item.name.trim() || '선택한 메뉴';
  if (command.kind === 'photo') {
    findPhotos(item);
    return {
      ok: true,
      message: `${name} 메뉴 사진 후보를 다시 찾고 있어요. 잠시 뒤 사진 바꾸기에서 바로 고를 수 있습니다.`,
    };
  }
  const meant = await askForMeant(command);
  if (Object.keys(meant).length === 0 && !command.isToWrite)
    return { ok: false, message: `${name} 메뉴는 그대로 두었어요.` };
  const writeTexts = async () => {
    const { introLine, detailDescription } = await enrichMenuItem({ ...item, ...meant }, await about());
    return { introLine, detailDescription };
  };
  // What the owner says themselves counts for more than what is written for them.
  const changes = { ...(command.isToWrite && (await writeTexts())), ...meant };
  change(item.id, changes);
  const labels = Object.entries(LABELS).flatMap(([field, label]) => (field in changes ? [label] : []));
  return { ok: true, message: `${name}의 ${withParticle(labels.join(', '), '을/를')} 반영했어요.` };
}
