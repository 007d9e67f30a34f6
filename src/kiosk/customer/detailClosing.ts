/** What closed a product's page. "system" is Back, a pull or a press beside the sheet. */
export type DetailClosing = 'system' | 'button' | 'add_to_cart' | 'order_now' | 'back_to_list' | 'approved' | 'edit';

export const logDetailClosing = (menuName: string, reason: DetailClosing): void =>
  console.log('[KIOSK_DETAIL_MODAL_CLOSE]', { menuName, reason });
