import type { MenuPicture } from '@/eventForm/media/ImageUploadSheet';
import { markOfMenuPicture } from '@/eventForm/media/menuPicture';
import { chosenMenuOf, offerKindOf } from '@/eventForm/offer/offerSubject';
import { useForm } from '@/eventForm/useForm';
import type { EventAddRouteParams } from '@/ui/navigation/eventAddRouteParams';
import { useApprovedMenus } from '../title/useApprovedMenus';

/** What the kiosk shows of the menu item that the event is about, or else of the one that stands for the shop. */
export function useMenuPicture(params: EventAddRouteParams): MenuPicture | null {
  const form = useForm();
  const approved = useApprovedMenus(params);
  const chosen = chosenMenuOf(form)?.subjectId;
  const menu = approved?.menus.find(({ id }) => id === chosen) ?? approved?.representative;
  if (!menu?.imageUri || offerKindOf(form) !== 'menu') return null;
  return { name: menu.name, uri: menu.imageUri, mark: markOfMenuPicture(menu) };
}
