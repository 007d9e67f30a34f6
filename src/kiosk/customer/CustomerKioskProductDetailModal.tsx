/*
 * Shows one product in a bottom sheet, with the details as its body and the order controls as its
 * footer. The sheet stays mounted without a product, and `useDetailSheet` is told whether there is
 * one. Body and footer close it through `closeWithReason`; the sheet's dismissal then runs
 * `dismissed`, which logs the reason and tells the parent.
 */
import { useState } from 'react';
import { BottomSheet } from '@/ui/controls/BottomSheet';
import type { Money } from './Amount';
import type { KioskProduct } from './catalogue';
import { logDetailClosing } from './detailClosing';
import { type CustomerNotes, NO_NOTES, ProductDetail } from './ProductDetail';
import { ProductDetailFooter } from './ProductDetailFooter';
import { Steady } from './steadyHands';
import { useDetailSheet } from './useDetailSheet';
import type { OrderMode } from './virtualCheckout';

interface CustomerKioskProductDetailModalProps {
  /** Null while none is open. */
  product: KioskProduct | null;
  orderType: OrderMode;
  qty: number;
  paysLocally: boolean;
  isForOwner: boolean;
  money: Money;
  onChange: (delta: 1 | -1) => void;
  onDismiss: () => void;
}

/** All that a board knows of one product, for the customer who pressed it. */
export function CustomerKioskProductDetailModal(props: CustomerKioskProductDetailModalProps) {
  const { product, orderType, qty, paysLocally, isForOwner, money, onChange, onDismiss } = props;
  // Held above the conditional body, so the notes stay when `product` turns null and the body
  // unmounts.
  const [notes, setNotes] = useState<CustomerNotes>(NO_NOTES);
  const [isTyping, setIsTyping] = useState(false);
  const { sheet, closeWithReason, takeReason } = useDetailSheet(product !== null);
  const dismissed = () => {
    logDetailClosing(product?.name ?? '', takeReason());
    // The footer is hidden while this flag is set, so a sheet dismissed in the middle of typing
    // would otherwise come back without its order controls.
    setIsTyping(false);
    onDismiss();
  };

  return (
    <BottomSheet
      ref={sheet}
      onDismiss={dismissed}
      footer={
        product &&
        !isTyping && (
          <Steady>
            <ProductDetailFooter
              {...{ product, orderType, qty, paysLocally, money, onChange }}
              onClose={closeWithReason}
            />
          </Steady>
        )
      }
    >
      {product && (
        <Steady>
          <ProductDetail
            {...{ product, orderType, paysLocally, isForOwner, notes }}
            onNotes={setNotes}
            onTyping={setIsTyping}
            onClose={() => closeWithReason('button')}
          />
        </Steady>
      )}
    </BottomSheet>
  );
}
