// Named first and by itself, so that it hears of the browser's Back before the navigation does.
import '@/platform/layers';
import { registerRootComponent } from 'expo';
import { navigateRoot } from '@/ui/navigation/rootNavigation';
import { App } from './App';

// Journeys open pages by name that nothing leads to yet; only the local client has this door.
if (process.env.EXPO_PUBLIC_JOURNEY_DOOR === 'true') Object.assign(globalThis, { openAppRoute: navigateRoot });

registerRootComponent(App);
