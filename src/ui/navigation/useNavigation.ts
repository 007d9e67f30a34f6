import { CommonActions, StackActions, useNavigation as useStackNavigation } from '@react-navigation/native';
import { useMemo } from 'react';
import type { RouteName } from './routeNames';

export type RouteParams = Record<string, unknown>;

export interface Navigation {
  /** Opens a route, or returns to it when it is already open. */
  navigate(name: RouteName, params?: RouteParams): void;
  push(name: RouteName, params?: RouteParams): void;
  replace(name: RouteName, params?: RouteParams): void;
  /** Replaces the whole stack. */
  reset(name: RouteName, params?: RouteParams): void;
  goBack(): void;
  canGoBack(): boolean;
  setParams(params: RouteParams): void;
  isFocused(): boolean;
  addListener(event: 'focus' | 'blur' | 'beforeRemove', listener: () => void): () => void;
}

export function useNavigation(): Navigation {
  const stack = useStackNavigation();
  return useMemo(
    () => ({
      navigate: (name, params) => stack.dispatch(CommonActions.navigate(name, params, { pop: true })),
      push: (name, params) => stack.dispatch(StackActions.push(name, params)),
      replace: (name, params) => stack.dispatch(StackActions.replace(name, params)),
      reset: (name, params) => stack.dispatch(CommonActions.reset({ index: 0, routes: [{ name, params }] })),
      goBack: () => {
        if (stack.canGoBack()) stack.goBack();
      },
      canGoBack: () => stack.canGoBack(),
      setParams: (params) => stack.dispatch(CommonActions.setParams(params)),
      isFocused: () => stack.isFocused(),
      addListener: (event, listener) => stack.addListener(event as 'focus', listener),
    }),
    [stack],
  );
}
