import type { ComponentRef, Ref } from 'react';
import type { View } from 'react-native';

/** Has a screen reader say more of a button than its name. Phones take it from `accessibilityHint` by themselves. */
export const describedBy = (_hint: string | undefined): Ref<ComponentRef<typeof View>> | undefined => undefined;
