import { AI_PICTURE } from '@/menu/pictures/pictureOrigin';
import { type EventImageEntry, isMadeByAi } from '../mediaItem';

/** What customers are told of a picture that is no photo of what is offered; empty for one that is. */
export const pictureDisclosure = (image: EventImageEntry): string =>
  image.imageDisclosure || (isMadeByAi(image) ? AI_PICTURE.imageDisclosure : '');
