/** A dish that the phone found in the text of a photo. */
export type LocalMenuTextItem = {
  name: string;
  /** Whole won; an empty text for a name without a price. */
  price: number | '';
  /** The same, with 0 for none. */
  unitPrice: number;
  unit: 'item';
  confidence: number;
  source?: 'grouped_name_price_block' | 'grouped_name_without_price' | 'loose_column_pair';
  requiresReview?: true;
};
