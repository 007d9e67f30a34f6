// Named first and by itself, so that it hears of the browser's Back before the navigation does.
import '@/platform/layers';
// Before any screen asks for its code.
import '@/platform/codeFiles';
import '@/platform/missingFonts';
// A module runs when its first name is used, but these remember the phone as it is when the app starts: later it may
// lie on its side, or show half a window above the keyboard.
import '@/ui/theme/legacy';
import '@/ui/theme/metrics';
import '@/ui/theme/useReducedMotion';
import '@/ui/theme/useResponsive';
import { registerRootComponent } from 'expo';
import { messageOf } from '@/core/values/messageOf';
import { launchScreen } from '@/platform/launchScreen';
import { navigateRoot } from '@/ui/navigation/rootNavigation';
import { App } from './App';

// Journeys open pages by name that nothing leads to yet; only the local client has this door.
if (process.env.EXPO_PUBLIC_JOURNEY_DOOR === 'true') Object.assign(globalThis, { openAppRoute: navigateRoot });

// The phone takes its own picture away with the first thing drawn, so this can't wait for a screen.
launchScreen
  .hold()
  .catch((error) => console.log('[APP_START_ERROR]', { operation: 'hold launch screen', message: messageOf(error) }));

registerRootComponent(App);
