import { Children, type ComponentProps, type ReactNode, use } from 'react';
import { Text as PlainText, Platform, StyleSheet, type TextProps } from 'react-native';
import { font } from '@/platform/fonts';
import { unbroken } from '@/platform/unbroken';
import { LargestText } from './SteadyText';

/** Keeps a line from breaking within "할 수 있어요". Text that can be copied stays as it was written. */
const keepTogether = (text: string) => text.replace(/([가-힣]) 수 (?=[있없])/g, '$1\u00a0수\u00a0');

/**
 * Marks that reverse the direction of text. With them a sender could make a link, or what stands beside a name, read as
 * something else.
 */
const TURNS = /[\u202a-\u202e\u2066-\u2069]/g;

export const withoutTurns = (text: string) => text.replace(TURNS, '');

function shownText(text: string, isCopied: boolean): ReactNode {
  const straight = withoutTurns(text);
  return unbroken(isCopied ? straight : keepTogether(straight));
}

function shownChildren(children: ReactNode, isCopied: boolean): ReactNode {
  if (typeof children === 'string') return shownText(children, isCopied);
  if (!Array.isArray(children)) return children;
  return Children.map(children, (child) => (typeof child === 'string' ? shownText(child, isCopied) : child));
}

/** Android reads a text aloud that comes or changes only where it is called a live region, which its role doesn't do. */
function liveRegionOf({ 'aria-live': live, role, accessibilityRole }: TextProps) {
  if (live) return live === 'off' ? 'none' : live;
  if (role === 'alert' || accessibilityRole === 'alert') return 'assertive';
  return role === 'status' ? 'polite' : undefined;
}

/**
 * All text of the app. It follows large system letters, but for what `SteadyText` holds. A heading stands beneath that of its
 * page, which alone has the first level.
 */
export function Text({ style, children, ...props }: ComponentProps<typeof PlainText>) {
  const isHeading = props.accessibilityRole === 'header' || props.role === 'heading';
  return (
    <PlainText
      maxFontSizeMultiplier={use(LargestText)}
      {...(isHeading && { 'aria-level': 2 })}
      {...(Platform.OS === 'android' && { accessibilityLiveRegion: liveRegionOf(props) })}
      {...props}
      style={[styles.text, style]}
    >
      {shownChildren(children, props.selectable === true)}
    </PlainText>
  );
}

const styles = StyleSheet.create({ text: font });
