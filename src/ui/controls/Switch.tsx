import type { ComponentProps } from 'react';
import { Switch as PlainSwitch } from 'react-native';
import { color } from '@/ui/theme/legacy';

const TRACK = { false: color.offBackgroundColor, true: color.onBackgroundColor };
/** The browser's switch has a second thumb colour for its "on", green unless told otherwise. */
const BROWSER_THUMB: object = { activeThumbColor: color.thumbColor };

export function Switch(props: ComponentProps<typeof PlainSwitch>) {
  return <PlainSwitch trackColor={TRACK} thumbColor={color.thumbColor} {...BROWSER_THUMB} {...props} />;
}
