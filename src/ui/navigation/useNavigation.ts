import { CommonActions, StackActions, useNavigation as useStackNavigation } from '@react-navigation/native';
import { useMemo } from 'react';
import type { AppRoutes, Given, RouteName } from './route';

/** The ways on from a screen; `Current` is the route that it stands for, for those that change their parameters. */
export interface Navigation<Current extends RouteName = RouteName> {
  /** Opens a route, or returns to it when it is already open: without new parameters it keeps those that it has. */
  navigate<Name extends RouteName>(name: Name, ...params: Given<Name>): void;
  /** Returns to an open route, or puts it in the place of this one: what lay above is gone either way. */
  popTo<Name extends RouteName>(name: Name, ...params: Given<Name>): void;
  push<Name extends RouteName>(name: Name, ...params: Given<Name>): void;
  /** Puts another screen in the place of this one. */
  replace<Name extends RouteName>(name: Name, ...params: Given<Name>): void;
  /** Replaces the whole stack. */
  reset<Name extends RouteName>(name: Name, ...params: Given<Name>): void;
  /** Leaves only Home and this screen above it: no way leads back to what was done, in a browser's history neither. */
  finishWith<Name extends RouteName>(name: Name, ...params: Given<Name>): void;
  goBack(): void;
  canGoBack(): boolean;
  /** Goes back, or to Home where nothing lies beneath. */
  leave(): void;
  setParams(params: Partial<AppRoutes[Current]>): void;
  isFocused(): boolean;
  /** What the screen right beneath was opened with, if it is of that route. */
  beneath<Name extends RouteName>(name: Name): AppRoutes[Name] | undefined;
  addListener(event: 'focus' | 'blur' | 'beforeRemove', listener: () => void): () => void;
}

const kept = (params?: object) => ({ merge: params === undefined });

const resetTo = (name: RouteName, params?: object) => CommonActions.reset({ index: 0, routes: [{ name, params }] });

export function useNavigation<Current extends RouteName = RouteName>(): Navigation<Current> {
  const stack = useStackNavigation();
  return useMemo(
    () => ({
      navigate: (name, params?: object) =>
        stack.dispatch(CommonActions.navigate(name, params, { pop: true, ...kept(params) })),
      popTo: (name, params?: object) => stack.dispatch(StackActions.popTo(name, params, kept(params))),
      push: (name, params?: object) => stack.dispatch(StackActions.push(name, params)),
      // Without the target the stack replaces what lies on top, which may be another screen by then.
      replace: (name, params?: object) =>
        stack.dispatch(({ key }) => ({ ...StackActions.replace(name, params), target: key })),
      reset: (name, params?: object) => stack.dispatch(resetTo(name, params)),
      finishWith: (name, params?: object) =>
        stack.dispatch((state) => {
          const home = state.routes.find((route) => route.name === 'Home') ?? { name: 'Home' };
          // A browser's history goes back along with a stack that it knows.
          return CommonActions.reset({ ...state, index: 1, routes: [home, { name, params }] });
        }),
      goBack: () => {
        if (stack.canGoBack()) stack.goBack();
      },
      canGoBack: () => stack.canGoBack(),
      leave: () => (stack.canGoBack() ? stack.goBack() : stack.dispatch(resetTo('Home'))),
      setParams: (params) => stack.dispatch(CommonActions.setParams(params as object)),
      isFocused: () => stack.isFocused(),
      beneath: (name) => {
        const state = stack.getState();
        const route = state?.routes[state.index - 1];
        return route?.name === name ? (route.params as AppRoutes[typeof name]) : undefined;
      },
      addListener: (event, listener) => stack.addListener(event as 'focus', listener),
    }),
    [stack],
  );
}
