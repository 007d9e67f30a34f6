/*
 * Starts the gallery, an app that shows one set of controls at a time. The tables of the
 * neighbouring modules are merged into one, and an atom holds the name of the set on view, first
 * read from the address and later written by `showControls`. The gallery listens to that atom and
 * renders the matching entry, with the hosts for toasts and dialogs beside it.
 */
import { NavigationContainer } from '@react-navigation/native';
import { registerRootComponent } from 'expo';
import { ScrollView } from 'react-native';
import { SafeAreaProvider } from 'react-native-safe-area-context';
import { useAtomValue } from '@/core/atoms/hooks';
import { atom, writeAtom } from '@/core/atoms/store';
import { noticesState } from '@/core/notice';
import { launchScreen } from '@/platform/launchScreen';
import { DialogHost } from '@/ui/dialog/DialogHost';
import { ToastHost } from '@/ui/dialog/ToastHost';
import { QuilloraThemeProvider } from '@/ui/theme/ThemeProvider';
import { QUILLORA_NAV_THEME } from '@/ui/theme/theme';
import { cards } from './cards';
import { forms } from './forms';
import { menu } from './menu';
import { menuPictures } from './menuPictures';
import { overlays } from './overlays';
import { pages } from './pages';
import { places } from './places';
import { registration } from './registration';

/**
 * Names must differ across the tables, as a later spread replaces an earlier entry of the same
 * name.
 */
const all: Record<string, () => React.ReactNode> = {
  ...pages,
  ...overlays,
  ...places,
  ...cards,
  ...forms,
  ...registration,
  ...menu,
  ...menuPictures,
};

const shownState = atom({ key: 'shownControls', lasts: 'app', default: location.hash.slice(1) });

declare global {
  /** Shows other controls. The address stays: what closes on a page gives back the one that it was opened on. */
  var showControls: (name: string) => void;
}
globalThis.showControls = (name) => {
  // Clears the notices first, so that a toast from the last set doesn't lie over the next.
  writeAtom(noticesState, []);
  writeAtom(shownState, name);
};

/** Begins with the controls that the address asks for: `#buttons`, `#menu` … */
function Gallery() {
  const name = useAtomValue(shownState);
  // Undefined for an unknown name, and the scroll view then stays empty. Its key is the name, so
  // another set starts scrolled to the top and with fresh state.
  const Page = all[name];
  return (
    <QuilloraThemeProvider>
      <SafeAreaProvider>
        <NavigationContainer theme={QUILLORA_NAV_THEME}>
          <ScrollView key={name} style={{ flex: 1, backgroundColor: '#fff' }}>
            {Page && <Page />}
          </ScrollView>
        </NavigationContainer>
        <ToastHost />
        <DialogHost />
      </SafeAreaProvider>
    </QuilloraThemeProvider>
  );
}

void launchScreen.hide();
registerRootComponent(Gallery);
