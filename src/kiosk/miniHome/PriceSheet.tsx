import { useState } from 'react';
import { PriceField } from '@/ui/controls/PriceField';
import { t } from '@/ui/copy/t';
import { EntrySheet } from './EntrySheet';

interface PriceSheetProps {
  /** Whole won; null while it isn't known. */
  price: number | null;
  onSave: (price: number | null) => void;
  onClose: () => void;
}

/** Asks what an item costs. An emptied price is one that isn't known; a text that is no price changes nothing. */
export function PriceSheet({ price, onSave, onClose }: PriceSheetProps) {
  const [entry, setEntry] = useState({ price, typed: '' });
  const isUnclear = entry.price === null && entry.typed.trim() !== '';
  return (
    <EntrySheet
      title={t('RM_MINIHOMEPAGE_9CA12E70')}
      isChanged={isUnclear || entry.price !== price}
      canSave={!isUnclear}
      onSave={() => onSave(entry.price)}
      onClose={onClose}
    >
      <PriceField
        label="가격(원)"
        placeholder={t('RM_MINIHOMEPAGE_D277B2A5')}
        price={entry.price}
        onChange={(read, typed) => setEntry({ price: read, typed })}
      />
    </EntrySheet>
  );
}
