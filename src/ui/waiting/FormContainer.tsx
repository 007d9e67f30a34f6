import { type ReactNode, useEffect } from 'react';
import { type StyleProp, StyleSheet, useWindowDimensions, View, type ViewStyle } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { isTablet as startedOnTablet } from '../theme/metrics';

/** From here on a form is a narrow sheet on a warm ground. */
const SHEET_FROM = 768;
const FORM_MAX_WIDTH = 480;

/** A page column that leaves a twentieth free at both sides. */
export const CROSS_PLATFORM_CONTAINER = {
  width: '90%',
  maxWidth: startedOnTablet ? 560 : '100%',
  marginHorizontal: '5%',
  alignSelf: 'center',
} as const satisfies ViewStyle;

/** The column's own margins are all the space its content needs. */
export const CROSS_PLATFORM_CONTENT_PADDING = { paddingHorizontal: 0 };

export const getCrossPlatformPageStyle = (extra: ViewStyle = {}): ViewStyle => ({
  ...CROSS_PLATFORM_CONTAINER,
  flexGrow: 1,
  ...extra,
});

/** Holds a floating button in the page's lower right. */
export const getCrossPlatformFabHostStyle = (): ViewStyle => ({
  position: 'absolute',
  right: '5%',
  bottom: 0,
  alignItems: 'flex-end',
  zIndex: 50,
});

/** The column in which the registration screens stand. */
export function ResponsiveFormContainer({ children, style }: { children: ReactNode; style?: StyleProp<ViewStyle> }) {
  const { width, height } = useWindowDimensions();
  const insets = useSafeAreaInsets();
  const isSheet = width >= SHEET_FROM;

  useEffect(() => {
    const formWidth = isSheet ? FORM_MAX_WIDTH : width;
    console.log('[RESPONSIVE_LAYOUT]', { width, height, isTablet: isSheet, isLandscape: width > height, formWidth });
  }, []);

  return (
    <View style={[styles.page, isSheet && styles.ground]}>
      <View
        style={[
          styles.column,
          { paddingTop: insets.top + 8, paddingBottom: insets.bottom + 22 },
          isSheet ? styles.sheet : CROSS_PLATFORM_CONTAINER,
          style,
        ]}
      >
        {children}
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: '#FFFFFF' },
  ground: { backgroundColor: '#F1EFE8' },
  column: { flex: 1, alignSelf: 'center', paddingHorizontal: 14, backgroundColor: '#FFFFFF' },
  sheet: {
    width: '100%',
    maxWidth: FORM_MAX_WIDTH,
    borderLeftWidth: 0.5,
    borderRightWidth: 0.5,
    borderColor: '#D3D1C7',
  },
});
