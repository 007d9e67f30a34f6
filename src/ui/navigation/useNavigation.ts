import { CommonActions, StackActions, useNavigation as useStackNavigation } from '@react-navigation/native';
import { useMemo } from 'react';
import type { RouteName } from './routeNames';

export type RouteParams = Record<string, unknown>;

export interface Navigation {
  /** Opens a route, or returns to it when it is already open. */
  navigate(name: RouteName, params?: RouteParams): void;
  push(name: RouteName, params?: RouteParams): void;
  /** Puts another screen in the place of this one. */
  replace(name: RouteName, params?: RouteParams): void;
  /** Replaces the whole stack. */
  reset(name: RouteName, params?: RouteParams): void;
  goBack(): void;
  canGoBack(): boolean;
  /** Goes back, or to Home where nothing lies beneath. */
  leave(): void;
  setParams(params: RouteParams): void;
  isFocused(): boolean;
  addListener(event: 'focus' | 'blur' | 'beforeRemove', listener: () => void): () => void;
}

const resetTo = (name: RouteName, params?: RouteParams) =>
  CommonActions.reset({ index: 0, routes: [{ name, params }] });

export function useNavigation(): Navigation {
  const stack = useStackNavigation();
  return useMemo(
    () => ({
      navigate: (name, params) => stack.dispatch(CommonActions.navigate(name, params, { pop: true })),
      push: (name, params) => stack.dispatch(StackActions.push(name, params)),
      // Without the target the stack replaces what lies on top, which may be another screen by then.
      replace: (name, params) => stack.dispatch(({ key }) => ({ ...StackActions.replace(name, params), target: key })),
      reset: (name, params) => stack.dispatch(resetTo(name, params)),
      goBack: () => {
        if (stack.canGoBack()) stack.goBack();
      },
      canGoBack: () => stack.canGoBack(),
      leave: () => (stack.canGoBack() ? stack.goBack() : stack.dispatch(resetTo('Home'))),
      setParams: (params) => stack.dispatch(CommonActions.setParams(params)),
      isFocused: () => stack.isFocused(),
      addListener: (event, listener) => stack.addListener(event as 'focus', listener),
    }),
    [stack],
  );
}
