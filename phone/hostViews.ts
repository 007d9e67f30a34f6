import { screen } from '@testing-library/react-native';
import { StyleSheet } from 'react-native';

type Style = Record<string, unknown>;

/** What the phone's own side is told to draw. */
export interface HostView {
  type: string;
  style: Style;
  /** Of the column or row within something that scrolls. */
  contentStyle: Style;
  props: { horizontal?: boolean; numberOfLines?: number; multiline?: boolean; transparent?: boolean };
  /** What a field holds, or says while it is empty. */
  entry: string;
  children: (HostView | string)[];
}

type Json = NonNullable<ReturnType<typeof screen.toJSON>>;

const styleOf = (style: unknown): Style => ({ ...(StyleSheet.flatten(style as never) as Style | undefined) });

function hostView({ type, props, children }: Json): HostView {
  const { style, contentContainerStyle, horizontal, numberOfLines, multiline, transparent } = props;
  return {
    type,
    style: styleOf(style),
    contentStyle: styleOf(contentContainerStyle),
    props: { horizontal, numberOfLines, multiline, transparent },
    entry:
      props.value && props.secureTextEntry
        ? '•'.repeat(props.value.length)
        : String(props.value || props.placeholder || ''),
    children: (children ?? []).map((child) => (typeof child === 'string' ? child : hostView(child))),
  };
}

export const shownViews = (): HostView[] => [screen.toJSON()].flat().flatMap((root) => (root ? [hostView(root)] : []));
