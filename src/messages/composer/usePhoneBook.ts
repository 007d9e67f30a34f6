import { useState } from 'react';
import { useLoader } from '@/core/loading';
import { contacts } from '@/platform/contacts';
import { type MessageRecipient, phoneRecipients } from './recipients';

/** The people in the member's phone. They are read when they are asked for, and kept no longer than they are needed. */
export function usePhoneBook(onProblem: (text: string) => void) {
  const [people, setPeople] = useState<MessageRecipient[]>([]);
  const loader = useLoader(setPeople);
  const read = async () => {
    if (await contacts.askPermission()) return phoneRecipients(await contacts.people());
    onProblem('주소록 권한을 허용해야 친구를 선택할 수 있어요.');
    return [];
  };
  return {
    people,
    load: () => void loader.load('', read).catch(() => onProblem('주소록을 읽지 못했어요. 다시 시도해 주세요.')),
    forget: () => {
      loader.forget();
      setPeople([]);
    },
  };
}
