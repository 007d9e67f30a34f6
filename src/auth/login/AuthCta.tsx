import type { ReactNode } from 'react';
import { Pressable, type PressableProps, type StyleProp, type ViewStyle } from 'react-native';
import { QUILLORA_TOKENS } from '@/ui/theme/tokens';

const { accent, accentText, brandSurface, brandTint, disabledSurface, secondary } = QUILLORA_TOKENS.colors;

interface PressState {
  hovered?: boolean;
  pressed?: boolean;
}

const LOOKS = {
  phone: { color: '#FFFFFF', rest: accent, hovered: accentText, pressed: accentText },
  /** For the second choice on a page. */
  quiet: { color: accentText, rest: brandTint, hovered: brandSurface, pressed: brandSurface },
  kakao: { color: '#191919', rest: '#FEE500', hovered: '#F5DC00', pressed: '#E8D100' },
};

interface AuthCtaProps extends Omit<PressableProps, 'style' | 'children' | 'disabled'> {
  variant?: keyof typeof LOOKS;
  disabled?: boolean;
  style?: StyleProp<ViewStyle>;
  /** A function gets the colour that the label has in this variant. */
  children?: ReactNode | ((color: string) => ReactNode);
}

export function authCtaAppearance(
  variant: keyof typeof LOOKS,
  { disabled, hovered, pressed }: PressState & { disabled: boolean },
): ViewStyle & { color: string } {
  const look = LOOKS[variant];
  // White on a faded pink can't be read, and looks as if it could be pressed.
  if (disabled && variant === 'phone') return { backgroundColor: disabledSurface, color: secondary };
  return {
    color: look.color,
    backgroundColor: pressed ? look.pressed : hovered ? look.hovered : look.rest,
    opacity: disabled ? 0.5 : 1,
  };
}

/** The big button of the login and signup screens. */
export function AuthCta({
  variant = 'phone',
  disabled = false,
  style,
  children,
  accessibilityState,
  ...pressable
}: AuthCtaProps) {
  return (
    <Pressable
      accessibilityRole="button"
      {...pressable}
      accessibilityState={{ ...accessibilityState, disabled }}
      disabled={disabled}
      style={(state: PressState) => {
        const { color: _label, ...look } = authCtaAppearance(variant, { ...state, disabled });
        return [style, look];
      }}
    >
      {typeof children === 'function' ? children(authCtaAppearance(variant, { disabled }).color) : children}
    </Pressable>
  );
}
