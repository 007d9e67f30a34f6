import { ask } from '@/core/notice';

interface CardWays {
  onCamera: () => void;
  onGallery: () => void;
}

/** Asks where the photo of a card comes from. */
export async function showBusinessCardPickSheet({ onCamera, onGallery }: CardWays): Promise<void> {
  const chosen = await ask('명함 등록', '등록 방법을 선택해 주세요.', [
    { text: '카메라로 촬영' },
    { text: '갤러리에서 선택' },
    { text: '취소', style: 'cancel' },
  ]);
  if (chosen === 0) onCamera();
  if (chosen === 1) onGallery();
}
