import type { ComponentProps } from 'react';
import { SHOP_LENGTHS } from '@/advertiser/shopRules';
import { StepTextField } from '../components/StepTextField';

interface PageFieldProps extends Omit<ComponentProps<typeof StepTextField>, 'value' | 'maxLength' | 'longest'> {
  value: string;
  onChangeText: (text: string) => void;
}

/** A page or a channel that speaks of the shop. A longer address that was there already can be changed, too. */
export const PageField = ({ value, onChangeText, ...field }: PageFieldProps) => (
  <StepTextField
    {...field}
    inputMode="url"
    autoCapitalize="none"
    value={value}
    onChangeText={(text) => onChangeText(text.slice(0, Math.max(SHOP_LENGTHS.event.homepage, value.length)))}
  />
);
